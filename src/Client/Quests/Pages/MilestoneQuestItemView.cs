using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A quest of an objective: what to do, how far it is, what it brings, and the button that leads there or claims.</summary>
public sealed class MilestoneQuestItemView : View
{
    private Objective objective = null!;
    private Objective.MilestoneQuest quest = null!;
    private Action claimed = null!;

    public QuestFace Face { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    public Button SkipButton { get; set; } = null!;

    public bool CanClaim => quest.CanClaim && DataManager.MilestoneQuest!.IsOngoing(quest.QuestId);

    /// <summary>Shown when the quest has been claimed.</summary>
    public SceneObject Done { get; set; } = null!;

    private static int Level => DataManager.PlayerStatus!.Level;

    public void Init(Objective of, Objective.MilestoneQuest milestone, Action onClaim)
    {
        (objective, quest, claimed) = (of, milestone, onClaim);
        Refresh();
    }

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.REFRESH_MILESTONE_QUEST_VISUAL, NotiConst.REMOVE_MILESTONE_QUEST_VISUAL]);
        base.OnCreated();
        ActionButton.AddButtonClickEvent(Act);
        SkipButton.AddButtonClickEvent(() =>
            PageManager!.PopUpPage(PageEnum.QUEST_SKIP, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<int>(quest.QuestId), single: true));
    }

    private void Refresh()
    {
        bool isClaimed = DataManager.MilestoneQuest!.GetByID(quest.QuestId) is null;
        bool canClaim = !isClaimed && quest.CanClaim;
        bool canGo = objective.CanGo(quest.QuestId);
        Done.Active = isClaimed;
        ActionButton.SceneObject.Active = canClaim || (!isClaimed && BehaviourFactory.CreateMilestone(this, quest.Progressing!) is not null);
        Item? skipCost = DataManager.ConfigObjectiveQuest.GetSkipCosts(quest.QuestId) is [{ } cost, ..] ? DataManager.ItemGenerator.SpawnItem(cost) : null;
        SkipButton.SceneObject.Active = !isClaimed && !canClaim && canGo && skipCost is not null;
        SkipButton.SetRawText(LumentaLocalization.TryGet("QUEST_SKIP_PRICE", ("PRICE", skipCost is null ? "" : ItemIcons.Price(skipCost))));
        ActionButton.SetLocalization(canClaim ? "QUEST_CLAIM" : "QUEST_GO");
        ActionButton.Skin = canClaim ? Skin.Kelp : canGo ? Skin.Lagoon : Skin.Grey;
        ActionButton.Icon = canClaim || canGo ? "" : "lock";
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
        if (quest.CanClaim)
        {
            Claim();
        }
        else if (objective.CanGo(quest.QuestId))
        {
            Track(Qeltra.QuestActionType.Go);
            QuestManager!.MilestoneGo(quest.QuestId);
        }
        else
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("QUEST_CANNOT_GO"));
        }
    }

    private void Claim()
    {
        if (GameActionManager!.TryRunAction(new ClaimMilestoneQuest { questID = quest.QuestId }, out List<Item>? rewards))
        {
            QuestRewards.Show(this, rewards!, Face.Reward!.SceneObject.GetScript<Placement>()!);
            Track(Qeltra.QuestActionType.Claim);
            Refresh();
            claimed();
        }
    }

    private void Track(Qeltra.QuestActionType action) => Qeltra.PushCustomPlayerQuestAction(
        Qeltra.QuestType.Milestone, action, Qeltra.QuestActionEntrance.Panel, quest.QuestId, Level);
}
