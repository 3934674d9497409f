/*
 * Turns drags, pinches, double taps and messages into targets for height, path place and zoom,
 * which OnLateUpdate then eases the scene towards. Slides and the spring back write y and
 * CamPathProgress, zoom writes desiredZ, and UpdateCameraPosition and SetZoom carry them out. A
 * pinch, MoveToVertical and MoveToHorizontal skip the easing. OnStart has to come first, because
 * ResetCameraPosition takes the height, z and view that later frames are measured against. The
 * zoom also sets the vertical limits and how far a drag carries, so a change to zoomRate reaches
 * those too.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// A free camera on rails: a drag raises its object, the rig, or carries the camera along paths round the reef, one way at a time.
/// A pinch narrows the view. Left near an end of its way, it springs back.
/// </summary>
public sealed class VillageCameraFreeController : View, IVillageCameraController
{
    private const float ZoomSeconds = 0.05f;
    private const float FullZoom = 1000;
    private const float LandscapeZoom = -600;
    private const float ZoomedIn = 0.85f;
    private const float LeastStep = 0.1f;
    private const float LostWhenFar = 0.2f;

    /// <summary>
    /// Read from the camera's world z at the start, then kept as a mere number: SetZoom turns it
    /// into a field of view and leaves the camera's position alone.
    /// </summary>
    private float z;
    private float desiredZ;
    /// <summary>
    /// The height the rig is heading for; Transform.Position.Y is where it is now. CamPathProgress
    /// and followProgress are the same pair for the paths.
    /// </summary>
    private float y;
    private float delayedY;
    private float followProgress = 0.5f;
    private float defaultZoomOffset;
    private float defaultFOV;
    private float defaultYpos;
    private bool isLandscape;
    private bool isDragging;
    /// <summary>
    /// Set per axis by SpringBack and cleared by Ease on arrival; meanwhile the elastic time
    /// replaces the smooth one.
    /// </summary>
    private (bool X, bool Y) isElasticing;

    public Camera VillageCamera { get; set; } = null!;

    public FreeCameraPathHandler? FreeHorizontalHandler { get; set; }

    /// <summary>Degrees of view for each unit of zoom.</summary>
    public float CameraFOVFactor { get; set; } = 50;

    /// <summary>The least and the most degrees that the zoom adds to the view.</summary>
    public Vector2 FOVOffSetRange { get; set; } = new(-30, 500);

    /// <summary>The zoom's scale, from far to near. The camera's own z at the start is its first value.</summary>
    public float minZ { get; set; } = -600;

    public float maxZ { get; set; } = -100;

    /// <summary>The part of it that the player may use.</summary>
    public float minControlZ { get; set; } = -450;

    public float maxControlZ { get; set; } = -100;

    public float zSpeed { get; set; } = 100;

    public float minYBase { get; set; } = -270;

    public float maxYBase { get; set; }

    public float ySpeed { get; set; } = 40;

    public float minXBase { get; set; } = -100;

    public float maxXBase { get; set; } = 100;

    public float xSpeed { get; set; } = 40;

    /// <summary>Share at each end of a way from which the camera springs back.</summary>
    public float EdgeElasticRange { get; set; } = 0.1f;

    public float VirticalElasticTime { get; set; } = 0.05f;

    public float HorizontalElasticTime { get; set; } = 0.05f;

    public float VirticalSmoothTime { get; set; } = 0.05f;

    public float HorizontalSmoothTime { get; set; } = 0.05f;

    /// <summary>The camera looks at a point so far ahead, whose height lags behind: the farther, the less it tilts.</summary>
    public float VerticalDelayFocalLength { get; set; } = 50;

    public float VerticalDelaySpeed { get; set; } = 2;

    public float VerticalDelayFocusSpeed { get; set; } = 0.07f;

    /// <summary>Of the sound beside it, which a quick drag plays.</summary>
    public Spread SoundPitch { get; set; } = 1;

    public Spread SoundVolume { get; set; } = 1;

    /// <summary>Where on its paths the camera wants to be, from 0 to 1.</summary>
    public float CamPathProgress { get; private set; } = 0.5f;

    /// <summary>1 nearest, 0 farthest.</summary>
    public float zoomRate => MathF.Abs((z - minZ) / (maxZ - minZ));

    /// <summary>
    /// 0.28 nearest, 1.28 farthest. Drags are scaled by it as well as the view, so the same finger
    /// way carries over four times as far when zoomed out.
    /// </summary>
    private float ZoomOffset => 1.28f - (zoomRate * zoomRate);

    private float MinY => MathF.Truncate(minYBase + LostHeight);

    private float MaxY => MathF.Truncate(maxYBase - LostHeight);

    /// <summary>
    /// Taken off both ends of the height range. With the defaults it is 0 nearest, leaving -270 to
    /// 0, and 270 * 0.2 = 54 farthest, leaving -216 to -54.
    /// </summary>
    private float LostHeight => (maxYBase - minYBase) * LostWhenFar * (1 - zoomRate);

    public string GetControllerName() => IVillageCameraController.Free;

    public void SetEnabled(bool flag) => Enabled = flag;

    public void Release() => Engine.Log.Info("[Camera Manager] : The camera is in free control state. Nothing can be released");

    public void MoveTo<T>(T target) => Engine.Log.Debug($"A camera on rails cannot fly to {target}.");

    public void OnDoubleTap(Vector2 pos)
    {
        if (IsRunning && PageManager?.IsAnyPageShowed() != true)
        {
            // The step is larger than the whole control range, so the clamp in zoom lands on one
            // of its ends. By default a z above -175 goes out to -450, any other in to -100.
            zoom(zoomRate > ZoomedIn ? -FullZoom : FullZoom);
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case DeviceOrientation.Portrait:
                isLandscape = false;
                break;
            // The flag lets only the first landscape message act until portrait comes again;
            // turning from one landscape side to the other changes nothing.
            case DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight when Enabled && !isLandscape:
                zoom(LandscapeZoom);
                MoveToVertical(defaultYpos);
                MoveToHorizontal(0);
                isLandscape = true;
                break;
            case float way:
                SlideVertical(way);
                break;
        }
    }

    /// <summary>
    /// Counts from the present z, not from the last target, so calls within one frame replace each
    /// other instead of adding up.
    /// </summary>
    public void zoom(float deltaZoom) => desiredZ = Math.Clamp(z + deltaZoom, minControlZ, maxControlZ);

    public void SlideVertical(float deltaY)
    {
        Rustle(MathF.Abs(deltaY) > 1.5f);
        // The limits are those of the present zoom. Zooming out narrows them without touching y,
        // which is brought inside by the next slide or spring back.
        y = Math.Clamp(y + deltaY, MinY, MaxY);
    }

    public void SlideHorizontal(float deltaX)
    {
        Rustle(MathF.Abs(deltaX) > 1.6f);
        // Converted to units, moved and converted back: with bounds of -100 and 100, a step of 10
        // from 0.5 gives 0.55.
        CamPathProgress = Blend.Part(minXBase, maxXBase, float.Lerp(minXBase, maxXBase, CamPathProgress) + deltaX);
    }

    /// <summary>Puts the rig at a height, without a way.</summary>
    public void MoveToVertical(float targetY)
    {
        y = targetY;
        // Target, looked-at height and rig must agree, or the next frames would glide or tilt.
        delayedY = targetY;
        isElasticing.Y = false;
        Transform.Position = Transform.Position with { Y = targetY };
    }

    public void MoveToHorizontal(float targetX)
    {
        isElasticing.X = false;
        CamPathProgress = followProgress = minXBase == maxXBase ? 0.5f : Blend.Part(minXBase, maxXBase, targetX);
        FreeHorizontalHandler?.Seek(float.Lerp(0.5f - (zoomRate / 2), 0.5f + (zoomRate / 2), CamPathProgress));
    }

    /// <summary>Takes the present height and view for those of the start, in the middle of the paths.</summary>
    public void ResetCameraPosition()
    {
        defaultFOV = VillageCamera.FieldOfView;
        CamPathProgress = followProgress = 0.5f;
        y = delayedY = Transform.Position.Y;
        z = desiredZ = VillageCamera.Transform.Position.Z;
        FreeHorizontalHandler?.Seek(followProgress);
        // Needs z from above, since ZoomOffset is worked out from it. The view thus starts with no
        // change from defaultFOV.
        defaultZoomOffset = ZoomOffset;
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.PAN_CAMERA, NotiConst.ORIENTATION_CHANGED]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        defaultYpos = Transform.Position.Y;
        ResetCameraPosition();
        CameraManager?.RegistCameraController(this);
        CameraManager?.RegistCamera(VillageCamera);
    }

    protected override void OnLateUpdate()
    {
        bool wasDragging = isDragging;
        // Updated before the pinch returns, so lifting the fingers after a pinch also springs
        // back.
        isDragging = Engine.Input.Touches.Count > 0;
        if (CameraTouches.Spread(Engine) is var spread and not 0)
        {
            zoom(spread * zSpeed);
            SetZoom(desiredZ);
            return;
        }

        if (CameraTouches.IsFree(this))
        {
            Pan(CameraTouches.Drag(Engine) * ZoomOffset * new Vector2(xSpeed * 0.5f, ySpeed * -0.125f));
        }
        else if (wasDragging && !isDragging)
        {
            SpringBack();
        }

        UpdateCameraPosition(Engine.Time.FrameTime);
        SetZoom(SmoothDamp.FromRest(z, desiredZ, ZoomSeconds, Engine.Time.FrameTime));
    }

    private void Pan(Vector2 way)
    {
        Vector2 length = Vector2.Abs(way);
        // The longer way wins and a tie goes to the vertical. The least step is measured after
        // scaling by speed and zoom.
        if (length.Y >= length.X && length.Y >= LeastStep)
        {
            SlideVertical(way.Y);
        }
        else if (length.X >= LeastStep)
        {
            SlideHorizontal(way.X);
        }
    }

    private void SpringBack()
    {
        float margin = (MaxY - MinY) * EdgeElasticRange;
        float progress = Math.Clamp(CamPathProgress, EdgeElasticRange, 1 - EdgeElasticRange);
        // Compared before CamPathProgress is overwritten, as only a changed place needs the
        // sideways spring. Just the targets move here; the easing follows in UpdateCameraPosition.
        isElasticing = (progress != CamPathProgress, true);
        (CamPathProgress, y) = (progress, Math.Clamp(y, MinY + margin, MaxY - margin));
    }

    private void UpdateCameraPosition(float seconds)
    {
        float height = Ease(Transform.Position.Y, y, 0.01f, ref isElasticing.Y, VirticalElasticTime, VirticalSmoothTime);
        Transform.Position = Transform.Position with { Y = height };
        followProgress = Ease(followProgress, CamPathProgress, 0.001f, ref isElasticing.X, HorizontalElasticTime, HorizontalSmoothTime);
        FreeHorizontalHandler?.Seek(followProgress);

        // While the rig moves, the gap between this and its height tilts the view; once both reach
        // y the view is level with the parent's forward again.
        delayedY = SmoothDamp.FromRest(delayedY, y, VerticalDelayFocusSpeed, seconds);
        Transform eye = VillageCamera.Transform;
        Vector3 ahead = (VillageCamera.SceneObject.Parent?.Transform.Forward ?? Vector3.UnitZ) * VerticalDelayFocalLength;
        eye.Rotation = Blend.Lerp(eye.Rotation, Angles.LookRotation(ahead + (Vector3.UnitY * (delayedY - height))), VerticalDelaySpeed);
    }

    private float Ease(float value, float target, float near, ref bool isElastic, float elasticTime, float smoothTime)
    {
        if (MathF.Abs(value - target) > near)
        {
            return SmoothDamp.FromRest(value, target, isElastic ? elasticTime : smoothTime, Engine.Time.FrameTime);
        }

        // Landing exactly on the target ends the glide, and the next move uses the smooth time
        // again.
        isElastic = false;
        return target;
    }

    private void SetZoom(float value)
    {
        z = value;
        // Relative to the start: beginning farthest and zooming fully in gives 50 * (0.28 - 1.28)
        // = -50 degrees, held at -30 by the default range.
        VillageCamera.FieldOfView = defaultFOV + Math.Clamp(CameraFOVFactor * (ZoomOffset - defaultZoomOffset), FOVOffSetRange.X, FOVOffSetRange.Y);
    }

    private void Rustle(bool isQuick)
    {
        // A sound still playing is left to finish, so a long quick drag doesn't restart it in each
        // frame.
        if (isQuick && SceneObject.GetScript<SoundSource>() is { IsPlaying: false } sound)
        {
            (sound.Pitch, sound.Volume) = (SoundPitch.Pick(Engine.Random), SoundVolume.Pick(Engine.Random));
            sound.Play();
        }
    }
}
