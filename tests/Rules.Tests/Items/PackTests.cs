/*
 * Opens packs whose contents the tests define themselves. The Player helpers have a callback
 * change a set of configuration tables and then create a player on them, so the expectations do
 * not hang on the configured packs. The tests cover packs within packs, packs that contain
 * themselves, packs that draw by chance and packs that let the player choose. Counting takes the
 * place of the random generator where the number of draws matters.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Items;

public sealed class PackTests
{
    private const string Coin = ItemTypeConfig.Coin;
    private const string Diamond = ItemTypeConfig.Diamond;

    /// <summary>
    /// The type_obj of this item is the species it stands for, which the first test unlocks
    /// beforehand. Without an item starting with 303 the class would fail to initialise.
    /// </summary>
    private static readonly string BreedItemId =
        TestWorld.Configs.GetItemConfig().Elements.Find(row => row.id.StartsWith("303"))!.id;

    [Fact]
    public void PackInAPackIsReplacedByWhatItHolds()
    {
        PlayerData player = Player(
            [new NormalPackConfigElement { id = "outer", items = [new(Coin, 5), new("202002", 1), new(BreedItemId, 1)] }],
            [new NormalPackConfigElement { id = "inner", items = [new(Diamond, 7)] }]);

        // The player knows the species already, so its item is of no use.
        player.GetBreedCollections().Unlock(TestWorld.Configs.GetItemConfig().Get(BreedItemId)!.type_obj, "test");
        // The 3 does not multiply the contents: one outer pack's 5 coins and the inner pack's 7
        // diamonds arrive, not 15 and 21. The item of the known species adds nothing to the list.
        List<Item> given = RewardsProduceHelper.UnPackRewards(player.Context(), [new("202001", 3)]);

        Assert.Equal([(Coin, 5L), (Diamond, 7L)], given.Select(item => (item.ItemId, item.Amount)));
        Assert.Equal((5, 7), (player.GetWallet().GetCoins(), player.GetWallet().GetDiamonds()));
    }

    [Fact]
    public void PackThatHoldsItselfIsNotOpened()
    {
        PlayerData player = Player(
            [new NormalPackConfigElement { id = "outer", items = [new(Coin, 5), new("202002", 1)] }],
            [new NormalPackConfigElement { id = "inner", items = [new("202001", 1)] }]);

        // Outer leads to inner and inner back to outer. Producing, asking for overload and
        // unpacking each have to notice the circle, or they would follow it without end.
        Assert.Throws<ValidationException>(() => ItemCommandService.Produce(player.Context(), "202001", 1));
        Assert.Throws<ValidationException>(() => ItemQueryService.Overload(player.Context(), "202001", 1));
        Assert.Throws<ValidationException>(
            () => ItemPackService.UnpackItems([TestWorld.Configs.GetItemFactory().SpawnItem(Coin, 1), ItemOf(player, "202001")]));
        // The 5 coins stand before the nested pack in the list, so a balance of 0 shows that the
        // refusal comes before anything is paid out.
        Assert.Equal(0, player.GetWallet().GetCoins());
    }

    /// <summary>Every roll is 0, the luckiest one.</summary>
    [Theory]
    [InlineData(1, new[] { 0, 0, 100 }, 3, "103001")]
    [InlineData(1, new[] { 100, 100, 100 }, 1, "101001")]
    [InlineData(2, new[] { 100, 0, 100 }, 3, "101001 103001")]
    [InlineData(0, new[] { 100 }, 0, "")]
    public void PossibilityPackStopsWhenItHasGivenEnough(int most, int[] chances, int draws, string given)
    {
        // chances[i] belongs to ids[i], and entries are tried in this order. With most 2 and
        // chances 100, 0, 100 the roll of 0 hits, misses and hits: three draws, two items. With
        // most 1 and a chance of 100 throughout, the first hit ends it after one draw; with most 0
        // nothing is drawn.
        string[] ids = [Diamond, Coin, ItemTypeConfig.Exp];
        PossibilityPackConfigElement pack = new()
        {
            id = "p",
            max_items = most,
            items = [.. chances.Select((chance, i) => new PossibilityItemDesc { id = ids[i], amount = 1, possibility = chance })],
        };
        // The cast gives write access to the table's dictionary and throws if it is of another
        // type.
        PlayerData player = Player(tables => ((Dictionary<string, PossibilityPackConfigElement>)((PackConfig)tables["Pack"]!).PossibilityPacks)
            [PackIdOf(tables, "204001")] = pack);
        Counting random = new();

        IPreProducable action = player.GameConfigCollection.GetItemActionFactory()
            .CreatePreProducableAction(player.Context(random), "204001", 1)!;
        // The draws happen here, and the result can be read without a call to Produce.
        action.PreProduce();

        Assert.Equal(draws, random.Draws);
        Assert.Equal(given, string.Join(' ', ((PackAction)action).GetProduceResult().SucItems.Select(item => item.ItemId)));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("102001", true)]
    [InlineData("101001", false)]
    [InlineData("102001 102001", false)]
    public void SelectablePackGivesWhatItOffers(string selection, bool allowed)
    {
        PlayerData player = Player(tables =>
        {
            List<SelectablePackConfigElement> packs = ((PackConfig)tables["Pack"]!).SelectablePacks;
            // The replacement keeps the old id, because the item opened below is found by that id.
            packs[0] = new SelectablePackConfigElement { id = packs[0].id, select_count = 1, items = [new(Coin, 9)] };
        });
        string item = player.GameConfigCollection.GetItemConfig().Elements
            .First(row => row.id.StartsWith("208") && row.type_obj == player.GameConfigCollection.GetPackConfig().SelectablePacks[0].id).id;
        // With one pick allowed and only coins on offer, 102001 passes. 101001 is not on offer,
        // and 102001 twice is one pick too many.
        void Open() => ItemCommandService.Produce(
            player.Context(), item, 1, selection.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList());

        if (allowed)
        {
            Open();
        }
        else
        {
            Assert.Equal("selectable pack input error!", Assert.Throws<ValidationException>(Open).Message);
        }

        Assert.Equal(allowed ? 9 : 0, player.GetWallet().GetCoins());
    }

    private static Item ItemOf(PlayerData player, string itemId) => player.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    /// <summary>
    /// An item leads to its pack through type_obj, not through its own id, so a test's pack has to
    /// be stored under this key to be opened.
    /// </summary>
    private static string PackIdOf(Dictionary<string, GameConfigBase?> tables, string itemId) =>
        ((ItemConfig)tables["Item"]!).Get(itemId)!.type_obj;

    private static PlayerData Player(Action<Dictionary<string, GameConfigBase?>> change) =>
        TestWorld.Player(TestWorld.Tables(change));

    /// <summary>A player in whose tables the items 202001 and 202002 open other packs.</summary>
    private static PlayerData Player(NormalPackConfigElement[] first, NormalPackConfigElement[] second) => Player(tables =>
    {
        // Only the first element of each array is used. It is stored under the key that the item
        // points to, so the names outer and inner play no part in the lookup.
        var packs = (Dictionary<string, NormalPackConfigElement>)((PackConfig)tables["Pack"]!).NormalPacks;
        packs[PackIdOf(tables, "202001")] = first[0];
        packs[PackIdOf(tables, "202002")] = second[0];
    });

    /// <summary>
    /// Answers 0 to each request and counts it. Seeding and restoring do nothing, so a test's
    /// outcome depends on the pack alone.
    /// </summary>
    private sealed class Counting : IRandom
    {
        public int Draws { get; private set; }

        public void SetSeed(long seed)
        {
        }

        /// <summary>
        /// The shorter forms go through the one with two bounds, so a call counts once whichever
        /// form the pack code uses.
        /// </summary>
        public int Next() => Next(0, 2);

        public int Next(int max) => Next(0, max);

        public int Next(int min, int max)
        {
            Draws++;
            return 0;
        }

        public void Rescue(long state)
        {
        }

        public long GetState() => Draws;
    }
}
