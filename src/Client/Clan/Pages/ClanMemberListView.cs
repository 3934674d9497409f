using Vantor;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <param name="member">Who.</param>
/// <param name="donate">Food that they have given this week.</param>
/// <param name="canKick">The player may send them away.</param>
/// <param name="onKick">Does that; takes the member's profile id.</param>
public sealed record ClanMemberItemViewData(ClanMemberDTO member, int donate, bool canKick, Action<string> onKick);

/// <summary>The members of a clan.</summary>
public sealed class ClanMemberListView : Base
{
    public CellList List { get; set; } = null!;

    public Template Row { get; set; } = null!;

    public float RowHeight { get; set; }

    /// <summary>Shows other rows, and stays where the player has scrolled to.</summary>
    public void Show(List<ClanMemberItemViewData> rows)
    {
        float offset = List.Area.Offset;
        List.Show(rows, _ => RowHeight, row => List.Take<ClanMemberItemView>(Row, cell =>
        {
            cell.SceneObject.Name = "[Row] " + row.member.profileId;
            cell.SetData(row);
        }));
        List.Area.Offset = offset;
    }
}
