using Dorvane.BaseGame;
using Vantor;
using static ZOLT.BuildingListView;

namespace ZOLT.Client.Tests.Shop;

public sealed class BuildingShopTests : VillageGame
{
    [Theory]
    [InlineData(false, false, false, eState.BUILDING)]
    [InlineData(true, false, false, eState.FOOD_FACTORY)]
    [InlineData(true, true, false, eState.BUILDING)]
    [InlineData(true, true, true, eState.FOOD_FACTORY)]
    public void ItOpensOnTheTabWithNewsAndAlwaysHasThree(bool eatsFish, bool newBuildings, bool newFactories, eState first)
    {
        Enter(eatsFish ? ["exp.add 16000", "shark.add 200003 1"] : []);
        ShopPanelView shop = Open(new SimpleObject<bool, bool>(newBuildings, newFactories));

        Assert.Equal((first, 3), (shop.list.State, shop.tabs.Tabs.Count));
        Assert.Equal(first == eState.FOOD_FACTORY, shop.list.Rows is [FoodFactoryHeaderData { isDeluxeFoodFactory: false }, ..]);
    }

    [Fact]
    public void ABuildingAtItsCapStaysOnTheListButIsNotTakenInHand()
    {
        Enter("exp.add 2500");
        BuildingItemView full = Open(eState.BUILDING).SceneObject.GetScriptsInTree<BuildingItemView>().First(static card => card.disableEffect.Active);
        full.button.Click();
        LetPass(1);

        Assert.NotEmpty(full.button.Text);
        Assert.False(Placement.Editing);
        Assert.NotNull(Run.Find<ShopPanelView>());
    }

    [Fact]
    public void TheSharkShopClosesWhenNothingComesOfAPurchase()
    {
        Enter();
        AwaitVillage();
        new SceneObject("Shark shop").AddScript<FishShopBuilding>(static house => house.Enabled = false).OnSelected();
        Await<FishShopPanel>().listObj.Add(0);
        Await<FishShopItemView>().button.Click();
        Await<MissingItemPanel>().CloseSelf();

        Run.RunUntil(() => Run.Find<FishShopPanel>() is null);
    }

    private ShopPanelView Open(object argument)
    {
        AwaitVillage();
        Pages.DestroyAllPages(PageAnimationType.NULL);
        Pages.transferToNewPage(PageEnum.BUILDING_SHOP, arg: argument);
        return Await<ShopPanelView>();
    }
}
