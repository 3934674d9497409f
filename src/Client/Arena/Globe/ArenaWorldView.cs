using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The arena's globe: it comes to rest on areas and on map events.</summary>
public sealed class ArenaWorldView() : GlobeView<ArenaWorldFocusData>(Names)
{
    public static readonly GlobeMessages Names = new(
        NotiConst.ARENA_REGISTER_LEVELS, NotiConst.ARENA_FOCUS_CAMERA, NotiConst.ARENA_FOCUS_CAMERA_START, NotiConst.ARENA_FOCUS_CAMERA_FINISH,
        NotiConst.ARENA_CAMERA_LOSE_FOCUS);

    public ExplorationGroup explorationGroup { get; set; } = null!;

    protected override SceneObject Passengers => explorationGroup.SceneObject;

    /// <remarks>Whatever is gone meanwhile leads to the area where the player fights.</remarks>
    protected override Transform? FindPlace(ArenaWorldFocusData target)
    {
        ExplorationView[] levels = explorationGroup.levels;
        ExplorationView area = levels[target.id >= 0 && target.id < levels.Length ? target.id : DataManager.Arena!.CurrentExploration];
        return target.type == ArenaWorldFocusData.Type.Event && target.subId >= 0 && target.subId < area.mapEventIconViews.Length
            ? area.mapEventIconViews[target.subId].Transform
            : area.Transform;
    }

    protected override ArenaWorldFocusData GetNearestLevel()
    {
        ArenaWorldFocusData nearest = new(ArenaWorldFocusData.Type.ArenaLevel, DataManager.Arena!.CurrentExploration);
        float best = float.MaxValue;
        foreach (ExplorationView area in explorationGroup.levels)
        {
            if (area.CanFocus())
            {
                Consider(area.Transform, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, area.AreaId));
            }

            for (int slot = 0; slot < area.mapEventIconViews.Length; slot++)
            {
                if (area.mapEventIconViews[slot].SceneObject.IsActive)
                {
                    Consider(area.mapEventIconViews[slot].Transform, new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, area.AreaId, slot));
                }
            }
        }

        return nearest;

        void Consider(Transform place, ArenaWorldFocusData target)
        {
            float distance = Vector3.Distance(place.Position, FocusPosition);
            if (distance < best)
            {
                (best, nearest) = (distance, target);
            }
        }
    }
}
