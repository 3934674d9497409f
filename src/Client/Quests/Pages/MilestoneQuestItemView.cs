/*
 * Shows one quest of an objective as a row and carries out its two buttons. Init stores the quest
 * and draws the row; Refresh draws it anew from the current data after each listed message and
 * after a claim. The action button claims, leads to the task or explains why it cannot, while the
 * skip button opens a page for the quest. A successful claim also plays a stamp and tells the
 * owning cell through the callback given to Init.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>A quest of an objective: what to do, how far it is, what it brings, and the button that leads there or claims.</summary>
public sealed class MilestoneQuestItemView : View
{
    private const float StampTime = 0.35f;
    private const float StampScale = 2.4f;

    /// <summary>The button moves up to make room for the one that skips.</summary>
    private const float ActionTop = 54;
    private const float ActionTopOverSkip = 18;

    private Objective objective = null!;
    private Objective.MilestoneQuest quest = null!;
    private Action claimed = null!;

    public QuestFace Face { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    public Button SkipButton { get; set; } = null!;

    /// <summary>
    /// The record keeps the quest object it was built with, so IsOngoing is asked as well whether
    /// the quest is still there.
    /// </summary>
    public bool CanClaim => quest.CanClaim && DataManager.MilestoneQuest!.IsOngoing(quest.QuestId);

    /// <summary>Shown when the quest has been claimed.</summary>
    public SceneObject Done { get; set; } = null!;

    public SceneObject Shine { get; set; } = null!;

    /// <summary>Lies on the button while that claims, so that a lesson can point at it.</summary>
    public SceneObject Claimable { get; set; } = null!;

    public void Init(Objective of, Objective.MilestoneQuest milestone, Action onClaim)
    {
        objective = of;
        quest = milestone;
        claimed = onClaim;
        Refresh();
    }

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.REFRESH_MILESTONE_QUEST_VISUAL, NotiConst.REMOVE_MILESTONE_QUEST_VISUAL]);
        base.OnCreated();
        ActionButton.AddButtonClickEvent(Act);

        // The page of a finished quest lies high, too.
        SkipButton.AddButtonClickEvent(() => PageManager!.PopUpPage(
            PopUpLayer.NORMAL_HIGH, PageEnum.QUEST_SKIP, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<int>(quest.QuestId), single: true));
    }

    private void Refresh()
    {
        // Looks the quest up anew, because quest.InProgress stays true after a claim: the record
        // still holds the old object.
        bool isClaimed = DataManager.MilestoneQuest!.GetByID(quest.QuestId) is null;
        bool canClaim = !isClaimed && quest.CanClaim;
        bool canGo = objective.CanGo(quest.QuestId);
        (Done.Active, Claimable.Active) = (isClaimed, canClaim);
        // For a claimed quest there is neither claim, way nor lock, and ShowAction hides the
        // button.
        ActionButton.ShowAction(canClaim, isClaimed ? null : BehaviourFactory.CreateMilestone(this, quest.Progressing!), isLocked: !isClaimed && !canGo);
        // Only the first cost counts. An empty list means that the quest cannot be skipped.
        Item? skipCost = DataManager.ConfigObjectiveQuest.GetSkipCosts(quest.QuestId) is [{ } cost, ..] ? DataManager.ItemGenerator.SpawnItem(cost) : null;
        SkipButton.SceneObject.Active = !isClaimed && !canClaim && canGo && skipCost is not null;
        SkipButton.SetRawText(LumentaLocalization.TryGet("QUEST_SKIP_PRICE", ("PRICE", skipCost is null ? "" : ItemIcons.Price(skipCost))));
        ActionButton.Placement.Top = SkipButton.SceneObject.Active ? ActionTopOverSkip : ActionTop;
        if (isClaimed)
        {
            Face.ShowDone(DataManager.ConfigObjectiveQuest.GetQuestConfig(quest.QuestId)!);
        }
        else
        {
            Face.Show(new MilestoneQuestItemViewData(quest.Progressing!));
        }
    }

    private void Act()
    {
        // Claiming is tried first, so a finished quest can be claimed even if its turn in the
        // order has not come.
        if (quest.CanClaim)
        {
            Claim();
        }
        else if (objective.CanGo(quest.QuestId))
        {
            QuestManager.MilestoneGo(quest.QuestId);
            Qeltra.PushCustomPlayerQuestAction(
                Qeltra.QuestType.Milestone, Qeltra.QuestActionType.Go, Qeltra.QuestActionEntrance.Panel, quest.QuestId, DataManager.PlayerStatus!.Level);
        }
        else
        {
            facade.ShowHint("QUEST_CANNOT_GO");
        }
    }

    private void Claim()
    {
        if (MilestoneQuestClaim.Claim(this, quest.QuestId, Face.Reward!.Placement, Qeltra.QuestActionEntrance.Panel))
        {
            // Refresh comes first because it makes the Done mark visible that the stamp then
            // scales. The owner hears of the claim last.
            Refresh();
            StartRoutine(Stamp());
            claimed();
        }
    }

    private IEnumerator<Wait?> Stamp()
    {
        Shine.Active = true;
        // The mark shrinks from 2.4 times its size to 1; at a share of 0.5 it stands at 1.7.
        yield return Wait.Over(StampTime, Easing.CubicOut, share => Done.Transform.LocalScale = new Vector3(float.Lerp(StampScale, 1, share)));
    }
}
