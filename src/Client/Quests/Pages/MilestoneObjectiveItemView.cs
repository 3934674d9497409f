using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client.Quest;
using ZOLT.GameAction;
using ZOLT.UI.State;

namespace ZOLT;

/// <summary>An objective in the list: what it is about, what it brings, and its quests. When all are claimed it claims itself and leaves.</summary>
public sealed class MilestoneObjectiveItemView : Cell, IStateMachineDelegate
{
    private MilestoneListController list = null!;
    private Objective objective = null!;
    private int currentProgress;

    public StateMachineController stateMachine { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public IconView Shark { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Hint { get; set; } = null!;

    public SceneObject NewHint { get; set; } = null!;

    public ProgressBarWithText ProgressBar { get; set; } = null!;

    public ObjectiveQuestRewardView RewardView { get; set; } = null!;

    public Template QuestPrefab { get; set; } = null!;

    /// <summary>The quests stand below each other in it.</summary>
    public SceneObject QuestAnchor { get; set; } = null!;

    public void Init(int objectiveID, MilestoneListController owner)
    {
        list = owner;
        objective = new Objective(objectiveID);
        SceneObject.GetScript<CanvasGroup>()!.Alpha = 1;
        Title.SetRawText(objective.Title);
        Hint.SetRawText(objective.Hint);
        Shark.Icon = QuestIcons.Of(objective.Config);
        NewHint.Active = objective.IsNew;
        RewardView.Init(objective);
        currentProgress = objective.Progress;
        ProgressBar.SetProgress(currentProgress, objective.Total);
        RefreshState();
        RefreshQuests();
        stateMachine.Init(this);
    }

    public override void Refresh() => RefreshState();

    void IStateMachineDelegate.OnAction(string name)
    {
        switch (name)
        {
            case "check_state":
                RefreshState();
                stateMachine.Trigger(objective.CanClaim ? "claim_objective" : "go_idle");
                break;
            case "enable_touch":
                list.EnableTouch();
                break;
            case "disable_touch":
                list.DisableTouch();
                break;
            case "update_progress":
                ProgressBar.SetProgressWithAnimation(currentProgress, objective.Progress, objective.Total);
                currentProgress = objective.Progress;
                break;
            case "show_claimable":
                RewardView.Claimable();
                break;
            case "claim":
                Claim();
                break;
            case "leave":
                SceneObject.GetScript<CanvasGroup>()!.Alpha = 0;
                list.EnableTouch();
                list.Claim(objective.ObjectiveId);
                break;
        }
    }

    void IStateMachineDelegate.OnStateExited(string name)
    {
    }

    private void Claim()
    {
        GameActionManager actions = Engine.Part<AppFacade>().GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;
        if (actions.TryRunAction(new ClaimMilestoneObjective { objectiveID = objective.ObjectiveId }, out List<Item>? rewards))
        {
            RewardView.Claim();
            QuestRewards.Show(list, rewards!, RewardView.SceneObject.GetScript<Placement>()!);
        }
    }

    private void RefreshState() => Ground.Skin = objective.HasRewards
        ? Ground.Skin with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFD977) }
        : Skin.Owned;

    private void RefreshQuests()
    {
        foreach (SceneObject old in QuestAnchor.Children.ToArray())
        {
            old.Destroy();
        }

        foreach (Objective.MilestoneQuest quest in objective.Quests)
        {
            QuestPrefab.Copy(QuestAnchor).GetScript<MilestoneQuestItemView>()!.Init(objective, quest, () => stateMachine.Trigger("claim_quest"));
        }
    }
}
