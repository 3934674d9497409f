namespace ZOLT.Client.Tests.Production;

/// <summary>The page that greets a new kind of fish farm.</summary>
public sealed class FarmNewsTests : ServedGame
{
    [Fact]
    public void EveryKindOfFarmIsAnnouncedOneAfterTheOther()
    {
        Begin(OnlyPages);
        CameraManager.IntroFinish = true;
        Run.Facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.VILLAGE);
        Cheat("tutorial.close", "exp.add 6000");
        LeaveNewLevels();
        Cheat("shark.add 200002 1");
        Assert.Equal(["1001", "1006"], DataManager.FoodFactoryCollection!.GetAllFactories());

        foreach (string farm in new[] { "1001", "1006" })
        {
            while (Announced is null)
            {
                ClosePopUps();
                Run.RunUntil(Pages.IsAnyPageShowed);
            }

            Assert.Equal(farm, Announced!.arg);
            ClosePopUps();
        }

        Run.Game.Run(5);
        Assert.Null(Announced);
    }

    private LivePageNode? Announced => Pages.GetPopUpPageInfo(PageEnum.BUILDING_UNLOCK_FACTORY);
}
