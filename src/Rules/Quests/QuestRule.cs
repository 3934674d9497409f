/*
 * Maps each type of quest to two functions: one gives the total, the other says how much a single
 * event adds. UpdateProgress runs the second and hands the sum to the quest's SetProgress, which
 * holds it within the total. The table is put together from small builders: Of checks the kind of
 * event, OfId and OfNumber add the filter on the second parameter, and Each counts without looking
 * at the event. The rules themselves hold no progress; things counted once are noted in the
 * quest's own ProgressData.
 */
using System.Globalization;
using Type = ZOLT.MilestoneQuestConfig.Type;

namespace ZOLT;

/// <summary>How the quests of one type count: their total, and what one event adds.</summary>
/// <remarks>
/// Milestone and daily quests number their types alike and must count alike, so both ask this table. A quest whose
/// second parameter is empty counts every event of its type.
/// </remarks>
public sealed class QuestRule
{
    /// <summary>
    /// Cast to int because building events carry their type as a plain number.
    /// </summary>
    private const int Fishery = (int)BuildingType.FACTORY;

    /// <summary>
    /// Daily types are cast so that both enums share one key; if two entries had the same number,
    /// the later would silently replace the earlier. Where a rule uses IsFirst, the other
    /// conditions stand before it, since IsFirst writes its key down and an event that fails the
    /// filter must leave no trace. Rules that use Contains(quest.Param2) want an exact match.
    /// LEVEL_UP_SHARK counts at least 1 for a matching event: a LevelUp of 0 adds 1, a LevelUp of 3
    /// adds 3.
    /// </summary>
    private static readonly Dictionary<Type, QuestRule> Rules = new()
    {
        [Type.COLLECT_ITEM] = Of<Item>((quest, item) => Passes(quest, item.ItemId) ? (int)Math.Min(item.Amount, int.MaxValue) : 0),
        [Type.COLLECT_ITEM_TIMES] = Of<Item>((quest, item) => Once(Passes(quest, item.ItemId))),
        [Type.FEED_SHARK] = Of<QuestFeedSharkEvent>((quest, fed) => Passes(quest, fed.BreedId) ? fed.FeedCount : 0),
        [Type.TRAIN_SHARK] = OfId(),
        [Type.LEVEL_UP_BUILDING] = OfId(),
        [Type.JOIN_BATTLE] = Of<int>((_, count) => count),
        [(Type)DailyQuestConfig.Type.COMPLETE_EVENT] = OfNumber(),
        [(Type)DailyQuestConfig.Type.COMPLETE_QUEST] = Of<int>((quest, questId) => Once(Passes(quest, questId) && questId != quest.QuestId)),
        [Type.SHARK_FEEDING] = Of<QuestSharkEvent>((quest, fed) => Once(Passes(quest, fed.BreedId) && IsFirst(quest, fed.SharkUid))),
        [Type.LEVEL_UP_SHARK] = Of<QuestLevelUpSharkEvent>((quest, up) => Passes(quest, up.BreedId) ? Math.Max(1, up.LevelUp) : 0),
        [Type.BREED_TIMES] = OfId(),
        [Type.BREED_NEW_SHARK] = Each(),
        [Type.SOCIAL_BREED_TIMES] = OfId(),
        [(Type)DailyQuestConfig.Type.SOCIAL_BREED_NEW_SHARK] = Each(),
        [Type.REQUEST_FOOD] = OfId(),
        [Type.DONATE_FOOD] = OfId(),
        [Type.LEND_SHARK] = OfId(),
        [Type.UPGRADE_FISHERY] = Of<QuestBuildingEvent>((quest, built) => Once(
            built.BuildingType == Fishery && Passes(quest, built.ConfigId) && IsFirst(quest, built.BuildingUid))),
        [Type.BREED_SHARK_OF_STAR] = Of<FishData>((quest, newborn) => Once(newborn.Breed.Star == Number(quest.Param2))),
        [Type.BUILD_FISHERY] = Of<QuestBuildingEvent>((quest, built) => Once(
            built.BuildingType == Fishery && Passes(quest, built.ConfigId))),
        [Type.PICK_PROSPERITY_FOOD_BONUS] = Each(),
        [Type.JOIN_CLAN] = Each(One),
        [Type.JOIN_MAP_EVENT] = OfNumber(),
        [Type.INCREASE_BREED_POSSIBILITY] = Each(),
        [Type.UNLOCK_LANDMARK] = Each(One),
        [Type.START_SOCIAL_BREED_TIMES] = Each(),
        [Type.WIN_BATTLE] = Of<int>((_, count) => count),
        [Type.OPEN_BATTLE_CHEST] = Each(),
        [Type.USE_SKILL_IN_BATTLE] = Of<List<string>>((quest, skills) =>
            skills.Count(skill => skill.StartsWith(quest.Param2, StringComparison.Ordinal))),
        [Type.USE_SHARK_TYPE_IN_BATTLE] = Of<List<string>>((quest, classes) => Once(classes.Contains(quest.Param2))),
        [Type.EXCHANGE_FOOD] = OfId(),
        [Type.UPGRADE_FISHERY_TO_LEVEL] = Of<QuestBuildingEvent>(
            (quest, built) => Once(built.BuildingType == Fishery
                && built.BuildingLevel == Number(quest.Param1)
                && Passes(quest, built.ConfigId)),
            One),
        [Type.CHANGE_BATTLE_TEAM] = Each(),
        [Type.USE_FISH_SKILL_IN_BATTLE] = Of<List<string>>((quest, breeds) => breeds.Count(breed => IsFirst(quest, breed))),
        [Type.COMPLETE_MAP_EVENT] = OfNumber(),
        [Type.USE_SHARK_OF_STAR_IN_BATTLE] = Of<List<int>>((quest, stars) => stars.Count(star => star == Number(quest.Param2))),
        [(Type)DailyQuestConfig.Type.COMPLETE_DAILY_QUEST] = Of<int>((_, claimedType) => Once(claimedType != (int)DailyQuestConfig.Type.COMPLETE_DAILY_QUEST)),
        [Type.WATCH_ADS] = Each(),
        [Type.SHARK_FEEDING_GIANT_FOOD] = Of<string>((quest, sharkUid) => Once(IsFirst(quest, sharkUid))),
        [Type.SHARK_TRAINING] = Of<QuestSharkEvent>((quest, trained) => Once(
            Passes(quest, trained.BreedId) && IsFirst(quest, trained.SharkUid))),
        [Type.UNLOCK_REEF_AREA] = Each(),
        [Type.FEED_TO_LEVEL] = Of<QuestLevelReachedEvent>(ReachesLevel, One),
        [Type.USE_SHARK_IN_BATTLE] = Of<List<string>>((quest, breeds) => Once(breeds.Contains(quest.Param2))),
        [Type.CLAIM_DAILY_QUEST] = Each(),
        [Type.CLAIM_DAILY_CHEST] = Each(),
        [Type.UNLOCK_FROM_PEDIA] = Of<string>((quest, breedId) => Once(breedId == quest.Param1), One),
        [Type.COMPLETE_PEDIA_FAMILY] = Of<int>((quest, familyId) => Once(familyId.ToString() == quest.Param1), One),
        [Type.COMPLETE_SHARK_REQUEST] = Each(),
        [Type.TRAIN_SKILL_TO_LEVEL] = Of<QuestLevelReachedEvent>(ReachesLevel, One),
        [Type.DESTROY_SUBMARINE] = Each(),
        [Type.JOIN_BATTLE_ALL_SAME_STAR] = Of<List<int>>((quest, stars) => Once(stars.TrueForAll(star => star == Number(quest.Param1))), One),
        [Type.PREPARE_PARTY] = OfNumber(),
        [Type.START_PARTY] = OfNumber(),
        [Type.TRAIN_SHARK_OF_TYPE] = Of<string>((quest, sharkClass) => Once(sharkClass == quest.Param1), quest => Number(quest.Param2)),
        [Type.UNLOCK_MYSTERY_BREED] = Of<int>((quest, familyId) => Once(familyId == Number(quest.Param1)), One),
        [Type.FINISH_TRIAL] = Each(),
        [Type.WIN_TRIAL] = Each(),
    };

