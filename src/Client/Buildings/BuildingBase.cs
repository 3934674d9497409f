using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>A building of the village as the player sees and touches it.</summary>
/// <remarks>
/// It only shows its record; whatever changes the record is a game action. Buildings with ways of their own derive from this
/// class and bear a <see cref="BuildingViewAttribute"/>.
/// </remarks>
public class BuildingBase : View
{
    private const float ClaimSeconds = 3;
    private const float EditEffectSeconds = 1;

    private BuildingConstructInfo? constructInfo;
    private TouchEventListener touchEventListener = null!;
    private BuildingParts parts = null!;
    private BuildingEffects effects = null!;
    private BuildingHighlight highlight = null!;
    private BuildingSign sign = null!;
    private BuildingTrackerInfo tracker = null!;
    private bool isFinishing;
    private bool isLifted;

    /// <summary>Setting it shows the record's state from now on.</summary>
    [NotAuthored]
    public BuildingConstructInfo? ConstructInfo
    {
        get => constructInfo;
        set
        {
            constructInfo = value;
            OnLoaded();
        }
    }

    public string? BuildingUID => constructInfo?.data.Id;

    /// <summary>It is being put somewhere, and gets touches before all others.</summary>
    [NotAuthored]
    public bool IsEditing
    {
        get;
        set
        {
            field = value;
            UpdateBuildingTouchPriority(TouchPriority.EDIT_BUILDING, value);
        }
    }

    /// <summary>It stands in the village.</summary>
    [NotAuthored]
    public bool Constructed { get; set; }

    /// <summary>Set by a tutorial that points at the building: then it also hears touches that begin on a page.</summary>
    [NotAuthored]
    public bool TutorialFocused
    {
        get;
        set => touchEventListener.TouchableUnderUI = field = value;
    }

    /// <summary>Selecting it may take the camera along. Only nests do that: elsewhere a page or a stage covers the village.</summary>
    [NotAuthored]
    public bool SelectToFocusCamera { get; protected set; }

    public BuildingAnimControl Motion { get; private set; } = null!;

    protected BuildingData? Data => constructInfo?.data;

    /// <summary>On the screen, in pixels.</summary>
    protected Vector2 ScreenPlace => CameraManager!.VillageCamera!.WorldToScreen(GetLocationOfVfx().Transform.Position).AsVector2();

