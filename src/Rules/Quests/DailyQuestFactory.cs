using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Draws daily quests for their slots.</summary>
[GameConfigDerivative("DailyQuestFactory")]
public sealed class DailyQuestFactory : GameConfigDerivative
{
    private DailyQuestConfig dailyQuestConfig = null!;

    public override void ResolveFromGameConfig() => dailyQuestConfig = GameConfigCollection.GetDailyQuestConfig();

    public bool CanCreate(DailyQuestConfigElement quest, PlayerData playerData)
    {
        int level = playerData.GetPlayerStatus().Level;
        return !quest.disabled && level >= quest.min_player_level && level <= quest.max_player_level;
    }

    /// <summary>A new quest for a slot, or null when the slot has none that the player may get.</summary>
    /// <remarks>
    /// An empty choice draws no number, any other exactly one, unless the excluded type comes up and there is another
    /// to be had: then it draws again until it is had.
    /// </remarks>
    /// <exception cref="DailyQuestInvalidException">The quest drawn is of a type that no rule counts.</exception>
    public DailyQuestBase? CreateBySlotId(PlayerData playerData, int slotId, IRandom random, int excludeType)
    {
        List<DailyQuestConfigElement> candidates =
        [
            .. dailyQuestConfig.GetSlotConfig(slotId).quests
                .Select(dailyQuestConfig.GetQuestConfig)
                .Where(quest => CanCreate(quest, playerData)),
        ];
        if (candidates.Count == 0)
        {
            return null;
        }

        bool hasOther = candidates.Exists(quest => quest.quest_type != excludeType);
        DailyQuestConfigElement drawn;
        do
        {
            drawn = candidates[random.Next(0, candidates.Count)];
        }
        while (hasOther && drawn.quest_type == excludeType);

        return CreateQuest(new DailyQuestData { Slot = slotId, QuestId = drawn.quest_id })
            ?? throw new DailyQuestInvalidException(slotId);
    }

    /// <summary>The living quest of a record, or null when the tables do not know the quest or its type.</summary>
    public DailyQuestBase? CreateQuest(DailyQuestData data)
    {
        string key = data.QuestId.ToString();
        if (!dailyQuestConfig.Quests.TryGetValue(key, out DailyQuestConfigElement? row)
            || !Enum.IsDefined((DailyQuestConfig.Type)row.quest_type)
            || QuestRule.Find(row.quest_type) is not { } rule)
        {
            return null;
        }

        DailyQuestBase quest = new(data, rule);
        quest.Init(GameConfigCollection);
        return quest;
    }
}

public static class DailyQuestFactoryExtension
{
    public static DailyQuestFactory GetDailyQuestFactory(this GameConfigCollection collection) =>
        (DailyQuestFactory)collection.GetDerivative("DailyQuestFactory");
}
