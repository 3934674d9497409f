/*
 * Checks what the farms count as food and how their harvest bonus runs over a day. Both tests
 * raise the player by cheats and then ask the ProduceManager, the first comparing its amount with
 * the one in storage.
 */
using ZOLT.Feed;

namespace ZOLT.Client.Tests.Production;

/// <summary>Food that the family farm makes while the player looks on.</summary>
public sealed class FarmFoodTests : ServedGame
{
    [Fact]
    public void WhatAGrowingSharkLeavesOnItsFarmIsNotCountedAsThePlayers()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 30000", "food.add 900000", "shark.add 300001 30");
        Restart();
        ProduceManager farms = Run.Facade.GetManager<ProduceManager>(ManagerName.Produce)!;
        FishData worker = DataManager.Fishes!.GetWithBreedId("300001")!;
        // An amount above Held means that a farm has made food which is not in storage yet.
        Run.RunUntil(() => farms.GetFoodAmount(ItemTypeConfig.CurrencyFood) > Held, 3000);

        Assert.True(Actions.TryRunAction(new GameAction.FeedShark
        {
            sharkId = worker.Id,
            foodAmount = SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, worker.Id),
        }));
        Assert.Equal(31, worker.Level);
        // Feeding changes both amounts, so Held is read anew. Equality shows that nothing left on
        // the farm is counted.
        Assert.Equal(Held, farms.GetFoodAmount(ItemTypeConfig.CurrencyFood));
        AssertSessionLives();
    }

    [Fact]
    public void TheEarlySharkAddsToHarvestsForSixHoursADay()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 30000");
        ProduceManager farms = Run.Facade.GetManager<ProduceManager>(ManagerName.Produce)!;
        int[] hours = [.. Enumerable.Range(0, 24).Select(_ =>
        {
            Run.Sleep(3600);
            return farms.ComputeBonus();
        })];
        // Sorting the groups makes the result independent of the hour at which the day began.
        Assert.Equal([(0, 18), (50, 6)], hours.GroupBy(static bonus => bonus).Select(static group => (group.Key, group.Count())).Order());
        AssertSessionLives();
    }

    private static long Held => DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
}
