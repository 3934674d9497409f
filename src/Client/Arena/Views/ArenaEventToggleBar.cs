using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Steps the globe through the places that are worth a visit.</summary>
public class ArenaEventToggleBar : View
{
    private ArenaWorldFocusData? current;

    public PressWidget next { get; set; } = null!;

    public PressWidget previous { get; set; } = null!;

    /// <summary>How many places lie beyond the present one.</summary>
    public ITextWidget nextAmount { get; set; } = null!;

    public ITextWidget prevAmount { get; set; } = null!;

    /// <summary>In the order in which the bar visits them.</summary>
    protected List<ArenaWorldFocusData> Targets { get; private set; } = [];

    protected ArenaEarthObjectTraffic ObjectTraffic =>
        Engine.Objects.Roots.First(static root => root.Name == "SceneInit").GetScript<ArenaEarthObjectTraffic>()!;

    private int PointsIndex => current is null ? -1 : Targets.IndexOf(current);

    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH)
        {
            Refresh();
        }
        else
        {
            current = message.Body as ArenaWorldFocusData;
        }

        UpdateGoToButton();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH, NotiConst.ARENA_FOCUS_CAMERA_FINISH]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        next.AddButtonClickEvent(() => Step(1));
        previous.AddButtonClickEvent(() => Step(-1));
        Refresh();
        current ??= Targets.FirstOrDefault();
        UpdateGoToButton();
    }

    protected void Refresh() => Targets = FindTargets();

    /// <remarks>Older records may hold two events at one point; a step from the first to the second would lead nowhere.</remarks>
    protected virtual List<ArenaWorldFocusData> FindTargets()
    {
        ArenaProxy arena = DataManager.Arena!;
        return ObjectTraffic.SortForcusDataWithGPS(
        [
            .. Enumerable.Reverse(arena.Explorations)
                .Where(area => area == arena.CurrentExploration || DataManager.ConfigLandMarkExploration.GetByAreaId(area)?.IsEnable() == true)
                .Select(static area => new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area)),
            .. DataManager.MapEvent!.GetAll().Where(e => e.Point is not null && MapEventSight.IsShown(e, TournamentManager))
                .Select(static e => new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot))
                .Distinct(),
        ]);
    }

    protected void UpdateGoToButton()
    {
        int index = PointsIndex;
        bool canStep = Targets.Count > 1;
        previous.SceneObject.Active = canStep && index > 0;
        next.SceneObject.Active = canStep && index < Targets.Count - 1;
        prevAmount.SetRawText(index.ToString());
        nextAmount.SetRawText((Targets.Count - 1 - index).ToString());
    }

    private void Step(int way)
    {
        if (Targets.Count > 1)
        {
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA_DIRECTION, new SimpleObject<Vector3>(Vector3.UnitX * way));
            current = Targets[PointsIndex < 0 ? 0 : Math.Clamp(PointsIndex + way, 0, Targets.Count - 1)];
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, current);
            UpdateGoToButton();
        }
    }
}

/// <summary>Steps the globe through the areas that can be opened next, wherever else it is turned meanwhile.</summary>
public sealed class ArenaExploreToggleBar : ArenaEventToggleBar
{
    public override void OnMessage(IMessage message)
    {
    }

    protected override List<ArenaWorldFocusData> FindTargets() =>
    [
        .. DataManager.ConfigExploration.GetAll().Where(static area => DataManager.Arena!.GetAreaState(area.areaId) == ArenaProxy.AreaState.ToUnlockNext)
            .Select(static area => new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area.areaId)),
    ];

    protected override void OnEnabled() => Refresh();
}
