/*
 * Indexes the unlock rows by feature_key, so two rows with the same key throw at construction.
 */
namespace ZOLT;

public sealed class StaticFeatureUnlockConfig : FeatureUnlockConfig, IBuiltInTable
{
    public StaticFeatureUnlockConfig()
    {
        level_constraints = BuiltInRows.Read<FeatureUnlockConfigItem>("FeatureUnlock").ToDictionary(row => row.feature_key);
        configKey = nameof(GameConfigKey.FeatureUnlock);
    }
}
