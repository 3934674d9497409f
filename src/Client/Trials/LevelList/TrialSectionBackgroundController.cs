using Vantor;

namespace ZOLT;

/// <summary>Where a section lies in the list, in units from the lower end.</summary>
public sealed record SectionBackgroundLocation(TrialBattleSectionConfig Section, float StartPosition, float EndPosition);

/// <summary>Shows behind the list the sea of the section that is in view. A new section pushes the one before away.</summary>
public sealed class TrialSectionBackgroundController : Base
{
    private readonly Dictionary<SectionBackgroundLocation, TrialSectionBackground> shown = [];
    private List<SectionBackgroundLocation> locations = [];
    private float listHeight;
    private string? nextSection;

    public TrialLevelListOverlayView _overlayView { get; set; } = null!;

    public ScrollArea _tScrollRect { get; set; } = null!;

    public Template Background { get; set; } = null!;

    public void Init(List<SectionBackgroundLocation> sections, float height, string? next) =>
        (locations, listHeight, nextSection) = (sections, height, next);

    public override void ManageLateUpdate()
    {
        float window = _tScrollRect.ViewLength;
        float low = listHeight - _tScrollRect.Offset - window;
        foreach (SectionBackgroundLocation location in locations)
        {
            bool isInView = low < location.EndPosition && low + window > location.StartPosition;
            if (!shown.TryGetValue(location, out TrialSectionBackground? background))
            {
                if (!isInView)
                {
                    continue;
                }

                background = Background.Copy(SceneObject).GetScript<TrialSectionBackground>()!;
                background.Show(location.Section, locations.IndexOf(location) / (float)Math.Max(1, locations.Count - 1));
                shown.Add(location, background);
            }

            background.SceneObject.Active = isInView;
            Placement place = background.SceneObject.GetScript<Placement>()!;
            place.Height = window;
            place.Bottom = Math.Clamp(low, location.StartPosition, MathF.Max(location.StartPosition, location.EndPosition - window)) - low;
            if (location.Section.Id == nextSection)
            {
                _overlayView.ToggleLevelInfo(isInView);
            }
        }
    }

    protected override void OnStart() => RegisterLateUpdateScript();
}
