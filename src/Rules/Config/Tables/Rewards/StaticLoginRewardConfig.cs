/*
 * Generates 80 days of login rewards from a cycle of four and adds a separate list of special
 * rewards for certain days.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticLoginRewardConfig : LoginRewardConfig, IBuiltInTable
{
    public StaticLoginRewardConfig()
    {
        // Day 1 gives diamonds, day 3 social points, and days 2 and 4 food, with remainders 2 and
        // 0; day 5 starts over.
        rewards = [.. Enumerable.Range(1, 80).Select(day => Day(day, (day % 4) switch
        {
            1 => new ItemDesc(ItemTypeConfig.Diamond, 5),
            3 => new ItemDesc(ItemTypeConfig.SocialPoint, 25),
            _ => new ItemDesc(ItemTypeConfig.CurrencyFood, 10_000),
        }))];
        rewards_sp =
        [
            Day(2, new ItemDesc("301203", 1)),
            Day(7, new ItemDesc("301114", 1)),
            Day(15, new ItemDesc("301120", 1)),
            Day(30, new ItemDesc("301335", 1)),
        ];
        configKey = nameof(GameConfigKey.LoginReward);
    }

    private static LoginRewardConfigItem Day(int day, ItemDesc reward) => new() { day = day, rewards = [reward] };
}
