/*
 * Keeps the boss model in step with the event's current boss breed, swapping it in Refresh when
 * the breed changes. A change announced by message first locks the model, so that the old boss
 * stays in place while it sinks. The leave message plays "down" and then deactivates the object;
 * enabling it again lifts the lock and plays "up".
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows the boss that waits at a point of the globe. A beaten one sinks, and the next one rises.</summary>
public sealed class MapEventIconViewBossFight : MapEventIconView
{
    private const float SinkSeconds = 1.5f;
    private const float Length = 3.8f;

    private SceneObject? boss;
    private string? currentBossBreed;
    private bool viewAnimationLock;

    /// <summary>Carries the boss's model.</summary>
    public SceneObject _bossView { get; set; } = null!;

    /// <summary>Knows "up" and "down".</summary>
    public Animator _anim { get; set; } = null!;

    public override void Refresh(MapEventInstance e)
    {
        base.Refresh(e);
        string breedId = ((MapEventInstanceBossFightEvent)e).CurrentBossConfig.breed;
        // Refresh can run often, so the model is rebuilt only for a new breed. While locked, the
        // breed is not recorded either, which lets a Refresh after unlocking still see the
        // difference.
        if (viewAnimationLock || breedId == currentBossBreed)
        {
            return;
        }

        currentBossBreed = breedId;
        boss.OrNull()?.Destroy();
        SharkVisual visual = new(DataManager.Breeds.Get<BossBreed>(breedId).VisualId, SharkQuality.Mid);
        boss = Engine.Assets.Load<Template>(visual.Path)?.Copy(_bossView);
        if (boss?.GetScript<SharkMotion>() is { Recipe: { } recipe } motion)
        {
            motion.Banking = 0;
            // Scales evenly so that boss models share one length: Front 1.2 and Back 0.7 give 3.8
            // / 1.9 = 2.
            boss.Transform.LocalScale = new Vector3(Length / (recipe.Front + recipe.Back));
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.MAP_EVENT_BOSS_START_CHANGE)
        {
            viewAnimationLock = true;
        }
        else
        {
            ShowDownAnim();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.MAP_EVENT_BOSS_LEAVE, NotiConst.MAP_EVENT_BOSS_START_CHANGE]);
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        viewAnimationLock = false;
        ShowUpAnim();
    }

    private void ShowUpAnim() => _anim.SetTrigger("up");

    private void ShowDownAnim()
    {
        _anim.SetTrigger("down");
        StartTimer(nameof(HideSelf), SinkSeconds, HideSelf);
    }

    private void HideSelf() => SceneObject.Active = false;
}
