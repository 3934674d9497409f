/*
 * Gives each star from 1 to 5 an adult_exp of ten times the star, so 30 for star 3.
 */
namespace ZOLT;

public sealed class StaticFishLevelupConfig : FishLevelupConfig, IBuiltInTable
{
    public StaticFishLevelupConfig()
    {
        elements = [];
        for (int star = 1; star <= 5; star++)
        {
            elements.Add(new() { star = star, adult_exp = 10 * star, adult_level = 1 });
        }

        configKey = nameof(GameConfigKey.FishLevelup);
    }
}
