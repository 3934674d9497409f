using Vantor;

namespace ZOLT;

/// <summary>Shows news of quests one after the other while the player is free to look.</summary>
public sealed class MilestoneQuestNotificationController : Base
{
    private const float Pause = 1;

    private MilestoneQuestNotificationView? shown;

    public Template NotificationAsset { get; set; } = null!;

    /// <summary>Must hold for the next piece of news to come.</summary>
    public GameplayBusConditionData? Condition { get; set; }

    private bool CanShow => Condition is null
        || Condition.Match(GameplayBusManager.GameplayInfo);

    protected override void OnStart() => StartTimer("News", Pause, ShowNext, Pause);

    protected override void OnDisabled() => shown.OrNull()?.SceneObject.Destroy();

    private void ShowNext()
    {
        if (!shown.Alive() && Engine.Part<BannerPlace>().IsFree && CanShow && QuestManager.NotificationTask.Pick() is { } task)
        {
            shown = NotificationAsset.Copy(SceneObject).GetScript<MilestoneQuestNotificationView>();
            shown!.Push(task);
        }
    }
}
