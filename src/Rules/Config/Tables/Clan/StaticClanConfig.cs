/*
 * Sets the clan rules in one record: 50 members, the approval timeout and a founding price in food
 * currency.
 */
namespace ZOLT;

public sealed class StaticClanConfig : ClanConfig, IBuiltInTable
{
    public StaticClanConfig()
    {
        config = new()
        {
            max_member = 50,
            join_approve_timeout = 28800,
            create_costs = [new(ItemTypeConfig.CurrencyFood, 50000)],
        };
        configKey = nameof(GameConfigKey.Clan);
    }
}
