namespace ZOLT;

/// <summary>What the stories that consist of one battle event have in common.</summary>
internal static class SingleEvent
{
    public const int AnyArea = -1;

    public static int Id(int story) => (story * 1000) + 1;

    /// <param name="point">The event's place within its area; each kind of event has its own.</param>
    public static MapEventStorySlotConfig Slot(
        int story, MapEventConfig.Type type, int area, int point, (string Name, string Hint, string EndHint) texts) => new()
        {
            event_id = Id(story),
            area_id = area,
            slot_id = point,
            event_type = (int)type,
            sub_event_id = story,
            name_loc = texts.Name,
            hint_loc = texts.Hint,
            end_hint_loc = texts.EndHint,
        };
}
