/*
 * Checks what items cost in diamonds when ItemExchangeService sells them. Priced is a set of
 * tables in which one food has a known price, so rounding and limits can be checked exactly; the
 * other tests use the tables as they are. They compare farm food with ordinary food of the same
 * worth, weigh diamond prices of building materials against coins, and cover items that cannot be
 * bought.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Rules.Tests.Items;

public sealed class ItemPriceTests
{
    /// <summary>A thousand of this food cost 25 diamonds.</summary>
    private const string Food = "501011";

    private static readonly GameConfigCollection Priced = TestWorld.Tables(tables =>
    {
        List<ItemConfigItem> rows = ((ItemConfig)tables["Item"]!).Elements;
        // Replaces the whole row. The order of the prices matters to the tests here: coins come
        // first, diamonds second.
        rows[rows.FindIndex(row => row.id == Food)] =
            new ItemConfigItem { id = Food, price = [new(ItemTypeConfig.Coin, 1), new(ItemTypeConfig.Diamond, 25)] };
    });

    [Theory]
    [InlineData(200, 5)]
    [InlineData(100, 2)]
    [InlineData(140, 4)]
    [InlineData(1, 1)]
    [InlineData(long.MaxValue / 25, int.MaxValue)]
    public void PriceIsWholeAndAtLeastOne(long amount, int diamonds)
    {
        // The amount times 25 / 1000, rounded: 200 gives 5, while 100 gives 2.5 and becomes 2, and
        // 140 gives 3.5 and becomes 4, as halves go to the even number. One unit would come to
        // 0.025 and is raised to 1; a huge amount stops at int.MaxValue.
        Item cost = ItemExchangeService.ComputeHCCost(
            Priced.GetItemFactory().SpawnItem(Food, amount), Priced, TestWorld.Player(Priced));

        Assert.Equal((ItemTypeConfig.Diamond, (long)diamonds), (cost.ItemId, cost.Amount));
    }

    [Fact]
    public void AFarmsFishCostsAsMuchAsFoodForTheSameGrowth()
    {
        GameConfigCollection configs = TestWorld.SentConfigs;
        PlayerData player = TestWorld.NewPlayer(configs: configs);
        player.GetTrialFarm().UnlockLand("PvE_01");
        // The farm needs an unlocked level with a shark in it before its food has a price.
        player.Run(new UnlockTrialFarmLevel { sectionID = "PvE_01", fishes = [player.AddShark("300001")] });

        long price = Cost(Food, 20_000);
        // Keeps the price away from its least value of 1 and from its upper limit, where two
        // different amounts could cost the same and the comparison below would prove nothing.
        Assert.InRange(price, 2, 10_000);
        Assert.Equal(price, Cost(ItemTypeConfig.CurrencyFood, 20_000 * configs.GetFoodConfig().Get(Food)!.exp));

        long Cost(string id, long amount) => ItemExchangeService.ComputeHCCost(configs.GetItemFactory().SpawnItem(id, amount), configs, player).Amount;
    }

    /// <summary>Whoever could buy it for next to nothing would never search for it.</summary>
    [Fact]
    public void WhatBuildingsAreMadeOfCostsAsMuchInDiamondsAsInCoins()
    {
        ItemConfig items = TestWorld.SentConfigs.GetItemConfig();
        List<ItemDesc> coin = items.Get(ItemTypeConfig.Coin)!.price;
        // The distinct items that any building level costs, coins included. Diamonds are left out,
        // as they are what the others are measured in.
        ItemConfigItem[] materials =
        [
            .. TestWorld.SentConfigs.GetBuildingConfig().Elements.SelectMany(static building => building.levels)
                .SelectMany(static level => level.cost).Select(static cost => cost.id).Distinct()
                .Where(static id => id != ItemTypeConfig.Diamond).Select(id => items.Get(id)!),
        ];

        // Assert.All passes on an empty list, so this must come first.
        Assert.NotEmpty(materials);
        // Compares diamonds per coin by multiplying crosswise, which avoids rounding. If 1000
        // coins cost 10 diamonds, a material worth 500 coins must cost at least 5: 5 * 1000 >= 500
        // * 10.
        Assert.All(materials, item => Assert.True(item.price[1].amount * coin[0].amount >= item.price[0].amount * coin[1].amount, item.name));
    }

    [Fact]
    public void WhatHasNoPriceIsNotForSale()
    {
        PlayerData player = TestWorld.Player();
        ItemFactory items = TestWorld.Configs.GetItemFactory();

        // An item without a price throws, whereas food that the player cannot make yet gets the
        // highest price instead.
        Assert.Throws<ValidationException>(() =>
            ItemExchangeService.ComputeHCCost(items.SpawnItem("202001", 1), TestWorld.Configs, player));

        // No island of a new player makes food, so no diamonds can buy it.
        Assert.Equal(int.MaxValue, ItemExchangeService.ComputeHCCost(
            items.SpawnItem(ItemTypeConfig.CurrencyFood, 1), TestWorld.Configs, player).Amount);
    }
}
