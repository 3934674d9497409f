/*
 * Shows one friend as a row and, when open, the button for a clan invitation. SetData fills the
 * row, while the handlers from OnCreated read its fields at the moment of the tap. Obstacle
 * decides whether the button works, what it says and which hint a refused tap brings.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>A friend in the list. The open row offers to invite them into the player's clan.</summary>
public sealed class FriendView : Cell
{
    private FriendDetailDataDTO friend = null!;
    private Action? select;

    public ClickArea m_Clickable { get; set; } = null!;

    public PlayerSummaryView m_Player { get; set; } = null!;

    /// <summary>Lies over the ground of a friend who is in the player's clan.</summary>
    public SceneObject m_SameClan { get; set; } = null!;

    public Button m_InviteToClan { get; set; } = null!;

    public string FriendId => friend.friendProfileId;

    private SocialManager Social => AppFacade.Instance.RequireManager<SocialManager>(ManagerName.Social);

    private string OwnClan => AppFacade.Instance.RequireManager<ClanManager>(ManagerName.ClanManager).ClanId;

    /// <summary>The key of what speaks against an invitation; null when nothing does.</summary>
    private string? Obstacle => OwnClan.Length == 0 ? "FRIENDS_INVITE_ERROR_NO_CLAN"
        : !string.IsNullOrEmpty(friend.clanId) ? "FRIENDS_INVITE_ERROR_IN_CLAN"
        : Social.IsClanInvitationSent(FriendId) ? "INVITATION_SENT_HINT"
        : null;

    /// <summary>
    /// An open row gets no select action, so tapping it again does nothing. The fields must be set
    /// first, since ShowButton reads the friend.
    /// </summary>
    public void SetData(FriendDetailDataDTO data, bool isSelected, Action onClick)
    {
        (friend, select) = (data, isSelected ? null : onClick);
        m_Player.Show(friend);
        // Without the check for length, a player and a friend who both have an empty clan id would
        // count as clan mates.
        m_SameClan.Active = OwnClan.Length > 0 && friend.clanId == OwnClan;
        m_InviteToClan.SceneObject.Active = isSelected;
        ShowButton();
    }

    protected override void OnCreated()
    {
        m_Clickable.Clicked += () => select?.Invoke();
        m_InviteToClan.Clicked += () => Social.SendClanInvitation(FriendId, ShowButton);
        m_InviteToClan.Refused += () => AppFacade.Instance.ShowHint(
            Obstacle ?? "INVITATION_SENT_HINT", ("LEVEL", FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.Clan)));
    }

    /// <summary>
    /// Also runs when the server has taken an invitation, by which time the row may be gone or show
    /// somebody else; it therefore works from the present friend. Only a sent invitation changes
    /// the wording, other obstacles just disable the button.
    /// </summary>
    private void ShowButton()
    {
        if (this.Alive())
        {
            m_InviteToClan.Disabled = Obstacle is not null;
            m_InviteToClan.SetLocalization(Obstacle == "INVITATION_SENT_HINT" ? "FRIENDS_INVITATION_SENT" : "FRIENDS_INVITE_TO_CLAN");
        }
    }
}
