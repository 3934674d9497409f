/*
 * Keeps a construction-time label centred on a building's screen position. Init has to run once
 * first: it stores the transform to follow, writes the text, moves the object under the canvas
 * root and schedules its destruction. OnLateUpdate then places the content anew from that stored
 * anchor.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A label that stays on a building for a few seconds and says how long its construction takes.</summary>
public sealed class BuildingUpgradingCountDownView : Base
{
    private const float Seconds = 5;

    private Transform? anchor;

    public Label duration { get; set; } = null!;

    /// <summary>The part that follows the building.</summary>
    public Placement content { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    public void Init(Transform building, string buildingId)
    {
        anchor = building;
        duration.SetRawText(TimeManager.GetTimeStr(DataManager.Buildings!.Get(buildingId)!.CostTime()));
        SceneObject.SetParent(PageManager!.Canvases!.CanvasRoot, keepWorldPose: false);
        SceneObject.SiblingIndex = 0;
        anim.SetTrigger("TimeCountOn");
        SceneObject.Destroy(Seconds);
    }

    protected override void OnLateUpdate()
    {
        // The anchor is null before Init, and the building or camera may be gone before the label
        // is; the content then stays where it was.
        if (anchor is not null && anchor.SceneObject.Alive() && CameraManager?.VillageCamera.OrNull() is { } camera)
        {
            Vector2 pixel = camera.WorldToScreen(anchor.Position).AsVector2();
            // Left and Top are a corner, so half the size comes off: a middle of 300 and a width
            // of 120 give Left 240.
            Vector2 middle = Engine.Part<CanvasSystem>().ToWidget(SceneObject.GetScript<Placement>()!, pixel);
            (content.Left, content.Top) = (middle.X - (content.Size.X / 2), middle.Y - (content.Size.Y / 2));
        }
    }
}
