/*
 * Turns the rewards of a finished battle into icon, label and signed amount for display, leaving
 * out those of zero or less. It only reads the result and grants nothing.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a battle has brought, kind by kind. All of it stands in the player's records already.</summary>
internal static class BattleOutcomes
{
    public static List<Outcome> Of(BattleEndCommand result) => [.. result.Rewards.Values.Where(static reward => reward.Val > 0).Select(Of)];

    private static Outcome Of(ArenaReward reward) => new(
        IconOf(reward),
        LumentaLocalization.TryGet($"BATTLE_REWARD_{reward.Type}"),
        reward.Type == ArenaReward.eType.FOOD
            ? "+" + ItemService.AmountString(DataManager.ItemGenerator.SpawnItem(reward.Extra!, reward.Val))
            : "+" + Amounts.Write(reward.Val));

    /// <summary>
    /// Types without an arm here, FOOD among them, take the icon of the item in Extra, so a type
    /// that carries no Extra needs its own arm.
    /// </summary>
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
}
