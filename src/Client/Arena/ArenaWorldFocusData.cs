namespace ZOLT;

/// <summary>A place on the globe that the camera can turn to.</summary>
/// <param name="type">What is there.</param>
/// <param name="id">The area's id.</param>
/// <param name="subId">For an event, its slot in the area.</param>
public sealed record ArenaWorldFocusData(ArenaWorldFocusData.Type type, int id, int subId = 0)
{
    public enum Type
    {
        ArenaLevel = 0,
        Event = 1,
    }
}
