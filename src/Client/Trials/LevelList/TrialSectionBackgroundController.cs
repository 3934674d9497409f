using Vantor;

namespace ZOLT;

/// <summary>Where a section lies in the list, in units from the lower end.</summary>
public sealed record SectionBackgroundLocation(string SectionId, float StartPosition, float EndPosition, Template? BgPrefab)
{
    /// <summary>Made when the section first comes into view.</summary>
    public Placement? BgRect { get; set; }
}

/// <summary>Shows each section's background behind its stretch of the list. It glides more slowly than the rows, as if it lay deeper.</summary>
public sealed class TrialSectionBackgroundController : Base
{
    /// <summary>A background is so many times as high as the window, unless its section is shorter.</summary>
    private const float Oversize = 1.3f;

    private List<SectionBackgroundLocation> bgDatas = [];
    private float fullHeight;
    private string? nextSection;

    public TrialLevelListOverlayView _overlayView { get; set; } = null!;

    public ScrollArea _tScrollRect { get; set; } = null!;

    public void Init(List<SectionBackgroundLocation> locations, float listHeight) => (bgDatas, fullHeight) = (locations, listHeight);

    public override void ManageLateUpdate()
    {
        float window = _tScrollRect.ViewLength;
        float low = Math.Clamp(fullHeight - _tScrollRect.Offset - window, 0, MathF.Max(0, fullHeight - window));
        foreach (SectionBackgroundLocation location in bgDatas)
        {
            bool isInView = low < location.EndPosition && low + window > location.StartPosition;
            if (isInView && (location.BgRect ??= location.BgPrefab?.Copy(SceneObject).GetScript<Placement>()) is { } place)
            {
                float height = MathF.Min(window * Oversize, location.EndPosition - location.StartPosition);
                float share = Math.Clamp((low - location.StartPosition) / MathF.Max(1, location.EndPosition - window - location.StartPosition), 0, 1);
                (place.Height, place.Bottom) = (height + 1, float.Lerp(location.StartPosition, location.EndPosition - height, share) - low);
            }

            location.BgRect?.SceneObject.Active = isInView;
            if (location.SectionId == nextSection)
            {
                _overlayView.ToggleLevelInfo(isInView);
            }
        }
    }

    protected override void OnStart()
    {
        nextSection = TrialManager.GetNextLevel()?.Section;
        RegisterLateUpdateScript();
    }
}
