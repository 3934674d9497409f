/*
 * Checks who may do what in a clan by letting several ClanPlayers act on one running server. Found
 * creates a clan, Try returns the error code of an action, and Board and Mail show what reached a
 * player. The tests cover the rights of master, member and outsider, an invitation from its
 * sending to its second use, the price of a refused second clan, and six players who compete for
 * one place. Each test starts a server of its own, but the steps within a test build on one
 * another.
 */
using _SharedClientServerCode.GameAction.Actions.ClanNext;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SocialFriend;
using ZOLT.Data.ClanNext;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server.Tests.Clan;

public sealed class Rights
{
    [Fact]
    public async Task OnlyTheMasterDecides()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer master = new(running, "master"), member = new(running, "member"), candidate = new(running, "candidate");
        string clan = master.Found(ClanType.REQUEST_APPROVE);
        Assert.Equal(ErrorCode.JOIN_CLAN_NEED_APPROVE, member.Try(new JoinClan { clanId = clan }));
        Assert.Equal(ErrorCode.SUCCESS, master.Try(new HandleRequest { requestId = WishOf(member), acceptOrReject = true }));
        // Unlike a bot clan's approval that comes with time, this request stays open until the
        // master answers it, so the cases below can use it.
        Assert.Equal(ErrorCode.JOIN_CLAN_NEED_APPROVE, candidate.Try(new TutorialJoinClan { clanId = clan }));
        // The candidate's request is pending at this moment, so an empty board shows that a plain
        // member is not shown requests.
        Assert.Empty(member.Board<ClanRequest>());

        // Read once while the request is pending, because WishOf finds nothing after the master
        // has answered it.
        string wish = WishOf(candidate);
        (ClanPlayer Who, BaseAction Action, ErrorCode Result)[] cases =
        [
            (member, new HandleRequest { requestId = wish, acceptOrReject = true }, ErrorCode.HANDLE_REQUEST_NOT_HAVE_PRIORITY),
            (candidate, new HandleRequest { requestId = wish, acceptOrReject = true }, ErrorCode.HANDLE_REQUEST_NOT_HAVE_PRIORITY),
            (member, new ClanKickMember { memberId = master.Id }, ErrorCode.NO_PRIORITY),
            (member, new ClanSetMember { memberId = member.Id, type = ClanMemberRoleType.MASTER }, ErrorCode.NO_PRIORITY),
            (member, new SetClan { clanData = ClanPlayer.Settings() }, ErrorCode.NO_PRIORITY),
            (candidate, new AcceptJoinClanInvitationAction { clanId = clan }, ErrorCode.JOIN_CLAN_ONLY_INVITATION_ALLOWED),
            (master, new ClanKickMember { memberId = master.Id }, ErrorCode.NO_PRIORITY),
            (master, new ClanKickMember { memberId = candidate.Id }, ErrorCode.FAILED),
            (master, new ClanSetMember { memberId = member.Id, type = ClanMemberRoleType.NOT_SET }, ErrorCode.FAILED),
            (master, new SetClan { clanData = new() { clanName = " " } }, ErrorCode.CLAN_NAME_EMPTY),
            (master, new SetClan { clanData = new() { clanName = "F\ni\nn\ns" } }, ErrorCode.CLAN_NAME_EMPTY),
            (master, new SetClan { clanData = new() { clanName = "Fins", badgeId = 99, badgeBgId = 1 } }, ErrorCode.CLAN_BADGE_ID_INVALID),
            (master, new QuitClan(), ErrorCode.QUIT_CLAN_MASTER_CAN_NOT_QUIT),
            (master, new HandleRequest { requestId = wish }, ErrorCode.SUCCESS),
            (master, new SetClan { clanData = ClanPlayer.Settings(ClanType.INVITE_ONLY) }, ErrorCode.SUCCESS),
            (candidate, new JoinClan { clanId = clan }, ErrorCode.JOIN_CLAN_ONLY_INVITATION_ALLOWED),
            (master, new ClanSetMember { memberId = member.Id, type = ClanMemberRoleType.MASTER }, ErrorCode.FAILED),
            (master, new ClanSetMember { memberId = member.Id, type = ClanMemberRoleType.VISE_MASTER }, ErrorCode.SUCCESS),
            (member, new ClanKickMember { memberId = master.Id }, ErrorCode.NO_PRIORITY),
            (member, new QuitClan(), ErrorCode.SUCCESS),
            (master, new QuitClan(), ErrorCode.SUCCESS),
            (master, new JoinClan { clanId = clan }, ErrorCode.FAILED),
        ];
        // The cases run in order on one clan. The refused attempts on the wish come before the
        // master's answer, INVITE_ONLY comes before the candidate's JoinClan, and the member quits
        // before the master, who can leave only when alone. Assert.All goes on after a failure, so
        // one wrong result may bring others behind it.
        Assert.All(cases, one => Assert.Equal(one.Result, one.Who.Try(one.Action)));
        // The master's HandleRequest left acceptOrReject at false, which is a rejection. Exactly
        // one result shows that the refused attempts told the candidate nothing.
        Assert.False(((ClanRequestResult)Assert.Single(candidate.Board<ClanRequestResult>()).data!).acceptOrReject);

