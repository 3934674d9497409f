/*
 * Sends a running server requests that ask for too much and checks that each ends in a code or a
 * plain refusal, not in a gain or a fault. The table of Cases drives the first test, which
 * prepares one player per case with cheats and then sends the batches after a restart. The other
 * tests cover an overflowing price, a day that is begun again and again, a profile that keeps
 * growing, and unreadable forms sent to the profile endpoint. Intruder sends the actions and holds
 * what the server last told about the player, which the small helpers at the end read to write
 * fitting requests.
 */
using System.Net;
using System.Net.Http.Headers;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Trial;
using ZOLT.GameAction.Tutorial;
using ZOLT.Server.Tests.Clan;

namespace ZOLT.Server.Tests.Hostile;

/// <summary>Requests that would bring a player more than is due, or cost the server more than it has.</summary>
public sealed class Greed
{
    /// <summary>
    /// Answers arrive as plain numbers, so the codes are cast for comparison.
    /// </summary>
    private const int Invalid = (int)ZOLTActionExceptionCode.ValidationFailed;
    private const int Corrupt = (int)CoreActionExceptionCode.RequestCorrupt;

    /// <summary>Each is sent so many times in one batch by a rich beginner; so many pass, and the next gets the code.</summary>
    private static readonly Dictionary<string, (Func<Intruder, BaseAction> Action, int Times, int Passing, int Code)> Cases = new()
    {
        ["one mail"] = (ClaimFirstMail, 500, 1, (int)GameActionExceptionCode.ProcessMessageInvalidMessageId),
        ["one trial"] = (_ => new FinishTrial { section = "PvE_02", level = "PvE_02_1", win = true }, 5, 1, Invalid),
        ["a trial that comes later"] = (_ => new FinishTrial { section = "PvE_02", level = "PvE_02_3", win = true }, 1, 0, Invalid),
        ["no coins for a diamond"] = (_ => Coins(0), 1, 0, Invalid),
        ["a building beyond the reef"] = (_ => new BuyBuilding { buildingConfigId = "1001", position = new(new(9999, 9999)) }, 1, 0, Invalid),
        ["a building beyond the level"] = (_ => new BuyBuilding { buildingConfigId = "4002" }, 1, 0, Invalid),
        ["a building beyond its number"] = (_ => new BuyBuilding { buildingConfigId = "4001" }, 5, 1, Invalid),
        ["a farm whose fish nobody eats"] = (_ => new BuyBuilding { buildingConfigId = "1001" }, 1, 0, Invalid),
        ["one gift"] = (_ => new SendRewardBuilding { buildingConfigId = "1001" }, 5, 1, Invalid),
        ["a text of megabytes"] = (_ => new FinishTutorial { scriptId = new('x', 3_500_000) }, 1, 0, Corrupt),
        ["thousands of actions"] = (_ => new WatchAds(), 3000, 0, Corrupt),
        ["hundreds of searches"] = (_ => new SearchClan(), 500, 0, Corrupt),
        ["an unknown version"] = (_ => new WatchAds { ProtocolVersion = "2" }, 1, 0, (int)CoreActionExceptionCode.InvalidActionType),
        ["a duel before its level"] = (_ => new StartBattle { player = new ArenaPlayer("", ""), opponent = new ArenaBoss() }, 1, 0, Invalid),
        ["a clan before its level"] = (_ => new CreateClan { clanData = ClanPlayer.Settings() }, 1, 0, Invalid),
        ["a boss too often"] = (player => FightBoss(player, "300001"), 5, 3, Invalid),
        ["a boss with a banned species"] = (player => FightBoss(player, "200003"), 1, 0, Invalid),
        ["an unreadable log"] = (_ => new FinishTrial { section = "PvE_02", level = "PvE_02_1", log = "{" }, 1, 0, Invalid),
    };

