using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keys that a battle has brought.</summary>
/// <param name="startDelayTime">Seconds before the first one flies.</param>
/// <param name="isDeluxe">They are for the deluxe chest.</param>
public sealed record ArenaFlyingReward(int count, float startDelayTime, bool isDeluxe);

/// <summary>Lets keys fly to their chest. Nothing can be pressed until they have arrived.</summary>
public sealed class ArenaFlyingKeyAndTrophy : View
{
    private const float Between = 0.2f;

    public FlyingIcons Flight { get; set; } = null!;

    public SceneObject m_EmitPoint { get; set; } = null!;

    public SceneObject m_KeyAnchor { get; set; } = null!;

    public SceneObject DeluxeKeyAnchor { get; set; } = null!;

    /// <summary>Keeps touches away while keys fly.</summary>
    public SceneObject m_raycastBlocker { get; set; } = null!;

    /// <summary>Seconds that the last key needs.</summary>
    public float m_flyDuration { get; set; } = 0.3f;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is ArenaFlyingReward reward)
        {
            StartRoutine(FlyingAnim(reward));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_REWARD_ANIM);
        base.OnCreated();
        m_raycastBlocker.Active = false;
    }

    protected override void OnDestroyed()
    {
        ArenaBus.SetFlag(facade, GameplayBusGameplayState_Flag.eFlag.ARENA_FLYING_KEY_ANIMATION, isOn: false);
        base.OnDestroyed();
    }

    private static Vector2 PlaceOf(SceneObject thing) => thing.GetScript<Placement>()!.ScreenMiddle;

    private IEnumerator<Wait?> FlyingAnim(ArenaFlyingReward reward)
    {
        Block(reward, isOn: true);
        yield return Wait.Seconds(reward.startDelayTime);
        for (int i = 0; i < reward.count; i++)
        {
            Flight.Fly("key", PlaceOf(m_EmitPoint), PlaceOf(reward.isDeluxe ? DeluxeKeyAnchor : m_KeyAnchor), 1);
            yield return Wait.Seconds(Between);
        }

        yield return Wait.Seconds(m_flyDuration);
        Block(reward, isOn: false);
    }

    private void Block(ArenaFlyingReward reward, bool isOn)
    {
        if (!reward.isDeluxe)
        {
            m_raycastBlocker.Active = isOn;
            ArenaBus.SetFlag(facade, GameplayBusGameplayState_Flag.eFlag.ARENA_FLYING_KEY_ANIMATION, isOn);
        }
    }
}
