using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Keeps a shark's movement in step with the rhythm of its fight, so that jaws close when damage falls.</summary>
internal sealed class FightMove(BattleSharkVisualDisplayController shark)
{
    /// <summary>A bite with so much of the usual damage shakes the camera.</summary>
    private const float Heavy = 1.3f;

    /// <summary>The battle tells its place in the loop step by step, and one step late. So much of the loop is a step.</summary>
    private const float Step = 0.042f;

    /// <summary>Within so much of the loop the movement counts as being in time.</summary>
    private const float Tolerance = 0.02f;

    private BattleSharkFightAnimationData? played;
    private string state = "";

    /// <summary>The movement that a rhythm makes.</summary>
    /// <param name="foe">The rhythm at whose bites the shark flinches.</param>
    /// <inheritdoc cref="DuelMove"/>
    public static DuelMove Of(BattleSharkFightAnimationData own, BattleSharkFightAnimationData? foe, int side) =>
        new($"{Describe(own)} {Describe(foe)} {side}", own.Length, BitesOf(own), BitesOf(foe), side);

    /// <summary>Something else has moved the shark: the next step begins the movement anew.</summary>
    public void Interrupt() => played = null;

    public void Follow(BattleUIData_SHARK record)
    {
        if (record.FightAnimationSO is not { } rhythm)
        {
            return;
        }

        Animator animator = shark.Animator;
        animator.Speed = shark.FightPace;
        float place = (record.FightAnimationNormalize + Step) % 1;
        float lead = animator.StateOf(shark.FightLayer).Fraction - place;
        if (rhythm != played)
        {
            DuelMove move = OnStage(rhythm);
            (played, state) = (rhythm, move.Name);
            DuelMoves.Play(animator, move, place);
            animator.Advance(0);
        }
        else if (lead - MathF.Round(lead) is > Step + Tolerance or < -Tolerance)
        {
            animator.Play(state, shark.FightLayer, place);
        }
    }

    private static float[] BitesOf(BattleSharkFightAnimationData? rhythm) =>
        rhythm is null ? [] : [.. rhythm.DamageReleaseTimestampConfigs.SkipLast(1).Select(static bite => bite.timeStamp)];

    private static string Describe(BattleSharkFightAnimationData? rhythm) =>
        rhythm is null ? "-" : $"{rhythm.animationTrigger}_{BitesOf(rhythm).FirstOrDefault() * 100:0}";

    /// <remarks>On a stage nobody flinches by the clock: the battle tells who is really hit.</remarks>
    private static DuelMove OnStage(BattleSharkFightAnimationData rhythm) => Of(rhythm, foe: null, side: 0) with
    {
        Cues =
        [
            .. BitesOf(rhythm).Select(static moment =>
                new ClipEvent(MathF.Max(0, moment - DuelMoves.Strike), nameof(BattleSharkVisualDisplayController.OnFightAnimationVFX), "Lunge")),
            .. rhythm.DamageReleaseTimestampConfigs.Where(static bite => bite.attackFactor >= Heavy)
                .Select(static bite => new ClipEvent(bite.timeStamp, nameof(BattleSharkVisualDisplayController.OnCameraShake))),
        ],
    };
}