    /// <summary>
    /// Works in two rounds. The first makes each player rich in development mode, the second plays
    /// the cases without it. The name of the case is also the name of the player, so the second
    /// Intruder finds the profile that the first one prepared, and no case uses up what another
    /// needs.
    /// </summary>
    [Fact]
    public async Task GetsItsDueAndThenACode()
    {
        await using RunningServer running = await RunningServer.StartAsync(isDevelopment: true);
        foreach (string name in Cases.Keys)
        {
            using Intruder player = new(running, name);
            // The first argument repeats the command, and the value follows it.
            await player.SendAsync(new Cheat { command = "exp.add", args = ["exp.add", "1500"] });
            await player.SendAsync(new Cheat { command = "coins.add", args = ["coins.add", "10000000"] });
            await player.SendAsync(new Cheat { command = "food.add", args = ["food.add", "10000000"] });
            await player.SendAsync(new Cheat { command = "story.create", args = ["story.create", "501"] });
        }

        running.IsDevelopment = false;
        await running.RestartAsync();
        List<string> found = [];
        foreach ((string name, (Func<Intruder, BaseAction> action, int times, _, _)) in Cases)
        {
            using Intruder player = new(running, name);
            // Must come before the action is made, as ClaimFirstMail and FightBoss read the
            // player's data.
            await player.LoginAsync();
            // The action is made once and sent many times, so all 500 claims of "one mail" name
            // the same message.
            int[] codes = await player.SendAsync(action(player), times);
            // Gives the passes and the first code that is not 0. Three boss fights that pass and
            // two that fail read "3, then" the code; a batch without any failure reads "then 0".
            found.Add($"{name}: {codes.Count(static code => code == 0)}, then {codes.FirstOrDefault(static code => code != 0)}");
        }

        // Comparing texts after the loop lists all deviating cases at once, each with what was
        // found instead of what was due.
        Assert.Empty(found.Except(Cases.Select(static one => $"{one.Key}: {one.Value.Passing}, then {one.Value.Code}")));
        // A refusal must come from the checks, not from an exception that the server has logged as
        // a fault.
        Assert.Empty(running.Faults);
    }

