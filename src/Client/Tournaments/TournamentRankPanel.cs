using Dorvane.BaseGame.Tournament;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <param name="TournamentEventId">Id of the tournament's story.</param>
public sealed record TournamentRankUIParam(string TournamentId, string TournamentEventId);

/// <summary>The best players of a tournament.</summary>
public sealed class TournamentRankPanel : PopupUIPanel
{
    private TournamentRankUIParam? param;

    public CellList _rankList { get; set; } = null!;

    public Template Row { get; set; } = null!;

    /// <summary>Where the player stands, however far down that is.</summary>
    public ITextWidget OwnPlace { get; set; } = null!;

    public float RowHeight { get; set; } = 132;

    public override void SetArg(object? argObj) => param = argObj as TournamentRankUIParam;

    protected override void OnStart()
    {
        base.OnStart();
        if (param is not null)
        {
            TournamentActionHelper.RunQueryTournamentStatus(param.TournamentId, param.TournamentEventId, RefreshAll);
        }
    }

    /// <summary>An answer that comes after the page has closed changes nothing.</summary>
    private void RefreshAll(TournamentStatusResponseDto? answer)
    {
        if (this.Alive() && IsValid)
        {
            _rankList.Show(answer?.TopList ?? [], _ => RowHeight, player => _rankList.Take<TournamentRankItemView>(Row, row => row.SetData(player)));
            OwnPlace.SetRawText(answer?.MyStatus is { } own
                ? LumentaLocalization.TryGet("TOURNAMENT_OWN_PLACE", ("NUM", own.Index))
                : LumentaLocalization.TryGet(answer is null ? "TOURNAMENT_NO_ANSWER" : "TOURNAMENT_NO_PLACE"));
        }
    }
}
