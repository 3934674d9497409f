using ZOLT.Client;

namespace ZOLT;

/// <summary>Steps the globe through the area where the player fights, those with explorers, and all adventures.</summary>
public class ArenaEventToggleBar() : GlobeToggleBar<ArenaWorldFocusData>(
    ArenaWorldView.Names, NotiConst.ARENA_FOCUS_CAMERA_DIRECTION, PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH)
{
    /// <remarks>Older records may hold two events at one point; a step from the first to the second would lead nowhere.</remarks>
    protected override List<ArenaWorldFocusData> FindTargets(ref ArenaWorldFocusData? current)
    {
        ArenaProxy arena = DataManager.Arena!;
        return Engine.Objects.Roots.First(static root => root.Name == "SceneInit").GetScript<ArenaEarthObjectTraffic>()!
            .SortForcusDataWithGPS(
            [
                .. Enumerable.Reverse(arena.Explorations)
                    .Where(area => area == arena.CurrentExploration || DataManager.ConfigLandMarkExploration.GetByAreaId(area)?.IsEnable() == true)
                    .Select(static area => new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area)),
                .. DataManager.MapEvent!.GetAll().Where(e => e.Point is not null && MapEventSight.IsShown(e, TournamentManager))
                    .Select(static e => new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot))
                    .Distinct(),
            ]);
    }
}

/// <summary>Steps the globe through the areas that can be opened next, wherever else it is turned meanwhile.</summary>
public sealed class ArenaExploreToggleBar : ArenaEventToggleBar
{
    public override void OnMessage(IMessage message)
    {
    }

    protected override List<ArenaWorldFocusData> FindTargets(ref ArenaWorldFocusData? current) =>
    [
        .. DataManager.ConfigExploration.GetAll().Where(static area => DataManager.Arena!.GetAreaState(area.areaId) == ArenaProxy.AreaState.ToUnlockNext)
            .Select(static area => new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area.areaId)),
    ];

    protected override void OnEnabled() => Refresh();
}
