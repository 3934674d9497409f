using Dorvane.BaseGame;
using Vantor;

namespace ZOLT;

/// <summary>Knows all that stands on the arena's globe, and in which order one meets it on the way round.</summary>
public sealed class ArenaEarthObjectTraffic : View
{
    public const string EARTH_OBJECT_EVENT_TAG = "EventPoint";
    public const string EARTH_OBJECT_EVENT_ID_MAPPER = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Names of events are longer when their area has two digits.</summary>
    private const int LongName = 13;

    private readonly List<OnEarthObjectView> earthObjects = [];

    /// <summary>Reads a target out of the name of what marks it: "7" is an area, "EventPoint7B" an event's second point there.</summary>
    public static ArenaWorldFocusData TargetOf(string name)
    {
        if (!name.Contains(EARTH_OBJECT_EVENT_TAG, StringComparison.Ordinal))
        {
            return new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, Number(name));
        }

        int digits = name.Length < LongName ? 1 : 2;
        int area = Number(name.Substring(EARTH_OBJECT_EVENT_TAG.Length, digits));
        return new ArenaWorldFocusData(
            ArenaWorldFocusData.Type.Event, area, EARTH_OBJECT_EVENT_ID_MAPPER.IndexOf(name[EARTH_OBJECT_EVENT_TAG.Length + digits], StringComparison.Ordinal));
    }

    public static string NameOf(MapEventPoint point) => $"{EARTH_OBJECT_EVENT_TAG}{point.AreaId}{EARTH_OBJECT_EVENT_ID_MAPPER[point.Slot]}";

    /// <summary>Puts targets into the order in which they lie around the globe, from the widest gap on, however it is turned.</summary>
    public List<ArenaWorldFocusData> SortForcusDataWithGPS(IEnumerable<ArenaWorldFocusData> targets)
    {
        Dictionary<ArenaWorldFocusData, float> places = [];
        foreach (OnEarthObjectView marker in earthObjects.Where(static marker => marker.Alive()))
        {
            marker.UpdateGPS();
            places[TargetOf(marker.SceneObject.Name)] = marker.GPS.X;
        }

        List<ArenaWorldFocusData> sorted = [.. targets.OrderBy(PlaceOf)];
        int first = Enumerable.Range(0, sorted.Count).OrderByDescending(GapBefore).FirstOrDefault();
        return [.. sorted[first..], .. sorted[..first]];

        float PlaceOf(ArenaWorldFocusData target) => places.GetValueOrDefault(target, Angles.Wrap(-1));

        float GapBefore(int index) => Angles.Wrap(PlaceOf(sorted[index]) - PlaceOf(sorted[(index + sorted.Count - 1) % sorted.Count]));
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is OnEarthObjectView marker && !earthObjects.Exists(known => known.SceneObject.Name == marker.SceneObject.Name))
        {
            earthObjects.Add(marker);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_REGISTER_EARTH_OBJECT);
        base.OnCreated();
    }

    private static int Number(string text) => int.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
