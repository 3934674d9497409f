using Vantor;

namespace ZOLT;

/// <summary>Shows news of quests one after the other while the player is free to look.</summary>
public sealed class MilestoneQuestNotificationController : View
{
    private const float Pause = 1;

    private MilestoneQuestNotificationView? shown;

    public Template NotificationAsset { get; set; } = null!;

    /// <summary>Says when the next piece of news may come.</summary>
    public GameplayBusRequestProfile gameplayBus { get; set; } = null!;

    /// <summary>The button that news drop from, if there is one, may open with a new level.</summary>
    public override void OnMessage(IMessage message) => SceneObject.GetScript<HudButtonBase>()?.UpdateFeatureUnlock();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP);
        base.OnCreated();
    }

    protected override void OnStart() => StartTimer("News", Pause, ShowNext, Pause);

    protected override void OnDisabled() => shown.OrNull()?.SceneObject.Destroy();

    private void ShowNext()
    {
        if (!shown.Alive() && Engine.Part<BannerPlace>().IsFree && gameplayBus.Suits(GameplayBusManager.GameplayInfo)
            && QuestManager.NotificationTask.Pick() is { } task)
        {
            shown = NotificationAsset.Copy(SceneObject).GetScript<MilestoneQuestNotificationView>();
            shown!.Push(task);
        }
    }
}
