using ZOLT.Client;

namespace ZOLT;

/// <summary>What a battle has brought, line by line. All of it stands in the player's records already.</summary>
internal static class BattleOutcomes
{
    public static List<Outcome> Of(BattleEndCommand result)
    {
        List<Outcome> lines = [];
        if (result.ResultType == BattleEndCommand.eResultType.ARENA && result.AddScore != 0)
        {
            lines.Add(new Outcome("trophy", LumentaLocalization.TryGet("BATTLE_SCORE"), Signed(result.AddScore)));
        }

        lines.AddRange(result.Rewards.Values.Where(static reward => reward.Val > 0).Select(static reward => Of(reward)));
        return lines;
    }

    private static Outcome Of(ArenaReward reward) => new(
        IconOf(reward),
        LumentaLocalization.TryGet("BATTLE_REWARD_" + reward.Type),
        reward.Type == ArenaReward.eType.FOOD
            ? "+" + ItemService.AmountString(DataManager.ItemGenerator.SpawnItem(reward.Extra!, reward.Val))
            : Signed(reward.Val));

    private static string IconOf(ArenaReward reward) => reward.Type switch
    {
        ArenaReward.eType.COIN => "coin",
        ArenaReward.eType.DIAMOND => "diamond",
        ArenaReward.eType.CHEST or ArenaReward.eType.DELUXE_CHEST => "key",
        ArenaReward.eType.SHARK_EXP => "fin",
        ArenaReward.eType.PLAYER_EXP => "star",
        ArenaReward.eType.BOSS_FIGHT_EVENT_POINT => "trophy",
        _ => ItemIcons.Of(reward.Extra!),
    };

    private static string Signed(long amount) => amount < 0 ? "−" + Amounts.Write(-amount) : "+" + Amounts.Write(amount);
}