    /// <summary>
    /// Either a number read from the quest's parameters or the fixed 1 of One.
    /// </summary>
    private readonly Func<IQuest, int> total;
    /// <summary>
    /// Gives what one event adds, with 0 for an event that does not count. It may also write to the
    /// quest's ProgressData.
    /// </summary>
    private readonly Func<IQuest, object?, int> count;

    private QuestRule(Func<IQuest, int> total, Func<IQuest, object?, int> count)
    {
        this.total = total;
        this.count = count;
    }

    /// <summary>The rule of a type of quest; null for types that count no events.</summary>
    public static QuestRule? Find(int type) => Rules.GetValueOrDefault((Type)type);

    public int Total(IQuest quest) => total(quest);

    /// <exception cref="ArgumentException">The event does not carry what quests of the type count.</exception>
    public void UpdateProgress(IQuest quest, object? questEvent)
    {
        // Runs even for a quest that has reached its total, so keys can still be noted after
        // progress has stopped.
        int added = count(quest, questEvent);
        // Zero and negative amounts leave the progress alone, so an event cannot take progress
        // away.
        if (added > 0)
        {
            // Added as long, because an int sum past int.MaxValue would turn negative and be
            // clamped to 0. With progress 4, total 5 and 3 added, SetProgress receives 7 and
            // stores 5.
            quest.SetProgress((int)Math.Min((long)quest.Progress + added, int.MaxValue));
        }
    }

