/*
 * Checks which promotion offers a shop has at which player level, and what it remembers of offers
 * and purchases. Offers lifts the player, refreshes the pending packs and joins their shortened
 * ids into one string to compare. xUnit builds a new instance for each test, so no test sees the
 * player of another.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Shop;

public sealed class PackPromotionTests
{
    private readonly PlayerData player = TestWorld.Player(TestWorld.SentConfigs);

    /// <summary>Offers for species stay from level 16 to 19 to 22 …; the others come and go with every level.</summary>
    [Fact]
    public void OffersFollowThePlayerLevel()
    {
        // The levels must be asked in rising order, because Rise does nothing for a player who is
        // already higher.
        Assert.Equal("", Offers(4));
        Assert.Equal("starterpack_1 coins_25000 giftpack_1", Offers(9));
        Assert.Equal("starterpack_1 coins_25000 giftpack_1", Offers(15));
        Assert.Equal("level_100023 level_200017 level_200021 giftpack_1", Offers(16));

        // An unlock in the middle of a period withdraws nothing: the offers of level 16 still
        // stand at 18.
        player.GetBreedCollections().Unlock("200017", BreedUnlockReason.Chest);
        Assert.Equal("level_100023 level_200017 level_200021 giftpack_1", Offers(18));
        Assert.Equal("level_200021 giftpack_1", Offers(19));
        Assert.Equal("giftpack_1", Offers(22));
    }

    [Fact]
    public void OffersAreKeptByCategory()
    {
        PendingPromotionPacks offers = new();
        foreach (string category in new[] { "Level", "Starter", "SpecialCoin", "DailyGift" })
        {
            offers.SetPacks(category, [new()]);
            Assert.Same(offers.GetAllPacks()[category], offers.GetPacks(category));
            Assert.Single(offers.GetPacks(category));
        }

        Assert.Throws<ArgumentException>(() => offers.GetPacks("Loser"));
    }

    [Fact]
    public void OnlyTheFirstPurchaseIsNoted()
    {
        ShopProxy shop = player.GetShop();
        Assert.Equal((true, false), (shop.AddFirstPurchased("first"), shop.AddFirstPurchased("second")));

        ShopData record = (ShopData)shop.GetGameData()!;
        Assert.Equal((true, false), (record.IsPurchased("first"), record.IsPurchased("second")));
    }

    [Fact]
    public void AnOfferThatOpensAgainRunsItsWholeTimeOnItsFirstTerms()
    {
        ShopProxy shop = player.GetShop();
        shop.SetShowedPackage("Level", "offer", "pack", 60, TestWorld.Noon);
        shop.SetShowedPackage("Level", "other", "pack", 90, TestWorld.Noon + 1000);

        // Both calls name the same pack, so one record remains. It keeps the offer id and the 60
        // of the first call, and only its timestamp moves to Noon + 1000.
        PromotionPackageData pack = Assert.Single(shop.GetAllPromotionPackage());
        Assert.Equal(("offer", 60, TestWorld.Noon + 1000), (pack.offer_id, pack.interval, shop.GetShowedPackageTimestamp("pack")));
    }

    private string Offers(int level)
    {
        player.Rise(level);

        player.GetShop().RefreshPendingPacks();
        // Only the last two parts of an id are kept, so one that ends in "_level_100023" reads
        // "level_100023".
        return string.Join(
            ' ',
            player.GetShop().GetAllPendingPackage().Values
                .SelectMany(packs => packs)
                .Select(pack => string.Join('_', pack.offerId!.Split('_')[^2..])));
    }
}
