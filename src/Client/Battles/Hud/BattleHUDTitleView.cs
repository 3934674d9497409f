using System.Globalization;
using Vantor;

namespace ZOLT;

/// <summary>Who fights whom, and the rounds that each has won.</summary>
public sealed class BattleHUDTitleView : Base
{
    public required Label playerNameText { get; set; }

    public required Label opponentNameText { get; set; }

    public required Label playerScoreText { get; set; }

    public required Label opponentScoreText { get; set; }

    public required Label RoundText { get; set; }

    public required AvatarFrameView playerFrame { get; set; }

    public required AvatarFrameView opponentFrame { get; set; }

    public void Init(string playerName, string opponentName)
    {
        playerNameText.SetPlayerText(playerName);
        opponentNameText.SetPlayerText(opponentName);
        playerFrame.SetOwn();
        opponentFrame.SetOpponent();
        Refresh(0, 0);
    }

    public void Refresh(int playerScore, int opponentScore)
    {
        playerScoreText.Text = playerScore.ToString(CultureInfo.InvariantCulture);
        opponentScoreText.Text = opponentScore.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="round">From 1.</param>
    public void ShowRound(int round) => RoundText.SetRawText(LumentaLocalization.TryGet("BATTLE_ROUND", ("NUM", round)));
}
