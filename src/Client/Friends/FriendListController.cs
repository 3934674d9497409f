/*
 * Sorts the friends it is given and shows them in a scroller, which asks RowOf for each row; a tap
 * comes back through Open, which moves the selection and lays the rows out again.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <summary>Friends as rows, the most advanced first. The row that the player has tapped is open.</summary>
public sealed class FriendListController : Base
{
    private List<FriendDetailDataDTO> friendList = [];
    /// <summary>
    /// A profile id, not a friend object, so the same row stays open when a new list is loaded.
    /// </summary>
    private string? selected;

    public CellList m_Scroller { get; set; } = null!;

    public Template m_Row { get; set; } = null!;

    public float m_NormalSize { get; set; }

    public float m_ExpandSize { get; set; }

    public IReadOnlyList<FriendDetailDataDTO> Friends => friendList;

    public void LoadFriendDetails(List<FriendDetailDataDTO> friends)
    {
        // The level decides first and the arena score only between equals: level 12 with score 100
        // stands before level 11 with score 900.
        friendList = [
            .. friends.OrderByDescending(static friend => (friend.playerLevel, DataManager.ConfigArena.GetTotalScore(friend.arenaTier, friend.arenaProgress)))];
        m_Scroller.Show(friendList, friend => friend.friendProfileId == selected ? m_ExpandSize : m_NormalSize, RowOf);
    }

    private FriendView RowOf(FriendDetailDataDTO friend) => m_Scroller.Take<FriendView>(
        m_Row, row => row.SetData(friend, friend.friendProfileId == selected, () => Open(friend)));

    private void Open(FriendDetailDataDTO friend)
    {
        selected = friend.friendProfileId;
        m_Scroller.Reload(m_Scroller.Fraction);
    }
}
