/*
 * Extends the shared toggle bar with the trials' message names, a list of open sections to step
 * through and two looks. The sections are looked up afresh through the TrialEarthObjectTraffic on
 * the "SceneInit" object, while a style message switches between the battle and farm parts.
 */
using Vantor;

namespace ZOLT;

/// <summary>Steps the globe of the trials through the open sections.</summary>
public sealed class TrialEventToggleBar() : GlobeToggleBar<TrialWorldFocusData>(
    TrialWorldView.Names, NotiConst.TRIAL_FOCUS_CAMERA_DIRECTION, NotiConst.TRIAL_REFRESH_AREA_VIEW)
{
    /// <summary>Over which page the bar lies.</summary>
    public enum UIStyle
    {
        Battle = 0,
        Farm = 1,
    }

    public List<SceneObject> styleBattle { get; } = [];

    public List<SceneObject> styleFarm { get; } = [];

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message is { Name: NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE, Body: UIStyle style })
        {
            styleBattle.ForEach(part => part.Active = style == UIStyle.Battle);
            styleFarm.ForEach(part => part.Active = style == UIStyle.Farm);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE);
        base.OnCreated();
    }

    protected override List<TrialWorldFocusData> FindTargets(ref TrialWorldFocusData? current)
    {
        // Stays -1 when the object or its script is not found. ElementAtOrDefault then gives null,
        // as it does when the focused section is not in the list.
        int place = -1;
        List<TrialWorldFocusData> targets =
            Engine.Objects.Find("SceneInit")?.GetScript<TrialEarthObjectTraffic>()?.SortForcusDataWithGPS(out place) ?? [];
        current = targets.ElementAtOrDefault(place);
        return targets;
    }
}
