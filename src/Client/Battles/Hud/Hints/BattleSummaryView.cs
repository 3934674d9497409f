using Vantor;

namespace ZOLT;

/// <summary>A round is over: won or lost.</summary>
public sealed class BattleSummaryView : BattleHintUI
{
    private const float PointDelay = 1.7f;

    public bool IsWin { get; set; }

    public override void Init(BattleHintActionCommand command)
    {
        AudioManager?.Play("ZOLTBattleRoundSumOs");
        AudioManager?.TransitionToSnapshot("SS_BATTLE_SUMMARY_VIEW ", 0.5f);
        StartRoutine(DelayFunc(PointDelay, () => AudioManager?.Play(IsWin ? "ZOLTUIBattleGetPointOs" : "ZOLTUIBattleLosePointOs")));
    }
}
