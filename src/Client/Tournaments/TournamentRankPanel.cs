using System.Globalization;
using Dorvane.BaseGame.Tournament;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <param name="TournamentEventId">Id of the tournament's story.</param>
public sealed record TournamentRankUIParam(string TournamentId, string TournamentEventId);

/// <summary>The best players of a tournament.</summary>
public sealed class TournamentRankPanel : PopupUIPanel, ICellSource
{
    private TournamentRankUIParam? _param;
    private List<TournamentPlayerStatus> _data = [];

    public CellList _rankList { get; set; } = null!;

    public Template Row { get; set; } = null!;

    public float RowHeight { get; set; } = 132;

    public override void SetArg(object? argObj) => _param = argObj as TournamentRankUIParam;

    int ICellSource.CountCells(CellList list) => _data.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => RowHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        var row = (TournamentRankItemView)list.Take(Row, () => Row.Copy<TournamentRankItemView>(list.Content));
        row.SetData(_data[index]);
        return row;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _rankList.Source = this;
        if (_param is not null)
        {
            TournamentActionHelper.RunQueryTournamentStatus(_param.TournamentId, _param.TournamentEventId, RefreshAll);
        }
    }

    /// <summary>An answer that comes after the page has closed changes nothing.</summary>
    private void RefreshAll(TournamentStatusResponseDto? answer)
    {
        if (this.Alive() && IsValid)
        {
            _data = answer?.TopList ?? [];
            _rankList.Reload();
        }
    }
}

/// <summary>A player of a tournament and the rank that the server gives him.</summary>
public sealed class TournamentRankItemView : Cell
{
    public ITextWidget _tRank { get; set; } = null!;

    public ITextWidget _tPlayerName { get; set; } = null!;

    public ITextWidget Score { get; set; } = null!;

    public void SetData(TournamentPlayerStatus player)
    {
        _tRank.SetRawText(player.Index.ToString(CultureInfo.InvariantCulture));
        _tPlayerName.SetPlayerText(player.Name);
        Score.SetRawText(Amounts.Write(player.Score));
    }
}
