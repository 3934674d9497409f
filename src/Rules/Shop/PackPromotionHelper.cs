/*
 * Keeps a player's pending promotion packs in step with his level. Refresh handles two kinds:
 * level packs, which advertise species somewhat above the player and are chosen anew only when a
 * refresh level has been passed, and generic packs, which are set or emptied on every call. Both
 * write into the PendingPromotionPacks they are given, and saving is left to the caller.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT;

/// <summary>Which promotion packs a player may be offered.</summary>
public static class PackPromotionHelper
{
    /// <summary>Packs for species begin this many levels above the player.</summary>
    public const int LevelPackStartInterval = 4;

    /// <summary>And reach over this many further levels.</summary>
    public const int LevelPackRange = 10;

    private const int LowestStar = 3;

    /// <summary>Packs of tables are known to players by their offers.</summary>
    public static string GetPromotionIdByOfferId(string offerId) => offerId;

    public static void Refresh(
        PlayerData playerData, GameConfigCollection gameConfigCollection, PendingPromotionPacks pendingPromotionPacks)
    {
        RefreshLevelPack(playerData, gameConfigCollection, pendingPromotionPacks);
        RefreshGenericPack(playerData, gameConfigCollection, pendingPromotionPacks);
    }

    /// <summary>Chooses the packs for species anew at some player levels, and keeps them in between.</summary>
    public static void RefreshLevelPack(
        PlayerData playerData, GameConfigCollection gameConfigCollection, PendingPromotionPacks pendingPromotionPacks)
    {
        int playerLevel = playerData.GetPlayerStatus().Level;
        int refreshLevel = gameConfigCollection.GetShopPackRuleConfig().GetPreviousLevelPackRefreshLevel(playerLevel);
        // With a mark of 7, a refresh level of 10 and a player at 12, packs are chosen and the
        // mark becomes 12. At 13, with the refresh level still 10, the old choice stays.
        if (playerLevel != pendingPromotionPacks.levelPackMark && pendingPromotionPacks.levelPackMark < refreshLevel)
        {
            pendingPromotionPacks.levelPacks = ChooseLevelPacks(playerData, gameConfigCollection, playerLevel);
        }

        // Moves on every call, also when the packs were kept, so it holds the level of the last
        // refresh.
        pendingPromotionPacks.levelPackMark = playerLevel;
    }

    /// <summary>Offers or withdraws every pack that has a level range. The last one of a category decides.</summary>
    public static void RefreshGenericPack(
        PlayerData playerData, GameConfigCollection gameConfigCollection, PendingPromotionPacks pendingPromotionPacks)
    {
        int playerLevel = playerData.GetPlayerStatus().Level;
        foreach (FeaturePackConfigElement pack in gameConfigCollection.GetFeaturePackConfig().GetGenericPacks())
        {
            // A level_max of 0 means no upper limit; otherwise both ends belong to the range.
            bool isOffered = playerLevel >= pack.level_min && (pack.level_max == 0 || playerLevel <= pack.level_max);
            // The pack_id serves as the category name, and SetPacks throws for a name it does not
            // know.
            pendingPromotionPacks.SetPacks(pack.pack_id, isOffered ? [Select(pack.offer_id, pack.duration)] : []);
        }
    }

    private static List<BasePackSelection> ChooseLevelPacks(
        PlayerData playerData, GameConfigCollection gameConfigCollection, int playerLevel)
    {
        BreedConfig breeds = gameConfigCollection.GetBreedConfig();
        FeaturePackConfig packs = gameConfigCollection.GetFeaturePackConfig();
        BreedCollectionProxy collection = playerData.GetBreedCollections();
        int first = playerLevel + LevelPackStartInterval;
        // Both ends are included: a player at 20 gets levels 24 to 34. If the highest level is 30
        // the range stops there, and if it is below 24 nothing is chosen.
        int last = Math.Min(first + LevelPackRange, gameConfigCollection.GetPlayerLevelConfig().GetMaxLevel());
        List<BasePackSelection> chosen = [];
        for (int level = first; level <= last; level++)
        {
            foreach (BreedConfigItem breed in breeds.FindConfigWithPlayerLevel(level))
            {
                // A species needs at least three stars, must still be locked, and must have a pack
                // in the tables.
                if (breed.star >= LowestStar
                    && !collection.IsUnlocked(breed.breed_id)
                    && packs.GetLevelPackConfigByBreedId(breed.breed_id) is { } pack)
                {
                    chosen.Add(Select(pack.offer_id, pack.duration));
                }
            }
        }

        return chosen;
    }

    /// <summary>
    /// The pack's duration becomes the interval of the selection.
    /// </summary>
    private static BasePackSelection Select(string offerId, int interval) => new()
    {
        offerId = offerId,
        promotionId = GetPromotionIdByOfferId(offerId),
        interval = interval,
    };
}
