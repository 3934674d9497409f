using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keys or trophies that a battle has brought.</summary>
/// <param name="startDelayTime">Seconds before the first one flies.</param>
/// <param name="isDeluxe">They are for the deluxe chest.</param>
public sealed record ArenaFlyingReward(int count, float startDelayTime, bool isDeluxe)
{
    public enum Type
    {
        Key = 0,
        Trophy = 1,
    }

    public Type type { get; init; }

    /// <summary>The order of the canvas on which they fly; pop-ups lie at 900.</summary>
    public int orderInlayer { get; init; } = 950;
}

/// <summary>Lets keys fly to their chest and trophies to the score. Nothing can be pressed while the ordinary chest waits for keys.</summary>
public sealed class ArenaFlyingKeyAndTrophy : View
{
    private const float Between = 0.2f;

    public FlyingIcons Flight { get; set; } = null!;

    public SceneObject m_EmitPoint { get; set; } = null!;

    public SceneObject m_KeyAnchor { get; set; } = null!;

    public SceneObject DeluxeKeyAnchor { get; set; } = null!;

    public SceneObject m_TrophyAnchor { get; set; } = null!;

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
        (string icon, SceneObject goal) = reward.type == ArenaFlyingReward.Type.Trophy
            ? ("trophy", m_TrophyAnchor)
            : ("key", reward.isDeluxe ? DeluxeKeyAnchor : m_KeyAnchor);
        yield return Wait.Seconds(reward.startDelayTime);
        Flight.SceneObject.GetScript<Canvas>()!.Order = reward.orderInlayer;
        for (int i = 0; i < reward.count; i++)
        {
            Flight.Fly(icon, PlaceOf(m_EmitPoint), PlaceOf(goal), 1);
            yield return Wait.Seconds(Between);
        }

        yield return Wait.Seconds(m_flyDuration);
        Block(reward, isOn: false);
    }

    private void Block(ArenaFlyingReward reward, bool isOn)
    {
        if (reward is { type: ArenaFlyingReward.Type.Key, isDeluxe: false })
        {
            m_raycastBlocker.Active = isOn;
            ArenaBus.SetFlag(facade, GameplayBusGameplayState_Flag.eFlag.ARENA_FLYING_KEY_ANIMATION, isOn);
        }
    }
}
