using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>What skipping a wait costs.</summary>
public static class TimeUtilExtension
{
    private const float SecondsPerStep = 600f;

    /// <summary>Diamonds, not rounded.</summary>
    public static float ComputeSkipCostValue(this GameConfigCollection gameConfigCollection, long seconds) =>
        seconds / SecondsPerStep * gameConfigCollection.GetGlobalSettingConfig().SkipCostPer10M;

    /// <summary>Short waits are skipped for nothing, all others for one diamond or more.</summary>
    public static Item ComputeSkipCost(this GameConfigCollection gameConfigCollection, long seconds)
    {
        long amount = gameConfigCollection.GetGlobalSettingConfig().FreeSkipM * 60L > seconds
            ? 0
            : Math.Max(1, (long)MathF.Ceiling(gameConfigCollection.ComputeSkipCostValue(seconds)));
        return gameConfigCollection.GetItemFactory().SpawnItem(ItemTypeConfig.Diamond, amount);
    }
}
