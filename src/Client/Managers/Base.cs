/*
 * Gives the scripts that derive from it typed access to the managers and to the message bus. A
 * manager property asks the facade at each read and stores nothing, so a script sees the manager
 * that is registered at that moment. RegisterMessage and RemoveMessage connect a view to message
 * names through the facade's controller; View calls them from its created and destroyed hooks.
 * DelayFunc is a routine that needs no manager.
 */
using Vantor;

namespace ZOLT;

/// <summary>A script of the game: it knows the managers and the bus.</summary>
/// <remarks>
/// Each manager has a property here. Those that can be null come and go, most of them with the scene, so nobody keeps one.
/// All others stay to the game's end once the start-up has made them, before the first page of the game.
/// </remarks>
public abstract class Base : UpdateWrapper
{
    /// <summary>
    /// Fetched through the script's own engine on each read. The manager properties and both
    /// message methods go through it, so none of them works before the engine has this part.
    /// </summary>
    public AppFacade facade => Engine.Part<AppFacade>();

    /// <summary>
    /// RequireManager goes with a type that cannot be null, GetManager with a nullable one. Keep
    /// that pairing when you add a manager, since callers go by the type to decide whether to test
    /// for null.
    /// </summary>
    public ArenaManager ArenaManager => facade.RequireManager<ArenaManager>(ManagerName.Arena);

    public AudioManager AudioManager => facade.RequireManager<AudioManager>(ManagerName.Audio);

    public BattleManager BattleManager => facade.RequireManager<BattleManager>(ManagerName.Battle);

    public BuildingBehaviourManager? BuildingBehaviourManager =>
        facade.GetManager<BuildingBehaviourManager>(ManagerName.BuildingBehaviour);

    public BuildingManager? BuildingManager => facade.GetManager<BuildingManager>(ManagerName.Building);

    public CameraManager? CameraManager => facade.GetManager<CameraManager>(ManagerName.CameraManager);

    public ChatManager ChatManager => facade.RequireManager<ChatManager>(ManagerName.Chat);

    public ClanManager ClanManager => facade.RequireManager<ClanManager>(ManagerName.ClanManager);

    public DailyEventManager DailyEventManager => facade.RequireManager<DailyEventManager>(ManagerName.DailyEvent);

    public FishActivityManager FishActivityManager => facade.RequireManager<FishActivityManager>(ManagerName.FishActivityManager);

    /// <summary>
    /// Comes from a property of the facade instead of a lookup by name, unlike the other managers
    /// here.
    /// </summary>
    public GameActionManager GameActionManager => facade.GameActions;

    public GameplayBusManager GameplayBusManager => facade.RequireManager<GameplayBusManager>(ManagerName.GameplayBusManager);

    public IapManager IapManager => facade.RequireManager<IapManager>(ManagerName.Iap);

    public LogicTerrainManager? LogicTerrainManager => facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain);

    public LoginManager LoginManager => facade.RequireManager<LoginManager>(ManagerName.Login);

    public MailManager MailManager => facade.RequireManager<MailManager>(ManagerName.Mail);

    public MondayLuckyDrawManager MondayLuckyDrawManager =>
        facade.RequireManager<MondayLuckyDrawManager>(ManagerName.MondayLuckyDraw);

    public NotificationManager NotificationManager => facade.RequireManager<NotificationManager>(ManagerName.Notification);

    public OrientationManager OrientationManager => facade.RequireManager<OrientationManager>(ManagerName.Orientation);

    /// <summary>
    /// Read it anew at each use, also inside the condition of a wait. A routine that outlasts the
    /// manager then gets null and can end its wait, as ClaimReward in
    /// MapEventControlPanelBossFightEvent does.
    /// </summary>
    public PageManager? PageManager => facade.GetManager<PageManager>(ManagerName.PageManager);

    public PartyManager PartyManager => facade.RequireManager<PartyManager>(ManagerName.Party);

    public PlayerMessageManager PlayerMessageManager => facade.RequireManager<PlayerMessageManager>(ManagerName.PlayerMessage);

    public ProduceManager ProduceManager => facade.RequireManager<ProduceManager>(ManagerName.Produce);

    public PromotionPacksManager PromotionPacksManager => facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks);

    public PutBuilding? PutBuilding => facade.GetManager<PutBuilding>(ManagerName.PutBuilding);

    public QuestManager QuestManager => facade.RequireManager<QuestManager>(ManagerName.Quest);

    public RemoteManager RemoteManager => facade.RequireManager<RemoteManager>(ManagerName.Remote);

    public SceneSwitchManager SceneSwitchManager => facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch);

    public SchedulePageManager SchedulePageManager => facade.RequireManager<SchedulePageManager>(ManagerName.SchedulePage);

    public SocialBindManager SocialBindManager => facade.RequireManager<SocialBindManager>(ManagerName.SocialBind);

    public SocialManager SocialManager => facade.RequireManager<SocialManager>(ManagerName.Social);

    public TickManager? TickManager => facade.GetManager<TickManager>(ManagerName.Tick);

    public TimeManager TimeManager => facade.RequireManager<TimeManager>(ManagerName.Time);

    public TournamentManager TournamentManager => facade.RequireManager<TournamentManager>(ManagerName.Tournament);

    public TrialFarmFoodRushManager TrialFarmFoodRushManager =>
        facade.RequireManager<TrialFarmFoodRushManager>(ManagerName.FoodRush);

    public TrialManager TrialManager => facade.RequireManager<TrialManager>(ManagerName.Trial);

    public TutorialManager TutorialManager => facade.RequireManager<TutorialManager>(ManagerName.Tutorial);

    public VillageSharkManager? VillageSharkManager => facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager);

    /// <summary>Calls an action after some game time, for a caller that starts the routine.</summary>
    public static IEnumerator<Wait?> DelayFunc(float t, Action? action)
    {
        // As an iterator, the method does nothing until a routine advances it: a caller that drops
        // the result loses the action. With a null action it is a plain delay.
        yield return Wait.Seconds(t);
        action?.Invoke();
    }

    /// <summary>
    /// View hands over its MessageList here, so a derived class that overrides the created hook has
    /// to call the base, or it hears nothing.
    /// </summary>
    protected void RegisterMessage(IView view, IEnumerable<string> messages) =>
        facade.Controller.RegisterViewCommand(view, messages);

    /// <summary>
    /// Takes the same view and names as the registration. A view that overrides the destroyed hook
    /// has to call the base, or this removal does not run.
    /// </summary>
    protected void RemoveMessage(IView view, IEnumerable<string> messages) =>
        facade.Controller.RemoveViewCommand(view, messages);
}
