/*
 * Shows the friends that SocialManager knows and refreshes them while open: OnStart shows the
 * known ones and asks for a new list, and a change in it returns as FriendsChanged, which fetches
 * the details again.
 */
using Vantor;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <summary>The player's friends, and the way to more.</summary>
public sealed class FriendPanel : PopupUIPanel
{
    public FriendListController m_FriendListController { get; set; } = null!;

    public PressWidget m_InviteButton { get; set; } = null!;

    public Label m_Count { get; set; } = null!;

    /// <summary>Shown instead of an empty list.</summary>
    public SceneObject m_Empty { get; set; } = null!;

    /// <summary>
    /// The name is not looked at: whatever message arrives, the whole list is fetched and shown
    /// anew.
    /// </summary>
    public override void OnMessage(IMessage message) => SocialManager.FetchFriendDetailsBlockUI(Show);

    protected override void OnCreated()
    {
        MessageList.Add(SocialManager.FriendsChanged);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_InviteButton.AddButtonClickEvent(SocialManager.SendSocialInvite);
        SocialManager.FetchFriendDetailsBlockUI(Show);

        // Somebody may have followed the player's invitation a moment ago.
        SocialManager.RequestFriendList();
    }

    private void Show(List<FriendDetailDataDTO> friends)
    {
        // The answer may arrive after the panel has closed.
        if (IsValid)
        {
            m_FriendListController.LoadFriendDetails(friends);
            m_Count.SetRawText(LumentaLocalization.TryGet("FRIENDS_COUNT", ("NUM", friends.Count)));
            m_Empty.Active = friends.Count == 0;
        }
    }
}
