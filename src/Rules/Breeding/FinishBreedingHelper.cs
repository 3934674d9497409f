using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What handlers and pages ask alike about a newborn.</summary>
public static class FinishBreedingHelper
{
    /// <summary>The player is far enough to buy a newborn of the highest level.</summary>
    public static bool IsSocialPointUnlocked(GameConfigCollection configs, PlayerData playerData) =>
        FeatureUnlockSpecification.SatisfyBy(configs, playerData, FeatureUnlockConfigItem.eFeature.SocialPoint);

    /// <summary>The shark is the player's first of its species, and the player hasn't looked the species up yet.</summary>
    public static bool IsNewSharkOfNewBreed(PlayerData playerData, FishData shark) =>
        playerData.GetBreedCollections().IsNew(shark.BreedId) && playerData.GetFishes().GetAllWithBreedId(shark.BreedId).Count == 1;
}
