using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a battle has brought, kind by kind. All of it stands in the player's records already.</summary>
internal static class BattleOutcomes
{
    public static List<Outcome> Of(BattleEndCommand result) =>
        [.. result.Rewards.Values.Where(static reward => reward.Val > 0).Select(reward => Of(reward, result.PlayerWinRound))];

    /// <summary>Each round won in a duel is worth a key. A chest that took none says why.</summary>
    /// <param name="before">How the chests stood when the duel began.</param>
    public static IEnumerable<Outcome> ChestsWithoutKeys(BattleEndCommand result, ProgressSnapshot before)
    {
        if (result is not { ResultType: BattleEndCommand.eResultType.ARENA, PlayerWinRound: > 0 })
        {
            yield break;
        }

        (ArenaProxy arena, long now) = (DataManager.Arena!, TimeUtil.ServerTime);
        (int wait, int greatWait) = (arena.GetChestWaitTime(now), arena.GetDeluxeChestWaitTime(now));
        if (wait > 0 && greatWait > 0)
        {
            yield return new("item-ArenaChest", LumentaLocalization.TryGet("ARENA_CHEST_NEXT"), Comes(Math.Min(wait, greatWait)));
            yield break;
        }

        if (!result.Rewards.ContainsKey(ArenaReward.eType.CHEST))
        {
            yield return new("item-ArenaChest", LumentaLocalization.TryGet("ARENA_CHEST_NAME"), WhyNoKeys(before.ChestState, wait));
        }

        if (!result.Rewards.ContainsKey(ArenaReward.eType.DELUXE_CHEST))
        {
            yield return new("item-ArenaDeluxeChest", LumentaLocalization.TryGet("ARENA_CHEST_DELUXE"), WhyNoKeys(before.DeluxeChestState, greatWait));
        }
    }

    /// <summary>A duel that no chest pays for still counts for quests.</summary>
    public static IEnumerable<Outcome> Quests(BattleEndCommand result)
    {
        if (result.ResultType != BattleEndCommand.eResultType.ARENA
            || result.Rewards.ContainsKey(ArenaReward.eType.CHEST) || result.Rewards.ContainsKey(ArenaReward.eType.DELUXE_CHEST))
        {
            return [];
        }

        bool isWon = result.PlayerWinRound > result.OpponentWinRound;
        return DataManager.DailyQuest!.Quests
            .Where(quest => quest.Type == DailyQuestConfig.Type.JOIN_BATTLE || (isWon && quest.Type == DailyQuestConfig.Type.WIN_BATTLE))
            .Select(static quest => (quest.Progress, quest.Total))
            .Concat(DataManager.MilestoneQuest!.Quests
                .Where(quest => quest.Type == MilestoneQuestConfig.Type.JOIN_BATTLE || (isWon && quest.Type == MilestoneQuestConfig.Type.WIN_BATTLE))
                .Select(static quest => (quest.Progress, quest.Total)))
            .Where(static quest => quest.Progress > 0 && quest.Progress < quest.Total).Take(1)
            .Select(static quest => new Outcome("quest", LumentaLocalization.TryGet("BATTLE_COUNTS_FOR_QUEST"), $"{quest.Progress}/{quest.Total}"));
    }

    /// <summary>In the highest league trophies neither come nor go, and somebody has to say why.</summary>
    public static IEnumerable<Outcome> TopOfTheLeagues(BattleEndCommand result)
    {
        ArenaProxy arena = DataManager.Arena!;
        if (result is { ResultType: BattleEndCommand.eResultType.ARENA, AddScore: 0 } && arena.Tier == DataManager.ConfigArena.GetMaxTier())
        {
            yield return new("trophy", LumentaLocalization.TryGet("BATTLE_TROPHIES_FULL"), LumentaLocalization.TryGet(arena.GetRoomConfig().locKey));
        }
    }

    private static string Comes(int wait) => LumentaLocalization.TryGet("ARENA_CHEST_COMES", ("TIME", TimeManager.GetTimeStr(wait)));

    /// <remarks>A chest that nobody waits for any more has come with the new league that this duel has opened.</remarks>
    private static string WhyNoKeys(ArenaProxy.ChestState before, int wait) =>
        before == ArenaProxy.ChestState.Full ? LumentaLocalization.TryGet("ARENA_CHEST_FULL")
        : wait > 0 ? Comes(wait)
        : LumentaLocalization.TryGet("ARENA_CHEST_NEW");

    /// <remarks>A chest takes no more keys than it has locks left, however many rounds are won.</remarks>
    private static Outcome Of(ArenaReward reward, int rounds) => new(
        IconOf(reward),
        LumentaLocalization.TryGet(
            $"BATTLE_REWARD_{reward.Type}{(reward.Type is ArenaReward.eType.CHEST or ArenaReward.eType.DELUXE_CHEST && reward.Val < rounds ? "_FULL" : "")}"),
        reward.Type == ArenaReward.eType.FOOD
            ? "+" + ItemService.AmountString(DataManager.ItemGenerator.SpawnItem(reward.Extra!, reward.Val))
            : "+" + Amounts.Write(reward.Val));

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
