using Vantor;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>Keeps marks in step with the player's quests, once a second.</summary>
public abstract class QuestStateChecker : Base
{
    public bool checkObjectiveQuest { get; set; }

    public bool checkDailyQuest { get; set; }

    protected override void OnStart() => StartTimer(nameof(UpdateHint), 0, UpdateHint, 1);

    protected abstract void UpdateHint();
}

/// <summary>Shows its marks while something can be claimed.</summary>
public sealed class QuestClaimStateChecker : QuestStateChecker
{
    public List<SceneObject> claimableView { get; set; } = [];

    protected override void UpdateHint()
    {
        bool isClaimable = (checkObjectiveQuest && Service.CanClaimObjective()) || (checkDailyQuest && Service.CanClaimDaily());
        claimableView.ForEach(mark => mark.Active = isClaimable);
    }
}

/// <summary>Shows its marks while there are quests that the player has not looked at.</summary>
public sealed class QuestNewStateChecker : QuestStateChecker
{
    public List<SceneObject> newView { get; set; } = [];

    protected override void UpdateHint()
    {
        bool isNew = (checkObjectiveQuest && Service.HasNew()) || (checkDailyQuest && Service.HasNewDaily());
        newView.ForEach(mark => mark.Active = isNew);
    }
}
