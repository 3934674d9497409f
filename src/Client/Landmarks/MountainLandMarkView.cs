/*
 * Ties one land mark of the village to its unlock state. OnStart looks up the config row, places
 * the view and builds the island, and the other methods rely on the fields set there. Refresh
 * reads the state from the land mark collection and switches the veil, the fish, the icons and the
 * feature to match it. Taps and messages lead either to DoUnlockAction, which ends in Refresh as
 * well, or straight to Refresh, so the stored state changes in that one place.
 */
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;
using ZOLT.Party;
using static ZOLT.LandMarkCollectionProxy;

namespace ZOLT;

/// <summary>A sight of the globe in small, on the village's reef. It is grey until it is unlocked; then a school of fish lives round it.</summary>
public sealed class MountainLandMarkView : View
{
    private const float TouchFxSeconds = 2;
    private const float TransitionSeconds = 5;

    private static readonly Color32 Asleep = new(20, 44, 96, 150);

    private LandMarkConfigElement config = null!;
    private GlobeIsland island = null!;
    /// <summary>
    /// Null until a Refresh finds the land mark unlocked and its prefab yields a feature view;
    /// OnClick chooses its answer by this.
    /// </summary>
    private ILandMarkFeatureView? unlockedFeatureView;

    public int landmarkId { get; set; }

    /// <summary>The food whose model the fish of its school have.</summary>
    public string Creature { get; set; } = "";

    /// <summary>Gets the model.</summary>
    public SceneObject Ground { get; set; } = null!;

    /// <summary>Switched off in the file.</summary>
    public GlobalFlockLeader unlockedView { get; set; } = null!;

    public SceneObject canUnlockView { get; set; } = null!;

    public SceneObject lockedIcon { get; set; } = null!;

