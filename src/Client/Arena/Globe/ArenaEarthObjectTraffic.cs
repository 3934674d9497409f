using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Knows all that stands on the arena's globe, and in which order one meets it on the way round.</summary>
public sealed class ArenaEarthObjectTraffic : View
{
    public const string EARTH_OBJECT_EVENT_TAG = "EventPoint";
    public const string EARTH_OBJECT_EVENT_ID_MAPPER = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Names of events are longer when their area has two digits.</summary>
    private const int LongName = 13;

    private List<OnEarthObjectView> EarthObjectViewList { get; } = [];

    private List<ArenaWorldFocusDataSortConfig> FocusDataList { get; set; } = [];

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

    /// <summary>Puts targets into the order in which they lie around the globe, from behind the present area on, however it is turned.</summary>
    /// <returns>The same list.</returns>
    public List<ArenaWorldFocusData> SortForcusDataWithGPS(List<ArenaWorldFocusData> focusDatas)
    {
        BuildFocusData();
        ArenaWorldFocusData home = new(ArenaWorldFocusData.Type.ArenaLevel, DataManager.Arena!.CurrentExploration);
        List<ArenaWorldFocusData> sorted = [.. focusDatas.OrderBy(target => Angles.Wrap(GetPointGPSDist(target, home) + 180))];
        focusDatas.Clear();
        focusDatas.AddRange(sorted);
        return focusDatas;
    }

    /// <summary>Where a target lies on the globe; false when nothing marked it at the last ordering.</summary>
    public bool GetGPSByFocusData(ArenaWorldFocusData focusData, out Vector2 gps)
    {
        OnEarthObjectView? view = GetSortConfig(focusData)?.view;
        gps = view?.GPS ?? Vector2.Zero;
        return view is not null;
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is OnEarthObjectView marker && !EarthObjectViewList.Exists(known => known.SceneObject.Name == marker.SceneObject.Name))
        {
            EarthObjectViewList.Add(marker);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_REGISTER_EARTH_OBJECT);
        base.OnCreated();
    }

    private static int Number(string text) => int.Parse(text);

    /// <remarks>
    /// Everything has told its longitude when it registered, before the globe first turned. Measured again it would depend on the globe's tilt, and
    /// places would change sides while the player steps through them.
    /// </remarks>
    private void BuildFocusData() => FocusDataList =
    [
        .. EarthObjectViewList.OrderBy(static view => view.GPS.X)
            .Select(static (view, index) => new ArenaWorldFocusDataSortConfig(TargetOf(view.SceneObject.Name), index, view)),
    ];

    private ArenaWorldFocusDataSortConfig? GetSortConfig(ArenaWorldFocusData data0) => FocusDataList.Find(entry => entry.Data == data0);

    /// <summary>Degrees of longitude from the second target to the first; 0 when one is not on the globe.</summary>
    private float GetPointGPSDist(ArenaWorldFocusData data0, ArenaWorldFocusData data1) =>
        GetGPSByFocusData(data0, out Vector2 first) && GetGPSByFocusData(data1, out Vector2 second) ? first.X - second.X : 0;

    /// <param name="Index">Its rank by longitude.</param>
    private sealed record ArenaWorldFocusDataSortConfig(ArenaWorldFocusData Data, int Index, OnEarthObjectView view);
}
