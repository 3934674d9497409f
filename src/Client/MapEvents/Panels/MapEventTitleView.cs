using Vantor;

namespace ZOLT;

/// <summary>Names an event and tells its story.</summary>
public sealed class MapEventTitleView : Base
{
    public ITextWidget title { get; set; } = null!;

    public ITextWidget hint { get; set; } = null!;

    public IconView icon { get; set; } = null!;

    public AreaBackground bg { get; set; } = null!;

    /// <param name="isOver">Tells how the event has ended.</param>
    public void Init(MapEventInstance e, bool isOver)
    {
        MapEventStorySlotConfig slot = e.StorySlotConfig;
        title.SetRawText(LumentaLocalization.TryGet(slot.name_loc));
        hint.SetRawText(LumentaLocalization.TryGet(isOver && slot.end_hint_loc.Length > 0 ? slot.end_hint_loc : slot.hint_loc));
        icon.Icon = $"story-{e.StoryConfig.story_icon}";
        bg.Show(e.Point?.AreaId ?? 0);
    }
}
