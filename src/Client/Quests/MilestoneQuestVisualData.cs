namespace ZOLT;

/// <summary>A milestone quest as the player last saw it. Comparing it with the quest tells what is news.</summary>
public sealed record MilestoneQuestVisualData
{
    public required int QuestId { get; init; }

    public int CurrentProgression { get; set; }

    public int TargetProgression { get; init; } = 1;

    /// <summary>What its bar shows.</summary>
    public (int Current, int Target) Way => (CanClaim ? TargetProgression : CurrentProgression, TargetProgression);

    public bool CanClaim { get; set; }

    public string QuestTitle { get; init; } = "";

    public string QuestDescription { get; init; } = "";

    public MilestoneQuestConfig.Tag LineTag { get; init; } = MilestoneQuestBase.Tag;

    public IReadOnlyList<Item> Rewards { get; init; } = [];

    public static MilestoneQuestVisualData Of(QuestItemViewData quest) => new()
    {
        QuestId = quest.QuestId,
        CurrentProgression = quest.Progress,
        TargetProgression = quest.Total,
        CanClaim = quest.CanClaim,
        QuestTitle = quest.Title,
        QuestDescription = quest.Hint,
        Rewards = quest.Rewards,
    };
}
