using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Shop;

namespace ZOLT.Server;

/// <summary>The catalogue that every player sees.</summary>
internal static class ServerShop
{
    public static async Task<SharkShop> LoadAsync(
        ServerDatabase database, string contentFolder, GameConfigCollection tables, long firstDay)
    {
        SharkShopData data = ContentFile.Read<ShopSource>(contentFolder, "shop.yaml").ToRecord(firstDay);
        foreach (LevelPackConfigElement pack in tables.GetFeaturePackConfig().LevelPacks)
        {
            if (FindShark(tables, pack.breed_id) is { } shark)
            {
                data.offers[pack.offer_id] = new OfferSource { Gives = { [shark] = 1 }, Limit = StoreLimit.Weekly }.ToRecord(pack.offer_id);
            }
        }

        SerializableDataLibrary.Instance.SerializeToJsonString(data, out string? text);
        return new() { data = data, rev = await database.RevisionOfAsync("shop", Md5Signature.GenerateMd5(text!)) };
    }

    /// <summary>The item that gives a shark of a species, at the lowest level there is.</summary>
    private static string? FindShark(GameConfigCollection tables, string breedId) => tables.GetItemConfig().Elements
        .Where(item => tables.GetItemTypeConfig().Get(item.id)?.type_id == (int)ItemTypeConfig.Type.SHARK && item.type_obj == breedId)
        .MinBy(item => int.Parse(item.type_para, System.Globalization.CultureInfo.InvariantCulture))?.id;
}