    /// <summary>A parameter that is a number.</summary>
    internal static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign);

    /// <summary>
    /// Wraps a typed count in a check of the event: another type, or null, throws instead of
    /// counting nothing. The total is the first parameter unless one is given. Rules that compare
    /// the first parameter with the event must therefore bring their own: in
    /// UPGRADE_FISHERY_TO_LEVEL it is the level, and the total is One.
    /// </summary>
    private static QuestRule Of<TEvent>(Func<IQuest, TEvent, int> count, Func<IQuest, int>? total = null) => new(
        total ?? (quest => Number(quest.Param1)),
        (quest, questEvent) => questEvent is TEvent happened
            ? count(quest, happened)
            : throw new ArgumentException($"Quest {quest.QuestId} counts {typeof(TEvent).Name}, not {questEvent ?? "nothing"}"));

    /// <summary>
    /// For events that are a bare string id; each one that passes the filter adds 1.
    /// </summary>
    private static QuestRule OfId() => Of<string>((quest, id) => Once(Passes(quest, id)));

    /// <summary>
    /// The same for events that are a bare int, with the second parameter read as a number.
    /// </summary>
    private static QuestRule OfNumber() => Of<int>((quest, number) => Once(Passes(quest, number)));

    /// <summary>
    /// Accepts any event, null included, and adds 1. Callers with nothing to pass on can use such
    /// types, which a rule made by Of would refuse.
    /// </summary>
    private static QuestRule Each(Func<IQuest, int>? total = null) =>
        new(total ?? (quest => Number(quest.Param1)), (_, _) => 1);

    /// <summary>
    /// The total of goals that a single event fulfils; it reads no parameter.
    /// </summary>
    private static int One(IQuest quest) => 1;

    private static int Once(bool counts) => counts ? 1 : 0;

    /// <summary>
    /// An empty second parameter lets every key through; otherwise the match is exact and heeds
    /// upper and lower case.
    /// </summary>
    private static bool Passes(IQuest quest, string key) => string.IsNullOrEmpty(quest.Param2) || key == quest.Param2;

    /// <summary>
    /// The test for an empty parameter has to come first, because Number throws on text that is not
    /// a number.
    /// </summary>
    private static bool Passes(IQuest quest, int key) =>
        string.IsNullOrEmpty(quest.Param2) || key == Number(quest.Param2);

    /// <summary>
    /// Equality is enough because there is one event for each level passed. A shark that goes from
    /// 3 to 6 brings events for 4, 5 and 6, and a quest for level 5 counts the middle one.
    /// </summary>
    private static int ReachesLevel(IQuest quest, QuestLevelReachedEvent reached) =>
        Once(reached.Level == Number(quest.Param1) && Passes(quest, reached.BreedId));

    /// <summary>Notes a thing that is counted once, and tells whether it is new.</summary>
    private static bool IsFirst(IQuest quest, string key)
    {
        // A shark fed twice under SHARK_FEEDING is found here the second time and adds 0.
        if (quest.ProgressData.Contains(key))
        {
            return false;
        }

        // The list belongs to the quest's stored record, so what was counted is kept with the
        // quest and not in this shared rule.
        quest.ProgressData.Add(key);
        return true;
    }
}
