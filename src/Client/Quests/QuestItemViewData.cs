/*
 * Gives milestone and daily quests one shape, so that pages need not know which they show. Each
 * subclass wraps a quest and asks it again at every read, so the values follow the quest and are
 * no snapshot.
 */
namespace ZOLT;

/// <summary>A quest as pages show it, whatever its kind.</summary>
public abstract class QuestItemViewData
{
    public abstract int QuestId { get; }

    /// <summary>The slot of a daily quest.</summary>
    public virtual int Slot => 0;

    /// <summary>
    /// Also steers Way, which fills the bar as soon as this is true.
    /// </summary>
    public abstract bool CanClaim { get; }

    /// <summary>
    /// May be below Total although the quest can be claimed: at 3 of 5 and claimable, Way gives (5,
    /// 5), while this stays 3.
    /// </summary>
    public abstract int Progress { get; }

    public abstract int Total { get; }

    /// <summary>What its bar shows.</summary>
    public (int Current, int Target) Way => (CanClaim ? Total : Progress, Total);

    public abstract string Title { get; }

    public abstract string Hint { get; }

    public abstract string Icon { get; }

    public abstract List<Item> Rewards { get; }
}

/// <summary>
/// Slot keeps the base's 0 here, so tell the kinds apart by class, as QuestRewardView does.
/// </summary>
public sealed class MilestoneQuestItemViewData(MilestoneQuestBase quest) : QuestItemViewData
{
    public override int QuestId => quest.QuestId;

    public override bool CanClaim => quest.CanClaim();

    public override int Progress => quest.Progress;

    public override int Total => quest.Total;

    public override string Title => QuestTextHelper.GetTitle(quest.Config);

    public override string Hint => QuestTextHelper.GetHint(quest.Config);

    public override string Icon => QuestIcons.Of(quest.Config);

    public override List<Item> Rewards => quest.GetRewards();
}

public sealed class DailyQuestCommonItemViewData(DailyQuestBase quest) : QuestItemViewData
{
    public override int QuestId => quest.QuestId;

    public override int Slot => quest.Slot;

    public override bool CanClaim => quest.CanClaim();

    public override int Progress => quest.Progress;

    public override int Total => quest.Total;

    public override string Title => QuestTextHelper.GetTitle(quest.Config);

    public override string Hint => QuestTextHelper.GetHint(quest.Config);

    /// <summary>
    /// Goes by kind alone, whereas a milestone quest hands over its config, which may name a breed
    /// or an icon.
    /// </summary>
    public override string Icon => QuestIcons.Of(quest.Type);

    public override List<Item> Rewards => quest.GetRewards();
}
