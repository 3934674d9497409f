namespace ZOLT.Client.Tests.Production;

/// <summary>The page that greets a new kind of fish farm.</summary>
public sealed class FarmNewsTests : ServedGame
{
    [Fact]
    public void EveryKindOfFarmIsAnnouncedOneAfterTheOther()
    {
        Begin(OnlyPages);
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close", "exp.add 6000");
        LeaveNewLevels();
        Cheat("shark.add 200002 1");
        Assert.Equal(["1001", "1006"], DataManager.FoodFactoryCollection!.GetAllFactories());

        foreach (string farm in new[] { "1001", "1006" })
        {
            Run.RunUntil(() => Announced is not null, 3000);
            Assert.Equal(farm, Announced!.arg);
            ClosePopUps();
        }

        Run.Game.Run(5);
        Assert.Null(Announced);
    }

    /// <summary>The village waits for the newborn then, and no finger is on its way to anything.</summary>
    [Fact]
    public void TheFarmOfANewbornsFoodIsToldBeforeTheNewbornComesOut()
    {
        Begin(OnlyPages);
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close", "exp.add 6000");
        LeaveNewLevels();
        Run.Facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.NEWBORN_ENTRANCE, true);
        Cheat("shark.add 200002 1");
        Run.RunUntil(() => Announced is not null, 15);
    }

    private LivePageNode? Announced => Pages.GetPopUpPageInfo(PageEnum.BUILDING_UNLOCK_FACTORY);
}
