using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a reward in a list looks: locked, ready to be taken, on its way to the player, or taken.</summary>
public sealed class RewardView : Base
{
    private const double LeapTime = 0.45;
    private const double BreathTime = 1.4;

    /// <summary>A species gets its full colours when it is taken.</summary>
    private const float LockedPortrait = 0.5f;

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

    /// <summary>Shown until the reward has been taken.</summary>
    public SceneObject lockedMark { get; set; } = null!;

    /// <summary>The part of that mark that goes once the reward has been earned.</summary>
    public SceneObject Padlock { get; set; } = null!;

    /// <summary>What the player can do with a species that was won: he has it, can breed it, or needs a friend's shark for it.</summary>
    public SceneObject ownedMark { get; set; } = null!;

    public SceneObject breedableMark { get; set; } = null!;

    public SceneObject socialBreedableMark { get; set; } = null!;

    /// <summary>The reward, if it is a species.</summary>
    [NotAuthored]
    public IRecipeRewardDisplayable? Recipe { get; set; }

    [NotAuthored]
    public State state { get; private set; }

    [NotAuthored]
    public VisualGroup visualGroup { get; set; }

    public void UpdateState(State newState)
    {
        if (state != newState)
        {
            (state, changedAt) = (newState, Engine.Time.RealNow);
        }

        bool isClaimed = state == State.Claimed;
        claimedMark.Active = isClaimed;
        lockedMark.Active = !isClaimed;
        Padlock.Active = state == State.Lock;
        ownedMark.Active = isClaimed && Recipe?.IsOwned() == true;
        breedableMark.Active = isClaimed && Recipe?.IsBreedable() == true;
        socialBreedableMark.Active = isClaimed && Recipe is not null && !ownedMark.Active && !breedableMark.Active;
        Card.New.Active &= !isClaimed;
        Card.Icon.Grey = Recipe is null || isClaimed ? 0 : LockedPortrait;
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
