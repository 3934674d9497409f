using Vantor;
using ZOLT.Client;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT;

/// <summary>A piece of news about a quest: it drops in, its bar grows, it offers what is done for claiming, and it goes. A touch opens the quests.</summary>
/// <remarks>Its animation leads it from state to state.</remarks>
public sealed class MilestoneQuestNotificationView : Base
{
    private bool isLeaving;

    public Animator Animator { get; set; } = null!;

    public IconView QuestLineIconImage { get; set; } = null!;

    public Label QuestLineDescriptionText { get; set; } = null!;

    public Label QuestDescriptionText { get; set; } = null!;

    /// <summary>All that stands beside the icon. It takes the icon's room, too, when there is none.</summary>
    public Placement Words { get; set; } = null!;

    public List<MilestoneQuestNotificationViewReward> ClaimRewardViews { get; } = [];

    /// <summary>They rise when the reward is claimed.</summary>
    public List<MilestoneQuestNotificationViewReward> FxRewardViews { get; } = [];

    public SceneObject SharkReward { get; set; } = null!;

    public IconView SharkCard { get; set; } = null!;

    public Button ClaimButton { get; set; } = null!;

    /// <summary>What was done before. As laid out it is as long as the whole way.</summary>
    public Placement FullProgressRectTrans { get; set; } = null!;

    /// <summary>What has been done since. The animation lets it grow.</summary>
    public Placement MotionProgressRectTrans { get; set; } = null!;

    public Label QuestProgressionText { get; set; } = null!;

    /// <summary>Written by the animation.</summary>
    [NotAuthored]
    public eState State { get; set; }

    [NotAuthored]
    public MilestoneQuestNotificationVisualData? Data { get; private set; }

    public void Push(MilestoneQuestNotificationVisualData task)
    {
        Data = task;
        MilestoneQuestVisualData quest = task.Quest;
        QuestLineIconImage.Icon = task.IsDaily ? "" : QuestManager.GetQuestLineVisualData(quest.LineTag)?.Icon ?? "";
        Words.Left = task.IsDaily ? Words.Right : Words.Left;
        QuestLineDescriptionText.SetRawText(quest.QuestTitle);
        QuestDescriptionText.SetRawText(quest.QuestDescription);
        QuestProgressionText.SetRawText($"{quest.Way.Current}/{quest.Way.Target}");
        ShowRewards(quest.Rewards);
        ShowProgress(ShareOf(quest.Way.Current - (quest.CurrentProgression - task.PreviousProgression)), ShareOf(quest.Way.Current));
        Qeltra.PushCustomPlayerQuestPop(
            Qeltra.QuestPopSource.DropDown, quest.QuestId, DataManager.PlayerStatus!.Level,
            task.IsComplete ? Qeltra.QuestStatus.Finished : Qeltra.QuestStatus.InProgress);
        if (task.IsComplete)
        {
            facade.SendMessageCommand(NotiConst.FORCE_FOLD_QUEST_HUD, quest.QuestId);
        }

        Animator.Set("IsComplete", task.IsComplete);
        Animator.SetTrigger("FadeIn");

        float ShareOf(int progress) => Math.Clamp((float)progress / Math.Max(1, quest.Way.Target), 0, 1);
    }

    protected override void OnCreated()
    {
        ClaimButton.AddButtonClickEvent(Claim);
        SceneObject.GetScript<ClickArea>()!.Clicked += OpenQuests;
    }

    protected override void OnUpdate()
    {
        // A quest that was claimed elsewhere needs no news any more.
        if (!isLeaving && Data is { State: < eState.Claiming, IsValid: false })
        {
            Leave();
        }
    }

    protected override void OnLateUpdate()
    {
        Data?.State = State;
        if (State == eState.End)
        {
            SceneObject.Destroy();
        }
    }

    protected override void OnDestroyed() => AppFacade.Instance.SendMessageCommand(NotiConst.RESTORE_QUEST_HUD, Data?.Quest.QuestId);

    private void ShowRewards(IReadOnlyList<Item> rewards)
    {
        SharkReward.Active = false;
        foreach (MilestoneQuestNotificationViewReward view in ClaimRewardViews.Concat(FxRewardViews))
        {
            view.Image.SceneObject.Parent!.Active = false;
        }

        for (int i = 0; i < Math.Min(rewards.Count, ClaimRewardViews.Count); i++)
        {
            if (rewards[i] is FishItem shark)
            {
                SharkReward.Active = true;
                SharkCard.Icon = ItemIcons.Of(shark);
            }
            else
            {
                ClaimRewardViews[i].Show(rewards[i]);
            }

            FxRewardViews[i].Show(rewards[i]);
        }
    }

    private void ShowProgress(float before, float now)
    {
        float whole = FullProgressRectTrans.Size.X;
        FullProgressRectTrans.Width = whole * before;
        (MotionProgressRectTrans.Left, MotionProgressRectTrans.Width) = (whole * before, whole * (now - before));

        // The animation keeps it where it lies when it begins.
        MotionProgressRectTrans.Settled();
    }

    private void OpenQuests()
    {
        if (Data is { State: < eState.FadeOut } && !isLeaving)
        {
            PageManager!.PopUpPage(PageEnum.QUEST, arg: Data.IsDaily ? QuestPanel.State.DAILY : QuestPanel.State.MILESTONE, single: true);
            Leave();
        }
    }

    private void Claim()
    {
        if (Data is not { State: eState.WaitingForClaiming, IsValid: true } || isLeaving)
        {
            return;
        }

        isLeaving = true;
        MilestoneQuestVisualData quest = Data.Quest;
        Placement from = ClaimButton.Placement;
        const Qeltra.QuestActionEntrance Here = Qeltra.QuestActionEntrance.DropDown;
        bool isPaid = Data.IsDaily
            ? DailyQuestClaim.Claim(this, new DailyQuestCommonItemViewData(DataManager.DailyQuest!.GetByID(quest.QuestId)!), from, Here)
            : MilestoneQuestClaim.Claim(this, quest.QuestId, from, Here);
        Animator.SetTrigger(isPaid ? "Claim" : "FadeOut");
    }

    private void Leave()
    {
        isLeaving = true;
        Animator.SetTrigger("FadeOut");
    }
}
