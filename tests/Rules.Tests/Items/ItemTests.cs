/*
 * Exercises giving, taking and querying items, mostly by writing through ItemCommandService and
 * reading back through ItemQueryService. xUnit builds a new instance of the class for each test
 * case, so the player field starts fresh and the asserted amounts count from there. One test runs
 * the action classes directly to compare the item they announce with the item they give. The
 * others cover limits and refusals: a purse that is too small or full, unknown ids, negative
 * amounts and a full store.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Items;

public sealed class ItemTests
{
    private const string Coin = ItemTypeConfig.Coin;
    private const string Food = ItemTypeConfig.CurrencyFood;

    private readonly PlayerData player = TestWorld.Player();

    [Theory]
    [InlineData(Coin)]
    [InlineData(Food)]
    public void TooSmallAPurseStaysAsItIs(string itemId)
    {
        // With 30 held and 50 asked for, Missing reports the shortfall of 20, not the price. The
        // refused Consume has to leave all 30 in place, or taking exactly 30 afterwards would not
        // end at 0.
        ItemCommandService.Produce(player.Context(), itemId, 30);

        Assert.Equal(20, ItemQueryService.Missing(player.Context(), itemId, 50)!.Amount);
        Assert.Throws<InsufficientResourcesException>(() => ItemCommandService.Consume(player.Context(), itemId, 50));
        Assert.Equal(30, ItemQueryService.Own(player.Context(), itemId)!.Amount);
        ItemCommandService.Consume(player.Context(), itemId, 30);
        Assert.Equal(0, ItemQueryService.Own(player.Context(), itemId)!.Amount);
    }

    [Theory]
    [InlineData(Coin, int.MaxValue)]
    [InlineData(Food, long.MaxValue)]
    public void FullPurseDoesNotWrap(string itemId, long most)
    {
        // The first call fills the purse to its ceiling and the second adds long.MaxValue on top.
        // A plain sum would wrap to a negative number, so an unchanged balance shows that the
        // total is capped.
        ItemCommandService.Produce(player.Context(), itemId, most);
        ItemCommandService.Produce(player.Context(), itemId, long.MaxValue);

        Assert.Equal(most, ItemQueryService.Own(player.Context(), itemId)!.Amount);
    }

    [Fact]
    public void PriceWithOneItemTwiceIsAddedUp()
    {
        ItemFactory items = TestWorld.Configs.GetItemFactory();
        ItemCommandService.Produce(player.Context(), Coin, 30);

        // 30 coins cover 20 + 10 but not 20 + 20, although either entry of 20 is affordable alone.
        // A check that looked at entries one by one would wrongly accept the second price.
        Assert.True(ItemQueryService.Enough(player.Context(), [items.SpawnItem(Coin, 20), items.SpawnItem(Coin, 10)]));
        Assert.False(ItemQueryService.Enough(player.Context(), [items.SpawnItem(Coin, 20), items.SpawnItem(Coin, 20)]));
    }

    /// <summary>Pages show an action's item before it is given.</summary>
    [Fact]
    public void AnActionGivesTheItemThatItNames()
    {
        string shark = player.AddShark("100001", random: new GLibcRandR(1));
        ItemActionContext context = player.Context(new GLibcRandR(1));
        Gives(new CurrencyAction(context, Coin, 5), static action => action.Value());
        Gives(new StorageItemAction<Food>(context, Food, 5), static action => action.Value());
        Gives(new ExpAction(context, ItemTypeConfig.Exp, 5), static action => action.Value());
        Gives(new FishExpAction(context, ItemTypeConfig.SharkExp, 5, shark), static action => action.Value());
        Gives(new FishAction(context, First(ItemTypeConfig.Type.SHARK)), static action => action.Value());
        Gives(new SeaAnimalAction(context, First(ItemTypeConfig.Type.SEA_ANIMAL)), static action => action.Value());
        Gives(new AvatarAction(context, First(ItemTypeConfig.Type.AVATAR_FRAME)), static action => action.Value());
        Gives(new ProduceBoostAction(context, First(ItemTypeConfig.Type.PRODUCE_BOOST)), static action => action.Value());
        Gives(new LoginGiftAction(context, First(ItemTypeConfig.Type.LOGIN_GIFT_PACK)), static action => action.Value());

        // Takes the first configured id of a type, so the test is not tied to one id; it throws
        // when the tables hold none.
        static string First(ItemTypeConfig.Type type) =>
            TestWorld.Configs.GetItemConfig().Elements.First(row => ItemTypeConfig.TypeOf(row.id) == type).id;

        static void Gives<TAction>(TAction action, Func<TAction, Item> named)
            where TAction : IProducable
        {
            ProduceItemNotification given = action.Produce();
            // Compares references, after Produce has run: the action must report the very instance
            // that it names, not an equal copy.
            Assert.Same(named(action), given.item);
            Assert.True(given.IsSuc && given.item.Amount > 0);
        }
    }

    [Fact]
    public void ImpossibleItemsAreRefused()
    {
        ItemFactory items = TestWorld.Configs.GetItemFactory();

        Assert.Equal("no item of Id:999999", Assert.Throws<KeyNotFoundException>(() => items.SpawnItem("999999", 1)).Message);
        Assert.Equal("Negative item amount", Assert.Throws<ArgumentException>(() => items.SpawnItem(Coin, -1)).Message);
        Assert.Throws<ItemActionInvalidException>(() => ItemCommandService.Produce(player.Context(), "105001", 1));
        // Experience can be given but not spent, so Consume refuses it whatever the balance is.
        Assert.Throws<ValidationException>(() => ItemCommandService.Consume(player.Context(), ItemTypeConfig.Exp, 1));
    }

    /// <summary>The one store with a limit takes one delivery beyond it and then no more.</summary>
    [Fact]
    public void FullStorageRefusesTheNextDelivery()
    {
        string giantFood = TestWorld.Configs.GetFoodConfig().GetAll().Find(food => food.base_item_id.Length > 0)!.id;
        // Without the storage building there is no limit, so even 1000 is no overload.
        Assert.False(ItemQueryService.Overload(player.Context(), giantFood, 1000));

        player.GetBuildings().NewBuilding("p1", BuildingConfig.GiantFoodStorage, 1, default);
        ItemCommandService.Produce(player.Context(), giantFood, 10);
        // With 10 held a delivery of 20 is still accepted; with the resulting 30 held, even 1 more
        // is an overload.
        Assert.False(ItemQueryService.Overload(player.Context(), giantFood, 20));
        ItemCommandService.Produce(player.Context(), giantFood, 20);
        Assert.True(ItemQueryService.Overload(player.Context(), giantFood, 1));

        // Switching the check off turns the answer to the same question from true to false, though
        // the store is as full as before.
        player.GetStorage().IsCapacityCheckActive = false;
        Assert.False(ItemQueryService.Overload(player.Context(), giantFood, 1));
    }
}
