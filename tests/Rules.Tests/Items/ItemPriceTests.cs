using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Items;

public sealed class ItemPriceTests
{
    [Theory]
    [InlineData(200, 25, 5)]
    [InlineData(100, 25, 2)]
    [InlineData(140, 25, 4)]
    [InlineData(1, 25, 1)]
    [InlineData(long.MaxValue / 25, 25, int.MaxValue)]
    public void Price_is_whole_and_at_least_one(long amount, int perThousand, int diamonds)
    {
        var configs = TestWorld.Tables(tables =>
        {
            List<ItemConfigItem> rows = ((ItemConfig)tables["Item"]!).Elements;
            int at = rows.FindIndex(row => row.id == "501011");
            rows[at] = new ItemConfigItem { id = "501011", price = [new(ItemTypeConfig.Coin, 1), new(ItemTypeConfig.Diamond, perThousand)] };
        });
        PlayerData player = TestWorld.Player(configs);

        Item cost = ItemExchangeService.ComputeHCCost(configs.GetItemFactory().SpawnItem("501011", amount), configs, player);

        Assert.Equal((ItemTypeConfig.Diamond, (long)diamonds), (cost.ItemId, cost.Amount));
    }

    [Fact]
    public void What_has_no_price_is_not_for_sale()
    {
        PlayerData player = TestWorld.Player();
        ItemFactory items = TestWorld.Configs.GetItemFactory();

        Assert.Throws<ValidationException>(() =>
            ItemExchangeService.ComputeHCCost(items.SpawnItem("202001", 1), TestWorld.Configs, player));

        // No island of a new player makes food, so no diamonds can buy it.
        Assert.Equal(int.MaxValue, ItemExchangeService.ComputeHCCost(
            items.SpawnItem(ItemTypeConfig.CurrencyFood, 1), TestWorld.Configs, player).Amount);
    }
}
