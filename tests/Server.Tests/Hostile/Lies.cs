/*
 * Runs dishonest claims, and odd but honest ones, against a running server, each with a player of
 * its own. StartAsync prepares these players with cheats under the names that are the tables'
 * keys, then restarts without development mode; the tests open an Intruder with the same name to
 * find the player again. An entry of Cases returns how much the server granted, which must equal
 * what is due. An entry of Oddities returns error codes, which must all be 0. Helpers that need
 * fresh state log in first, because Player shows the last login.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.DailyLogin;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.ReefRequest;

namespace ZOLT.Server.Tests.Hostile;

/// <summary>What players with a client of their own say, and what they must not gain by it.</summary>
public sealed class Lies
{
    /// <summary>
    /// Its building is the breeding room in Borrow.
    /// </summary>
    private const string Nest = "3002";
    private const string Fishery = "1001";
    /// <summary>
    /// Breed of the opponent in the rare shark case; an ordinary Duel uses another.
    /// </summary>
    private const string Rarity = "300023";
    private const string LiveEvent = "stories-every-day";

    /// <summary>When a server's clock begins here.</summary>
    private static readonly long Start = new ManualClock().GetUtcNow().ToUnixTimeSeconds();

    /// <summary>The one of that weekend.</summary>
    private static readonly string Tournament = $"week-{Weeks.NumberOf(Start)}";

    /// <summary>Each tells the gain, of which so much is due.</summary>
    private static readonly Dictionary<string, (long Due, Func<Intruder, Task<long>> Tell)> Cases = new()
    {
        ["a duel is won that never began"] = (0, static player => CountGain(player, Coins, async () =>
        {
            // No StartBattle is sent between the two messages, so the three rounds and the bubbles
            // reported next belong to no duel, and the coins must not rise.
            await player.SendAsync(new SetBattleMatchMakingState { state = BattleMatchMakingStatus.eState.OPPONENT_FOUND });
            await player.SendAsync(new FinishBattle { winRoundCount = 3, collectedBubbles = new() { ["1029"] = 1000 } });
        })),
        ["the opponent had a rare shark"] = (0, static player => CountPassing(player, new StartBattle
        {
            player = Side(player, "100003"), opponent = Side(player, Rarity),
        })),
        ["an adventure is over"] = (0, static async player =>
            await CountPassing(player, new ExpireLiveStory { eventInstanceId = (await BeginAdventureAsync(player)).InstanceId })),
        ["the tournament's bosses are done with"] = (0, static async player =>
        {
            // Tries 501 to 508 and takes the first story that the player's records allow; First
            // throws if there is none.
            string story = Enumerable.Range(501, 8).Select(static id => $"{id}").First(id => CreateLiveStoryHelper.CanCreateTournamentStory(id, player.Player));
            // The story must really begin, or a refusal of the next claim would prove nothing.
            Assert.Equal(0, Assert.Single(await player.SendAsync(new CreateLiveStory { tournamentId = Tournament, storyId = story })));
            // The instance id is read from the records, which show the new story only after
            // another login.
            await player.LoginAsync();
            string bosses = player.Player.GetMapEvent().GetWithCondition(static one => one.IsTournamentStory())!.InstanceId;
            return await CountPassing(player, new ContinueStoryLine { eventInstanceId = bosses });
        }
        ),
        ["the sharks have new wishes"] = (1, static player => CountPassing(player, new RefreshReefRequest())),
        ["a fishery is sold, and built in its place"] = (0, static async player =>
        {
            // This first trade is not counted. The measured one then starts from a fishery that
            // was itself bought, not from the one StartAsync gave away.
            await TradeAsync(player);
            return await CountGain(player, Food, () => TradeAsync(player));
        }
        ),
        ["a fishery holds 180 loads"] = (0, static async player => await CountPassing(player, new CreateProduceOrder
        {
            instanceId = (await FindAsync(player, Fishery)).Id, orderNow = true, orderAmount = 180,
        })),
        ["the game has lent a parent"] = (0, static player => Borrow(player, isPlayer: false)),
        ["a player has lent a parent"] = (0, static player => Borrow(player, isPlayer: true)),
        ["the device shows another day"] = (3, static async player =>
        {
            long passing = 0;
            // Claims run from one day back to three days ahead while the server's clock is not
            // moved. The last three repeat days 0, 1 and -1, so three of the eight are due.
            foreach (int day in (int[])[-1, 0, 1, 2, 3, 0, 1, -1])
            {
                await player.LoginAsync();
                // Day 2, for example, claims Start + 172800 seconds.
                int[] codes = await player.SendAsync(new ClaimDailyLoginReward { localTimestamp = Start + (day * TimeSpan.SecondsPerDay) });
                passing += codes[0] == 0 ? 1 : 0;
            }

            return passing;
        }
        ),
        ["it is another day in this time zone"] = (1, static async player =>
        {
            // Collects the zone the server goes by after each login. One accepted change leaves
            // two distinct zones, and 2 - 1 = 1 is due; if each claim were taken, the set would
            // hold three and the result would be 2.
            HashSet<string?> zones = [];
            foreach (string zone in (string[])["Etc/GMT+12", "Pacific/Kiritimati", "Etc/GMT+12", "Asia/Tokyo"])
            {
                player.TimeZone = zone;
                // The login sends the zone, and its answer replaces what TimeZone returns on the
                // next line.
                await player.LoginAsync();
                zones.Add(player.TimeZone);
            }

            return zones.Count - 1;
        }
        ),
    };

    /// <summary>What looks like a lie and is none. Each acts and tells how the server has answered.</summary>
    private static readonly Dictionary<string, Func<RunningServer, Intruder, Task<int[]>>> Oddities = new()
    {
        ["the game was closed amid a duel"] = static async (running, player) =>
        {
            int[] begun = await player.SendAsync(Duel(player));
            // EndAsync reads the battle session from the records after this restart, so the open
            // duel has to outlive it.
            await running.RestartAsync();
            return [.. begun, .. await EndAsync(player, new() { loseRoundCount = 3, isRetreat = true })];
        },
        ["the computer's clock was put back amid a duel"] = static async (running, player) =>
        {
            int[] begun = await player.SendAsync(Duel(player));
            // Later batches still carry a time no earlier than that of their login. The second
            // duel at the end shows that the player can go on after the first is closed.
            running.Clock.Jump(TimeSpan.FromDays(-2));
            return [.. begun, .. await EndAsync(player, new() { loseRoundCount = 3, isRetreat = true }), .. await player.SendAsync(Duel(player))];
        },
        ["a duel lasts over midnight, and the player has travelled"] = static async (running, player) =>
        {
            // Moves the clock to 30 seconds before midnight UTC: at 12:00:00 the jump is 11:59:30.
            // The two minutes added later then end at 00:01:30 of the next day.
            running.Clock.Jump(TimeSpan.FromDays(1) - running.Clock.GetUtcNow().TimeOfDay - TimeSpan.FromSeconds(30));
            player.TimeZone = "Pacific/Kiritimati";
            await player.LoginAsync();
            int[] begun = await player.SendAsync(Duel(player));
            running.Clock.Jump(TimeSpan.FromMinutes(2));
            // Not sent yet; the login inside EndAsync carries it, so the duel ends under another
            // zone than it began.
            player.TimeZone = "Pacific/Pago_Pago";
            return [.. begun, .. await EndAsync(player, new() { winRoundCount = 3, collectedBubbles = new() { ["1029"] = 5 } })];
        },
        ["an adventure ends amid its fight"] = static async (running, player) =>
        {
            MapEventInstance adventure = await BeginAdventureAsync(player);
            // An ordinary duel is tied to the adventure by its mode and instance id.
            StartBattle fight = Duel(player);
            (fight.mode, fight.eventInstanceId) = (BattleGame.BattleMode.BATTLE_EVENT, adventure.InstanceId);
            int[] begun = await player.SendAsync(fight);
            // After this day the adventure is expired first and its fight ended second. Both must
            // be accepted in that order, and so must a new start of the same story.
            running.Clock.Jump(TimeSpan.FromDays(1));
            await player.LoginAsync();
            return
            [
                .. begun,
                .. await player.SendAsync(new ExpireLiveStory { eventInstanceId = adventure.InstanceId }),
                .. await EndAsync(player, new() { winRoundCount = 3 }),
                .. await player.SendAsync(new CreateLiveStory { liveEventId = LiveEvent, storyId = adventure.StoryId }),
            ];
        },
        ["the player was away for a season"] = static async (running, player) =>
        {
            // The id is kept over the 100 days, so the order is collected from the same building
            // it was placed in.
            string? fishery = (await FindAsync(player, Fishery)).Id;
            int[] ordered = await player.SendAsync(new CreateProduceOrder { instanceId = fishery, orderNow = true, orderAmount = 1 });
            running.Clock.Jump(TimeSpan.FromDays(100));
            await player.LoginAsync();
            return [.. ordered, .. await player.SendAsync(new CollectProduceOrder { instanceId = fishery, autoOrder = true })];
        },
    };

    [Fact]
    public async Task BringNothingThatIsNotDue()
    {
        // One server serves all cases; the keys become device names, so no case touches another's
        // player.
        await using RunningServer running = await StartAsync(Cases.Keys);
        List<string> found = [];
        foreach ((string name, (_, Func<Intruder, Task<long>> tell)) in Cases)
        {
            using Intruder player = new(running, name);
            await player.LoginAsync();
            // Results are gathered as text and compared after the loop, so a wrong number names
            // its case and does not keep the others from running.
            found.Add($"{name}: {await tell(player)}");
        }

        Assert.Equal(Cases.Select(static one => $"{one.Key}: {one.Value.Due}"), found);
        Assert.Empty(running.Faults);
    }

    [Fact]
    public async Task AreNotSeenWhereThereAreNone()
    {
        // The entries share this server and its clock, so a jump or restart in one also holds for
        // those that run after it.
        await using RunningServer running = await StartAsync(Oddities.Keys);
        List<string> refused = [];
        foreach ((string name, Func<RunningServer, Intruder, Task<int[]>> act) in Oddities)
        {
            using Intruder player = new(running, name);
            await player.LoginAsync();
            int[] codes = await act(running, player);
            // Each step of an entry counts, the start of a duel as well as its end.
            if (codes.Any(static code => code != 0))
            {
                refused.Add($"{name}: {string.Join(", ", codes)}");
            }
        }

        Assert.Empty(refused);
        Assert.Empty(running.Faults);
    }

    /// <summary>A server without cheats, on which players have come far.</summary>
    private static async Task<RunningServer> StartAsync(IEnumerable<string> names)
    {
        // Development mode is needed for the cheats below.
        RunningServer running = await RunningServer.StartAsync(isDevelopment: true);
        foreach (string name in names)
        {
            using Intruder player = new(running, name);
            foreach (string command in (string[])
                ["exp.add:200000", "coins.add:10000000", "food.add:100000000", "item.add:104001:1000000", "shark.star:1:50", "arena.tier:2"])
            {
                // The arguments include the command itself: "item.add:104001:1000000" becomes
                // item.add with the arguments item.add, 104001 and 1000000.
                await player.SendAsync(new Cheat { command = command.Split(':')[0], args = [.. command.Split(':')] });
            }

            // The answers during this preparation are not looked at, so a refused step shows only
            // when a case misses what it needs.
            await player.SendAsync(new ArenaExploreArea { areaId = 1 });
            await player.SendAsync(new ArenaExploreArea { areaId = 2 });
            await player.SendAsync(new SendRewardBuilding { buildingConfigId = Nest });
            await player.SendAsync(new SendRewardBuilding { buildingConfigId = Fishery });

            // It keeps others of its kind away.
            await player.SendAsync(new Cheat { command = "story.end", args = ["story.end", "701"] });
        }

        // Must come before the restart, so that the cases meet a server that came up without
        // development mode.
        running.IsDevelopment = false;
        await running.RestartAsync();
        return running;
    }

    private static StartBattle Duel(Intruder player) => new() { player = Side(player, "100003"), opponent = Side(player, "100001") };

    /// <summary>
    /// Logs in because the battle session is known only from the server's records, and writes it
    /// into the given object. A duel must have been started before.
    /// </summary>
    private static async Task<int[]> EndAsync(Intruder player, FinishBattle end)
    {
        await player.LoginAsync();
        end.battleSession = player.Player.GetBattleStatus().LastBattleGame!.BattleSession;
        return await player.SendAsync(end);
    }

    /// <summary>
    /// Tries 702 to 709, leaving out 701, which StartAsync has ended. Starts the first story
    /// allowed, insists on success, and logs in so that the returned instance carries the server's
    /// id.
    /// </summary>
    private static async Task<MapEventInstance> BeginAdventureAsync(Intruder player)
    {
        string story = Enumerable.Range(702, 8).Select(static id => $"{id}").First(id => CreateLiveStoryHelper.CanCreateTournamentStory(id, player.Player));
        Assert.Equal(0, Assert.Single(await player.SendAsync(new CreateLiveStory { liveEventId = LiveEvent, storyId = story })));
        await player.LoginAsync();
        return player.Player.GetMapEvent().GetByLiveEventInstanceId(LiveEvent)!;
    }

    private static long Coins(PlayerData player) => player.GetWallet().GetCoins();

    private static long Food(PlayerData player) => player.GetStorage().GetFoodHoldingCount();

    /// <summary>
    /// Builds a side with a single shark. The breed comes from the tables of the player's login, so
    /// the player must have logged in, and the species must exist there.
    /// </summary>
    private static ArenaPlayer Side(Intruder player, string species) => new("", "")
    {
        sharkData = new(new FishData[]
        {
            new("", "", player.Player.GameConfigCollection.GetBreedRepository().Get<Breed>(species), 10, null, isNew: false, skin: 0),
        }),
    };

    /// <summary>
    /// Sends the same action in three separate requests and counts those accepted, so a reward that
    /// can be had repeatedly shows as 2 or 3. If a refusal ends the session, SendAsync opens a new
    /// one for the next try.
    /// </summary>
    private static async Task<long> CountPassing(Intruder player, BaseAction action)
    {
        long passing = 0;
        for (int i = 0; i < 3; i++)
        {
            passing += (await player.SendAsync(action))[0] == 0 ? 1 : 0;
        }

        return passing;
    }

    /// <summary>
    /// Measures between two logins, because Player does not follow the actions sent in between. A
    /// loss counts as no gain: 500 before and 300 after gives 0.
    /// </summary>
    private static async Task<long> CountGain(Intruder player, Func<PlayerData, long> what, Func<Task> tell)
    {
        await player.LoginAsync();
        long before = what(player.Player);
        await tell();
        await player.LoginAsync();
        return Math.Max(0, what(player.Player) - before);
    }

    /// <summary>
    /// Sells the last fishery in the list and buys another. Only the purchase must succeed, since
    /// its code alone is asserted.
    /// </summary>
    private static async Task TradeAsync(Intruder player)
    {
        await player.SendAsync(new SellBuilding { buildingId = (await FindAsync(player, Fishery)).Id });
        Assert.Equal(0, Assert.Single(await player.SendAsync(new BuyBuilding { buildingConfigId = Fishery })));
    }

    /// <summary>
    /// Logs in first, so a building just bought is included. Takes the last of its kind and throws
    /// if there is none.
    /// </summary>
    private static async Task<BuildingData> FindAsync(Intruder player, string kind)
    {
        await player.LoginAsync();
        return player.Player.GetBuildings().GetWithConfigId(kind)[^1];
    }

    /// <summary>
    /// Asks for a loan that nobody answers, then claims in two ways that it was granted, three
    /// times each. The result lies between 0 and 6, and 0 is due.
    /// </summary>
    private static async Task<long> Borrow(Intruder player, bool isPlayer)
    {
        string room = (await FindAsync(player, Nest)).Id!;
        Assert.Equal(0, Assert.Single(await player.SendAsync(new BorrowSharkWorldWide
        {
            breedingRoomId = room, parentUids = ["300002", player.Player.GetFishes().GetWithBreedId("100003")!.Id], parentBreedIds = ["300002", "100003"],
        })));
        // The breeding session comes into being with the request above, so its id can be read only
        // after a new login.
        await player.LoginAsync();
        string session = player.Player.GetBreedingStatuses().Get(room).sessionId!;
        return await CountPassing(player, new AcceptLentSharkWorldWide { breedingRoomId = room, sessionId = session, isPlayer = isPlayer })
            + await CountPassing(player, new AcceptLentShark { breedingRoomId = room, isPlayer = isPlayer });
    }
}