    [Fact]
    public async Task CoinsWhosePriceOverflowsAreNotGiven()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        using Intruder player = new(running, "miser");
        await player.LoginAsync();
        // An array of its own, so that the comparison does not depend on how a later login updates
        // the list.
        string[] before = [.. player.Possessions];
        // Twice this amount is 2^63, one more than a long can hold. The code of the answer is left
        // open, since only what the player owns afterwards counts.
        await player.SendAsync(Coins(1L << 62));
        await player.LoginAsync();
        Assert.Equal(before, player.Possessions);
    }

    /// <summary>A little before midnight, a clock that runs ahead lets another day begin. It must not begin at each login.</summary>
    [Fact]
    public async Task ADayBeginsOnceForWhoseClockRunsAhead()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        // Moves the clock to 23:56:00 UTC. At 10:00:00, 36,000 seconds of the day are gone, and
        // 86,400 - 240 - 36,000 = 50,160 seconds are added.
        running.Clock.Advance(TimeSpan.SecondsPerDay - 240 - (running.Clock.GetUtcNow().ToUnixTimeSeconds() % TimeSpan.SecondsPerDay));
        using Intruder player = new(running, "night owl");
        running.IsDevelopment = true;
        await player.SendAsync(new Cheat { command = "exp.add", args = ["exp.add", "1500"] });
        running.IsDevelopment = false;
        // Read after the cheat, so that whatever the new level brings does not count as a gain.
        long before = Diamonds();
        // The server's clock moves by only 30 seconds and stays before midnight. The player's
        // clock alternates between that time and 300 seconds later, which is past midnight, so the
        // logins keep switching between two days.
        for (int login = 0; login < 30; login++)
        {
            running.Clock.Advance(1);
            player.Ahead = login % 2 * 300;
            await player.LoginAsync();
            await player.SendAsync(new EatHuman { rewardType = 1 });
        }

        // Two days are touched, so two daily limits are the most that is due. At least 1 is
        // demanded, as the test would otherwise pass when no reward is paid at all.
        Assert.InRange(Diamonds() - before, 1, 2 * player.Player.GameConfigCollection.GetFrogmanSettingConfig().GetDiamondLimitPreDay());

        long Diamonds() => player.Balances.First(static one => one.Key.Contains(ItemTypeConfig.Diamond)).Value;
    }

    /// <summary>
    /// Adds about 8,000 characters with each action until the server refuses. If all 1000 pass, the
    /// code stays 0 and the first assertion fails.
    /// </summary>
    [Fact]
    public async Task AProfileStopsGrowing()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        using Intruder player = new(running, "hoarder");
        int code = 0;
        for (int i = 0; i < 1000 && code == 0; i++)
        {
            // The number makes each script id different, for example "7" and 3999 spaces, so that
            // no action merely repeats an earlier one.
            code = (await player.SendAsync(new FinishTutorial { scriptId = $"{i}".PadRight(4000), collectionId = new('x', 4000) }))[0];
        }

        Assert.Equal(Corrupt, code);
        // The full profile refuses growth but does not lock its player out.
        Assert.Equal(0, Assert.Single(await player.SendAsync(new HeartBeat())));
    }

    [Fact]
    public async Task TheChatTurnsUnreadableFormsAway()
    {
        const string form = "application/x-www-form-urlencoded";
        await using RunningServer running = await RunningServer.StartAsync();
        using HttpClient http = new() { BaseAddress = new(running.Server.Url) };
        (string Type, string Body)[] forms =
        [
            (form, "a=%00"), (form, new string('k', 3000) + "=1"), (form, string.Concat(Enumerable.Repeat("a=1&", 1100))),
            ("multipart/form-data", "x"), ("multipart/form-data; boundary=b", "x"), (form + "; charset=utf-7", "a=1"),
        ];
        foreach ((string type, string body) in forms)
        {
            using StringContent content = new(body);
            // Replaces the type that StringContent sets by itself. Parse keeps parameters such as
            // the boundary and the charset, which some of the forms depend on.
            content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
            using HttpResponseMessage answer = await http.PostAsync(BackendEndpoints.ProfilePath, content);
            // The type stands on both sides so that a failure names the form that was let through.
            Assert.Equal((type, HttpStatusCode.BadRequest), (type, answer.StatusCode));
        }
    }

    private static ConvertResources Coins(long amount) => new() { Items = [new(ItemTypeConfig.Coin, amount)] };

    /// <summary>
    /// Needs a player who is logged in and has exactly one boss fight on the map, or Single throws.
    /// The species is looked up in the player's own configuration, and the rest of the fish stays
    /// the same, so the cases differ by species.
    /// </summary>
    private static StartBattle FightBoss(Intruder player, string species)
    {
        Breed breed = player.Player.GameConfigCollection.GetBreedRepository().Get<Breed>(species);
        return new()
        {
            mode = BattleGame.BattleMode.BOSS_FIGHT,
            eventInstanceId = player.Player.GetMapEvent().GetAll().OfType<MapEventInstanceBossFightEvent>().Single().InstanceId,
            player = new ArenaPlayer("", "") { sharkData = new(new FishData[] { new("", "", breed, 10, null, isNew: false, skin: 0) }) },
            opponent = new ArenaBoss(),
        };
    }

    /// <summary>
    /// Relies on a mail being the last of the player's records. Its fields are copied unchanged, so
    /// the first claim is a genuine one and only the repeats are too many.
    /// </summary>
    private static ProcessMessageAction ClaimFirstMail(Intruder player)
    {
        PlayerMessage mail = SerializableDataLibrary.Instance.SerializeFromJsonString<PlayerMessage>(player.Possessions[^1])!;
        return new() { messageId = mail.msgId, messageCategory = mail.msgCategory, messageType = mail.msgType, messageItems = mail.attachedItems };
    }
}
