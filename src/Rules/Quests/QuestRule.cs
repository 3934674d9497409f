using System.Globalization;

namespace ZOLT;

/// <summary>How the quests of one type count: their total, and what one event adds.</summary>
/// <remarks>
/// Milestone and daily quests number their types alike and must count alike, so both ask this table. A quest whose
/// second parameter is empty counts every event of its type.
/// </remarks>
public sealed class QuestRule
{
    private const int Fishery = (int)BuildingType.FACTORY;

    private static readonly Dictionary<int, QuestRule> Rules = new()
    {
        [1] = Of<Item>((quest, item) => Passes(quest, item.ItemId) ? (int)Math.Min(item.Amount, int.MaxValue) : 0),
        [2] = Of<Item>((quest, item) => Once(Passes(quest, item.ItemId))),
        [3] = Of<QuestFeedSharkEvent>((quest, fed) => Passes(quest, fed.BreedId) ? fed.FeedCount : 0),
        [4] = OfId(),
        [5] = OfId(),
        [6] = Of<int>((_, count) => count),
        [7] = OfNumber(),
        [8] = Of<int>((quest, questId) => Once(Passes(quest, questId) && questId != quest.QuestId)),
        [10] = Of<QuestSharkEvent>((quest, fed) => Once(Passes(quest, fed.BreedId) && IsFirst(quest, fed.SharkUid))),
        [11] = Of<QuestLevelUpSharkEvent>((quest, up) => Passes(quest, up.BreedId) ? Math.Max(1, up.LevelUp) : 0),
        [12] = OfId(),
        [13] = Each(),
        [14] = OfId(),
        [15] = Each(),
        [16] = OfId(),
        [17] = OfId(),
        [18] = OfId(),
        [19] = Of<QuestBuildingEvent>((quest, built) => Once(
            built.BuildingType == Fishery && Passes(quest, built.ConfigId) && IsFirst(quest, built.BuildingUid))),
        [20] = Of<FishData>((quest, newborn) => Once(newborn.Breed.Star == Number(quest.Param2))),
        [23] = Of<QuestBuildingEvent>((quest, built) => Once(
            built.BuildingType == Fishery && Passes(quest, built.ConfigId))),
        [24] = Each(),
        [25] = Each(One),
        [26] = OfNumber(),
        [33] = Each(),
        [35] = Each(One),
        [36] = Each(),
        [37] = Of<int>((_, count) => count),
        [38] = Each(),
        [40] = Of<List<string>>((quest, skills) =>
            skills.Count(skill => skill.StartsWith(quest.Param2, StringComparison.Ordinal))),
        [41] = Of<List<string>>((quest, classes) => Once(classes.Contains(quest.Param2))),
        [42] = OfId(),
        [43] = Of<QuestBuildingEvent>(
            (quest, built) => Once(built.BuildingType == Fishery
                && built.BuildingLevel == Number(quest.Param1)
                && Passes(quest, built.ConfigId)),
            One),
        [45] = Each(),
        [46] = Of<List<string>>((quest, breeds) => breeds.Count(breed => IsFirst(quest, breed))),
        [47] = OfNumber(),
        [48] = Of<List<int>>((quest, stars) => stars.Count(star => star == Number(quest.Param2))),
        [49] = Of<int>((_, claimedType) => Once(claimedType != (int)DailyQuestConfig.Type.COMPLETE_DAILY_QUEST)),
        [50] = Each(),
        [51] = Of<string>((quest, sharkUid) => Once(IsFirst(quest, sharkUid))),
        [52] = Of<QuestSharkEvent>((quest, trained) => Once(
            Passes(quest, trained.BreedId) && IsFirst(quest, trained.SharkUid))),
        [53] = Each(),
        [56] = Of<QuestLevelReachedEvent>(ReachesLevel, One),
        [57] = Of<List<string>>((quest, breeds) => Once(breeds.Contains(quest.Param2))),
        [58] = Each(),
        [59] = Each(),
        [60] = Of<string>((quest, breedId) => Once(breedId == quest.Param1), One),
        [61] = Of<int>((quest, familyId) => Once(familyId.ToString() == quest.Param1), One),
        [62] = Each(),
        [63] = Of<QuestLevelReachedEvent>(ReachesLevel, One),
        [64] = Each(),
        [67] = Of<List<int>>((quest, stars) => Once(stars.TrueForAll(star => star == Number(quest.Param1))), One),
        [69] = OfNumber(),
        [70] = OfNumber(),
        [71] = Of<string>((quest, sharkClass) => Once(sharkClass == quest.Param1), quest => Number(quest.Param2)),
        [73] = Of<int>((quest, familyId) => Once(familyId == Number(quest.Param1)), One),
        [74] = Each(),
        [75] = Each(),
    };

    private readonly Func<IQuest, int> total;
    private readonly Func<IQuest, object?, int> count;

    private QuestRule(Func<IQuest, int> total, Func<IQuest, object?, int> count)
    {
        this.total = total;
        this.count = count;
    }

    /// <summary>The rule of a type of quest; null for types that count no events.</summary>
    public static QuestRule? Find(int type) => Rules.GetValueOrDefault(type);

    public int Total(IQuest quest) => total(quest);

    /// <exception cref="ArgumentException">The event does not carry what quests of the type count.</exception>
    public void UpdateProgress(IQuest quest, object? questEvent)
    {
        int added = count(quest, questEvent);
        if (added > 0)
        {
            quest.SetProgress((int)Math.Min((long)quest.Progress + added, int.MaxValue));
        }
    }

    /// <summary>A parameter that is a number.</summary>
    internal static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign);

    private static QuestRule Of<TEvent>(Func<IQuest, TEvent, int> count, Func<IQuest, int>? total = null) => new(
        total ?? (quest => Number(quest.Param1)),
        (quest, questEvent) => questEvent is TEvent happened
            ? count(quest, happened)
            : throw new ArgumentException($"Quest {quest.QuestId} counts {typeof(TEvent).Name}, not {questEvent ?? "nothing"}"));

    private static QuestRule OfId() => Of<string>((quest, id) => Once(Passes(quest, id)));

    private static QuestRule OfNumber() => Of<int>((quest, number) => Once(Passes(quest, number)));

    private static QuestRule Each(Func<IQuest, int>? total = null) =>
        new(total ?? (quest => Number(quest.Param1)), (_, _) => 1);

    private static int One(IQuest quest) => 1;

    private static int Once(bool counts) => counts ? 1 : 0;

    private static bool Passes(IQuest quest, string key) => string.IsNullOrEmpty(quest.Param2) || key == quest.Param2;

    private static bool Passes(IQuest quest, int key) =>
        string.IsNullOrEmpty(quest.Param2) || key == Number(quest.Param2);

    private static int ReachesLevel(IQuest quest, QuestLevelReachedEvent reached) =>
        Once(reached.Level == Number(quest.Param1) && Passes(quest, reached.BreedId));

    /// <summary>Notes a thing that is counted once, and tells whether it is new.</summary>
    private static bool IsFirst(IQuest quest, string key)
    {
        if (quest.ProgressData.Contains(key))
        {
            return false;
        }

        quest.ProgressData.Add(key);
        return true;
    }
}
