/*
 * Reads slots and quests from separate rows and indexes each by its id written as text. An id that
 * occurs twice in one of the sets throws at construction.
 */
namespace ZOLT;

public sealed class StaticDailyQuestConfig : DailyQuestConfig, IBuiltInTable
{
    public StaticDailyQuestConfig()
    {
        slots = BuiltInRows.Read<DailyQuestSlotConfigElement>("DailyQuest.slots")
            .ToDictionary(slot => slot.slot_id.ToString());
        quests = BuiltInRows.Read<DailyQuestConfigElement>("DailyQuest.quests")
            .ToDictionary(quest => quest.quest_id.ToString());
        settings = new DailyQuestSettingConfigElement { refresh_time = "0:00" };
        configKey = nameof(GameConfigKey.DailyQuest);
    }
}
