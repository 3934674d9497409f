using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a reward in a list looks: locked, ready to be taken, on its way to the player, or taken.</summary>
public sealed class RewardView : Base
{
    private const double LeapTime = 0.45;
    private const double BreathTime = 1.4;

    private double changedAt;

    public enum State
    {
        None,
        Lock,
        Claimable,
        Claiming,
        Claimed,
    }

    /// <summary>How much a reward makes of itself.</summary>
    public enum VisualGroup
    {
        Normal,
        Exaggerated,
    }

    public GiftCard Card { get; set; } = null!;

    public SceneObject claimedMark { get; set; } = null!;

    /// <summary>On the mark of a reward that was taken.</summary>
    public IconView ClaimedSign { get; set; } = null!;

    public SceneObject lockedMark { get; set; } = null!;

    [NotAuthored]
    public State state { get; private set; }

    [NotAuthored]
    public VisualGroup visualGroup { get; set; }

    public void UpdateState(State newState)
    {
        if (state != newState)
        {
            (state, changedAt) = (newState, Engine.Time.RealNow);
            claimedMark.Active = newState == State.Claimed;
            lockedMark.Active = newState == State.Lock;
        }
    }

    protected override void OnUpdate()
    {
        double age = Engine.Time.RealNow - changedAt;
        float strength = visualGroup == VisualGroup.Exaggerated ? 2 : 1;
        float size = state switch
        {
            State.Claimable => 1 + (0.025f * strength * (float)Math.Sin(age / BreathTime * Math.Tau)),
            State.Claiming => 1 + (0.16f * strength * (float)Math.Sin(Math.Clamp(age / LeapTime, 0, 1) * Math.PI)),
            _ => 1,
        };
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
