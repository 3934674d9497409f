/*
 * Checks the trials, where a player wins levels of a section, and the lands that those sections
 * open. The first tests run FinishTrial through the Finish helpers and look at the rewards and at
 * what may be claimed. The others unlock a land directly, put sharks on it and follow the food it
 * makes through storing, harvesting and collecting. Time is passed to each action as an offset
 * from T, so what a land has made depends on the times used before.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Trial;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Rules.Tests.Trials;

public sealed class TrialTests
{
    private const string Section = "PvE_02";
    private const long T = TestWorld.Noon;

    private readonly PlayerData player = TestWorld.NewPlayer();

    public TrialTests()
    {
        // The tests play PvE_02 straight away, which needs a player who has risen; the second
        // world below is lifted in the same way.
        player.Rise(8);
    }

    [Fact]
    public void ASectionIsWonLevelByLevelAndOpensItsLand()
    {
        player.Refuses<ValidationException>(new FinishTrial { section = Section, level = "PvE_02_9", win = true });
        player.Refuses<ValidationException>(new FinishTrial { section = "PvE_01", level = "PvE_01_1", win = true });
        Assert.DoesNotContain(ArenaReward.eType.FOOD, Finish(1, win: false).Keys);
        Assert.Equal("501061", Finish(1, win: true)[ArenaReward.eType.FOOD].Extra);
        // One level won is not enough: land, breed reward and section reward are all refused until
        // levels 2 and 3 are won too.
        player.Refuses<ValidationException>(new UnlockTrialFarm { section_id = Section });
        player.Refuses<ValidationException>(new ClaimTrialLevelBreedReward { section = Section, level = "PvE_02_3" });
        player.Refuses<ValidationException>(new ClaimTrialSectionReward { section = Section });
        Finish(2, win: true);
        Finish(3, win: true);

        Assert.False(player.GetBreedCollections().IsUnlocked("200010"));
        player.Run(new ClaimTrialLevelBreedReward { section = Section, level = "PvE_02_3" });
        // A breed reward can be claimed once, so the same claim is now refused.
        player.Refuses<ValidationException>(new ClaimTrialLevelBreedReward { section = Section, level = "PvE_02_3" });
        Assert.True(player.GetBreedCollections().IsUnlocked("200010"));

        player.Run(new ClaimTrialSectionReward { section = Section });
        player.Run(new UnlockTrialFarm { section_id = Section });
        Assert.True(player.GetTrialFarm().IsLandUnlocked(Section));
        Assert.True(player.GetFamilyFarm().IsLandUnlocked("0"));
    }

    /// <summary>A table may give the same for a level and for its section.</summary>
    [Fact]
    public void RewardsOfOneKindAreAddedUp()
    {
        PlayerData other = TestWorld.NewPlayer(configs: TestWorld.Tables(tables =>
        {
            TrialConfig trials = (TrialConfig)tables[nameof(GameConfigKey.PvE)]!;
            trials.GetLevelRewards(Section, 1).Add(new(ItemTypeConfig.SharkExp, 10));
            trials.GetSectionWinRewards(Section).Add(new(ItemTypeConfig.SharkExp, 5));
            trials.GetSectionLoseRewards(Section).Add(new(ItemTypeConfig.SharkExp, 2));
            // More than an int can hold (2,147,483,647), so this shows that the reward is counted
            // as a long all the way into storage.
            trials.GetSectionWinRewards(Section).Add(new(ItemTypeConfig.CurrencyFood, 5_000_000_000));
        }));
        other.Rise(8);

        // The loss gives only the section's 2. The win gives 10 for the level and 5 for the
        // section under one key, which makes 15.
        Assert.Equal([2, 15], new[] { false, true }.Select(win => Finish(other, 1, win)[ArenaReward.eType.SHARK_EXP].Val));

        long before = other.GetStorage().GetFoodHoldingCount();
        long told = Finish(other, 2, win: true)[ArenaReward.eType.FOOD].Val;
        Assert.True(told > 5_000_000_000);
        Assert.Equal(other.GetStorage().GetFoodHoldingCount() - before, told);
    }

    /// <summary>The next level asks for what the land has made, harvested or not.</summary>
    [Fact]
    public void LandGoesDeeperOnceItHasMadeEnough()
    {
        player.GetTrialFarm().UnlockLand(Section);
        string[] team = [player.AddShark("100001"), player.AddShark("300001"), player.AddShark("300005"), player.AddShark("300006")];
        // The order of the sharks counts: the same two are refused one way round and accepted the
        // other.
        player.Refuses<ValidationException>(new UnlockTrialFarmLevel { sectionID = Section, fishes = [team[1], team[0]] });
        player.Run(new UnlockTrialFarmLevel { sectionID = Section, fishes = [team[0], team[1]] });

        TrialFarmProxy farm = player.GetTrialFarm();
        Assert.Equal((30_000, 14_400), (farm.GetProduceSpeedOfNextLevel(Section), farm.GetProduceDurationSOfNextLevel(Section)));
        // Cost divided by the food made per second is the wait in seconds, rounded up. Half of it
        // is too early, and one second more than the whole leaves room for rounding.
        long wait = (long)Math.Ceiling(farm.GetUnlockCost(Section, 1).amount / farm.GetGenerateRatePerSecond(Section, 1));
        UnlockTrialFarmLevel deeper = new() { sectionID = Section, fishes = [team[2], team[3]] };
        player.Refuses<ValidationException>(deeper, T + (wait / 2));
        // The wait is over by now, so it is the shark named twice that gets this refused.
        player.Refuses<ValidationException>(new UnlockTrialFarmLevel { sectionID = Section, fishes = [team[2], team[2]] }, T + wait + 1);
        player.Run(deeper, T + wait + 1);

        Assert.Equal(2, farm.GetLandLevel(Section));
        Assert.Equal([team[2], team[3]], farm.GetAssignedFishes(Section));
        // Going deeper starts the land afresh: the new pair replaces the old one and no resources
        // are left lying.
        Assert.Empty(farm.GetResources(Section));
    }

    [Fact]
    public void NoSharkFarmsOnTwoLands()
    {
        string tank = player.AddShark("300001");
        player.GetTrialFarm().UnlockLand(Section);
        player.GetTrialFarm().UnlockLand("PvE_01");
        player.Run(new UnlockTrialFarmLevel { sectionID = "PvE_01", fishes = [tank] });

        string assassin = player.AddShark("100001");
        player.Refuses<ValidationException>(new UnlockTrialFarmLevel { sectionID = Section, fishes = [assassin, tank] });
        // Another shark of the same breed is accepted, so it is the single shark that is bound to
        // a land and not its breed.
        player.Run(new UnlockTrialFarmLevel { sectionID = Section, fishes = [assassin, player.AddShark("300001")] });
    }

    /// <summary>A land between its first and its last level is harvested too, and the way to the next level counts all that it has made.</summary>
    [Fact]
    public void NothingThatALandHasMadeIsLost()
    {
        TrialFarmProxy farm = player.GetTrialFarm();
        farm.UnlockLand(Section);
        player.Run(new UnlockTrialFarmLevel { sectionID = Section, fishes = [player.AddShark("100001"), player.AddShark("300001")] });
        float rate = farm.GetGenerateRatePerSecond(Section, 1);
        long before = Food();

        // Storing moves the first 60 seconds of food into what the land keeps. The player's own
        // food does not change yet.
        player.Run(new StoreOfflineProduct { sectionId = Section }, T + 60);
        Assert.Equal(before, Food());
        long progress = Progress(T + 120);
        // Two spans of 60 seconds are counted, one kept and one still growing. Each may lose up to
        // a second to rounding, hence 118 to 120.
        Assert.InRange(progress, (long)(rate * 118), (long)(rate * 120));
        // Harvesting pays only the span since the land was stored, about 60 seconds. The progress
        // must not drop, since harvested food still counts towards the next level.
        player.Run(new HarvestTrialFarms { sectionIds = [Section] }, T + 120);
        Assert.InRange(Food() - before, (long)(rate * 59), (long)(rate * 60));
        Assert.Equal(progress, Progress(T + 120));

        player.Run(new GameAction.FamilyFarm.CollectStoredProduct(), T + 120);
        // With the kept food collected as well, the player has received exactly what the progress
        // counted.
        Assert.Equal(progress, Food() - before);
        Assert.Equal(progress, Progress(T + 120));
        player.Run(new StoreOfflineProduct { sectionId = Section }, T); // a clock that was set back ends no session

        // A video doubles what all lands keep.
        player.Run(new StoreOfflineProduct { sectionId = Section }, T + 180);
        // Read before collecting, which empties the land.
        long kept = farm.GetLand(Section)!.products.Sum(static product => product.amount);
        Assert.NotEqual(0, kept);
        before = Food();
        farm.CollectTempStoredProduct(player.Action(), ads: true);
        // The second call finds nothing left, so the sum stays at twice what was kept and is not
        // paid again.
        farm.CollectTempStoredProduct(player.Action(), ads: true);
        Assert.Equal(2 * kept, Food() - before);

        // A land that can keep no more still makes food for whoever is here.
        long morning = T + 180 + TimeSpan.SecondsPerDay * 30;
        player.Run(new StoreOfflineProduct { sectionId = Section }, morning);
        before = Food();
        player.Run(new HarvestTrialFarm { sectionId = Section }, morning + 60);
        // Thirty days have filled the land, yet the minute after that is paid in full.
        Assert.InRange(Food() - before, (long)(rate * 59), (long)(rate * 60));

        // Asks the rule behind UnlockTrialFarmLevel how much food it counts at a given time.
        long Progress(long time) =>
            new UnlockTrialFarmLevelCostSpecification(TestWorld.Configs, player, time).GetProgress(Section, ItemTypeConfig.CurrencyFood);
        long Food() => ItemQueryService.Own(player.Context(), ItemTypeConfig.CurrencyFood)!.Amount;
    }

    private Dictionary<ArenaReward.eType, ArenaReward> Finish(int level, bool win) => Finish(player, level, win);

    /// <summary>
    /// Level 1 of PvE_02 becomes the id "PvE_02_1". The rewards come back keyed by kind, so a kind
    /// that was not given has no entry.
    /// </summary>
    private static Dictionary<ArenaReward.eType, ArenaReward> Finish(PlayerData player, int level, bool win) =>
        (Dictionary<ArenaReward.eType, ArenaReward>)player.Run(
            new FinishTrial { section = Section, level = $"{Section}_{level}", win = win })!;
}
