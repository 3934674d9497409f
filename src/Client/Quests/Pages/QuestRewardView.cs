/*
 * Shows a finished quest with its rewards and claims it on a tap. SetArg turns its argument into a
 * quest that is still claimable, or null, and must run before OnStart, which closes the page on
 * null and otherwise wires the button. Claim then takes the daily or the milestone path and closes
 * the page.
 */
using Vantor;

namespace ZOLT;

/// <summary>Tells that a quest is done, and hands over its reward.</summary>
public sealed class QuestRewardView : PopupUIPanel
{
    private QuestItemViewData? quest;

    public QuestFace Face { get; set; } = null!;

    public UIList Rewards { get; set; } = null!;

    public Button ClaimButton { get; set; } = null!;

    /// <summary>How near the quest brings the player to the next chest.</summary>
    public DailyQuestChestPanelView ChestPanel { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // A quest that has gone meanwhile has nothing to tell any more.
        quest = (argObj as ScheduledQuestRewardPop)?.Find() is { CanClaim: true } done ? done : null;
        ChestPanel.SceneObject.Active = quest is DailyQuestCommonItemViewData;
        if (quest is not null)
        {
            Face.Show(quest);
            // Two rewards at most, but the first alone if it is a shark: [shark, coins] shows one
            // entry, [coins, shark] shows both.
            Rewards.Fill(quest.Rewards.Take(quest.Rewards is [FishItem, ..] ? 1 : 2).Select(Gifts.Of));
        }
    }

    public override void OnMessage(IMessage message) => ChestPanel.Init();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.DAILY_QUEST_DATA_REFRESH);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Null also stands for an argument of another type and for a quest that cannot be claimed
        // yet.
        if (quest is null)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        ChestPanel.Init();
        ClaimButton.AddButtonClickEvent(() => Claim(quest));
    }

    private void Claim(QuestItemViewData done)
    {
        if (!IsValid)
        {
            return;
        }

        Placement from = Rewards.SceneObject.GetScript<Placement>()!;
        // The class of the view data decides the path, since the two kinds are claimed through
        // different helpers.
        if (done is DailyQuestCommonItemViewData)
        {
            DailyQuestClaim.Claim(this, done, from);
        }
        else
        {
            MilestoneQuestClaim.Claim(this, done.QuestId, from, Qeltra.QuestActionEntrance.Panel);
        }

        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
