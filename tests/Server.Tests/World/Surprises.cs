/*
 * Follows what a single player receives without any other person on the server: a request for a
 * shark, a clan invitation and parties. Each test starts a server, raises the player with cheats
 * and lets time pass on the server's clock. It then reads mail or records through ClanPlayer,
 * answers with the matching action, and checks that the gift or the reward does not come twice.
 * The two party tests make a new ClanPlayer under the same device name to see the records of a
 * later day.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Party;
using ZOLT.Server.Tests.Clan;

namespace ZOLT.Server.Tests.World;

/// <summary>What the computer's players and the sea animals bring to somebody who plays alone.</summary>
public sealed class Surprises
{
    [Fact]
    public async Task AStrangerAsksForASharkAndThanksOnce()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "first");
        player.Cheat("exp.add 60000");
        player.Cheat("shark.add 100001 30");
        // Asks every ten minutes and stops at the first request, so that a second one has no time
        // to arrive. After 30 rounds of 600 seconds it gives up, and Assert.Single reports the
        // missing request.
        for (int minutes = 0; minutes < 300 && Requests().Count == 0; minutes += 10)
        {
            player.Wait(600);
        }

        PlayerMessage request = Assert.Single(Requests());
        string breed = request.properties![BorrowSharkWorldWideMsgProps.SHARK_BREED_ID];
        LentSharkWorldWide loan = new()
        {
            beggarId = request.properties[BorrowSharkWorldWideMsgProps.PROFILE_ID],
            sessionId = request.properties[BorrowSharkWorldWideMsgProps.SESSION_ID],
            sharkId = player.Records.GetFishes().GetWithBreedId(breed)!.Id,
            requestId = request.msgId,
        };
        // The balance before the loan is kept, since the test demands a gain but no certain
        // amount.
        int hearts = player.Records.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint);
        player.Ask<object>(loan);

        Assert.True(player.Records.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint) > hearts);
        // The very same loan is sent again and must be refused, or one request could be paid for
        // many times.
        Assert.True(player.IsRefused(loan));

        List<PlayerMessage> Requests() => player.Ask<PlayerMessageListDto>(
            new PullMessagesAction { start_list = new() { [nameof(PlayerMessageCategory.NotificationMessage)] = -1 } })!
            .Msgs!.FindAll(static message => message.msgType == MsgTypes.BORROW_SHARK_WORLD_WIDE);
    }

    [Fact]
    public async Task AFriendInvitesThePlayerIntoAClan()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "first");
        player.Cheat("exp.add 60000");
        Assert.Null(player.Clan);
        // The clan is read twice before the mail is checked, and still a single invitation may be
        // there.
        Assert.Null(player.Clan);

        PlayerMessage invitation = Assert.Single(player.Mail(), static mail => mail.msgType == MsgTypes.JOIN_CLAN_INVITATION);
        string clan = invitation.properties![Data.ClanNext.Message.JoinClanInvitationMsgProps.CLAN_ID];
        Assert.Equal(ErrorCode.SUCCESS, player.Ask<JoinClanResponseDTO>(new AcceptJoinClanInvitationAction { clanId = clan })!.result);
        Assert.Equal(clan, player.Clan!.clanId);

        // Who has left is not asked back.
        Assert.Equal(ErrorCode.SUCCESS, player.Try(new QuitClan()));
        Assert.Null(player.Clan);
        // The first invitation is still in the mail, so a count of one means that leaving brought
        // no second.
        Assert.Single(player.Mail(), mail => mail.properties?.GetValueOrDefault(Data.ClanNext.Message.JoinClanInvitationMsgProps.CLAN_ID) == clan);
    }

    [Fact]
    public async Task APartyIsGivenOnTheSecondDayAndThenEveryFourth()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        List<int> days = [];
        for (int day = 1; day <= 7; day++)
        {
            // The device name stays the same, so this is the same player each day, with records
            // read after the clock has moved.
            ClanPlayer player = new(running, "first");
            player.Cheat("exp.add 60000");
            if (player.Records.GetPartyStatusProxy().GetSystemParty() is { } party)
            {
                days.Add(day);
                // The party is started and finished at once, so that it does not stay active and
                // get counted again on a later day.
                player.Ask<object>(new StartParty { partyUId = party.partyUid });
                player.Ask<object>(new FinishParty { partyUId = party.partyUid });
                Assert.Null(player.Records.GetPartyStatusProxy().GetActiveParty());
            }

            running.Clock.Advance(86400);
        }

        // Day 1 is the day before the clock first moves. The next party after 2 + 4 = 6 would fall
        // on day 10, beyond the loop.
        Assert.Equal([2, 6], days);
    }

    /// <summary>It has outgrown all kinds of party that the player could prepare.</summary>
    [Fact]
    public async Task AGivenPartyRaisesASharkOfAVillageThatIsFarAhead()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "first");
        player.Cheat("exp.add 60000");
        player.Cheat("shark.add 100001 92");
        // One day on is the second day, on which the first party is given.
        running.Clock.Advance(86400);

        PlayerData records = new ClanPlayer(running, "first").Records;
        int kind = records.GetPartyStatusProxy().GetSystemParty()!.partyId;
        // The added shark must be the only one in the village, so the question is put to the shark
        // of level 92.
        Assert.True(records.GameConfigCollection.GetPartyConfig().Get(kind)!.CanRaise(Assert.Single(records.GetFishes().GetAll())));
    }
}
