/*
 * Follows a player's records from creation through storing, loading, reading and migration.
 * RichPlayer fills many records at once with help from CanBeGiven, and the storage, damage and
 * allocation tests start from it. RecordTexts.Of turns the records into text, so that two states
 * can be compared as a whole. Seeded random numbers and the fixed time T keep the results the same
 * from run to run.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class PlayerRecordTests
{
    private const long T = TestWorld.Noon;

    [Fact]
    public void NewPlayerStartsWithWhatTheTablesSay()
    {
        PlayerData player = TestWorld.NewPlayer();
        InitDataConfig start = TestWorld.Configs.GetInitDataConfig();

        Assert.Equal(1000, player.GetStorage().GetFoodHoldingCount());
        Assert.Equal(0, player.GetWallet().GetCoins() + player.GetWallet().GetDiamonds());
        Assert.Equal(
            ["100001", "100003", "300001"],
            TestWorld.Configs.GetBreedRepository().GetBreedIDsWithConditon<Breed>(breed => player.GetBreedCollections().IsUnlocked(breed.Id)));
        Assert.Equal(
            start.Buildings.Select(row => (row.building_id, row.building_level, row.pos_x, row.pos_y)),
            player.GetBuildings().GetAll().Select(building => (building.ConfigId, building.Level, building.Position.x, building.Position.y)));
        DailyQuestConfig daily = TestWorld.Configs.GetDailyQuestConfig();
        // Single demands exactly one quest for each slot, which leaves nothing to chance in the
        // draw.
        Assert.Equal(
            Enumerable.Range(0, daily.SlotCount).Select(slot => daily.GetSlotConfig(slot).quests.Single()),
            player.GetDailyQuest().Quests.Select(quest => quest.QuestId));
        Assert.Equal(
            (0, TestWorld.Configs.GetArenaConfig().InitialScore, 1),
            (player.GetArena().Tier, player.GetArena().CurrentScore, player.GetPlayerStatus().Level));
    }

    /// <summary>A login must find the records of the last one as they were, and change nothing by looking at them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RecordsSurviveStorage(bool isRich)
    {
        PlayerData player = isRich ? RichPlayer() : TestWorld.NewPlayer();
        string stored = RecordTexts.Of(player);

        PlayerData again = player.Reload();

        // The first comparison catches what a load loses or adds. The second catches a change that
        // reaches the records only after they have been loaded and read once.
        Assert.Equal(stored, RecordTexts.Of(again));
        Assert.Equal(stored, RecordTexts.Of(again.Reload()));
    }

    [Fact]
    public void AnUnknownBreedFailsTheLoadAndAnUnknownQuestIsPassedOver()
    {
        PlayerData player = RichPlayer();
        // The damage is done to copies, which are then handed to fresh players as their stored
        // records.
        FishDatas sharks = Stored.Copy((FishDatas)player.GetFishes().GetGameData());
        int count = sharks.fishes.Count;
        sharks.fishes[0].breedId = "no such breed";
        DailyQuest quests = Stored.Copy((DailyQuest)player.GetDailyQuest().GetGameData());
        quests.quests[0].QuestId = 987654;

        // The exploration record holds the same shark with the unknown breed, so the check is
        // shown to reach sharks kept outside the fish record.
        LandMarkExploration explorers = new();
        explorers.AddStatus(new LandMarkExplorationStatus { Fishes = [sharks.fishes[0]] });

        AssertFails(GameDataType.Fish, sharks);
        AssertFails(GameDataType.LandMarkExploration, explorers);
        PlayerData again = TestWorld.Player(null, (GameDataType.DailyQuest, quests));

        // A refused load must not have dropped the bad shark from the record it was given.
        Assert.Equal(count, sharks.fishes.Count);
        // One of 13 quests is unknown and passed over, which leaves 12. The refresh at T then
        // fills the gap, so it is not left open until the next day.
        Assert.Equal(12, again.GetDailyQuest().Quests.Count);
        again.GetDailyQuest().RefreshQuests(again, new GLibcRandR(1), T);
        Assert.Equal(13, again.GetDailyQuest().Quests.Count);

        // Building the player loads the record, so the exception comes from there. Its message
        // must name the record type in quotes, such as 'Fish', so that a failed load can be traced
        // to its record.
        static void AssertFails(GameDataType type, GameData record) =>
            Assert.Contains($"'{type}'", Assert.Throws<InvalidDataException>(() => TestWorld.Player(null, (type, record))).Message);
    }

    /// <summary>Views read these in every frame.</summary>
    [Fact]
    public void ReadingAllocatesNothing()
    {
        PlayerData player = RichPlayer();
        // Both ids are fetched before the measurement, so that only the reads themselves are
        // counted.
        string shark = player.GetFishes().GetAll()[^1].Id;
        string building = player.GetBuildings().GetAll()[0].Id!;
        long sum = 0;
        // Each result goes into sum, whose final value shows that the reads returned something. A
        // getter that views call in every frame belongs in here.
        void Read()
        {
            sum += player.GetPlayerStatus().Level + player.GetPlayerStatus().GetCurrentExpMax();
            sum += player.GetWallet().GetCoins() + player.GetStorage().GetFoodHoldingCount();
            sum += player.GetFishes().Get(shark)!.GetSkillLevel()[0] + player.GetFishes().Get(shark)!.ProduceSpeed;
            sum += player.GetBuildings().Get(building)!.ConstructLeftTime(T);
            sum += player.GetArena().CurrentScore + player.GetArena().GetChestWaitTime(T);
            sum += player.GetBreedCollections().IsUnlocked("100001") ? 1 : 0;
            sum += player.GetDailyQuest().CoolDownLeftTime(T) + player.GetBattleStatus().GetCurrentSkipCount(T);
            sum += player.GetDailyLoginProxy().CanClaimBaseReward(T) ? 1 : 0;
            sum += player.GetTrialFarm().IslandProducing("PvE_01") ? 1 : 0;
        }

        // The first call is not measured, because compiling methods and filling values on first
        // use may allocate.
        Read();
        // The counter covers this thread alone, so tests running beside this one do not disturb
        // it. A single allocation in any of the 100 rounds fails the test.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            Read();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.NotEqual(0, sum);
    }

    [Fact]
    public void MigrationKeepsTheBestSharkOfEachBreedAndRunsOnce()
    {
        PlayerData player = TestWorld.Player();
        // This gives three sharks: two of one breed, then one of another.
        foreach (string item in new[] { "301001", "301001", "301002" })
        {
            ItemCommandService.Produce(player.Context(), item, 1);
        }

        // The same list is read again after the migration, so it must be the one that the proxy
        // changes.
        List<FishData> sharks = player.GetFishes().GetAll();
        // Level 6 puts the second shark above the first of its breed, so the first one has to go.
        // Keeping simply the earliest shark would fail.
        sharks[1].Level = 6;
        string[] kept = [sharks[1].Id, sharks[2].Id];
        // The second run must change nothing: the level goes from 6 to 60 once and stays there,
        // and the same two ids remain.
        for (int run = 0; run < 2; run++)
        {
            player.OnMirgratePlayer(3, TestWorld.ProfileId, new GLibcRandR(1), T, null);
        }

        Assert.Equal(kept, sharks.Select(shark => shark.Id));
        Assert.Equal(60, sharks[0].Level);
    }

    /// <summary>A player at the last level who has a bit of everything.</summary>
    private static PlayerData RichPlayer()
    {
        GLibcRandR random = new(7);
        PlayerData player = TestWorld.NewPlayer(random);
        // More experience than all levels need brings the player to the last level before farms
        // are unlocked and items are given.
        player.GetPlayerStatus().AddPlayerExp(int.MaxValue);
        player.GetTrialFarm().CheckToUnlockFarms();
        player.GetFamilyFarm().CheckToUnlockFarms(T);
        ItemActionContext context = player.Context(random);
        // Items are grouped by the first three characters of their id, so "301001" and "301002"
        // share group "301". Taking at most five from each group covers the kinds without
        // producing the whole table.
        foreach (IGrouping<string, ItemConfigItem> type in TestWorld.Configs.GetItemConfig().Elements
            .Where(CanBeGiven)
            .GroupBy(row => row.id[..3]))
        {
            foreach (ItemConfigItem row in type.Take(5))
            {
                ItemCommandService.Produce(context, row.id, 17);
            }
        }

        BreedingProgressionProxy breeding = player.GetBreedingStatuses();
        BreedRecipe recipe = TestWorld.Configs.GetBreedRecipeRepository().GetRecipe(["300002", "100003"], null);
        // The key "room" ties actors, chances and cost to one breeding that is still under way
        // when the player is stored.
        breeding.SetActors("room", ["a", "b"], recipe);
        breeding.SetPossibilities("room", [10, 20, 70]);
        breeding.SnapshotCost("room", TestWorld.Configs.GetItemFactory().SpawnItem(ItemTypeConfig.Coin, 5));
        player.GetArena().SetScore(500, T);
        player.GetArena().InitBattleFishes();
        // A negative coordinate is included, so that the sign has to survive storage too.
        player.GetBuildings().AddDecoration("9001", new GridPos(3, -4));
        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.WATCH_ADS, null);
        // The two sides are of different classes, a player with a shark list and a boss, so the
        // stored battle has to cope with both.
        player.GetBattleStatus().NewBattleGame(new BattleGame
        {
            BattleSession = "session",
            Player = new ArenaPlayer("p1", "Ann") { sharkData = new BattleFishList { battleFishes = { player.GetFishes().GetAll()[0].Clone() } } },
            Opponent = new ArenaBoss(),
        });
        player.GetBattleStatus().AddSkipCount(T);
        player.GetTrial().FinishTrial("PvE_02", "PvE_02_1");

        // A login gives species that came with a shark a reason for being unlocked.
        return player.Reload();
    }

    /// <summary>Some items need a choice, some have no use, and some stand for a breed or a pack that the tables lack.</summary>
    private static bool CanBeGiven(ItemConfigItem row) => ItemTypeConfig.TypeOf(row.id) switch
    {
        ItemTypeConfig.Type.SELECTABLE_PACK or (ItemTypeConfig.Type)214 => false,
        ItemTypeConfig.Type.SHARK or ItemTypeConfig.Type.BREED =>
            TestWorld.Configs.GetBreedRepository().Find<Breed>(row.type_obj) is not null,
        _ => row.id != "204145",
    };
}
