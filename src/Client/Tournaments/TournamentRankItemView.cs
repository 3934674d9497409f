using Dorvane.BaseGame.Tournament;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A player of a tournament and the rank that the server gives him.</summary>
public sealed class TournamentRankItemView : Cell
{
    public ITextWidget _tRank { get; set; } = null!;

    public ITextWidget _tPlayerName { get; set; } = null!;

    public ITextWidget Score { get; set; } = null!;

    /// <summary>Lie behind the ranks, from the first on. The last one is for all further ranks.</summary>
    public SceneObject[] Medals { get; set; } = [];

    /// <summary>Frames the row of whoever looks.</summary>
    public SceneObject Own { get; set; } = null!;

    public void SetData(TournamentPlayerStatus player)
    {
        _tRank.SetRawText(player.Index.ToString());
        _tPlayerName.SetPlayerText(player.Name);
        Score.SetRawText(LumentaLocalization.TryGet("TOURNAMENT_POINTS", ("NUM", Amounts.Write(player.Score))));
        Own.Active = player.ProfileId == DataManager.ProfileId;
        for (int i = 0; i < Medals.Length; i++)
        {
            Medals[i].Active = i + 1 == Math.Min(player.Index, Medals.Length);
        }
    }
}
