using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Brings the island in focus to the middle of the screen while no sheet covers the lower half of it.</summary>
public sealed class TrialCameraRest : Base
{
    private const float Seconds = 0.6f;

    private Vector3 overSheet;
    private float free = 1;

    /// <summary>Where the camera is without a sheet. It begins where it looks over one.</summary>
    public Vector3 Free { get; set; }

    protected override void OnStart() => overSheet = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        bool isCovered = PageManager?.GetPopUpPageInfo(PageEnum.TRIAL_LEVEL_ENTRY) is not null;
        free = Blend.Towards(free, isCovered ? 0 : 1, Engine.Time.FrameTime / Seconds);
        Transform.LocalPosition = Blend.Lerp(overSheet, Free, Easing.Smooth.At(free));
    }
}
