using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Breeding;

/// <summary>A breeding through all its pages, with a server of its own and a player who quits in the middle.</summary>
public sealed class BreedingTests : ServedGame
{
    private static string Room => BreedingHelper.GetNormalBreedingRooms()[^1].Id!;

    [Fact]
    public void AChildIsBornOnceThoughThePlayerQuitsAndPressesTwice()
    {
        Begin();
        Cheat("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");

        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });

        BreedingEntrancePanel choice = Open<BreedingEntrancePanel>();
        choice.goButton.Click();
        Assert.Equal(BreedingState.CHOOSED, BreedingHelper.GetState(Room));
        string child = DataManager.BreedingStatuses!.Find(Room)!.child_breed!;

        long food = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        BreedCircle wheel = Open<BreedCircle>();
        long price = wheel.ok.Cost!.Amount;
        wheel.ok.Trigger();
        wheel.ok.Trigger();
        Assert.Equal(food - price, DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood));

        Run.Game.Frames(200);
        Restart();
        Open<BreedingInBreedPanel>();
        Assert.NotNull(Run.Find<SharkStageBreed>());
        FishActivity activities = FishActivity.Of(FishData.Activity.BREED);
        string parent = DataManager.BreedingStatuses!.Find(Room)!.parents_uid[0];
        Assert.Equal(FishData.Activity.BREED, activities.GetActivityData(parent)!.Activity);
        Assert.True(activities.Skip(parent));
        Assert.Null(activities.GetActivityData(parent));
        Run.RunUntil(() => Run.Find<BreedCongratulation>() is not null);

        int sharks = DataManager.Fishes!.GetAll().Count;
        BreedCongratulation birth = Open<BreedCongratulation>();
        birth.okButton.Click();
        birth.okButton.Click();
        birth.feedButton.Click();
        Assert.Equal(sharks + 1, DataManager.Fishes.GetAll().Count);
        Assert.Equal(child, DataManager.Fishes.GetAll()[^1].BreedId);

        // A lesson may give a shark meanwhile.
        Run.Game.Frames(200);
        sharks = DataManager.Fishes.GetAll().Count;
        Run.Game.Frames(200);
        Restart();
        Assert.Equal(sharks, DataManager.Fishes!.GetAll().Count);
        Assert.Equal(BreedingState.NULL, BreedingHelper.GetState(Room));
    }

    [Fact]
    public void ANewbornCanBeSoldOutOfItsNest()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.Trigger();
        AssertSessionLives();
        Restart();
        FishActivity.Of(FishData.Activity.BREED).Skip(DataManager.BreedingStatuses!.Find(Room)!.parents_uid[0]);
        int sharks = DataManager.Fishes!.GetAll().Count;

        Open<BreedCongratulation>().sellButton.Click();
        Button sell = Await<SellSharkPanel>()._bSell;
        sell.Click();
        sell.Click();
        AssertSessionLives();
        Assert.Equal(sharks, DataManager.Fishes.GetAll().Count);
        Assert.Equal(BreedingState.NULL, BreedingHelper.GetState(Room));
        Assert.Null(Run.Find<BreedCongratulation>());
    }

    /// <summary>Opens the page that belongs to the room now.</summary>
    [Fact]
    public void AParentsPageShowsItsNestAndSellsTheRestOfTheWait()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.Trigger();
        AssertSessionLives();
        Restart();

        SharkInfo.Open(Pages, DataManager.Fishes!.Get(DataManager.BreedingStatuses!.Find(Room)!.parents_uid[0])!);
        SharkInfoStatesView state = Await<SharkInfoPanel>().statesView;
        Assert.Equal((true, BuildingPictures.Of(DataManager.Buildings!.Get(Room)!)), (state.Plate.Active, state.Icon.Icon));
        state.costButtonController.Trigger();
        Assert.True(BreedingHelper.GetLeftTime(Room) <= 0);
        Assert.False(state.costButtonController.SceneObject.IsActive);
    }

    private TPage Open<TPage>()
        where TPage : PopupUIPanel
    {
        BreedingRoomPages.Open(Room);
        Run.RunUntil(() => Run.Find<TPage>() is { IsValid: true });
        return Run.Find<TPage>()!;
    }
}
