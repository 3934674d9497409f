/*
 * Tests how computer players fill clans, ask for food and sharks, and get along with one real
 * player. Most tests start their own server, act through a ClanPlayer, let hours pass on the
 * clocks and then read boards, clan lists or the database. Member puts the player into the
 * existing clan-1, and Await lets time pass until a fitting request is on the board. The test of
 * weekly donations needs no server and works on a StoredClan directly.
 */
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server.Tests.Clan;

/// <summary>A player alone on the server, among computer players.</summary>
public sealed class LivingClans
{
    [Theory]
    [InlineData("as asked", false)]
    [InlineData("twice", true)]
    [InlineData("another species", true)]
    [InlineData("unasked", true)]
    [InlineData("just after leaving", false)]
    public async Task OnlyTheSharkThatWasAskedForIsPaid(string how, bool isRefused)
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = Member(running);
        ClubMessage request = Await<ClubMessageDataBreedingRequest>(player, _ => true);
        var wanted = (ClubMessageDataBreedingRequest)request.data!;
        player.Cheat("shark.star 1 30");
        player.Cheat("shark.star 2 30");
        LentShark loan = new()
        {
            requestId = how == "unasked" ? request.id + "0" : request.id,
            sessionId = wanted.breedingSessionId,
            sharkId = player.Records.GetFishes().GetWithCondition(shark => shark.IsAdult && shark.BreedId == wanted.breedId == (how != "another species"))!.Id,
        };
        if (how is "twice" or "just after leaving")
        {
            // For "twice" the first loan goes through here and the check below sends it again.
            // After leaving the clan, a loan for a request already seen must still be accepted.
            player.Ask<object>(how == "twice" ? loan : new QuitClan());
        }

