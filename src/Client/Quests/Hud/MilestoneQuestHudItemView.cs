/*
 * Keeps one card up to date with the most pressing milestone objective or quest. Refresh runs from
 * a timer and on messages; it calls Choose to pick what to show, then draws the card and its
 * button. Choose leaves its result in two fields, which the click handlers read afterwards. A
 * claimable objective wins over its quests, then a claimable quest, then the first open one.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>The quest that the player is at, always in sight: what to do, how far it is, and the way there.</summary>
public sealed class MilestoneQuestHudItemView : View
{
    /// <summary>
    /// Together with quest this tells the state: both null means nothing to show, an objective
    /// alone means its treasure can be claimed, and both set means a quest of that objective is
    /// shown.
    /// </summary>
    private Objective? objective;
    private Objective.MilestoneQuest? quest;

    public SceneObject Card { get; set; } = null!;

    public QuestFace Face { get; set; } = null!;

    public Label LineTitle { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.REFRESH_MILESTONE_QUEST_VISUAL, NotiConst.CREATE_MILESTONE_QUEST_VISUAL, NotiConst.REMOVE_MILESTONE_QUEST_VISUAL,
            PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE, NotiConst.FORCE_FOLD_QUEST_HUD, NotiConst.RESTORE_QUEST_HUD,
        ]);
        base.OnCreated();
        ActionButton.AddButtonClickEvent(Act);
        Card.GetScript<ClickArea>()!.Clicked += OpenObjective;
    }

    protected override void OnStart() => StartTimer(nameof(Refresh), 0, Refresh, 1);

    /// <summary>What can be claimed comes first.</summary>
    private void Choose()
    {
        List<Objective> open = Objective.Ongoing;
        objective = open.Find(static one => one.CanClaim);
        quest = null;
        // False sorts before true, so negating CanClaim puts claimable quests first, and the
        // stable sort keeps the order among the rest. With no open quest the default pair sets
        // both fields to null, which hides the card.
        if (objective is null)
        {
            (Objective Of, Objective.MilestoneQuest Quest)[] quests =
                [.. open.SelectMany(static one => one.OpenQuests.Select(quest => (one, quest)))];
            (objective, quest) = quests.OrderBy(static one => !one.Quest.CanClaim).FirstOrDefault();
        }
    }

    private void Refresh()
    {
        Choose();
        Card.Active = objective is not null;
        if (!Card.Active)
        {
            return;
        }

        if (QuestManager.GetQuestLineVisualData(MilestoneQuestBase.Tag) is { } line)
        {
            LineTitle.Color = line.QuestLineTitleColor;
            LineTitle.SetRawText(LumentaLocalization.TryGet(line.QuestLineTitleLoc));
        }

        // Choose leaves quest null only for a claimable objective once the card is visible, so
        // null counts as claimable here.
        bool canClaim = quest is null || quest.CanClaim;
        if (quest?.Progressing is { } living)
        {
            Face.Show(new MilestoneQuestItemViewData(living));
        }
        else
        {
            Face.Show(objective!);
        }

        // The behaviour is needed only for a quest still under way. When canClaim is false, quest
        // cannot be null, but its Progressing must exist as well.
        ActionButton.ShowAction(canClaim, canClaim ? null : BehaviourFactory.CreateMilestone(this, quest!.Progressing!));
        if (quest is null)
        {
            // An objective's treasure is taken on its own page, to which this button leads.
            ActionButton.SetLocalization("QUEST_OPEN");
        }
    }

    private void Act()
    {
        if (quest is null)
        {
            OpenObjective();
        }
        else if (quest.CanClaim)
        {
            MilestoneQuestClaim.Claim(this, quest.QuestId, ActionButton.Placement, Qeltra.QuestActionEntrance.HUD);
            // Shows the next quest at once instead of waiting for the timer or a message.
            Refresh();
        }
        else
        {
            QuestManager.MilestoneGo(quest.QuestId);
            Qeltra.PushCustomPlayerQuestAction(
                Qeltra.QuestType.Milestone, Qeltra.QuestActionType.Go, Qeltra.QuestActionEntrance.HUD, quest.QuestId, DataManager.PlayerStatus!.Level);
        }
    }

    /// <summary>
    /// Relies on the card being hidden while there is no objective, since both ways here start from
    /// a touch on it.
    /// </summary>
    private void OpenObjective() => ScheduledObjectivePop.Open(PageManager!, objective!.ObjectiveId);
}
