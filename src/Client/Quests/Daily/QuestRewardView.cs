using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells that a quest of the day is done, and hands over its reward.</summary>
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
        quest = argObj is ScheduledDailyQuestRewardPop pop && DataManager.DailyQuest?.GetByID(pop.QuestID) is { } daily && daily.CanClaim()
            ? new DailyQuestCommonItemViewData(daily)
            : null;
        if (quest is not null)
        {
            Face.Show(quest);
            Rewards.Fill(quest.Rewards.Select(Gifts.Of));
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
        if (quest is null)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        ChestPanel.Init();
        ClaimButton.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                DailyQuestClaim.Claim(this, quest, Rewards.SceneObject.GetScript<Placement>()!);
                CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            }
        });
    }
}
