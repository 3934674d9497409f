using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

public enum ExplorationGroupState
{
    UNKNOWN = 0,

    /// <summary>The player chooses where to fight.</summary>
    IDLE = 1,

    /// <summary>The player chooses the next area to open.</summary>
    EXPLORING = 2,
}

public enum ExplorationSelectState
{
    PRE = 0,
    SELECTING = 1,
}

/// <summary>What the player has picked to be opened.</summary>
public sealed class ExplorationSelectData
{
    /// <summary>-1 for nothing.</summary>
    public int areaId { get; set; }
}

/// <summary>The areas of the arena's globe, and whether the player is about to open a new one.</summary>
public sealed class ExplorationGroup : View
{
    private readonly List<FocusPosition> availableFocusPositionGroup = [];
    private ArenaWorldFocusData focusData = new(ArenaWorldFocusData.Type.ArenaLevel, -1);

    public ArenaGlobePlan Plan { get; set; } = null!;

    /// <summary>What every area is made of.</summary>
    public Template AreaTemplate { get; set; } = null!;

    /// <summary>The middle of the globe; it turns with it.</summary>
    public SceneObject GlobeOrigin { get; set; } = null!;

    /// <summary>By area id.</summary>
    [NotAuthored]
    public ExplorationView[] levels { get; private set; } = [];

    [NotAuthored]
    public ExplorationGroupState GroupState { get; private set; } = ExplorationGroupState.IDLE;

    [NotAuthored]
    public ExplorationSelectState SelectState { get; private set; }

    [NotAuthored]
    public ExplorationSelectData SelectData { get; } = new();

    /// <summary>A lesson draws attention to all areas that can be opened.</summary>
    [NotAuthored]
    public bool ForceHighlightArea { get; private set; }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.ARENA_FOCUS_CAMERA_START:
                focusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, -1);
                break;
            case NotiConst.ARENA_FOCUS_CAMERA_FINISH when message.Body is ArenaWorldFocusData reached:
                focusData = reached;
                break;
            case NotiConst.ARENA_CHECK_STATE:
                CheckExploration();
                break;
            case NotiConst.ARENA_HIGHLIGHT_AREA:
                ForceHighlightArea = message.Body is true;
                Refresh();
                break;
        }
    }

    public void Refresh()
    {
        foreach (ExplorationView level in levels)
        {
            level.Refresh();
        }
    }

    /// <summary>Whether an area has to be opened before the next battle, and the globe has one left.</summary>
    public bool MustExplore() => DataManager.Arena!.NeedExplore() && DataManager.Arena.ExplorationsCount < levels.Length;

    public void CheckExploration()
    {
        if (MustExplore())
        {
            StartExplore();
            facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.ARENA, GameplayBusGameplayState_Scene.eSubScene.ARENA_SELECT_AREA);
            return;
        }

        facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.ARENA);
        GoToMatch();
        facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_TIER_UP_ANIMATION, isOn: false);
    }

    public void StartExplore()
    {
        if (PageManager is { } pages)
        {
            pages.back();

            // An adventure's sheet would stay behind without its marker.
            GlobeSheets.CloseAll(pages);
        }

        SchedulePageManager.SchedulePopUpPage(
            PageEnum.ARENA_LEGACY_TIER_UP, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.ARENA)),
            PageAnimationType.SHOW_FROM_RIGHT, this);
        ChangeState(ExplorationGroupState.EXPLORING);
    }

    public void GoToMatch()
    {
        if (PageManager?.GetPageObject(PageEnum.ARENA) is null)
        {
            PageManager?.transferToNewPage(PageEnum.ARENA, PageAnimationType.SHOW_FROM_RIGHT, this);
        }

        ChangeState(ExplorationGroupState.IDLE);
    }

    public void ChangeState(ExplorationGroupState state)
    {
        GroupState = state;
        if (state == ExplorationGroupState.EXPLORING)
        {
            ChangeSelectState(ExplorationSelectState.PRE);
        }

        Refresh();
        facade.SendMessageCommand(NotiConst.ARENA_EXPLORATION_STATE_CHANGED, state);
    }

    public void ChangeSelectState(ExplorationSelectState state)
    {
        SelectState = state;
        SelectData.areaId = state == ExplorationSelectState.PRE ? -1 : SelectData.areaId;
        Refresh();
    }

    public void ChangeSelectData(int areaId)
    {
        SelectData.areaId = areaId;
        Refresh();
    }

    /// <summary>Turns the globe to an area, unless it rests there and shows the area's page.</summary>
    public void FocusToLevel(int areaId)
    {
        ArenaWorldFocusData target = new(ArenaWorldFocusData.Type.ArenaLevel, areaId);
        if (PageManager?.GetCurrentPage() == PageEnum.ARENA && (focusData != target || !GlobeSheets.IsAnyOpen(PageManager)))
        {
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, target);
        }
    }

    /// <summary>Opens the page of what the globe rests on once more, for a player who comes back from choosing sharks.</summary>
    public void FocusAgain()
    {
        if (focusData.id >= 0)
        {
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, focusData);
        }
    }

    public ExplorationView GetLevelViewByLevel(int areaId) => levels[areaId];

    /// <summary>Notes where the globe may snap to: the present area, and the events of those left behind.</summary>
    public void RefreshAvailableFocusPositionGroup()
    {
        availableFocusPositionGroup.Clear();
        foreach (ExplorationView area in levels)
        {
            if (area.State == ArenaProxy.AreaState.Current)
            {
                Add(new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area.AreaId), area);
            }
            else if (area.State == ArenaProxy.AreaState.Unlocked)
            {
                foreach ((int slot, MapEventIconController icon) in area.mapEventIconViews.Index().Where(static point => point.Item.SceneObject.IsActive))
                {
                    Add(new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, area.AreaId, slot), icon);
                }
            }
        }

        void Add(ArenaWorldFocusData target, Script place) =>
            availableFocusPositionGroup.Add(new FocusPosition(target, GlobeOrigin.Transform.PointToLocal(place.Transform.Position)));
    }

    /// <summary>Turns to the noted point that is nearest to the middle of what the viewer sees.</summary>
    public void SnapToNearestPoint()
    {
        Vector3 front = GlobeOrigin.Transform.PointToLocal(GlobeOrigin.Transform.Position - (Vector3.UnitZ * GlobeShape.Radius));
        if (availableFocusPositionGroup.MinBy(point => Vector3.Distance(point.RelativePosition, front)) is { } nearest)
        {
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, nearest.FocusData);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [NotiConst.ARENA_FOCUS_CAMERA_START, NotiConst.ARENA_FOCUS_CAMERA_FINISH, NotiConst.ARENA_CHECK_STATE, NotiConst.ARENA_HIGHLIGHT_AREA]);
        base.OnCreated();
        levels = [.. Plan.Areas.Select(Build)];
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        facade.SendMessageCommand(NotiConst.ARENA_REGISTER_LEVELS);
    }

    private ExplorationView Build(ArenaGlobePlace place, int areaId)
    {
        SceneObject area = AreaTemplate.Copy(SceneObject);
        area.Name = $"{areaId}";
        (area.Transform.LocalPosition, area.Transform.LocalRotation) = (place.Way * GlobeShape.Radius, GlobeShape.Standing(place.Way));
        ExplorationView view = area.GetScript<ExplorationView>()!;
        view.Register(this, areaId, place.Sight);
        return view;
    }

    /// <param name="RelativePosition">Seen from <see cref="GlobeOrigin"/>.</param>
    private sealed record FocusPosition(ArenaWorldFocusData FocusData, Vector3 RelativePosition);
}
