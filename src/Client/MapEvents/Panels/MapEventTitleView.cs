/*
 * Fills the heading of an event: Init sets name, icon and background from the event itself, while
 * ShowHint is called apart because its text depends on how the event stands.
 */
using Vantor;

namespace ZOLT;

/// <summary>Names an event and tells its story.</summary>
public sealed class MapEventTitleView : Base
{
    public ITextWidget title { get; set; } = null!;

    public ITextWidget hint { get; set; } = null!;

    public IconView icon { get; set; } = null!;

    public AreaBackground bg { get; set; } = null!;

    public void Init(MapEventInstance e)
    {
        title.SetRawText(LumentaLocalization.TryGet(e.StorySlotConfig.name_loc));
        icon.Icon = $"story-{e.StoryConfig.story_icon}";
        // An event without a Point shows the background of area 0.
        bg.Show(e.Point?.AreaId ?? 0);
    }

    /// <param name="isOver">Tells how the event has ended.</param>
    public void ShowHint(MapEventStorySlotConfig slot, bool isOver) =>
        hint.SetRawText(LumentaLocalization.TryGet(isOver && slot.end_hint_loc.Length > 0 ? slot.end_hint_loc : slot.hint_loc));
}
