/*
 * Gives the end of a round its sound: the summary sound and the audio snapshot start at once in
 * Init, the point sound follows after PointDelay. The winning and the losing view differ only in
 * the sound name they pass to the base.
 */
namespace ZOLT;

/// <summary>A round is over.</summary>
/// <param name="pointSound">Plays when the point is given.</param>
public abstract class BattleSummaryView(string pointSound) : BattleHintUI
{
    private const float PointDelay = 1.7f;

    public override void Init(BattleHintActionCommand command)
    {
        base.Init(command);
        AudioManager.Play("ZOLTBattleRoundSumOs");
        AudioManager.TransitionToSnapshot("SS_BATTLE_SUMMARY_VIEW ", 0.5f);
        StartRoutine(DelayFunc(PointDelay, () => AudioManager.Play(pointSound)));
    }
}

public sealed class BattleSummaryViewWin() : BattleSummaryView("ZOLTUIBattleGetPointOs");

public sealed class BattleSummaryViewLose() : BattleSummaryView("ZOLTUIBattleLosePointOs");
