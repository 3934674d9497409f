/*
 * Tells the shared globe view where sections lie and which is nearest to its focus. Both answers
 * come from the land marks of the sections in sectionGroup. Only open sections with a land mark
 * compete for nearest, and null means there are none.
 */
using Vantor;

namespace ZOLT;

/// <summary>The globe of the trials in the player's hand.</summary>
public sealed class TrialWorldView() : GlobeView<TrialWorldFocusData>(Names)
{
    /// <summary>
    /// Shared with TrialEventToggleBar, so both speak through the same messages.
    /// </summary>
    public static readonly GlobeMessages Names = new(
        NotiConst.TRIAL_REGISTER_LEVELS, NotiConst.TRIAL_FOCUS_CAMERA, NotiConst.TRIAL_FOCUS_CAMERA_START, NotiConst.TRIAL_FOCUS_CAMERA_FINISH,
        NotiConst.TRIAL_CAMERA_LOSE_FOCUS);

    public TrialSectionGroup sectionGroup { get; set; } = null!;

    protected override SceneObject Passengers => sectionGroup.SceneObject;

    protected override Transform? FindPlace(TrialWorldFocusData target)
    {
        // Null for an unknown id or a section without a land mark. Whether the section is locked
        // is not checked here.
        Transform? place = sectionGroup.sections.Find(section => section.SectionId == target.SectionId)?.GetGpsController()?.Transform;
        if (place is null)
        {
            Engine.Log.Error($"cannot focus to section {target.SectionId}");
        }

        return place;
    }

    /// <remarks>Heights do not count: a globe that was only tilted comes back to where it was.</remarks>
    protected override TrialWorldFocusData? GetNearestLevel() => sectionGroup.sections
        .Where(static section => section.CanFocus() && section.GetGpsController() is not null)
        .MinBy(section => ((section.GetGpsController()!.Transform.Position - FocusPosition) with { Y = 0 }).LengthSquared()) is { } nearest
            ? new TrialWorldFocusData(nearest.SectionId!)
            : null;
}