    public TouchEventListener touchArea { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    public Template? transitionFx { get; set; }

    /// <summary>What the land mark brings once it is unlocked; it carries an <see cref="ILandMarkFeatureView"/>.</summary>
    public Template? oUnlockedFeaturePrefab { get; set; }

    /// <summary>
    /// A snapshot from the last Refresh. Taps and unlock messages are judged by it, not by a fresh
    /// look at the collection.
    /// </summary>
    [NotAuthored]
    public LandMarkUnlockState state { get; private set; }

    /// <summary>The area of the globe whose island it shows: the one that it waits for, or else the first.</summary>
    public static int AreaOf(LandMarkConfigElement landMark) => Math.Max(0, landMark.map_area_id);

    public override void OnMessage(IMessage message)
    {
        // The body counts only when it is an int equal to this land mark's id; a message meant for
        // another land mark falls through to a plain Refresh.
        bool isMeant = message.Body is int id && id == landmarkId;
        if (message.Name == NotiConst.UNLOCK_LAND_MARK && isMeant && state == LandMarkUnlockState.CAN_UNLOCK)
        {
            DoUnlockAction(runGameAction: true);
        }
        else if (message.Name == PlayerDataUpdateEventConst.LANDMARK_UNLOCK && isMeant)
        {
            // The player data has already changed when this arrives, so the game action is not run
            // a second time; only the effect, the refresh and the page follow.
            DoUnlockAction(runGameAction: false);
        }
        else
        {
            Refresh();
        }
    }

    /// <summary>Does what a tap does.</summary>
    public void OnClick()
    {
        // OnClick is public, so switching off the touch area does not cover every caller; land
        // marks that unlock by themselves are turned away here too, as are taps while a building
        // is being edited.
        if (config.auto_unlock || PutBuilding is { Editing: true })
        {
            return;
        }

        switch (state)
        {
            case LandMarkUnlockState.ONLY_REEF_AREA_UNLOCKED:
                PopUp(PageEnum.VILLAGE_LANDMARK_UNLOCK_CONDITION, config.map_area_id);
                break;
            case LandMarkUnlockState.CAN_UNLOCK:
                DoUnlockAction(runGameAction: true);
                break;
            // This guarded case must stand before the bare UNLOCKED one, which takes the land
            // marks that have no feature view.
            case LandMarkUnlockState.UNLOCKED when unlockedFeatureView is not null:
                unlockedFeatureView.OnClick();
                break;
            case LandMarkUnlockState.UNLOCKED:
                facade.ShowHint("GENERAL_COMING_SOON");
                break;
            case LandMarkUnlockState.CANNOT_UNLOCK or LandMarkUnlockState.ONLY_MAP_AREA_UNLOCKED:
                facade.ShowHint("GENERAL_COMING_SOON");
                facade.SendMessageCommand(NotiConst.CLICK_MOUNTAIN_AREA_BY_LANDMARK, config.reef_area_id);
                break;
        }

        VillageEffects.Show(Engine, VillageEffects.Tap, Transform.Position, TouchFxSeconds);
        anim.SetTrigger("touch");
    }

    protected override void OnStart()
    {
        // An id without a config row removes the whole object, and the return keeps the lines
        // below from using a row that is not there.
        if (DataManager.ConfigLandMark.Get(landmarkId) is not { } row)
        {
            SceneObject.Destroy();
            return;
        }

        config = row;
        Transform.Position = ReefPlan.Area(config.reef_area_id).LandMarkPlace;
        // AreaOf raises a negative map_area_id to 0, so a row with -1 shows the sight of area 0.
        island = Ground.AddScript<GlobeIsland>(script => (script.Sight, script.Part) = (ArenaLevelTitle.SightOf(AreaOf(config)), IslandPart.Alone));
        unlockedView.Member = Creature;
        if (lockedIcon.GetScript<AreaLockView>() is { } areaLock)
        {
            // The lock gets its look once, here; afterwards Refresh only shows or hides the icon.
            areaLock.InitArea(config.reef_area_id);
            areaLock.UpdateState(AreaManager.AreaViewState.CANNOT_UNLOCK);
        }

        touchArea.SceneObject.Active = !config.auto_unlock;
        touchArea.onClick += _ => OnClick();
        // Comes last because Refresh needs both config and island.
        Refresh();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR, NotiConst.UNLOCK_LAND_MARK, PlayerDataUpdateEventConst.LANDMARK_UNLOCK]);
        base.OnCreated();
    }

    private void DoUnlockAction(bool runGameAction)
    {
        // With runGameAction false the action is skipped by the short circuit; when the action is
        // refused, the method leaves before any effect, refresh or page.
        if (runGameAction && !RemoteManager.GameActions.TryRunAction(new UnlockLandMark { landmarkId = landmarkId }))
        {
            return;
        }

        transitionFx?.Copy(SceneObject).Destroy(TransitionSeconds);
        Refresh();
        // Land marks that unlock by themselves do so without a page.
        if (!config.auto_unlock)
        {
            PopUp(PageEnum.VILLAGE_LANDMARK_UNLOCK_FINISH, landmarkId);
        }
    }

    private void Refresh()
    {
        state = DataManager.LandMarkCollection!.GetState(landmarkId);
        bool isUnlocked = state == LandMarkUnlockState.UNLOCKED;
        island.Veil(isUnlocked ? default : Asleep, isUnlocked ? 0 : 0.8f);
        unlockedView.SceneObject.Active = isUnlocked;
        canUnlockView.Active = !config.auto_unlock && state == LandMarkUnlockState.CAN_UNLOCK;
        // Reads the value set one line above, so the order matters. With auto_unlock both icons
        // stay off; otherwise CAN_UNLOCK shows the first, UNLOCKED neither, and the remaining
        // states the lock.
        lockedIcon.Active = !config.auto_unlock && !isUnlocked && !canUnlockView.Active;
        if (isUnlocked)
        {
            CreateUnlockedView();
        }
    }

    /// <summary>
    /// Refresh runs on many messages, so a view once found is kept instead of copying the prefab
    /// again.
    /// </summary>
    private void CreateUnlockedView() => unlockedFeatureView ??= oUnlockedFeaturePrefab?.Copy(SceneObject).GetScript<ILandMarkFeatureView>();

    private void PopUp(PageEnum page, int argument) => PageManager?.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, argument, single: true);
}
