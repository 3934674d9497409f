/*
 * Builds the catalogue once from the authored shop file and the game's tables. To the authored
 * offers it adds level packs, packs for lost duels and a category that sells sharks for coins. All
 * of them are entered into the same data, which is then digested to find the catalogue's revision.
 * The packs for lost duels are also returned as a list, from which an effect later picks one for a
 * player.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Shop;
using ZOLT.GameAction.Shop;

namespace ZOLT.Server;

/// <summary>What the server sells.</summary>
/// <param name="Catalogue">What every player sees.</param>
/// <param name="LoserPacks">The offers after a lost duel, the most common species first.</param>
internal sealed record ServerShop(SharkShop Catalogue, List<LoserPack> LoserPacks)
{
    public static async Task<ServerShop> LoadAsync(
        ServerDatabase database, string contentFolder, GameConfigCollection tables, long firstMonday)
    {
        ShopSource source = ContentFile.Read<ShopSource>(contentFolder, "shop.yaml");
        SharkShopData data = source.ToRecord(firstMonday);
        foreach (LevelPackConfigElement pack in tables.GetFeaturePackConfig().LevelPacks)
        {
            // The result is ignored: a level pack whose species has no item simply isn't offered.
            TryOffer(pack.offer_id, pack.breed_id, SharkShopOfferType.LevelPack);
        }

        List<LoserPack> loserPacks = [];
        // The order counts, as the refresh effect takes the first pack whose species the player
        // hasn't unlocked and whose offer isn't purchased.
        foreach (NormalBreed breed in tables.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(breed => breed.Star == source.LoserPacks.Stars && !breed.IsHidenType)
            .OrderBy(static breed => breed.StarQuality))
        {
            LoserPack pack = new($"loser-{breed.BreedId}", breed.BreedId, source.LoserPacks.Seconds);
            if (TryOffer(pack.OfferId, pack.BreedId, SharkShopOfferType.LoserPack))
            {
                // Only packs with an offer enter the list, so a pack that is chosen from it can be
                // found in the catalogue.
                loserPacks.Add(pack);
            }
        }

        OfferSharks(data, tables);
        // Everything must be in the data by now. The revision rests on the digest of this text,
        // and a client that names the present revision gets no catalogue, so a later change would
        // escape it.
        SerializableDataLibrary.Instance.SerializeToJsonString(data, out string? text);
        return new(new() { data = data, rev = await database.RevisionOfAsync("shop", Md5Signature.GenerateMd5(text!)) }, loserPacks);

        bool TryOffer(string offerId, string breedId, SharkShopOfferType type)
        {
            if (FindShark(tables, breedId) is not { } shark)
            {
                return false;
            }

            // Without a price, ToRecord makes this an offer of the store, tagged "Weekly". The
            // next line replaces only the type; cost and tag stay. An authored offer with the same
            // id is overwritten.
            data.offers[offerId] = new OfferSource { Gives = { [shark] = 1 }, Limit = StoreLimit.Weekly }.ToRecord(offerId);
            data.offers[offerId].offerType = type;
            return true;
        }
    }

    /// <summary>Every species that can be bred, the rarest first, for the coins that the tables ask.</summary>
    private static void OfferSharks(SharkShopData data, GameConfigCollection tables)
    {
        SharkShopCategory sharks = new() { categoryName = SharkShopRedeemActionHelper.SharkCategory };
        foreach (NormalBreed breed in tables.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(static _ => true).OrderByDescending(static breed => (breed.Star, breed.StarQuality)))
        {
            // Species without an item, without a price in coins or with a price of zero are left
            // out.
            if (FindShark(tables, breed.BreedId) is { } shark
                && ItemConfigService.GetItemConfigItem(tables, shark)!.price.Find(static price => price.id == ItemTypeConfig.Coin) is { amount: > 0 } price)
            {
                string offerId = $"shark-{breed.BreedId}";
                data.offers[offerId] = new OfferSource { Price = new() { [price.id] = (int)price.amount }, Gives = { [shark] = 1 } }.ToRecord(offerId);
                // The offer's id serves as the slot's id too, since each species has one place of
                // its own.
                sharks.slots[offerId] = new() { slotId = offerId, offerId = offerId };
            }
        }

        // Replaces an authored category of the same name, if there is one.
        data.categories[SharkShopRedeemActionHelper.SharkCategory] = sharks;
    }

    /// <summary>The item that gives a shark of a species, at the lowest level there is.</summary>
    private static string? FindShark(GameConfigCollection tables, string breedId) => tables.GetItemConfig().Elements
        .Where(item => ItemConfigService.GetBreedID(tables, item.id) == breedId)
        .MinBy(item => int.Parse(item.type_para))?.id;
}

/// <param name="Seconds">How long it stays open.</param>
internal sealed record LoserPack(string OfferId, string BreedId, int Seconds);
