using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Collects news and gives them to the banner one at a time, as "ShowNotification": the most urgent first, each where it may show.</summary>
[ManagerKey(ManagerName.Notification)]
public sealed class NotificationManager : Manager
{
    private static readonly PopUpLayer[] CoveringLayers = [PopUpLayer.NORMAL, PopUpLayer.NORMAL_HIGH, PopUpLayer.ECONOMY, PopUpLayer.SYSTEM];

    private readonly List<(Notification News, long StaleAt)> notifications = [];
    private readonly NotificationFeatureCheckers featureCheckers = new();
    private float cooldownTime;
    private string? owner;

    /// <summary>Nothing shows before the dive into the village is over.</summary>
    public static bool Enable => CameraManager.IntroFinish;

    public bool IsSceneLoaded => !SceneSwitchManager.IsSwitching && LoadingPageManager.Of(Engine).Page is null;

    /// <summary>
    /// A page or a stage needs the place of the banner. The arena's page leaves it free, and so do the sheets at the foot of the globe, whose
    /// markers make way.
    /// </summary>
    public bool IsCovered => SceneSwitchManager.IsInStage
        || (PageManager is { } pages && (pages.GetCurrentPage() is not (PageEnum.NULL or PageEnum.ARENA)
            || (pages.GetCurrentPage() != PageEnum.ARENA && pages.GetCurrentPopupPage(PopUpLayer.STAGE) != PageEnum.NULL)
            || pages.GetTutorialPopUpPages().Count > 0 || CoveringLayers.Any(layer => pages.GetCurrentPopupPage(layer) != PageEnum.NULL)));

    /// <summary>Queues news, unless they are the player's own, the player is too new for them, or too many wait.</summary>
    /// <param name="others">See <see cref="NotificationFactory"/>.</param>
    public void ScheduleNotification(Notification.Type type, long startTime, string? senderID, params object?[] others)
    {
        ForgetOtherPlayer();
        if (DataManager.PlayerStatus?.Level is not { } level
            || level < DataManager.GameConfigCollection.GetFeatureUnlockConfig().Get(FeatureUnlockConfigItem.eFeature.Broadcasting).min_player_level
            || senderID == DataManager.ProfileId
            || notifications.Count >= VillageSettings.Instance.Village.notificationPoolSize)
        {
            return;
        }

        Notification news = NotificationFactory.CreateNotification(type, others);
        news.StartTime = startTime;

        // Messages come again after a restart, while their news still wait.
        if (!notifications.Exists(other => other.News.StartTime == startTime && other.News.Localization == news.Localization))
        {
            int later = notifications.FindIndex(other => (other.News.Priority, other.News.StartTime).CompareTo((news.Priority, startTime)) > 0);
            notifications.Insert(later < 0 ? notifications.Count : later, (news, TimeUtil.ServerTime + news.Patience));
        }
    }

    /// <summary>Queues what the server has told everybody. What this client cannot show is logged and passed over.</summary>
    public void ScheduleBroadcastNotification(string? typeString, long startTime, string? senderID, string? senderName, List<string>? messageBody)
    {
        if (!Enum.TryParse(typeString, out Notification.Type type))
        {
            Engine.Log.Warning("Cannot Find type:" + typeString);
            return;
        }

        try
        {
            ScheduleNotification(type, startTime, senderID, [senderName, .. messageBody ?? []]);
        }
        catch (ArgumentException failure)
        {
            Engine.Log.Warning($"{failure.Message}: {type}");
        }
    }

    public override void Init() => ForgetOtherPlayer();

    public override void ManageUpdate()
    {
        if (!Enable || !IsSceneLoaded || DataManager.PlayerData is null)
        {
            return;
        }

        if (notifications.Count > 0 && cooldownTime <= 0)
        {
            ShowNext();
        }

        cooldownTime -= Engine.Time.FrameTime;
        featureCheckers.Update(this, Engine.Time.FrameTime);
    }

    protected override void OnStart() => RegisterUpdateScript();

    /// <summary>What waits outlives a restart, but not a change of profile.</summary>
    private void ForgetOtherPlayer()
    {
        if (owner != DataManager.ProfileId)
        {
            owner = DataManager.ProfileId;
            notifications.Clear();
        }
    }

    private void ShowNext()
    {
        if (IsCovered || !Engine.Part<BannerPlace>().IsFree)
        {
            return;
        }

        notifications.RemoveAll(static pending => pending.StaleAt < TimeUtil.ServerTime);
        SceneType scene = SceneSwitchManager.GetCurrentScene();
        int next = notifications.FindIndex(pending => pending.News.AvailableScenes.Contains(scene) && pending.News.ShowingTime > 0 && pending.News.CanShow());
        if (next >= 0)
        {
            Notification news = notifications[next].News;
            notifications.RemoveAt(next);
            cooldownTime = news.ShowingTime + DataManager.ConfigScrollingMessage.CDTime;
            facade.SendMessageCommand(NotiConst.SHOW_NOTICIFATION, news);
        }
    }
}

/// <summary>Hands over the broadcasts that have been pulled.</summary>
[MessageCommand(NotiConst.SYNC_BROADCAST_MESSAGE)]
public sealed class SyncBroadcastMessageCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        NotificationManager? manager = Facade.GetManager<NotificationManager>(ManagerName.Notification);
        foreach (BroadcastMessageDTO news in ((BroadcastMessageDTO?[])message.Body!).OfType<BroadcastMessageDTO>())
        {
            manager?.ScheduleBroadcastNotification(news.MessageType, news.SendTimestamp, news.SenderId, news.SenderName, news.MessageBody);
        }
    }
}
