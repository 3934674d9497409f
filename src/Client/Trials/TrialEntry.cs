/*
 * Opens the list of trials on a touch in the village, and turns a globe by the engine's clock.
 */
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Leads from the village to the list of all trials. Its sign shows while a next level waits.</summary>
public sealed class TrialEntry : Base
{
    public TouchEventListener _touchEventListener { get; set; } = null!;

    public SceneObject _icon { get; set; } = null!;

    protected override void OnStart()
    {
        _touchEventListener.onClick += OnClick;
        _icon.Active = TrialManager.GetNextLevel() is not null;
        (_icon.GetScript<TouchEventListener>() ?? _icon.AddScript<TouchEventListener>()).onClick += OnClick;
    }

    private void OnClick(TouchEventData data)
    {
        // A touch counts only in the village, once the camera's intro is over and while no
        // building is being edited; a null PutBuilding does not block it.
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && CameraManager.IntroFinish && PutBuilding is not { Editing: true })
        {
            PageManager?.PopUpPage(PageEnum.TRIAL_LEVEL_LIST, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }
    }
}

/// <summary>A globe that turns slowly by itself.</summary>
public sealed class TrialEntryGlobe : Script
{
    private const int Detail = 28;
    private const float Pace = 12;

    public float Radius { get; set; } = 4;

    protected override void OnCreated() => SceneObject.AddScript<GlobeBall>(ball => (ball.Radius, ball.Detail, ball.HasLands) = (Radius, Detail, true));

    /// <summary>
    /// The angle comes from the clock, not from adding up frames, so the frame rate does not change
    /// the pace: at 45 seconds -540 % 360 gives -180, and a full turn takes 30 seconds.
    /// </summary>
    protected override void OnUpdate() => Transform.LocalAngles = new System.Numerics.Vector3(12, (float)Engine.Time.Now * -Pace % 360, 0);
}
