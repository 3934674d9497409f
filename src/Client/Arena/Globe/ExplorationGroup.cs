using System.Numerics;
using Dorvane.BaseGame;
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

/// <summary>The areas of the arena's globe, and whether the player is about to open a new one.</summary>
public sealed class ExplorationGroup : View
{
    private const int OpenPlaces = 90;

    private ArenaWorldFocusData focusData = new(ArenaWorldFocusData.Type.ArenaLevel, -1);

    public ArenaGlobePlan Plan { get; set; } = null!;

    /// <summary>What every area is made of.</summary>
    public Template AreaTemplate { get; set; } = null!;

    /// <summary>The water between the areas.</summary>
    public GlobeBall Sea { get; set; } = null!;

    /// <summary>From the middle of the globe to its water.</summary>
    public float Radius { get; set; } = 10;

    /// <summary>By area id.</summary>
    [NotAuthored]
    public ExplorationView[] levels { get; private set; } = [];

    [NotAuthored]
    public ExplorationGroupState GroupState { get; private set; } = ExplorationGroupState.IDLE;

    [NotAuthored]
    public ExplorationSelectState SelectState { get; private set; }

    /// <summary>The area that the player has picked to be opened; -1 for none.</summary>
    [NotAuthored]
    public int SelectedArea { get; private set; } = -1;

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
            ArenaBus.Enter(facade, GameplayBusGameplayState_Scene.eSubScene.ARENA_SELECT_AREA);
            return;
        }

        ArenaBus.Enter(facade, GameplayBusGameplayState_Scene.eSubScene.NULL);
        GoToMatch();
        ArenaBus.SetFlag(facade, GameplayBusGameplayState_Flag.eFlag.ARENA_TIER_UP_ANIMATION, isOn: false);
    }

    public void StartExplore()
    {
        PageManager?.back();
        PageManager?.RemovePopupPage(PageEnum.ARENA_BATTLE_CONTROL);
        facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)?.SchedulePopUpPage(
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
        SelectedArea = state == ExplorationSelectState.PRE ? -1 : SelectedArea;
        Refresh();
    }

    public void ChangeSelectData(int areaId)
    {
        SelectedArea = areaId;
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

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [NotiConst.ARENA_FOCUS_CAMERA_START, NotiConst.ARENA_FOCUS_CAMERA_FINISH, NotiConst.ARENA_CHECK_STATE, NotiConst.ARENA_HIGHLIGHT_AREA]);
        base.OnCreated();
        Sea.Draw([.. Enumerable.Range(0, OpenPlaces).Select(PlaceOf)]);
        levels = [.. Plan.Areas.Select(Build)];
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        facade.SendMessageCommand(NotiConst.ARENA_REGISTER_LEVELS);
    }

    /// <summary>Places that are spread evenly over the globe: no banks lie between the areas.</summary>
    private static Vector3 PlaceOf(int number)
    {
        float height = 1 - (((number * 2) + 1f) / OpenPlaces);
        (float sin, float cos) = MathF.SinCos(number * 2.39996f);
        return new Vector3(sin * MathF.Sqrt(1 - (height * height)), height, cos * MathF.Sqrt(1 - (height * height)));
    }

    private ExplorationView Build(ArenaGlobePlace place, int areaId)
    {
        SceneObject area = AreaTemplate.Copy(SceneObject);
        area.Name = $"{areaId}";
        (area.Transform.LocalPosition, area.Transform.LocalRotation) = (place.Way * Radius, place.Rotation);
        ExplorationView view = area.GetScript<ExplorationView>()!;
        view.Register(this, areaId, place.Sight);
        return view;
    }
}
