namespace ZOLT.Client.Quest;

/// <summary>An open objective as pages see it: its quests, and which of them can be begun.</summary>
public sealed class Objective
{
    public Objective(int objectiveId)
    {
        Config = DataManager.ConfigObjectiveQuest.GetObjectiveConfig(objectiveId) ?? throw new ObjectiveQuestNotExistException(objectiveId);
        Quests = DataManager.ConfigObjectiveQuest.GetEnabledQuests(objectiveId)
            .ConvertAll(static id => new MilestoneQuest(id, DataManager.MilestoneQuest!.GetByID(id)));
    }

    /// <summary>Those that the player strives for now.</summary>
    public static List<Objective> Ongoing =>
        DataManager.MilestoneObjective?.GetObjectiveList().ConvertAll(static data => new Objective(data.ObjectiveID)) ?? [];

    public MilestoneObjectiveConfigElement Config { get; }

    public int ObjectiveId => Config.objective_id;

    /// <summary>In the order in which they are done, where there is one.</summary>
    public List<MilestoneQuest> Quests { get; }

    /// <summary>The quests that the player can be at now.</summary>
    public IEnumerable<MilestoneQuest> OpenQuests => Quests.Where(quest => quest.InProgress && CanGo(quest.QuestId));

    public bool IsNew => Proxy.GetByID(ObjectiveId)?.IsNew == true;

    public bool CanClaim => Proxy.IsOngoing(ObjectiveId) && Proxy.CanClaim(ObjectiveId);

    public bool CanClaimQuest => Quests.Exists(static quest => quest.CanClaim);

    /// <summary>There is something to claim, on the way or at the end.</summary>
    public bool HasRewards => CanClaim || CanClaimQuest;

    public int Progress => Proxy.GetCurrentProgress(ObjectiveId);

    public int Total => Quests.Count;

    public string Title => LumentaLocalization.TryGet(Config.name_loc);

    public string Hint => LumentaLocalization.TryGet(Config.hint_loc);

    private static MilestoneObjectiveProxy Proxy => DataManager.MilestoneObjective!;

    public List<Item> GetRewards() => Config.rewards.ConvertAll(DataManager.ItemGenerator.SpawnItem);

    /// <summary>In an objective with an order, a quest waits until those before it are done.</summary>
    public bool CanGo(int questId) =>
        !Config.lineal || Quests.Take(Quests.FindIndex(quest => quest.QuestId == questId)).All(static quest => !quest.InProgress || quest.CanClaim);

    /// <summary>A quest of the objective.</summary>
    /// <param name="QuestId">Its id.</param>
    /// <param name="Progressing">The living quest; null once it has been claimed.</param>
    public sealed record MilestoneQuest(int QuestId, MilestoneQuestBase? Progressing)
    {
        public bool InProgress => Progressing is not null;

        public bool CanClaim => Progressing?.CanClaim() == true;
    }
}

/// <summary>Whether there is anything about quests that the player should see.</summary>
public static class Service
{
    public static bool HasNew() => DataManager.MilestoneObjective?.GetObjectiveList().Exists(static data => data.IsNew) == true;

    /// <remarks>What comes at higher levels lies in the list before the player can see it.</remarks>
    public static bool HasNewDaily() => DataManager.DailyQuest is { } daily && daily.Quests.Any(quest => quest.IsNew && daily.IsSlotUnlocked(quest.Slot));

    public static bool CanClaim() => CanClaimObjective() || CanClaimDaily();

    /// <remarks>A quest that no objective asks for any more brings nothing.</remarks>
    public static bool CanClaimObjective() => DataManager.PlayerData is not null && Objective.Ongoing.Exists(static one => one.HasRewards);

    public static bool CanClaimDaily() =>
        DataManager.DailyQuest is { } daily && daily.Quests.Any(quest => daily.IsSlotUnlocked(quest.Slot) && quest.CanClaim());
}
