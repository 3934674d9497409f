using Vantor;

namespace ZOLT;

/// <summary>A script of the game: it knows the managers and the bus.</summary>
/// <remarks>
/// Each manager has a property here, null while it is absent. Scene managers change with the scene, so nobody keeps one.
/// </remarks>
public abstract class Base : UpdateWrapper
{
    public AppFacade facade => Engine.Part<AppFacade>();

    public ArenaManager? ArenaManager => facade.GetManager<ArenaManager>(ManagerName.Arena);

    public AudioManager? AudioManager => facade.GetManager<AudioManager>(ManagerName.Audio);

    public BattleManager? BattleManager => facade.GetManager<BattleManager>(ManagerName.Battle);

    public BuildingBehaviourManager? BuildingBehaviourManager =>
        facade.GetManager<BuildingBehaviourManager>(ManagerName.BuildingBehaviour);

    public BuildingManager? BuildingManager => facade.GetManager<BuildingManager>(ManagerName.Building);

    public CameraManager? CameraManager => facade.GetManager<CameraManager>(ManagerName.CameraManager);

    public ChatManager? ChatManager => facade.GetManager<ChatManager>(ManagerName.Chat);

    public ClanManager? ClanManager => facade.GetManager<ClanManager>(ManagerName.ClanManager);

    public DailyEventManager? DailyEventManager => facade.GetManager<DailyEventManager>(ManagerName.DailyEvent);

    public FishActivityManager? FishActivityManager => facade.GetManager<FishActivityManager>(ManagerName.FishActivityManager);

    public GameActionManager? GameActionManager => facade.GameActions;

    public GameplayBusManager? GameplayBusManager => facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager);

    public IapManager? IapManager => facade.GetManager<IapManager>(ManagerName.Iap);

    public LogicTerrainManager? LogicTerrainManager => facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain);

    public LoginManager? LoginManager => facade.GetManager<LoginManager>(ManagerName.Login);

    public MailManager? MailManager => facade.GetManager<MailManager>(ManagerName.Mail);

    public MondayLuckyDrawManager? MondayLuckyDrawManager =>
        facade.GetManager<MondayLuckyDrawManager>(ManagerName.MondayLuckyDraw);

    public NotificationManager? NotificationManager => facade.GetManager<NotificationManager>(ManagerName.Notification);

    public OrientationManager? OrientationManager => facade.GetManager<OrientationManager>(ManagerName.Orientation);

    public PageManager? PageManager => facade.GetManager<PageManager>(ManagerName.PageManager);

    public PartyManager? PartyManager => facade.GetManager<PartyManager>(ManagerName.Party);

    public PlayerMessageManager? PlayerMessageManager => facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage);

    public ProduceManager? ProduceManager => facade.GetManager<ProduceManager>(ManagerName.Produce);

    public PromotionPacksManager? PromotionPacksManager => facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks);

    public PutBuilding? PutBuilding => facade.GetManager<PutBuilding>(ManagerName.PutBuilding);

    public QuestManager? QuestManager => facade.GetManager<QuestManager>(ManagerName.Quest);

    public RemoteManager? RemoteManager => facade.GetManager<RemoteManager>(ManagerName.Remote);

    public SceneSwitchManager? SceneSwitchManager => facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch);

    public SchedulePageManager? SchedulePageManager => facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage);

    public SocialBindManager? SocialBindManager => facade.GetManager<SocialBindManager>(ManagerName.SocialBind);

    public SocialManager? SocialManager => facade.GetManager<SocialManager>(ManagerName.Social);

    public TickManager? TickManager => facade.GetManager<TickManager>(ManagerName.Tick);

    public TimeManager? TimeManager => facade.GetManager<TimeManager>(ManagerName.Time);

    public TournamentManager? TournamentManager => facade.GetManager<TournamentManager>(ManagerName.Tournament);

    public TrialFarmFoodRushManager? TrialFarmFoodRushManager =>
        facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush);

    public TrialManager? TrialManager => facade.GetManager<TrialManager>(ManagerName.Trial);

    public TutorialManager? TutorialManager => facade.GetManager<TutorialManager>(ManagerName.Tutorial);

    public VillageSharkManager? VillageSharkManager => facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager);

    /// <summary>Calls an action after some game time, for a caller that starts the routine.</summary>
    public static IEnumerator<Wait?> DelayFunc(float t, Action? action)
    {
        yield return Wait.Seconds(t);
        action?.Invoke();
    }

    protected void RegisterMessage(IView view, IEnumerable<string> messages) =>
        facade.Controller.RegisterViewCommand(view, messages);

    protected void RemoveMessage(IView view, IEnumerable<string> messages) =>
        facade.Controller.RemoveViewCommand(view, messages);
}
