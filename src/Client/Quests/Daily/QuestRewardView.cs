using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells that a quest of the day is done, and hands over its reward.</summary>
public sealed class QuestRewardView : PopupUIPanel
{
    private QuestItemViewData? quest;

    public QuestFace? Face { get; set; }

    public UIList? Rewards { get; set; }

    public Button? ClaimButton { get; set; }

    public override void SetArg(object? argObj)
    {
        // A quest that has gone meanwhile has nothing to tell any more.
        quest = argObj is ScheduledDailyQuestRewardPop pop && DataManager.DailyQuest?.GetByID(pop.QuestID) is { } daily && daily.CanClaim()
            ? new DailyQuestCommonItemViewData(daily)
            : null;
        if (quest is not null)
        {
            Face!.Show(quest);
            Rewards!.Fill(quest.Rewards.Select(Gifts.Of));
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (quest is null)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        ClaimButton.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                DailyQuestClaim.Claim(this, quest, Rewards!.SceneObject.GetScript<Placement>()!);
                CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            }
        });
    }
}
