/*
 * Declares two tables, quests and ladder, and the enums that number quest lines and quest kinds.
 * Both tables are protected and have no accessor, so only this class and its subclasses can reach
 * them. The quest row type is shared with ObjectiveQuestConfig, whose rows name their kind by the
 * numbers of Type, so a change to that enum reaches beyond this table.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>An older set of milestone quests with rewards by line and level; no rule reads its rows.</summary>
[GameConfig("MilestoneQuest")]
public class MilestoneQuestConfig : GameConfigBase
{
    /// <summary>
    /// Same row type as the quests of ObjectiveQuestConfig, but a separate list: a quest added here
    /// is not found there.
    /// </summary>
    [GameConfigItem("quests")]
    protected List<MilestoneQuestConfigElement> quests = [];

    /// <summary>
    /// Each row pairs a level and a quest line with a score and rewards.
    /// </summary>
    [GameConfigItem("ladder")]
    protected List<MilestoneQuestLineConfigElement> ladder = [];

    /// <summary>The quest lines.</summary>
    public enum Tag
    {
        /// <summary>
        /// Numbering starts at 1, so a quest_tag left at 0 matches no line.
        /// </summary>
        REEF = 1,
        SHARK = 2,
        MAP = 3,
    }

    /// <summary>The kinds of milestone quests.</summary>
    public enum Type
    {
        /// <summary>
        /// Rows hold these numbers in quest_type_id, so renumbering a member changes the meaning of
        /// existing rows.
        /// </summary>
        COLLECT_ITEM = 1,
        COLLECT_ITEM_TIMES = 2,
        FEED_SHARK = 3,
        TRAIN_SHARK = 4,
        LEVEL_UP_BUILDING = 5,
        JOIN_BATTLE = 6,
        /// <summary>
        /// 7 and 8 are left out because DailyQuestConfig.Type uses them for COMPLETE_EVENT and
        /// COMPLETE_QUEST; reusing them here would break the shared numbering.
        /// </summary>
        SHARK_FEEDING = 10,
        LEVEL_UP_SHARK = 11,
        BREED_TIMES = 12,
        BREED_NEW_SHARK = 13,
        SOCIAL_BREED_TIMES = 14,
        /// <summary>
        /// 15 is SOCIAL_BREED_NEW_SHARK among the daily quests and has no counterpart here.
        /// </summary>
        REQUEST_FOOD = 16,
        DONATE_FOOD = 17,
        LEND_SHARK = 18,
        UPGRADE_FISHERY = 19,
        BREED_SHARK_OF_STAR = 20,
        HAVE_SHARK_OF_STAR = 21,
        HAVE_SHARK_TYPES = 22,
        BUILD_FISHERY = 23,
        PICK_PROSPERITY_FOOD_BONUS = 24,
        JOIN_CLAN = 25,
        JOIN_MAP_EVENT = 26,
        HAVE_MAX_LEVEL_SHARK = 29,
        HAVE_PROSPERITY = 30,
        HAVE_FISHERY_OF_LEVEL = 31,
        HAVE_SHARK_OF_LEVEL = 32,
        INCREASE_BREED_POSSIBILITY = 33,
        HAVE_BUILDING = 34,
        UNLOCK_LANDMARK = 35,
        START_SOCIAL_BREED_TIMES = 36,
        WIN_BATTLE = 37,
        OPEN_BATTLE_CHEST = 38,
        REACH_TIER = 39,
        USE_SKILL_IN_BATTLE = 40,
        USE_SHARK_TYPE_IN_BATTLE = 41,
        EXCHANGE_FOOD = 42,
        UPGRADE_FISHERY_TO_LEVEL = 43,
        HAVE_ADULT_SHARK_OF_STAR = 44,
        CHANGE_BATTLE_TEAM = 45,
        USE_FISH_SKILL_IN_BATTLE = 46,
        COMPLETE_MAP_EVENT = 47,
        USE_SHARK_OF_STAR_IN_BATTLE = 48,
        /// <summary>
        /// 49 is likewise a daily kind, COMPLETE_DAILY_QUEST.
        /// </summary>
        WATCH_ADS = 50,
        SHARK_FEEDING_GIANT_FOOD = 51,
        SHARK_TRAINING = 52,
        UNLOCK_REEF_AREA = 53,
        HAVE_BREED = 54,
        FEED_TO_LEVEL = 56,
        USE_SHARK_IN_BATTLE = 57,
        CLAIM_DAILY_QUEST = 58,
        CLAIM_DAILY_CHEST = 59,
        UNLOCK_FROM_PEDIA = 60,
        COMPLETE_PEDIA_FAMILY = 61,
        COMPLETE_SHARK_REQUEST = 62,
        TRAIN_SKILL_TO_LEVEL = 63,
        DESTROY_SUBMARINE = 64,
        HAVE_BREED_OF_LEVEL = 66,
        JOIN_BATTLE_ALL_SAME_STAR = 67,
        HAVE_SHARK_OF_BREED = 68,
        PREPARE_PARTY = 69,
        START_PARTY = 70,
        TRAIN_SHARK_OF_TYPE = 71,
        HAVE_COMPLETED_FAMILY = 72,
        UNLOCK_MYSTERY_BREED = 73,
        FINISH_TRIAL = 74,
        WIN_TRIAL = 75,
        COMPLETE_TRIAL_LEVEL = 76,
        TRIAL_EXPLORATION = 77,
        UNLOCK_REEF_AREA_TIMES = 80,
    }
}

/// <summary>
/// A row of the ladder; quest_tag is a plain int, and nothing here checks it against
/// MilestoneQuestConfig.Tag.
/// </summary>
[SerializableDataClass]
public sealed class MilestoneQuestLineConfigElement : SerializableDataBase
{
    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("quest_tag")]
    public int quest_tag { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("score")]
    public int score { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
