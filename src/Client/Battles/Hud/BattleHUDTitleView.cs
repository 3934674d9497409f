/*
 * Fills its labels only when called: Init sets names, frames and a score of 0 to 0, and later
 * calls to Refresh and ShowRound overwrite their own texts.
 */
using Vantor;

namespace ZOLT;

/// <summary>The names of both sides, and the rounds that each has won.</summary>
public sealed class BattleHUDTitleView : Base
{
    public Label playerNameText { get; set; } = null!;

    public Label opponentNameText { get; set; } = null!;

    public Label playerScoreText { get; set; } = null!;

    public Label opponentScoreText { get; set; } = null!;

    public Label RoundText { get; set; } = null!;

    public AvatarFrameView playerFrame { get; set; } = null!;

    public AvatarFrameView opponentFrame { get; set; } = null!;

    public Label DebugTF { get; set; } = null!;

    public void Init(string playerName, string opponentName)
    {
        playerNameText.SetPlayerText(playerName);
        opponentNameText.SetPlayerText(opponentName);
        playerFrame.SetOwn();
        opponentFrame.SetOpponent();
        Refresh(0, 0);
        // Both the debug setting and a known match are needed; otherwise DebugTF keeps the text it
        // had.
        if (BattleManager is { Service.Settings.BattleDebug: true, CurrentMatch: { } match })
        {
            // For developers: what both teams were worth when they were matched.
            DebugTF.Text = $"P_{match.Player.MatchmakingPower} VS O_{match.Opponent.MatchmakingPower}";
        }
    }

    /// <summary>
    /// Takes each side's total of rounds won, not an increase, so repeating a call with the same
    /// counts changes nothing.
    /// </summary>
    public void Refresh(int playerScore, int opponentScore)
    {
        playerScoreText.Text = playerScore.ToString();
        opponentScoreText.Text = opponentScore.ToString();
    }

    /// <param name="round">From 1.</param>
    public void ShowRound(int round) => RoundText.SetRawText(LumentaLocalization.TryGet("BATTLE_ROUND", ("NUM", round)));
}
