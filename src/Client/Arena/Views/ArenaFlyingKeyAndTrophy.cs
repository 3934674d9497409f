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

    /// <summary>What flies does so on this canvas.</summary>
    public Canvas Flight { get; set; } = null!;

    /// <summary>An icon with a <see cref="BezierObject"/>.</summary>
    public Template FlyingIcon { get; set; } = null!;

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

    private Vector3 PlaceOf(SceneObject thing) => Flight.Transform.PointToLocal(new(thing.GetScript<Placement>()!.ScreenMiddle, 0)) with { Z = 0 };

    private void FlyingAnimInternal(string icon, Vector3 start, Vector3 target)
    {
        SceneObject thing = FlyingIcon.Copy(Flight.SceneObject);
        thing.GetScript<IconView>()!.Icon = icon;
        Vector3 control = Vector3.Lerp(start, target, 0.1f) + new Vector3(Engine.Random.Range(-300, 300), Engine.Random.Range(-400, -100), 0);
        thing.GetScript<BezierObject>()!.StartAnimation(new(start, control, target), finished: null);
    }

    /// <remarks>It ends early when another page covers this one.</remarks>
    private IEnumerator<Wait?> FlyingAnim(ArenaFlyingReward reward)
    {
        Block(reward, isOn: true);
        try
        {
            (string icon, SceneObject goal) = reward.type == ArenaFlyingReward.Type.Trophy
                ? ("trophy", m_TrophyAnchor)
                : ("key", reward.isDeluxe ? DeluxeKeyAnchor : m_KeyAnchor);
            yield return Wait.Seconds(reward.startDelayTime);
            Flight.Order = reward.orderInlayer;
            for (int i = 0; i < reward.count; i++)
            {
                FlyingAnimInternal(icon, PlaceOf(m_EmitPoint), PlaceOf(goal));
                yield return Wait.Seconds(Between);
            }

            yield return Wait.Seconds(m_flyDuration);
        }
        finally
        {
            Block(reward, isOn: false);
        }
    }

    private void Block(ArenaFlyingReward reward, bool isOn)
    {
        if (reward is { type: ArenaFlyingReward.Type.Key, isDeluxe: false })
        {
            m_raycastBlocker.Active = isOn;
            facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_FLYING_KEY_ANIMATION, isOn);
        }
    }
}
