/*
 * Plays two players on two devices against the server and checks how friendships and clan
 * invitations pass between them. Arrive starts a new device with a new player and makes it the
 * current Run; SwitchTo goes back to an earlier one. Social, Links and the page helpers work on
 * whichever device is current, so the order of arrivals and switches decides who acts. LetPass
 * gives the server's answers time to come in.
 */
using ZOLT.DTO.Friend;

namespace ZOLT.Client.Tests.Friends;

public sealed class FriendTests : ServedGame
{
    private SocialManager Social => Run.Facade.GetManager<SocialManager>(ManagerName.Social)!;

    private StandInReferrals Links => Run.Engine.Part<StandInReferrals>();

    [Fact]
    public void TwoPlayersBecomeFriendsThroughALinkAndSeeEachOther()
    {
        (GameRun ann, string annId) = Arrive();
        string link = CopyInvitation();
        // A new player already has six friends, so a seventh is the one won by the link.
        Assert.Equal(6, Social.FriendIds.Count);
        (string? annName, int annLevel) = (DataManager.ProfileName, DataManager.PlayerStatus!.Level);

        (_, string boId) = Arrive();
        OpenFriends().m_InviteButton.Click();
        // The link is wrapped in other words, as in a message, so pasting has to find it in the
        // text.
        Run.Game.Platform.Window.Clipboard = $"Come and see my reef: {link} Ann";
        Await<InvitationPanel>().Paste.Click();
        FriendDetailDataDTO seen = AwaitFriend(annId);
        Assert.Equal((annName, annLevel), (seen.playerName, seen.playerLevel));
        AssertSessionLives();
        // The value of the link's second parameter, its invite token, must not turn up in the log.
        Assert.DoesNotContain(Run.Game.Entries, entry => entry.Message.Contains(link.Split('&')[1].Split('=')[1]));

        SwitchTo(ann);
        OpenFriends();
        AwaitFriend(boId);
        Restart();
        LetPass(5);
        // Exactly 7 after a restart: the friendship was kept and not added twice.
        Assert.Equal(7, Social.FriendIds.Count);
        AssertSessionLives();
    }

    [Fact]
    public void OwnForgedAndLostLinksBringNobodyAndALateOneStillDoes()
    {
        (_, string annId) = Arrive();
        string link = CopyInvitation();
        // Opened on the device that made it, so the player would be inviting himself.
        Links.Open(link);
        LetPass(5);
        Assert.DoesNotContain(annId, Social.FriendIds);

        Arrive();
        Assert.False(Links.Open("https://example.org"));
        // The extra 0 spoils the token but leaves the link well formed, so it is taken in here and
        // has to fail later.
        Links.Open(link.Replace("invite_token=", "invite_token=0"));
        LetPass(5);
        // From here the link service reports an error, so even the genuine link brings nobody.
        Links.Error = "no network";
        Links.Open(link);
        Social.SendSocialInvite();
        LetPass(5);
        Assert.Null(Run.Find<InvitationPanel>());
        Assert.Equal(6, Social.FriendIds.Count);

        (Links.Error, Links.Delay) = (null, 20);
        Restart();
        Run.RunUntil(() => Social.FriendIds.Contains(annId));
        AssertSessionLives();
    }

    [Fact]
    public void AClanInvitationCountsAsSentOnlyWhenTheServerHasTakenIt()
    {
        (GameRun ann, string annId) = Arrive();
        string link = CopyInvitation();
        Arrive();
        Links.Open(link);
        LetPass(5);
        // Without a clan the callback must not run, and the invitation must not be marked as sent,
        // or it could not be sent later.
        Social.SendClanInvitation(annId, static () => Assert.Fail("The player has no clan."));
        LetPass(5);
        Assert.False(Social.IsClanInvitationSent(annId));

        ClanActionHelper.JoinClan("clan-1", Assert.True);
        LetPass(5);
        int sent = 0;
        Social.SendClanInvitation(annId, () => sent++);
        LetPass(5);
        // Already sent, so this repeat must not reach its callback: the count stays at 1.
        Social.SendClanInvitation(annId, () => sent++);
        AssertSessionLives();
        Assert.Equal(1, sent);

        SwitchTo(ann);
        Restart();
        Run.RunUntil(() => Run.Facade.GetManager<MailManager>(ManagerName.Mail)!.Mails.Any(static mail => mail.msgType == MsgTypes.JOIN_CLAN_INVITATION));
    }

    /// <summary>
    /// Callers who want to come back keep the returned device, since the next arrival replaces Run.
    /// </summary>
    private (GameRun Device, string ProfileId) Arrive(params string[] cheats)
    {
        Begin(OnlyPages);
        Cheat(["tutorial.close", .. cheats]);
        LetPass(5);
        return (Run, DataManager.ProfileId!);
    }

    private FriendPanel OpenFriends()
    {
        Pages.PopUpPage(PageEnum.FRIEND_MAIN, single: true);
        FriendPanel page = Await<FriendPanel>();
        LetPass(5);
        return page;
    }

    private string CopyInvitation()
    {
        OpenFriends().m_InviteButton.Click();
        Await<InvitationPanel>().Copy.Click();
        LetPass(5);
        // Closes the friends page so that a later OpenFriends starts afresh. The link itself
        // remains in the clipboard of this device.
        Pages.RemovePopupPage(PageEnum.FRIEND_MAIN);
        LetPass(1);
        return Run.Game.Platform.Window.Clipboard;
    }

    private FriendDetailDataDTO AwaitFriend(string id)
    {
        // Asks the list again at each frame, because the details of a friend arrive from the
        // server after the page has opened.
        FriendDetailDataDTO? Find() => Run.Find<FriendListController>()!.Friends.FirstOrDefault(friend => friend.friendProfileId == id);
        Run.RunUntil(() => Find() is not null, frames: 300);
        return Find()!;
    }
}
