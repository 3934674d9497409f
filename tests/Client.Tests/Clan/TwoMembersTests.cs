/*
 * Plays two people, each in a GameRun of their own, and checks that what one does in the clan
 * reaches the other. FoundAndJoin fills the shared fields and ends with Bo's run as the current
 * one; the test of the mailbox sets up its own pair. SwitchTo changes the current run, and Run,
 * Clans, Hearts and DataManager then speak for that person. So a value of one person has to be
 * read before the switch, and its effect on the other has to be awaited after it.
 */
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SocialFriend;
using Vantor;
using ZOLT.Data.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Client.Tests.Clan;

/// <summary>Two people at two devices, through the pages alone.</summary>
public sealed class TwoMembersTests : ClanGame
{
    private GameRun ann = null!;
    private GameRun bo = null!;
    /// <summary>
    /// Read while Bo's run is current, because DataManager knows only its own player. Ann's steps
    /// need it to find his row, his request and his role.
    /// </summary>
    private string boId = "";

    [Fact]
    public void TheyTalkAndShareSharks()
    {
        FoundAndJoin();

        // Bo speaks, and asks for the parent that stands first in the recipe.
        const string Line = "<color=gain>2026-01-01T00:00:00</color> [coin]";
        ChatManager chat = Run.Facade.GetManager<ChatManager>(ManagerName.Chat)!;
        // The chat connects on its own time, so nothing is sent before it has.
        Run.RunUntil(() => chat.IsConnected);
        ChatInput words = Await<ChatInput>();
        words.input.field.Text = Line;
        words.send.Click();
        OpenNest().clanBreedButton.Trigger();
        Await<ClubSendMessageSucAlertView>();
        LetPass(3);

        // Ann presses more often than she may.
        SwitchTo(ann);
        // These are Ann's hearts, as the switch has been made; lending has to raise them.
        long hearts = Hearts;
        OpenClanPage<ClanEnteredPanel>();
        // Bo's line is full of markup, and must be shown as the plain text he typed.
        AwaitOne<ChatItem>(static row => ((Label)row.content).Text == TextMarkup.Plain(Line));
        Await<ClubMessageBreedItemView>();
        Assert.True(Clans.NewMessageCount > 0);

        // Nothing calls her to the board for what she has read there.
        OpenClanPage<ClanEnteredPanel>();
        // Fetches the board again. The request is still on it, as the next Await shows, but it may
        // not count as new a second time.
        Clans.RefreshClubMessages();
        LetPass(1);
        Assert.Equal(0, Clans.NewMessageCount);
        Await<ClubMessageBreedItemView>();
        for (int presses = 0; presses < 6; presses++)
        {
            // The row is looked up at each press, since it disappears once the shark is lent; from
            // then on the press does nothing.
            Run.Find<ClubMessageBreedItemView>()?.lendButton.Click();
            // Holds if the row is gone or its button is disabled, and fails only if Ann could
            // press again. The refresh after it might bring the row back, which is why this is
            // checked in each round.
            Assert.False(Run.Find<ClubMessageBreedItemView>() is { lendButton.Disabled: false });
            Clans.RefreshClubMessages();
            LetPass(0.4);
        }

        Assert.True(Hearts > hearts);
        Assert.Null(Run.Find<ClubMessageBreedItemView>());

        // The chat's own page begins with what was said, and adds what she answers.
        Pages.DestroyAllPages(PageAnimationType.NULL);
        LetPass(1);
        Pages.PopUpPage(PageEnum.CLAN_CHAT);
        // The object's name tells the two kinds of rows apart: "Chat" for what others said,
        // "OwnChat" for the player's own words.
        AwaitOne<ChatItem>(static row => ((Label)row.content).Text == TextMarkup.Plain(Line) && row.SceneObject.Name == "Chat");
        words = Await<ChatInput>();
        words.input.field.Text = "Good luck!";
        words.send.Click();
        AwaitOne<ChatItem>(static row => ((Label)row.content).Text == "Good luck!" && row.SceneObject.Name == "OwnChat");
        AssertSessionLives();

        SwitchTo(bo);
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.CHOOSED);
        AssertSessionLives();
        // The answered request must be gone from Bo's board as well, not just from Ann's.
        Assert.Empty(Clans.Messages.GetWithType<ClubMessageDataBreedingRequest>());
    }

    [Fact]
    public void WhoIsSentAwayLosesTheChatAndGetsThePriceOfARequestBack()
    {
        FoundAndJoin();
        // Bo's amount before he asks. He must have it back after being sent away, though he never
        // cancels the request.
        long hearts = Hearts;
        OpenNest().clanBreedButton.Trigger();
        Assert.True(Hearts < hearts);
        OpenClanPage<ClanEnteredPanel>();
        LetPass(3);

        SwitchTo(ann);
        OpenClanPage<ClanEnteredPanel>().detailInfo.Click();
        // The one row that isn't Bo's is Ann's own, and she can't send herself away.
        Assert.False(AwaitOne<ClanMemberItemView>(row => row.MemberId != boId).kick.SceneObject.Active);
        BosRow().kick.Click();
        Confirm();
        // Ann leaves only after Bo is gone, so she is the last member.
        Run.RunUntil(() => Clans.FindMember(boId) is null);

        Await<ClanDetailInfoPanel>().leaveBtn.Click();
        Confirm();
        Await<SearchClanPanel>();
        Assert.Null(Run.Find<ClanDetailInfoPanel>());
        AssertSessionLives();

        SwitchTo(bo);
        // Bo's run isn't restarted: the open clan page has to give way to the search by itself.
        Await<SearchClanPanel>();
        Assert.False(Run.Facade.GetManager<ChatManager>(ManagerName.Chat)!.IsConnected);
        Assert.Equal((hearts, BreedingState.NULL), (Hearts, BreedingHelper.GetState(Nest)));
        AssertSessionLives();

        ClanMemberItemView BosRow() => AwaitOne<ClanMemberItemView>(row => row.MemberId == boId);
    }

    [Fact]
    public void OnlyWhoLeadsTheClanRenamesItAndRaisesMembers()
    {
        FoundAndJoin();
        // Bo's run is still current, so both calls come from a plain member. They go past the
        // pages, straight to the actions, and must change neither the name nor his role.
        ClanActionHelper.SetClanData(new() { clanName = "Bo's", badgeId = 1, badgeBgId = 1 });
        ClanActionHelper.SetMember(DataManager.ProfileId!, ClanMemberRoleType.VISE_MASTER);
        LetPass(3);
        Assert.Equal(("Ann's <fins>", ClanMemberRoleType.MEMBER), (Clans.Clan!.clanData.clanName, Clans.FindMember(boId)!.roleType));

        SwitchTo(ann);
        // The same two calls from Ann take effect. The new name was sent before the role, so it is
        // expected to be there when the role arrives.
        ClanActionHelper.SetClanData(new() { clanName = "Ann and Bo", badgeId = 1, badgeBgId = 1 });
        ClanActionHelper.SetMember(boId, ClanMemberRoleType.ELDER);
        Run.RunUntil(() => Clans.FindMember(boId)?.roleType == ClanMemberRoleType.ELDER);
        Assert.Equal("Ann and Bo", Clans.Clan!.clanData.clanName);
        AssertSessionLives();
    }

    [Fact]
    public void AFriendAcceptsAnInvitationFromTheMailbox()
    {
        ann = Arrive(FirstParent);
        string annId = DataManager.ProfileId!;
        string? certificate = null;
        // The certificate comes with the answer, and Bo needs it to make Ann his friend.
        Actions.RunActionEx(new InviteFriendsFromSocial(), answer => certificate = ((FriendCertificationDTO)answer.ActionResult!).certification);
        Run.RunUntil(() => certificate is not null);

        Arrive(SecondParent);
        Actions.RunAction(new AddFriend { invitePlayerId = annId, inviteCertification = certificate });
        // The invitation is sent from the callback, because the clan must exist before anyone can
        // be invited to it.
        ClanActionHelper.CreateClan(new() { clanName = "Two", badgeId = 1, badgeBgId = 1, type = ClanType.INVITE_ONLY }, _ =>
            Actions.RunAction(new InviteFriendJoinClanAction { friendId = annId }));
        LetPass(5);

        SwitchTo(ann);
        Restart();
        MailManager mailbox = Run.Facade.GetManager<MailManager>(ManagerName.Mail)!;
        Predicate<PlayerMessage> isInvitation = static mail => mail.msgType == MsgTypes.JOIN_CLAN_INVITATION;
        Run.RunUntil(() => mailbox.Mails.Exists(isInvitation));
        FeaturePages.PopUp(PageEnum.MAIL_CLAN_INVITATION, arg: new MailEntry(MailConfiguration.GetInstance().ClanInvitation, mailbox.Mails.Find(isInvitation)));
        PressWidget accept = Await<ClanInvitationMailContentPanel>().Accept;
        // Ann hasn't enough experience for a clan yet, so she can read the mail but not accept it.
        Assert.True(accept.Disabled);

        // Old enough for a clan, she finds the same mail again.
        Cheat("exp.add 16000");
        // The page that is already open gets the mail again, so the same accept button must now be
        // enabled.
        Run.Find<ClanInvitationMailContentPanel>()!.SetArg(new MailEntry(MailConfiguration.GetInstance().ClanInvitation, mailbox.Mails.Find(isInvitation)));
        accept.Click();
        Run.RunUntil(() => Clans.Clan?.members.Count == 2);
        Assert.DoesNotContain(mailbox.Mails, isInvitation);
        AssertSessionLives();

        // Null means that no answer has come yet, which keeps waiting apart from a refusal. The
        // refusal must also leave an entry in the log.
        bool? isIn = null;
        ClanActionHelper.AcceptInvitation("no clan", answer => isIn = answer);
        Run.RunUntil(() => isIn == false);
        Assert.Contains(Run.Game.Entries, static entry => entry.Message.StartsWith("Fail to accept clan invitation : ", StringComparison.Ordinal));
    }

    /// <summary>Ann founds a clan that wants to be asked; Bo finds it, asks and is let in while he watches.</summary>
    private void FoundAndJoin()
    {
        ann = Arrive(FirstParent, KnowsThePair);
        OpenClanPage<SearchClanPanel>().createBtn.Click();
        EditClanInfoPanel form = Await<EditClanInfoPanel>();
        // Pressed while the form has no name: no clan may come of it.
        form.createBtn.Trigger();
        Assert.Equal(ClanManager.ClanStatus.IDLE, Clans.Status);
        form.clanName.Text = "Ann's <fins>";
        // One step on from the first type, to a clan that must be asked; Bo therefore gets the
        // page for a sent request below.
        form.type.incButton.Click();
        form.createBtn.Trigger();
        Await<ClanEnteredPanel>();

        bo = Arrive(SecondParent, KnowsThePair);
        boId = DataManager.ProfileId!;
        SearchClanPanel search = OpenClanPage<SearchClanPanel>();
        // Part of the name in small letters, so the search has to ignore case and be content with
        // the beginning.
        search.input.Text = "ann's";
        search.searchBtn.Click();
        Run.RunUntil(() => search.list.Count == 1);
        Await<ClanInfoItem>().showDetail.Click();
        Await<ClanDetailInfoPanel>().joinBtn.Click();
        Await<ClanJoinRequestedPanel>();

        SwitchTo(ann);
        AwaitOne<ClubMessageJoinRequestItemView>(row => row.Message.id.Contains(boId)).acceptBtn.Click();
        Run.RunUntil(() => Clans.FindMember(boId) is not null);

        SwitchTo(bo);
        // Bo's page must turn into the clan's without his doing anything, and his run stays
        // current for the test.
        Await<ClanEnteredPanel>();
    }
}