    /// <summary>The child that carries effects, in the middle of the building.</summary>
    public SceneObject GetLocationOfVfx() => SceneObject.FindChild("Location") ?? SceneObject;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.VILLAGE_CAMERA_RELEASE:
                facade.SendMessageCommand(NotiConst.BUILDING_UNSELECTED, BuildingUID);
                break;
            case NotiConst.BUILDING_SETTING_FOCUS_CAMERA when message.Body is SimpleObject<string?, bool> setting && setting.val0 == BuildingUID:
                SelectToFocusCamera = setting.val1;
                break;
            case PlayerDataUpdateEventConst.BUILDING_CLAIMED when message.Body is string uid && uid == BuildingUID:
                ClaimBuilding();
                break;
            case NotiConst.EDIT_MODE_START or NotiConst.EDIT_MODE_END:
                highlight.SwitchHighlightMaterial(message.Name == NotiConst.EDIT_MODE_START);
                break;
        }
    }

    /// <summary>The building is in the player's hand.</summary>
    public void StartEdit()
    {
        if (!isLifted)
        {
            isLifted = true;
            Motion.PullUp();
            Play("Lift", EditEffectSeconds);
        }

        IsEditing = true;
    }

    /// <summary>The building is put down.</summary>
    public void EndEdit()
    {
        if (isLifted)
        {
            isLifted = false;
            Motion.PutDown();
            Play("Drop", EditEffectSeconds);
        }

        IsEditing = false;
    }

    /// <summary>A new building has got its place.</summary>
    public virtual void StartConstruct()
    {
        Constructed = true;
        if (Data is { } data && data.IsWorking())
        {
            ClaimBuilding();
        }

        EndEdit();
    }

    /// <summary>Shows whether the building could stand where it is.</summary>
    public void SetCollision(bool collision) => highlight.ShowCollision(collision);

    public virtual void ToFocus() => Select();

    /// <summary>A tutorial step wants what a tap does.</summary>
    public virtual void OnCallBuildingBehavior() => Select();

    public virtual void OnSelected()
    {
    }

    /// <summary>The next level is about to take the place of this object.</summary>
    public virtual void OnBuildingUpgrade()
    {
    }

    public virtual void OnBuildingSold()
    {
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.VILLAGE_CAMERA_RELEASE, NotiConst.BUILDING_SETTING_FOCUS_CAMERA, PlayerDataUpdateEventConst.BUILDING_CLAIMED,
            NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END,
        ]);
        base.OnCreated();
        parts = new BuildingParts(SceneObject);
        effects = new BuildingEffects(this);
        highlight = new BuildingHighlight(SceneObject);
        parts.lockObj?.AddScript<TouchEventListener>(listener => listener.onClick = OnClick);
        tracker = new BuildingTrackerInfo { transform = SceneObject };
        Motion = SceneObject.AddScript<BuildingAnimControl>();
        sign = GetLocationOfVfx().AddScript<BuildingSign>(static floating => floating.Enabled = false);
        GetLocationOfVfx().AddScript<TutorialBuildingHintView>(hint => hint.Building = () => Data);
        touchEventListener = SceneObject.AddScript<TouchEventListener>();
        touchEventListener.onClick = OnClick;
        SceneObject.AddScript<BuildingGrip>(grip => grip.Building = this);
        IsEditing = true;
    }

    protected virtual void OnLoaded()
    {
        if (Data?.Id is not null)
        {
            parts.Locked = Data.IsLocked();
            StartTimer(nameof(CheckConstructing), 0, CheckConstructing, 1);
        }
    }

    protected virtual void SetIdleImageEnabled(bool enabled) => parts.Idle = enabled;

    protected void SetBusyImageEnabled(bool enabled)
    {
        parts.Busy = enabled;
        facade.TellBus(eTriggerType.BUILDING_CONSTRUACTION_STATE_UPDATE);
    }

    protected void UpdateBuildingTouchPriority(TouchPriority priority, bool on) =>
        touchEventListener.Priority = on ? touchEventListener.Priority | (int)priority : touchEventListener.Priority & ~(int)priority;

    /// <summary>Plays an effect of <c>village/buildings</c>, fitted to the building.</summary>
    protected void Play(string effect, float seconds) => effects.Show(effect)?.Destroy(seconds);

    /// <summary>Lets sharks come and see what goes on here.</summary>
    protected void Call(BuildingState state)
    {
        tracker.state = state;
        FrogmanAndSharkManager.Instance?.AddBuildingTrackerInfo(tracker);
    }

    private void Select()
    {
        OnSelected();
        facade.SendMessageCommand(NotiConst.BUILDING_SELECTED, BuildingUID);
    }

    private void CheckConstructing()
    {
        if (Data is not { } data)
        {
            return;
        }

        parts.Locked = data.IsLocked();
        CheckUIHintBlock();
        long now = TimeUtil.ServerTime;
        if (data.InConstructing(now))
        {
            parts.Upgrading = true;
            effects.ShowUpgrading();
            SetBusyImageEnabled(true);
            SetIdleImageEnabled(false);
            sign.ShowTimer(data, now);
            Call(BuildingState.InProcessing);
        }
        else if (data.CanClaim(now))
        {
            (parts.Upgrading, parts.Done) = (false, true);
            effects.ShowUpgraded();
            SetBusyImageEnabled(false);
            SetIdleImageEnabled(false);
            sign.ShowDone();
            Call(BuildingState.EdProcessing);
            UpdateBuildingTouchPriority(TouchPriority.CLAIM_BUILDING, true);
            if (!isFinishing)
            {
                isFinishing = true;
                StartTimer(nameof(OnFinishBuilding), VillageSettings.Instance.Village.autoFinishBuildingDelay, OnFinishBuilding);
            }
        }
    }

    /// <summary>A lesson may want the player's eyes elsewhere: then no sign floats over the building.</summary>
    private void CheckUIHintBlock()
    {
        bool isBlocked = DataManager.TutorialStatus?.IsUIHintActive("BlockVillageBuildingHint") == true;
        GetLocationOfVfx().GetScriptsInTree<VillageSign>(includeInactive: true).ForEach(floating => floating.IsMuted = isBlocked);
    }

    /// <summary>Takes the building into use when its time is over.</summary>
    private void OnFinishBuilding()
    {
        isFinishing = false;
        if (Data is { } data && data.CanClaim(TimeUtil.ServerTime))
        {
            GameActionManager.TryRunAction(new FinishBuilding { buildingId = data.Id });
        }
    }

    private void ClaimBuilding()
    {
        parts.Upgrading = false;
        parts.Done = false;
        parts.Locked = false;
        effects.EndConstruction();
        SetBusyImageEnabled(false);
        sign.Enabled = false;
        UpdateBuildingTouchPriority(TouchPriority.CLAIM_BUILDING, false);
        SetIdleImageEnabled(true);
        Play("Claim", ClaimSeconds);
        Motion.ResetAll();
        facade.TellBus(eTriggerType.BUILDING_CONSTRUCTED);
    }

    protected void OnClick(TouchEventData data)
    {
        if (Data is not { } building || PutBuilding is not { } placement)
        {
            return;
        }

        if (building.Id is not null && building.IsLocked())
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LockedHint(building));
            return;
        }

        if (!placement.Editing && !Open(building, TimeUtil.ServerTime))
        {
            Engine.Log.Info("is playing camera intro!");
            return;
        }

        Motion.Tap();
        if (tracker.state != BuildingState.None)
        {
            FrogmanAndSharkManager.Instance?.SendMessageToManagerClass(tracker);
        }
    }

    /// <summary>Leads to what is to be done at the building now.</summary>
    /// <returns>False while the dive into the village goes on.</returns>
    private bool Open(BuildingData building, long now)
    {
        if (building.InConstructing(now) && !building.InUpgrading(now))
        {
            PageManager?.PopUpPage(
                PageEnum.BUILDING_CONSTRUCT_SKIP, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(BuildingUID), single: true);
        }
        else if (building.CanClaim(now))
        {
            OnFinishBuilding();
        }
        else if (CameraManager.IntroFinish)
        {
            ToFocus();
        }
        else
        {
            return false;
        }

        return true;
    }

    private static string LockedHint(BuildingData building)
    {
        BuildingLevelConfigItem level = building.LevelConfig;
        PlayerStatusProxy player = DataManager.PlayerStatus!;
        return player.UnlockedProgress < level.unlock_area_id ? LumentaLocalization.TryGet("BUILDING_LOCKED_AREA", ("AREA", level.unlock_area_id))
            : player.Level < level.unlock_level ? LumentaLocalization.TryGet("BUILDING_LOCKED_LEVEL", ("LEVEL", level.unlock_level))
            : LumentaLocalization.TryGet("BUILDING_LOCKED");
    }
}
