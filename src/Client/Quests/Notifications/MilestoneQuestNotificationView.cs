using Vantor;
using ZOLT.Client;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT;

/// <summary>A piece of news about a quest: it drops in, its bar grows, it offers what is done for claiming, and it goes. A touch opens the quests.</summary>
public sealed class MilestoneQuestNotificationView : Base
{
    private const float GrowDelay = 0.35f;
    private const float DisplayTime = 3;
    private const float CompleteDisplayTime = 15;
    private const float ClaimTime = 0.6f;

    private MilestoneQuestNotificationVisualData? news;
    private Routine? playing;

    public IconView Icon { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Description { get; set; } = null!;

    public Label Rewards { get; set; } = null!;

    public ProgressBarWithText Bar { get; set; } = null!;

    /// <summary>How far the quest is by now, while the bar still grows there.</summary>
    public Label Amount { get; set; } = null!;

    /// <summary>All that stands beside the icon. It takes the icon's room, too, when there is none.</summary>
    public Placement Words { get; set; } = null!;

    public Button ClaimButton { get; set; } = null!;

    public void Push(MilestoneQuestNotificationVisualData task)
    {
        news = task;
        MilestoneQuestVisualData quest = task.Quest;
        Icon.Icon = task.IsDaily ? "" : QuestManager.GetQuestLineVisualData(quest.LineTag)?.Icon ?? "";
        Words.Left = task.IsDaily ? Words.Right : Words.Left;
        Title.SetRawText(quest.QuestTitle);
        Description.SetRawText(quest.QuestDescription);
        Rewards.SetRawText(QuestRewards.Words(quest.Rewards));
        Amount.SetRawText($"{quest.CurrentProgression}/{quest.TargetProgression}");
        Bar.SetProgress(task.PreviousProgression, quest.TargetProgression);
        Qeltra.PushCustomPlayerQuestPop(
            Qeltra.QuestPopSource.DropDown, quest.QuestId, DataManager.PlayerStatus!.Level,
            task.IsComplete ? Qeltra.QuestStatus.Finished : Qeltra.QuestStatus.InProgress);
        if (task.IsComplete)
        {
            facade.SendMessageCommand(NotiConst.FORCE_FOLD_QUEST_HUD, quest.QuestId);
        }

        playing = StartRoutine(Play(task));
    }

    protected override void OnCreated()
    {
        ClaimButton.AddButtonClickEvent(Claim);
        SceneObject.GetScript<ClickArea>()!.Clicked += OpenQuests;
    }

    protected override void OnUpdate()
    {
        // A quest that was claimed elsewhere needs no news any more.
        if (news is { IsValid: false, State: not eState.Claiming })
        {
            Leave();
        }
        else if (news is { State: < eState.Claiming } && PageManager?.GetTutorialPopUpPages().Count > 0)
        {
            ComeAgainLater();
        }
    }

    protected override void OnDestroyed() => AppFacade.Instance.SendMessageCommand(NotiConst.RESTORE_QUEST_HUD, news?.Quest.QuestId);

    private IEnumerator<Wait?> Play(MilestoneQuestNotificationVisualData task)
    {
        task.State = eState.FadeIn;
        yield return Wait.Seconds(GrowDelay);
        task.State = eState.UpdatingProgress;
        Bar.SetProgressWithAnimation(task.PreviousProgression, task.Quest.CurrentProgression, task.Quest.TargetProgression);
        yield return Wait.Seconds(Bar.animationDuration);
        if (task.IsComplete)
        {
            task.State = eState.WaitingForClaiming;
            Bar.SetVisible(false);
            ClaimButton.SceneObject.Active = true;
        }

        yield return Wait.Seconds(task.IsComplete ? CompleteDisplayTime : DisplayTime);
        Leave();
    }

    private void OpenQuests()
    {
        if (news is { State: < eState.FadeOut })
        {
            PageManager!.PopUpPage(PageEnum.QUEST, arg: news.IsDaily ? QuestPanel.State.DAILY : QuestPanel.State.MILESTONE, single: true);
            Leave();
        }
    }

    private void Claim()
    {
        if (news is not { State: eState.WaitingForClaiming, IsValid: true })
        {
            return;
        }

        playing?.Stop();
        news.State = eState.Claiming;
        ClaimButton.SceneObject.Active = false;
        Bar.SetVisible(true);
        if (news.IsDaily)
        {
            DailyQuestClaim.Claim(this, new DailyQuestCommonItemViewData(DataManager.DailyQuest!.GetByID(news.Quest.QuestId)!), Rewards.Placement);
        }
        else
        {
            MilestoneQuestClaim.Claim(this, news.Quest.QuestId, Rewards.Placement, Qeltra.QuestActionEntrance.HUD);
        }

        StartTimer(nameof(Leave), ClaimTime, Leave);
    }

    /// <summary>Below a lesson nothing can be claimed.</summary>
    private void ComeAgainLater()
    {
        playing?.Stop();
        news!.State = eState.Null;
        news = null;
        SceneObject.GetScript<PopUpMotion>()!.Close(SceneObject.Destroy);
    }

    private void Leave()
    {
        if (news is { State: < eState.FadeOut })
        {
            playing?.Stop();
            news.State = eState.FadeOut;
            SceneObject.GetScript<PopUpMotion>()!.Close(End);

            // A tap that comes a little late must not open what lies below.
            SceneObject.GetScript<CanvasGroup>()!.TakesTouches = true;
        }
    }

    private void End()
    {
        news!.State = eState.End;
        SceneObject.Destroy();
    }
}
