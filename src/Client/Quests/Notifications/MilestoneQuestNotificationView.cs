using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A piece of news about a quest: it drops in, its bar grows, and it goes again. A touch opens the quests.</summary>
public sealed class MilestoneQuestNotificationView : Base
{
    private const float GrowDelay = 0.35f;
    private const float DisplayTime = 4;
    private const float CompleteDisplayTime = 6;

    private MilestoneQuestNotificationVisualData? news;
    private bool isLeaving;

    public IconView Icon { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Description { get; set; } = null!;

    public Label Rewards { get; set; } = null!;

    public ProgressBarWithText Bar { get; set; } = null!;

    public void Push(MilestoneQuestNotificationVisualData task)
    {
        news = task;
        MilestoneQuestVisualData quest = task.Quest;
        Icon.Icon = quest.QuestIcon;
        Title.SetRawText(task.IsComplete ? LumentaLocalization.TryGet("QUEST_DONE") : quest.QuestTitle);
        Description.SetRawText(quest.QuestDescription);
        Rewards.SetRawText(QuestRewards.Words(quest.Rewards));
        Bar.SetProgress(task.PreviousProgression, quest.TargetProgression);
        Qeltra.PushCustomPlayerQuestPop(
            Qeltra.QuestPopSource.DropDown, quest.QuestId, DataManager.PlayerStatus!.Level,
            task.IsComplete ? Qeltra.QuestStatus.Finished : Qeltra.QuestStatus.InProgress);
        facade.SendMessageCommand(NotiConst.FORCE_FOLD_QUEST_HUD, quest.QuestId);
        StartTimer("Grow", GrowDelay, () => Bar.SetProgressWithAnimation(task.PreviousProgression, quest.CurrentProgression, quest.TargetProgression));
        StartTimer("Leave", task.IsComplete ? CompleteDisplayTime : DisplayTime, Leave);
    }

    protected override void OnCreated() => SceneObject.GetScript<ClickArea>()!.Clicked += () =>
    {
        PageManager!.PopUpPage(PageEnum.QUEST, arg: news!.IsDaily ? QuestPanel.State.DAILY : QuestPanel.State.MILESTONE, single: true);
        Leave();
    };

    protected override void OnUpdate()
    {
        // Who has claimed the quest needs no news of it.
        if (news?.IsValid == false)
        {
            Leave();
        }
    }

    protected override void OnDestroyed() => Engine.Part<AppFacade>().SendMessageCommand(NotiConst.RESTORE_QUEST_HUD, news?.Quest.QuestId);

    private void Leave()
    {
        if (!isLeaving)
        {
            isLeaving = true;
            SceneObject.GetScript<PopUpMotion>()!.Close(SceneObject.Destroy);
        }
    }
}
