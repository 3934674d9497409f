/*
 * Checks that new kinds of farm are announced by a page each, in order and only once. The test
 * raises the player by experience, adds a shark and then clears pop-ups until the announcement
 * stands there.
 */
namespace ZOLT.Client.Tests.Production;

/// <summary>The page that greets a new kind of fish farm.</summary>
public sealed class FarmNewsTests : ServedGame
{
    /// <remarks>Golden farms stand in the shop from level 30 on.</remarks>
    [Theory]
    [InlineData(6_000, "1001")]
    [InlineData(20_000_000, "1001", "1006")]
    public void EveryKindOfFarmThatTheShopOffersIsAnnouncedOneAfterTheOther(int experience, params string[] announced)
    {
        Begin(OnlyPages);
        CameraManager.IntroFinish = true;
        Run.Facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.VILLAGE);
        Cheat("tutorial.close", $"exp.add {experience}");
        LeaveNewLevels();
        Cheat("shark.add 200002 1");
        // Both kinds are listed in both cases, so this list alone does not decide what is
        // announced.
        Assert.Equal(["1001", "1006"], DataManager.FoodFactoryCollection!.GetAllFactories());

        foreach (string farm in announced)
        {
            while (Announced is null)
            {
                ClosePopUps();
                Run.RunUntil(Pages.IsAnyPageShowed);
            }

            Assert.Equal(farm, Announced!.arg);
            // Without closing it, the next round would find this same page and compare it with the
            // wrong farm.
            ClosePopUps();
        }

        Run.Game.Run(5);
        Assert.Null(Announced);
    }

    private LivePageNode? Announced => Pages.GetPopUpPageInfo(PageEnum.BUILDING_UNLOCK_FACTORY);
}
