using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Whether a feature is open for a player.</summary>
public static class FeatureUnlockSpecification
{
    public static bool SatisfyBy(
        GameConfigCollection gameConfigCollection, PlayerData playerData, FeatureUnlockConfigItem.eFeature feature) =>
        playerData.GetPlayerStatus().Level >= GetUnlockLevel(gameConfigCollection, feature);

    /// <summary>The player level that opens the feature.</summary>
    public static int GetUnlockLevel(GameConfigCollection gameConfigCollection, FeatureUnlockConfigItem.eFeature feature) =>
        gameConfigCollection.GetFeatureUnlockConfig().Get(feature).min_player_level;
}
