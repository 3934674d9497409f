/*
 * Shows one objective as a cell of the milestone list and takes it from its first display to its
 * departure. Init binds the objective and hands control to a state machine, whose named actions
 * come back through OnAction; CheckState and the quest rows answer with triggers that move the
 * machine on. Claiming a quest leads to a new look at the progress, and a complete objective is
 * claimed, fades out and is reported to the list, which removes its row. The list's touch is
 * blocked while claims play.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client.Quest;
using ZOLT.UI.State;

namespace ZOLT;

/// <summary>An objective in the list: what it is about, what it brings, and its quests. When all are claimed it claims itself and leaves.</summary>
public sealed class MilestoneObjectiveItemView : Cell, IStateMachineDelegate
{
    private const float LeaveTime = 0.3f;

    private static readonly Skin ClaimQuestBG = Skin.Owned with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFD977) };
    private static readonly Skin ClaimObjectiveBG = Skin.Owned with { Top = Rgba.Hex(0xE9FFC4), Bottom = Rgba.Hex(0xA6E877) };

    private MilestoneListController list = null!;
    private Objective objective = null!;
    /// <summary>
    /// The objective this cell was last set up for. Null once the claimed state is left, so that
    /// the next Init sets the cell up whatever id it brings.
    /// </summary>
    private int? shownId;
    /// <summary>
    /// The progress last written on the cell, which can lag behind the objective's own until the
    /// next ShowCount. The bar's animation starts from it.
    /// </summary>
    private int currentProgress;
    private Routine? leaving;

    public StateMachineController stateMachine { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public PageShark SharkView { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Hint { get; set; } = null!;

    public SceneObject NewHint { get; set; } = null!;

    public ProgressBarWithText ProgressBar { get; set; } = null!;

    public BarSteps Separators { get; set; } = null!;

    /// <summary>How many of its quests have been claimed.</summary>
    public Label Count { get; set; } = null!;

    public ObjectiveQuestRewardView RewardView { get; set; } = null!;

    /// <summary>Seconds for which the counters stay in sight when the rewards fly.</summary>
    public float flyingRewardTimeS { get; set; } = 3;

    public Template QuestPrefab { get; set; } = null!;

    /// <summary>The quests stand below each other in it.</summary>
    public SceneObject QuestAnchor { get; set; } = null!;

    public void Init(int objectiveID, MilestoneListController owner)
    {
        // The list calls this again when it is rebuilt; for the same id the state machine must go
        // on undisturbed.
        if (shownId != objectiveID)
        {
            list = owner;
            objective = new Objective(objectiveID);
            shownId = objectiveID;
            stateMachine.Init(this);
        }
    }

    void IStateMachineDelegate.OnAction(string name)
    {
        switch (name)
        {
            case "on_init":
                InitUI();
                CheckState();
                break;
            case "on_idle":
                list.EnableTouch();
                break;
            case "on_quest_claiming":
                list.DisableTouch();
                break;
            case "on_update_objective_progress":
                // Must come before ShowCount, which overwrites the old count: after the third of
                // five quests the bar moves from 2 to 3.
                ProgressBar.SetProgressWithAnimation(currentProgress, objective.Progress, objective.Total);
                ShowCount();
                break;
            case "on_quest_claimed":
                CheckState();
                break;
            case "on_pre_claiming_objective":
                RewardView.Claimable();
                break;
            case "on_claiming_objective":
                Claim();
                break;
            case "on_claimed_objective":
                // The cell fades while the list closes its row. The routine is kept so that InitUI
                // can stop it.
                leaving = StartRoutine(Leave());
                list.Claim(objective.ObjectiveId);
                break;
        }
    }

    void IStateMachineDelegate.OnStateExited(string name)
    {
        if (name == "claimed_objective")
        {
            shownId = null;
            list.EnableTouch();
        }
    }

    private void InitUI()
    {
        // A fade still running from the previous objective would go on hiding the new one, so it
        // is stopped before the cell is made fully visible.
        leaving?.Stop();
        Fade(0);
        Title.SetRawText(objective.Title);
        Hint.SetRawText(objective.Hint);
        NewHint.Active = objective.IsNew;
        RewardView.Init(objective);
        ProgressBar.SetProgress(objective.Progress, objective.Total);
        ShowCount();
        RefreshQuests();
        SharkView.Show(objective.Config);
    }

    private void ShowCount()
    {
        (currentProgress, Separators.Count) = (objective.Progress, objective.Total);
        Count.SetRawText($"{currentProgress}/{objective.Total}");
    }

    private void CheckState()
    {
        // A claimable objective outranks a claimable quest, in the colour as in the trigger.
        Ground.Skin = objective.CanClaim ? ClaimObjectiveBG : objective.CanClaimQuest ? ClaimQuestBG : Skin.Owned;
        stateMachine.Trigger(objective.CanClaim ? "claim_objective" : "go_idle");
    }

    private void Claim()
    {
        // The reward cards and the shark react only if the claim went through.
        if (MilestoneQuestClaim.Claim(list, objective, RewardView.SceneObject.GetScript<Placement>()!, flyingRewardTimeS))
        {
            RewardView.Claim();
            SharkView.Perform("FeelGreat");
        }
    }

    private IEnumerator<Wait?> Leave()
    {
        yield return Wait.Over(LeaveTime, Easing.CubicOut, Fade);
    }

    /// <summary>The shark is a model and knows no transparency, so it shrinks instead.</summary>
    private void Fade(float share)
    {
        // Share 0 is fully visible and 1 is gone; at 0.25 both alpha and scale are 0.75.
        SceneObject.GetScript<CanvasGroup>()!.Alpha = 1 - share;
        SharkView.Transform.LocalScale = new Vector3(1 - share);
    }

    private void RefreshQuests()
    {
        BasicFunc.ClearChildren(QuestAnchor);

        foreach (Objective.MilestoneQuest quest in objective.Quests)
        {
            // The row runs this callback after a successful claim, which brings the state machine
            // into its claiming steps.
            QuestPrefab.Copy(QuestAnchor).GetScript<MilestoneQuestItemView>()!.Init(objective, quest, () => stateMachine.Trigger("claim_quest"));
        }
    }
}