        Assert.Equal(isRefused, player.IsRefused(loan));
    }

    /// <summary>A game that runs looks at the board each minute.</summary>
    [Fact]
    public async Task ARequestWaitsForThePersonWhoHasHeardOfIt()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = Member(running);
        for (int visits = 0; visits < 10; visits++)
        {
            player.Wait(4 * 3600);
            // This look at the board is how the person hears of the request, so from here on it
            // has to stay.
            string request = Await<ClubMessageDataBreedingRequest>(player, static _ => true).id!;
            // Twelve looks, one minute apart, must each still show the same request.
            for (int minute = 0; minute < 12; minute++)
            {
                player.Wait(60);
                Assert.Contains(player.Board<ClubMessageDataBreedingRequest>(), message => message.id == request);
            }
        }
    }

    [Fact]
    public async Task APersonHearsOfOneHungryMemberAtATime()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = Member(running);
        ClanShelf shelf = new(running.Server.Database);
        // Reads the stored clan past the server's answers, because the board is expected to hide
        // the second request. It goes on until at least two food requests are not yet full.
        for (int looks = 0; shelf.Take("clan-1")!.FoodRequests.Count(static request => !request.Data.IsFullProgress) < 2; looks++)
        {
            Assert.True(looks < 100, "Hardly anybody is hungry.");
            player.Wait(600);
            player.Board<ClubMessageDataFoodRequest>();
            // A new shelf reads the clan from the database again, with what the last look changed.
            shelf = new(running.Server.Database);
        }

        // Two members are hungry by now, but the player is shown one.
        Assert.Single(player.Board<ClubMessageDataFoodRequest>());
    }

    [Fact]
    public async Task TheyComeToANewClanAndLeaveTheirOldOnes()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "player");
        player.Found(ClanType.OPEN);
        player.Wait(3 * 3600);
        // The founder and twelve who joined within three hours.
        Assert.Equal(13, player.Clan!.members.Count);

        await running.RestartAsync();
        // The player logs in with a new client after the restart and collects the members of every
        // listed clan.
        List<string?> everybody = [.. new ClanPlayer(running, "player").Ask<GetClanListDTO>(new SearchClan())!.clanInfos.SelectMany(clan => clan.members)
            .Select(one => one.profileId)];
        // Equal counts with and without duplicates show that nobody is listed in two clans, so
        // those who came did leave their old ones.
        Assert.Equal((241, 241), (everybody.Count, everybody.Distinct().Count()));
    }

    [Fact]
    public async Task NobodyIsWelcomedAgainAndAgain()
    {
        // One fixed line for each occasion makes a welcome recognisable by its text in the chat
        // table.
        await using RunningServer running = await RunningServer.StartAsync(
            authored: (
                "clan-talk.yaml", "{ welcome: [Welcome], hello: [Hello], hungry: [Hungry], thanksForFood: [Thanks], thanksForShark: [Thanks], lent: [Here] }"));
        ClanPlayer player = new(running, "player");
        for (int i = 0; i < 3; i++)
        {
            Assert.Equal(ErrorCode.SUCCESS, player.Try(new JoinClan { clanId = "clan-1" }));
            Assert.Equal(ErrorCode.SUCCESS, player.Try(new QuitClan()));
        }

        // Three joins leave one welcome, counted in the database so that nothing depends on what
        // the board shows.
        Assert.Single(running.Server.Database.Query("SELECT data FROM chat WHERE data LIKE '%Welcome%'", static row => row.GetString(0)));
    }

    [Fact]
    public async Task AClanWhoseTextBearsAnotherIdStaysItself()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        ClanPlayer player = new(running, "player");
        string id = player.Found(ClanType.OPEN);
        // Changes the id only inside the JSON text, while the id column keeps the true one.
        await running.Server.Database.CommitAsync([new("UPDATE clan SET json = replace(json, $1, 'clan-x') WHERE id = $1", id)]);
        player.Wait(3 * 3600);
        // The answer bears the column's id, and the clan still fills up to 13 as an unchanged one
        // does.
        Assert.Equal((id, 13), (player.Clan!.clanId, player.Clan.members.Count));
    }

    [Fact]
    public async Task TheyLeadOnWhenTheirFounderLeaves()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        new ClanPlayer(running, "player").Found(ClanType.OPEN);

        // They come also after the clock was set back.
        running.Clock.Jump(TimeSpan.FromDays(-1));
        // Logs in again after the jump; the clan is still there and nobody has joined yet.
        ClanPlayer player = new(running, "player");
        Assert.Single(player.Clan!.members);
        player.Wait(3600);
        // Noted before the founder leaves, as this first newcomer is the one expected to take
        // over.
        string? second = player.Clan!.members[1].profileId;

        Assert.Equal(ErrorCode.SUCCESS, player.Try(new QuitClan()));
        ClanInfoDTO left = Assert.Single(player.Ask<GetClanListDTO>(new SearchClan { clanName = "Fins" })!.clanInfos);
        // Exactly one member may be master, and it must be that newcomer.
        Assert.Equal(second, Assert.Single(left.members, member => member.roleType == ClanMemberRoleType.MASTER).profileId);
        Assert.Equal(ErrorCode.SUCCESS, player.Try(new JoinClan { clanId = "clan-1" }));
    }

    [Fact]
    public void DonationsAreCountedAnewInEachWeekAlsoAfterTheClockWasSetBack()
    {
        StoredClan clan = new() { Id = "clan-1", Data = new() };
        // Days 100 and 107 are seven days apart and so fall in different weeks; the last step goes
        // back to the earlier week. The donation written at the end of each step must be gone
        // after the next turn, backwards too.
        foreach (int day in (int[])[100, 107, 100])
        {
            clan.TurnWeek(day * TimeSpan.SecondsPerDay);
            Assert.Empty(clan.Donations);
            clan.Donations["player"] = 5;
        }
    }

    private static ClanPlayer Member(RunningServer running)
    {
        ClanPlayer player = new(running, "player");
        player.Cheat("shark.add 300001 1");
        Assert.Equal(ErrorCode.SUCCESS, player.Try(new JoinClan { clanId = "clan-1" }));
        return player;
    }

    /// <summary>Waits until somebody asks for something.</summary>
    private static ClubMessage Await<T>(ClanPlayer player, Predicate<T> suits)
        where T : ClubMessageData
    {
        // Looks at once and then every ten minutes, so a request may take 99 waits, or 16.5 hours
        // of game time, before the test fails.
        for (int looks = 0; ; looks++, player.Wait(600))
        {
            Assert.True(looks < 100, "Nobody asks.");
            if (player.Board<T>().Find(message => suits((T)message.data!)) is { } request)
            {
                return request;
            }
        }
    }
}
