using System.Globalization;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The slots of daily quests and the quests that they draw from.</summary>
[GameConfig("DailyQuest")]
public class DailyQuestConfig : GameConfigBase
{
    [GameConfigItem("slots")]
    protected Dictionary<string, DailyQuestSlotConfigElement> slots = [];

    [GameConfigItem("quests")]
    protected Dictionary<string, DailyQuestConfigElement> quests = [];

    [GameConfigItem("settings")]
    protected DailyQuestSettingConfigElement settings = new();

    public int SlotCount => slots.Count;

    public IReadOnlyDictionary<string, DailyQuestConfigElement> Quests => quests;

    /// <summary>The slots that hold the tiers' chests.</summary>
    public List<int> SlotChest { get; } = [0, 1, 2];

    public List<int> SlotTier1 { get; } = [0, 3, 4, 5, 6];

    public List<int> SlotTier2 { get; } = [1, 7, 8, 9, 10];

    public List<int> SlotTier3 { get; } = [2, 11, 12];

    /// <summary>The time of day at which the quests are drawn anew.</summary>
    /// <remarks>Read as hours and minutes: as a time span, "24:00" would be 24 days.</remarks>
    public int RefreshTimeInSeconds
    {
        get
        {
            int seconds = 0;
            int unit = 3600;
            foreach (string part in settings.refresh_time.Split(':'))
            {
                seconds += int.Parse(part, NumberStyles.None) * unit;
                unit /= 60;
            }

            return seconds;
        }
    }

    /// <exception cref="KeyNotFoundException">There is no such slot.</exception>
    public DailyQuestSlotConfigElement GetSlotConfig(int slot) => slots[slot.ToString()];

    /// <exception cref="KeyNotFoundException">There is no such quest.</exception>
    public DailyQuestConfigElement GetQuestConfig(int questId) =>
        quests.GetValueOrDefault(questId.ToString())
        ?? throw new KeyNotFoundException($"Cannot find quest {questId}");

    /// <summary>The kinds of daily quests; they share numbers with those of the milestone quests.</summary>
    public enum Type
    {
        COLLECT_ITEM = 1,
        COLLECT_ITEM_TIMES = 2,
        FEED_SHARK = 3,
        TRAIN_SHARK = 4,
        LEVEL_UP_BUILDING = 5,
        JOIN_BATTLE = 6,
        COMPLETE_EVENT = 7,
        COMPLETE_QUEST = 8,
        SHARK_FEEDING = 10,
        LEVEL_UP_SHARK = 11,
        BREED_TIMES = 12,
        BREED_NEW_SHARK = 13,
        SOCIAL_BREED_TIMES = 14,
        SOCIAL_BREED_NEW_SHARK = 15,
        REQUEST_FOOD = 16,
        DONATE_FOOD = 17,
        LEND_SHARK = 18,
        JOIN_MAP_EVENT = 26,
        INCREASE_BREED_POSSIBILITY = 33,
        START_SOCIAL_BREED_TIMES = 36,
        WIN_BATTLE = 37,
        OPEN_BATTLE_CHEST = 38,
        USE_SKILL_IN_BATTLE = 40,
        USE_SHARK_TYPE_IN_BATTLE = 41,
        EXCHANGE_FOOD = 42,
        USE_FISH_SKILL_IN_BATTLE = 46,
        USE_SHARK_OF_STAR_IN_BATTLE = 48,
        COMPLETE_DAILY_QUEST = 49,
        WATCH_ADS = 50,
        SHARK_FEEDING_GIANT_FOOD = 51,
        SHARK_TRAINING = 52,
    }
}

[SerializableDataClass]
public sealed class DailyQuestSlotConfigElement : SerializableDataBase
{
    [SerializableDataField("slot_id")]
    public int slot_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("refresh_in_min")]
    public int refresh_in_min { get; init; }

    /// <summary>Paid for any quest of the slot.</summary>
    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    /// <summary>The quests that the slot draws from; one that stands twice is drawn twice as often.</summary>
    [SerializableDataField("quests")]
    public List<int> quests { get; init; } = [];

    [SerializableDataField("disabled")]
    public bool disabled { get; init; }
}

[SerializableDataClass]
public sealed class DailyQuestConfigElement : SerializableDataBase
{
    [SerializableDataField("quest_id")]
    public int quest_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("difficulty")]
    public int difficulty { get; init; }

    [SerializableDataField("min_player_level")]
    public int min_player_level { get; init; }

    [SerializableDataField("max_player_level")]
    public int max_player_level { get; init; }

    /// <summary>A <see cref="DailyQuestConfig.Type"/>.</summary>
    [SerializableDataField("quest_type")]
    public int quest_type { get; init; }

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    [SerializableDataField("quest_parameter1")]
    public string quest_parameter1 { get; init; } = "";

    [SerializableDataField("quest_parameter2")]
    public string quest_parameter2 { get; init; } = "";

    [SerializableDataField("disabled")]
    public bool disabled { get; init; }
}

[SerializableDataClass]
public sealed class DailyQuestSettingConfigElement : SerializableDataBase
{
    /// <summary>Hours and minutes, such as "4:30".</summary>
    [SerializableDataField("refresh_time")]
    public string refresh_time { get; init; } = "";
}