        // Single throws unless exactly one request of this player is on the master's board.
        string WishOf(ClanPlayer player) => master.Board<ClanRequest>().Single(one => ((ClanRequest)one.data!).candidateProfileId == player.Id).id;
    }

    [Fact]
    public async Task AnInvitationLetsAFriendInOnce()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer master = new(running, "master"), friend = new(running, "friend");
        string clan = master.Found(ClanType.INVITE_ONLY);
        // The two are not friends yet, so the invitation is refused. The same action goes through
        // below, once the certificate has made them friends.
        Assert.True(master.IsRefused(new InviteFriendJoinClanAction { friendId = friend.Id }));

        string? certificate = master.Ask<FriendCertificationDTO>(new InviteFriendsFromSocial())!.certification;
        friend.Ask<object>(new AddFriend { invitePlayerId = master.Id, inviteCertification = certificate });
        master.Ask<object>(new InviteFriendJoinClanAction { friendId = friend.Id });
        // Single also shows that the refused invitation sent no mail.
        Assert.Equal(clan, friend.Mail().Single(mail => mail.msgType == MsgTypes.JOIN_CLAN_INVITATION).properties![JoinClanInvitationMsgProps.CLAN_ID]);
        Assert.Equal(ErrorCode.SUCCESS, friend.Try(new AcceptJoinClanInvitationAction { clanId = clan }));

        Assert.Equal(ErrorCode.SUCCESS, master.Try(new ClanKickMember { memberId = friend.Id }));
        // Being kicked reaches the friend as a request result that says no.
        Assert.False(((ClanRequestResult)Assert.Single(friend.Board<ClanRequestResult>()).data!).acceptOrReject);
        // The first acceptance used the invitation up, so a second one is treated like that of a
        // stranger.
        Assert.Equal(ErrorCode.JOIN_CLAN_ONLY_INVITATION_ALLOWED, friend.Try(new AcceptJoinClanInvitationAction { clanId = clan }));
    }

    [Fact]
    public async Task WhoHasAClanGetsThePriceOfASecondBack()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "player");
        long food = player.Records.GetStorage().GetFoodHoldingCount();
        string clan = player.Found(ClanType.OPEN);
        Assert.Equal(food - 50_000, player.Records.GetStorage().GetFoodHoldingCount());

        // The second clan is refused by a code and the first one stays; the price returns by mail
        // and not straight to the storage.
        Assert.Equal(ErrorCode.CLAN_PLAYER_ALREADY_HAS_CLAN, player.Try(new CreateClan { clanData = ClanPlayer.Settings() }));
        Assert.Equal(clan, player.Clan!.clanId);
        Assert.Contains(player.Mail(), mail => mail.attachedItems is [{ ItemId: 501061, Amount: 50_000 }]);
    }

    /// <summary>
    /// With 49 members one place is left. In an open clan one join succeeds and five find it full.
    /// With approval all six must wait, and the last place is given only as time passes.
    /// </summary>
    [Theory]
    [InlineData(ClanType.OPEN, ErrorCode.SUCCESS, ErrorCode.JOIN_CLAN_MEMBER_COUNT_EXCEETED)]
    [InlineData(ClanType.REQUEST_APPROVE, ErrorCode.JOIN_CLAN_NEED_APPROVE, ErrorCode.JOIN_CLAN_NEED_APPROVE)]
    public async Task OfManyWhoComeAtOnceOneGetsTheLastPlace(ClanType type, ErrorCode first, ErrorCode others)
    {
        await using RunningServer running = await RunningServer.StartAsync(
            authored: ("clans.yaml", $"[ {{ name: Crowd, members: 49, badge: 1, type: {type} }} ]"));
        List<ClanPlayer> players = [.. Enumerable.Range(0, 6).Select(number => new ClanPlayer(running, $"player {number}"))];
        List<ErrorCode> results = [];
        // All six joins are started before any client is run for its answer. Finishing one player
        // after the other would not let them compete.
        players.ForEach(player => player.Client.Worker.RunAction(
            new JoinClan { clanId = "clan-1" }, answer => results.Add(((JoinClanResponseDTO)answer.ActionResult!).result), immediateSend: true));
        players.ForEach(player => player.Client.Run(1));

        // Which player wins is left open, so the codes are sorted. The expected list therefore
        // needs a first code whose enum value is not above that of the others.
        Assert.Equal([first, .. Enumerable.Repeat(others, 5)], results.Order());
        players.ForEach(static player => player.Wait(60));
        // OfType drops the players without a clan, and Single demands that one is left: 49 members
        // and the winner make 50.
        Assert.Equal(50, players.Select(player => player.Clan).OfType<ClanInfoDTO>().Single().members.Count);
    }
}
