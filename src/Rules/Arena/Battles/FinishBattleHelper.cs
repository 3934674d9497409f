using System.Globalization;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Battle;

/// <summary>What a battle's end is worth. The result page asks here too.</summary>
public static class FinishBattleHelper
{
    /// <summary>Far more than drift through any battle; the client's word is all that there is to go by.</summary>
    private const int MostBubblesOfABattle = 200;

    /// <summary>Holds for kinds without a limit of their own.</summary>
    private const int MostBubblesOfADay = 1000;

    public static bool Win(FinishBattle action) => action.loseRoundCount < action.winRoundCount;

    public static bool Draw(FinishBattle action) => action.loseRoundCount == action.winRoundCount;

    /// <summary>How the arena's score moves. A draw costs as much as a defeat.</summary>
    public static int GetScoreChange(FinishBattle action, PlayerData playerData)
    {
        ArenaProxy arena = playerData.GetArena();
        ArenaConfigItem row = arena.GetRoomConfig();
        if (!Win(action))
        {
            return -row.lose_score_sub_bonus;
        }

        return arena.WinOrLoseInRow >= 1 ? row.win_score + row.win_extra_score : row.win_score;
    }

    /// <summary>Keys for the chests that are being filled, and experience.</summary>
    public static Dictionary<ArenaReward.eType, ArenaReward> Rewards(FinishBattle action, PlayerData playerData, long actionTime)
    {
        ArenaProxy arena = playerData.GetArena();
        ArenaConfigItem row = arena.GetRoomConfig();
        Dictionary<ArenaReward.eType, ArenaReward> rewards = [];
        if (action.winRoundCount > 0 && arena.GetArenaChestState(actionTime) == ArenaProxy.ChestState.Collecting)
        {
            Add(ArenaReward.eType.CHEST, Math.Min(action.winRoundCount, row.chestPoint - arena.ChestClaimProgress));
        }

        if (action.winRoundCount > 0 && arena.GetArenaDeluxeChestState(actionTime) == ArenaProxy.ChestState.Collecting)
        {
            Add(
                ArenaReward.eType.DELUXE_CHEST,
                Math.Min(action.winRoundCount, row.chest_point_sub_bonus - arena.DeluxeChestClaimProgress));
        }

        foreach (ItemDesc reward in Win(action) ? row.winRewards : row.loseRewards)
        {
            switch ((ItemTypeConfig.Type?)playerData.GameConfigCollection.GetItemTypeConfig().Get(reward.id)?.type_id)
            {
                case ItemTypeConfig.Type.EXP:
                    Add(ArenaReward.eType.PLAYER_EXP, (int)reward.amount);
                    break;
                case ItemTypeConfig.Type.SHARK_EXP:
                    Add(ArenaReward.eType.SHARK_EXP, (int)reward.amount);
                    break;
            }
        }

        return rewards;

        void Add(ArenaReward.eType type, int amount) => rewards.Add(type, new ArenaReward(type, amount));
    }

    /// <summary>The collected bubbles of which the day has not yet seen enough, in the order of the action.</summary>
    /// <exception cref="ArenaBubbleConfigNotExistException">There is no such bubble.</exception>
    public static List<KeyValuePair<string, int>> GetBubblesThatCount(FinishBattle action, PlayerData playerData, long actionTime)
    {
        IReadOnlyDictionary<string, BattleAreaBubbleConfigItem> bubbles =
            playerData.GameConfigCollection.GetBattleAreaConfig().Bubbles;
        Dictionary<string, int> today = playerData.GetBattleStatus().GetPlayerCollectedBubbles(actionTime);
        List<KeyValuePair<string, int>> counting = [];
        int leftOfBattle = MostBubblesOfABattle;
        foreach ((string id, int amount) in action.collectedBubbles)
        {
            int limit = bubbles.TryGetValue(id, out BattleAreaBubbleConfigItem? bubble)
                ? bubble.limit_per_day
                : throw new ArenaBubbleConfigNotExistException(id);
            int leftOfDay = (limit == 0 ? MostBubblesOfADay : limit) - today.GetValueOrDefault(id);
            if (Math.Min(amount, Math.Min(leftOfDay, leftOfBattle)) is > 0 and int counted)
            {
                counting.Add(new(id, counted));
                leftOfBattle -= counted;
            }
        }

        return counting;
    }

    /// <summary>What bubbles bring, by item in the order in which the items first appear.</summary>
    public static List<ItemDesc> BubbleRewards(IEnumerable<KeyValuePair<string, int>> bubbles, PlayerData playerData)
    {
        OrderedDictionary<string, long> rewards = [];
        foreach ((string id, int amount) in bubbles)
        {
            BattleAreaBubbleConfigItem bubble =
                playerData.GameConfigCollection.GetBattleAreaConfig().Bubbles.GetValueOrDefault(id)
                ?? throw new BubbleRewardIdInvalidException(id);
            if (bubble.reward_id.Length > 0)
            {
                rewards[bubble.reward_id] = rewards.GetValueOrDefault(bubble.reward_id) + ((long)amount * bubble.reward_amount);
            }
        }

        return [.. rewards.Select(reward => new ItemDesc(reward.Key, reward.Value))];
    }

    /// <summary>Tells the quests which skills the player has used, and by which species.</summary>
    public static void UpdateBattleQuestsProgress(BattleLog log, PlayerData playerData)
    {
        if (log.Input is null || log.PlayerTeam is null)
        {
            return;
        }

        List<string> breeds = [];
        List<string> skills = [];
        foreach (BattleLog_Input input in log.Input)
        {
            if (input.InputType != "SKILL_TRIGGER"
                || input.Parameter is not [var sharkId, var slot, ..]
                || !log.PlayerTeam.Exists(shark => shark.uid == sharkId))
            {
                continue;
            }

            // Sharks that were lent for the battle are nobody's by now.
            if (playerData.GetFishes().Get(sharkId) is not { } shark)
            {
                skills.Add("NULL");
                continue;
            }

            breeds.Add(shark.BreedId);
            List<FishSkillStatus> known = shark.GetSkills(includingLocked: true);
            skills.Add(int.TryParse(slot, NumberStyles.None, CultureInfo.InvariantCulture, out int index) && index < known.Count
                ? known[index].skillId
                : "NULL");
        }

        playerData.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.USE_FISH_SKILL_IN_BATTLE, breeds);
        playerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.USE_FISH_SKILL_IN_BATTLE, breeds);
        playerData.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.USE_SKILL_IN_BATTLE, skills);
        playerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.USE_SKILL_IN_BATTLE, skills);
    }
}
