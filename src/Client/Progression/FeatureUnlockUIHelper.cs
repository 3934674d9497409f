/*
 * Compares whether the feature is open with the state last applied, once at creation and again on
 * each message, for which it lists the player's level-up. Only a difference reaches Show, which
 * changes the object in the way that lockMode selects. Callers can also use CheckFeatureLocked
 * directly and get the fresh answer.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Keeps an object back until the player has reached the level of its feature.</summary>
public sealed class FeatureUnlockUIHelper : View
{
    public enum LockMode
    {
        /// <summary>It lives on, but is too small to be seen.</summary>
        Scale = 0,

        Active = 1,

        /// <summary>Its picture loses its colours.</summary>
        Grey = 2,
    }

    public eFeature feature { get; set; }

    public LockMode lockMode { get; set; }

    public bool isFeatureLocked { get; private set; }

    public override void OnMessage(IMessage message) => CheckFeatureLocked();

    public bool CheckFeatureLocked()
    {
        // Until PlayerData exists the feature counts as not locked, so nothing is held back on
        // missing data.
        bool isLocked = DataManager.PlayerData is not null && !DataManager.IsOpen(feature);
        // The stored state starts as false, so a feature that is open from the beginning leaves
        // the object untouched. One that is locked at creation calls Show(true), and the level-up
        // that opens it calls Show(false).
        if (isLocked != isFeatureLocked)
        {
            isFeatureLocked = isLocked;
            Show(isLocked);
        }

        return isLocked;
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP);
        base.OnCreated();
        CheckFeatureLocked();
    }

    private void Show(bool isLocked)
    {
        switch (lockMode)
        {
            case LockMode.Scale:
                // Unlocking sets the scale to one and does not restore an earlier value, so this
                // mode suits objects whose normal scale is one.
                Transform.LocalScale = isLocked ? Vector3.Zero : Vector3.One;
                break;
            case LockMode.Active:
                SceneObject.Active = !isLocked;
                break;
            case LockMode.Grey:
                // This mode needs an IconView on the same object.
                SceneObject.GetScript<IconView>()!.Grey = isLocked ? 1 : 0;
                break;
        }

        // An animator is optional; where there is one, it stands still while the feature is
        // locked, whatever the mode.
        if (SceneObject.GetScript<Animator>() is { } animator)
        {
            animator.Enabled = !isLocked;
        }
    }
}
