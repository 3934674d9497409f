/*
 * Checks what a player does in the village: selling sharks, buying and upgrading buildings,
 * opening areas, decorating, eating divers and answering sea animals. Tests run actions at chosen
 * times after T and then read the player's records, or expect a refusal that leaves them
 * unchanged. Those that spend call Rich first. Some states are set directly on the records instead
 * of through actions, to reach a case in one step.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.ReefRequest;
using ZOLT.GameAction.SeaAnimalInteraction;

namespace ZOLT.Rules.Tests.Village;

public sealed class VillageActionTests
{
    private const long T = TestWorld.Noon;
    private const long Day = 86400;

    private readonly PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs);

    [Fact]
    public void ASoldSharkLeavesItsPlaceFreeAndThreeStay()
    {
        foreach (string shark in new[] { "301005", "301002", "301003", "301004" })
        {
            // A seeded generator is handed over because Context leaves Random null by default, and
            // the same seed makes each run repeat.
            ItemCommandService.Produce(player.Context(new GLibcRandR(1)), shark, 1);
        }

        List<string> sharks = player.GetFishes().GetAll().ConvertAll(fish => fish.Id);
        Assert.Equal(4, sharks.Count);
        // The second shark gets a battle place and a request of its own, so that its sale has two
        // ties to undo.
        player.GetArena().AssignBattleSharks([sharks[0], sharks[1], sharks[2]]);
        player.GetReefRequestProxy().NewRequest(RefreshReefRequestHelper.GenerateLevelUpRequest(
            TestWorld.SentConfigs, player.GetFishes().Get(sharks[1])!, new ReefRequestData { instanceId = "wish", fishId = sharks[1] }));

        player.Run(new SellShark { sharkId = sharks[1] });

        // The place is emptied rather than closed up, so the third shark keeps its position.
        Assert.Equal([sharks[0], "", sharks[2]], player.GetArena().BattleFishes);
        Assert.Null(player.GetFishes().Get(sharks[1]));
        Assert.Empty(player.GetReefRequestProxy().GetAll());
        // Three sharks are left, and none of them may be sold.
        player.Refuses<ValidationException>(new SellShark { sharkId = sharks[0] });
        player.Refuses<ValidationException>(new SellShark { sharkId = sharks[1] });
    }

    [Fact]
    public void ABuildingIsBoughtFinishedUpgradedAndSold()
    {
        Rich();
        BuyBuilding buy = new() { buildingConfigId = "1001", position = new(new GridPos(3, -4)) };
        player.Refuses<ValidationException>(new BuyBuilding { buildingConfigId = "none" });
        BuildingData fishery = (BuildingData)player.Run(buy, T)!;
        // The time left is added to the time at which it was asked, which gives the first second
        // when finishing is allowed.
        player.Run(new FinishBuilding { buildingId = fishery.Id }, T + fishery.ConstructLeftTime(T));

        // The first batch is there at once.
        Assert.Equal((BuildingDataState.WORKING, 1L), (fishery.state, player.GetProduceOrders().Get(fishery.Id!)!.orderTime));
        // Nothing is under construction now, so there is no time to skip.
        player.Refuses<ValidationException>(new SkipBuildingTime { buildingId = fishery.Id });

        player.Run(new UpgradeBuilding { buildingId = fishery.Id }, T);
        // Asked after the upgrade has begun, since that is what sets the new waiting time. Until
        // it is over, a second upgrade and an early finish are both refused.
        int wait = fishery.ConstructLeftTime(T);
        player.Refuses<ValidationException>(new UpgradeBuilding { buildingId = fishery.Id }, T);
        player.Refuses<ValidationException>(new FinishBuilding { buildingId = fishery.Id }, T + wait - 1);
        player.Run(new FinishBuilding { buildingId = fishery.Id }, T + wait);
        player.Run(new UpgradeBuilding { buildingId = fishery.Id }, T + wait);
        player.Run(new SkipBuildingTime { buildingId = fishery.Id }, T + wait);
        // Two upgrades, one waited out and one skipped, lead from level 1 to 3. The record
        // returned by the purchase shows this itself, so it need not be fetched again.
        Assert.Equal((3, BuildingDataState.WORKING), (fishery.Level, fishery.state));

        player.Run(new SellBuilding { buildingId = fishery.Id }, T + wait);
        Assert.Null(player.GetBuildings().Get(fishery.Id));
        // The order goes with its building and does not stay behind without an owner.
        Assert.Null(player.GetProduceOrders().Get(fishery.Id!));
    }

    /// <summary>A fishery goes on working while it is upgraded, and nobody can harvest it then.</summary>
    [Fact]
    public void WhatAFisheryHasMadeOutlivesItsUpgradeAndItsSale()
    {
        Rich();
        BuildingData fishery = (BuildingData)player.Run(new BuyBuilding { buildingConfigId = "1001" }, T)!;
        player.Run(new SkipBuildingTime { buildingId = fishery.Id }, T);
        ProduceOrderDatasProxy orders = player.GetProduceOrders();
        // Fetched anew at each use, so that a replaced order would be seen.
        ProduceOrderData Order() => orders.Get(fishery.Id!)!;
        string food = orders.GetOrderItemID(Order());
        long held = player.GetStorage().GetItemAmount(food);
        // Set before the amounts are read, so that what is expected and what is paid are worked
        // out under the same boost.
        player.GetBoostData().AddBoostData(BoostData.TargetType.PRODUCTIVITY, fishery.ConfigId, "", 50, 0);

        player.Run(new UpgradeBuilding { buildingId = fishery.Id }, T);
        // Must be read before the skip, which ends the upgrade and pays out this batch.
        long made = orders.GetMaxProductAmount(Order());
        player.Run(new SkipBuildingTime { buildingId = fishery.Id }, T);
        Assert.Equal(held + made, player.GetStorage().GetItemAmount(food));

        // An hour of the next batch is added to the first. It is measured at the very second of
        // the sale, because the two have to match exactly.
        made += orders.GetCurrentProductAmount(Order(), T + 3600);
        player.Run(new SellBuilding { buildingId = fishery.Id }, T + 3600);
        Assert.Equal(held + made, player.GetStorage().GetItemAmount(food));
    }

    [Theory]
    [InlineData(BuildingConfig.GoldenBreedingRoom)]
    [InlineData(BuildingConfig.GoldenTrainingRoom)]
    public void ARoomIsSoldOnlyWhileNothingGoesOnInIt(string kind)
    {
        Rich();
        BuildingData room = (BuildingData)player.Run(new BuyBuilding { buildingConfigId = kind }, T)!;
        // Breeding and training are set on the same room in turn, whichever kind it is, so the
        // sale is seen to look at both.
        player.GetBreedingStatuses().StartNewNormalSession("player", room.Id!, T, null);
        player.Refuses<ValidationException>(new SellBuilding { buildingId = room.Id }, T);
        // The first hindrance is cleared before the second is set, so that the next refusal can
        // only come from the training.
        player.GetBreedingStatuses().ResetSession(room.Id!);

        TrainingStatus training = player.GetTrainingStatuses().Get(room.Id!);
        training.trainData = new FishTrainData { startTime = T, duration = 60 };
        player.Refuses<ValidationException>(new SellBuilding { buildingId = room.Id }, T);
        training.trainData = null;

        player.Run(new SellBuilding { buildingId = room.Id }, T);
        Assert.Null(player.GetBuildings().Get(room.Id));
    }

    [Fact]
    public void AreasOpenOneAfterTheOther()
    {
        Rich();
        int open = player.GetPlayerStatus().UnlockedProgress;
        // An area that is open already is refused, and so is one that skips its predecessor; only
        // open + 1 is left.
        player.Refuses<ValidationException>(new UnlockArea { areaId = open });
        player.Refuses<ValidationException>(new UnlockArea { areaId = open + 2 });

        player.Run(new UnlockArea { areaId = open + 1 });

        Assert.Equal(open + 1, player.GetPlayerStatus().UnlockedProgress);
    }

    [Theory]
    [InlineData("9001", true, 0, 0, 1, 0)]
    [InlineData("9001", false, 0, 0, 0, 0)] // named twice
    [InlineData("9001", false, 0, 0, -3, -5)] // a terrace that is still closed
    [InlineData("9001", false, 0, 0, 40, 0)] // open water
    [InlineData("1001", false, 0, 0, 1, 0)] // no decoration
    public void DecorationsLieOnOpenedCellsOnly(string kind, bool isAllowed, int x, int y, int otherX, int otherY)
    {
        // The two cells go into one action, so a single bad cell refuses the good one as well.
        DecorateVillage decorate = new() { configId = kind, cells = [new(new GridPos(x, y)), new(new GridPos(otherX, otherY))] };
        if (isAllowed)
        {
            player.Run(decorate);
        }
        else
        {
            player.Refuses<ValidationException>(decorate);
        }
    }

    [Fact]
    public void DiversPayOnceASecondAndUntilTheDaysLimit()
    {
        // The action itself succeeds even when it pays nothing, so the amounts tell whether it
        // paid.
        bool Pays(long time) => ((List<Item>)player.Run(new EatHuman { rewardType = 1 }, time)!).Exists(static item => item.Amount > 0);
        Assert.False(Pays(T));
        ItemCommandService.Produce(player.Context(new GLibcRandR(1)), ItemTypeConfig.Exp, 3000);
        // The calls run from left to right: the first pays, the second falls in the same second
        // and does not, and the third is a second later.
        Assert.Equal((true, false, true), (Pays(T), Pays(T), Pays(T + 1)));

        // Uses up the day's limit directly. At T + 3 the second has passed but nothing is paid; a
        // day later the divers pay again.
        player.GetProduceOrders().DailyBonus.GainResourceFromFrogman(0, 5000, 0, T + 2);
        Assert.Equal((false, true), (Pays(T + 3), Pays(T + Day)));
    }

    [Fact]
    public void TwoSeaAnimalsAskAtATimeAndEachIsAnsweredOnce()
    {
        ItemCommandService.Produce(player.Context(new GLibcRandR(1)), ItemTypeConfig.Exp, 3000);
        player.Refuses<ValidationException>(new RefreshSeaAnimalInteraction());
        foreach (string animal in (string[])["304001", "304011", "304022"])
        {
            ItemCommandService.Produce(player.Context(new GLibcRandR(1)), animal, 1);
        }

        // Takes the three animals just added, in the order in which they came.
        List<string> animals = player.GetFishes().GetAllSeaAnimals().ConvertAll(static animal => animal.Id)[^3..];
        List<string> Asking() => player.GetSeaAnimalInteractionProxy().GetAll();
        // Only two can ask at a time, so the first animal has given way to the later ones.
        Assert.Equal(animals[1..], Asking());
        player.Refuses<ValidationException>(new CompleteSeaAnimalInteraction { animalId = animals[0] });
        Assert.NotEmpty((List<Item>)player.Run(new CompleteSeaAnimalInteraction { animalId = animals[1] })!);
        player.Refuses<ValidationException>(new CompleteSeaAnimalInteraction { animalId = animals[1] });

        // A day after T new animals may be asked for, and the two must differ. The next refresh is
        // refused until another full day is over, even one second before.
        player.Run(new RefreshSeaAnimalInteraction(), T + Day);
        Assert.Equal(2, Asking().Distinct().Count());
        player.Refuses<ValidationException>(new RefreshSeaAnimalInteraction(), T + Day + Day - 1);
    }

    /// <summary>
    /// Gives enough coins, diamonds and food that no price can be the cause of a refusal.
    /// </summary>
    private void Rich()
    {
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Coin, 1_000_000);
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, 1_000_000);
        player.GetStorage().AddItem(ItemTypeConfig.CurrencyFood, 1_000_000_000);
    }
}
