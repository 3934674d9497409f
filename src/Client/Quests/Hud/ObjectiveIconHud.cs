/*
 * Shows one objective as a shark's head with a badge for waiting rewards or for being new. Show
 * binds the head to an objective and makes it visible, and CheckClaimIcon can then be called
 * repeatedly to bring the badges up to date. OpenObjective serves touches on the head as well as
 * on the speech bubble.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>The head of the shark that stands for an objective. A touch opens the objective.</summary>
public sealed class ObjectiveIconHud : Base
{
    private int objectiveId;

    public IconView SharkIcon { get; set; } = null!;

    public SceneObject NewIcon { get; set; } = null!;

    public SceneObject ClaimIcon { get; set; } = null!;

    /// <summary>The species whose head it is.</summary>
    public string BreedId { get; private set; } = "";

    public void Show(ObjectiveData objective)
    {
        // The objective must have a configuration row, which supplies both the icon and the
        // species name.
        MilestoneObjectiveConfigElement row = DataManager.ConfigObjectiveQuest.GetObjectiveConfig(objective.ObjectiveID)!;
        (objectiveId, BreedId) = (objective.ObjectiveID, row.display_breed);
        SharkIcon.Icon = QuestIcons.Of(row);
        SceneObject.Active = true;
        CheckClaimIcon();
    }

    public void CheckClaimIcon()
    {
        // When the objective is gone from the player's data, the badges stay as they were.
        if (DataManager.MilestoneObjective?.GetByID(objectiveId) is { } data)
        {
            Objective objective = new(objectiveId);
            ClaimIcon.Active = objective.HasRewards;
            // The two badges exclude each other, and waiting rewards take precedence over newness.
            NewIcon.Active = data.IsNew && !ClaimIcon.Active;
        }
    }

    public void OpenObjective()
    {
        // In other scenes a touch does nothing and leaves the badge alone.
        if (SceneSwitchManager.GetCurrentScene() is SceneType.VILLAGE or SceneType.Trial)
        {
            ScheduledObjectivePop.Open(PageManager!, objectiveId);
            // Hides the badge at once; the next check sets it again from the objective's own
            // IsNew.
            NewIcon.Active = false;
        }
    }

    protected override void OnCreated() => SceneObject.GetScript<ClickArea>()!.Clicked += OpenObjective;
}
