/*
 * Lists five rules whose member_num falls from 40 to 1; their clan_num adds up to 30, with the
 * last rule giving ten and the others five each.
 */
namespace ZOLT;

public sealed class StaticClanRecommendConfig : ClanRecommendConfig, IBuiltInTable
{
    public StaticClanRecommendConfig()
    {
        rules =
        [
            new() { rule_id = 1, member_num = 40, clan_num = 5 },
            new() { rule_id = 2, member_num = 30, clan_num = 5 },
            new() { rule_id = 3, member_num = 20, clan_num = 5 },
            new() { rule_id = 4, member_num = 10, clan_num = 5 },
            new() { rule_id = 5, member_num = 1, clan_num = 10 },
        ];
        configKey = nameof(GameConfigKey.ClanRecommend);
    }
}
