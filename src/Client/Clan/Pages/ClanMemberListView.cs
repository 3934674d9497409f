using Vantor;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <param name="member">Who.</param>
/// <param name="donate">Food that they have given this week.</param>
/// <param name="canManage">The player may give them another role or send them away.</param>
public sealed record ClanMemberItemViewData(ClanMemberDTO member, int donate, bool canManage);

/// <summary>The members of a clan. For the master, a touch opens a row and shows what can be done about that member.</summary>
public sealed class ClanMemberListView : Base, ICellSource
{
    private List<ClanMemberItemViewData> data = [];
    private string? highlighted;

    public CellList List { get; set; } = null!;

    public Template Row { get; set; } = null!;

    public float NormalHeight { get; set; }

    public float HighlightHeight { get; set; }

    /// <summary>Shows other rows, and stays where the player has scrolled to.</summary>
    public void Show(List<ClanMemberItemViewData> rows)
    {
        float offset = List.Area.Offset;
        data = rows;
        List.Source = this;
        List.Reload();
        List.Area.Offset = MathF.Min(offset, List.Area.Most);
    }

    int ICellSource.CountCells(CellList list) => data.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => IsOpen(data[index]) ? HighlightHeight : NormalHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        ClanMemberItemViewData row = data[index];
        var cell = (ClanMemberItemView)list.Take(Row, () => Row.Copy(list.Content).GetScript<Cell>()!);
        cell.SceneObject.Name = "[Row] " + row.member.profileId;
        cell.SetData(row, IsOpen(row), this);
        return cell;
    }

    internal void Toggle(ClanMemberItemViewData row)
    {
        highlighted = IsOpen(row) ? null : row.member.profileId;
        Show(data);
    }

    private bool IsOpen(ClanMemberItemViewData row) => row.canManage && row.member.profileId == highlighted;
}
