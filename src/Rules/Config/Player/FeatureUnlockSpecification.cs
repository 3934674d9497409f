using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Whether a feature is open for a player.</summary>
public static class FeatureUnlockSpecification
{
    public static bool SatisfyBy(
        GameConfigCollection gameConfigCollection, PlayerData playerData, FeatureUnlockConfigItem.eFeature feature) =>
        playerData.GetPlayerStatus().Level >= GetUnlockLevel(gameConfigCollection, feature);

    /// <summary>Refuses an action that belongs to a feature which is still closed.</summary>
    /// <remarks>Only what begins something asks: whoever has begun may also end it, should the feature's level rise.</remarks>
    /// <exception cref="ValidationException">The player's level is too low.</exception>
    public static void RequireFeature(this HandlerContext context, FeatureUnlockConfigItem.eFeature feature)
    {
        if (!SatisfyBy(context.GameConfigCollection, context.PlayerData, feature))
        {
            throw new ValidationException($"{feature} opens at level {GetUnlockLevel(context.GameConfigCollection, feature)}");
        }
    }

    /// <summary>The player level that opens the feature.</summary>
    public static int GetUnlockLevel(GameConfigCollection gameConfigCollection, FeatureUnlockConfigItem.eFeature feature) =>
        gameConfigCollection.GetFeatureUnlockConfig().Get(feature).min_player_level;
}
