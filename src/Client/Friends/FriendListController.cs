using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <summary>Friends as rows, the most advanced first. The row that the player has tapped is open.</summary>
public sealed class FriendListController : Base, ICellSource
{
    private List<FriendDetailDataDTO> m_FriendList = [];
    private string? selected;

    public CellList m_Scroller { get; set; } = null!;

    public Template m_Row { get; set; } = null!;

    public float m_NormalSize { get; set; }

    public float m_ExpandSize { get; set; }

    public IReadOnlyList<FriendDetailDataDTO> Friends => m_FriendList;

    public void LoadFriendDetails(List<FriendDetailDataDTO> friends)
    {
        m_FriendList = [
            .. friends.OrderByDescending(static friend => (friend.playerLevel, DataManager.ConfigArena.GetTotalScore(friend.arenaTier, friend.arenaProgress)))];
        m_Scroller.Source = this;
    }

    int ICellSource.CountCells(CellList list) => m_FriendList.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => m_FriendList[index].friendProfileId == selected ? m_ExpandSize : m_NormalSize;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        FriendView cell = list.Take<FriendView>(m_Row);
        FriendDetailDataDTO friend = m_FriendList[index];
        cell.SetData(friend, friend.friendProfileId == selected, () =>
        {
            selected = friend.friendProfileId;
            list.Reload(list.Area.Position);
        });
        return cell;
    }
}
