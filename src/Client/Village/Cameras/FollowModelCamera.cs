using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A camera that the player drags and zooms over the colliders tagged "CameraArea", always looking one way.</summary>
/// <remarks>
/// Those colliders are its only border: a step that would look past them, or at a "CameraAreaBlocker" first, is undone.
/// </remarks>
public abstract class FollowModelCamera : View, IVillageCameraController
{
    public const string CameraCollisionTag = "CameraArea";
    public const string CameraCollisionBlockerTag = "CameraAreaBlocker";

    private const float SlowestGlide = 0.5f;
    private const float GlideLoss = 6;
    private const float ZoomPace = 10;
    private const float SlideLockSeconds = 0.1f;
    private const float FlightSeconds = 0.2f;
    private const float Arrived = 0.1f;
    private const float TargetRunUp = 100;

    private readonly List<RayHit> hits = [];
    private FreeCameraState idleState = null!;
    private FreeCameraStateSlide slideState = null!;
    private FreeCameraState slideBoaderState = null!;
    private FreeCameraState zoomState = null!;
    private FreeCameraState currentState = null!;
    private Vector3 logicPosition;
    private Quaternion logicRotation;
    private float zDefaultOffset;
    private float zTarget;
    private float fov;
    private float xCurrent;
    private float yCurrent;
    private Vector2 zoomCenter;
    private bool slideLock;
    private Routine? slideLockRoutine;
    private Routine? flight;

    public Camera camera { get; set; } = null!;

    /// <summary>Within this share of the screen from its edge, a dragged building scrolls the view.</summary>
    public float ForceMoveBorder { get; set; } = 0.1f;

    /// <summary>World units a frame.</summary>
    public float ForceMoveSpeed { get; set; } = 0.5f;

    public float BuildingBorder { get; set; } = 0.2f;

    /// <summary>A flight to a place is under way: fingers wait.</summary>
    public bool zoomingCamera { get; private set; }

    /// <summary>How much farther away the camera is than at its start.</summary>
    [NotAuthored]
    public float ZCurrent { get; protected set; }

    public abstract FreeCameraSetting Setting { get; }

    /// <summary>From the point looked at to the camera.</summary>
    public float Distance => ZCurrent + zDefaultOffset;

    /// <summary>World units that a pixel covers at the point looked at.</summary>
    public float UnitsPerPixel => 2 * Distance * MathF.Tan(float.DegreesToRadians(fov / 2)) / camera.PixelSize.Y;

    /// <summary>The point looked at since the last placement.</summary>
    protected Vector3 CollisionPos { get; private set; }

    protected Vector3 DefaultCollisionPos { get; private set; }

    public string GetControllerName() => IVillageCameraController.Free;

    public void Release() => Engine.Log.Info("[Camera Manager] : The camera is in free control state. Nothing can be released");

    public void SetEnabled(bool flag) => Enabled = flag;

    public virtual void OnDoubleTap(Vector2 pos)
    {
    }

    /// <summary>0 at the nearest zoom, 1 at the farthest.</summary>
    public float GetZRate() => (ZCurrent - Setting.zMin) / (Setting.zMax - Setting.zMin);

    /// <summary>Flies to where a <see cref="VillageFocusCameraData"/> says.</summary>
    public void MoveTo<T>(T target)
    {
        if (target is not VillageFocusCameraData data || !data.TargetObj.Alive())
        {
            Engine.Log.Debug($"The free camera cannot fly to {target}.");
            return;
        }

        Vector3 forward = Vector3.Transform(Vector3.UnitZ, logicRotation);
        Ray toTarget = new(data.TargetObj.Transform.Position - (forward * TargetRunUp), forward);
        if (!Look(new Ray(logicPosition, forward), out Vector3? start) || !Look(toTarget, out Vector3? end))
        {
            Engine.Log.Info("cannot focus!");
        }
        else if (end is { } point)
        {
            Fly(start ?? CollisionPos, point + new Vector3(data.OffsetX, data.OffsetY, data.OffsetZ), Blend.Lerp(Setting.zMin, Setting.zMax, data.ZPercent));
        }
    }

    /// <summary>Flies to what is seen at a place of the screen, as near as may be.</summary>
    public void FocusToPosition(Vector2 screenPoint)
    {
        Ray ahead = new(logicPosition, Vector3.Transform(Vector3.UnitZ, logicRotation));
        if (!Look(ahead, out Vector3? start) || !Look(camera.ScreenRay(screenPoint), out Vector3? end))
        {
            Engine.Log.Info("cannot focus!");
        }
        else if (end is { } point)
        {
            Fly(start ?? CollisionPos, point, Setting.zMin);
        }
        else
        {
            Engine.Log.Info("no focus position!");
            zTarget = Setting.zMin;
        }
    }

    /// <summary>Moves the scene to the right by world units; false at the border.</summary>
    public bool SlideHorizontal(float deltaX) => Slide(-deltaX * Vector3.UnitX);

    /// <summary>Moves the scene up by world units; false at the border.</summary>
    public bool SlideVertical(float deltaY) => Slide(-deltaY * Vector3.UnitY);

    public void zoom(float deltaZoom, Vector2 center)
    {
        zTarget = Math.Clamp(ZCurrent + deltaZoom, Setting.zMin, Setting.zMax);
        zoomCenter = center;
    }

    public override void ManageLateUpdate()
    {
        if (zoomingCamera)
        {
            return;
        }

        ChooseState();
        currentState.Update();
        if (currentState == idleState)
        {
            xCurrent = Glide(xCurrent, SlideHorizontal);
            yCurrent = Glide(yCurrent, SlideVertical);
        }

        EaseZoom();
    }

    /// <summary>The finger has moved by so many world units.</summary>
    internal void Drag(Vector2 way)
    {
        (xCurrent, yCurrent) = (way.X, way.Y);
        SlideHorizontal(xCurrent);
        SlideVertical(yCurrent);
    }

    /// <remarks>A flight ends with its object, as when the trials cover the village, and must not hold the fingers off afterwards.</remarks>
    protected override void OnDisabled() => zoomingCamera &= SceneObject.IsActive;

    protected override void OnStart()
    {
        TakePose();
        (idleState, slideState) = (new FreeCameraStateIdle(this), new FreeCameraStateSlide(this));
        (slideBoaderState, zoomState) = (new FreeCameraStateSlideBoader(this), new FreeCameraStateZoom(this));
        currentState = idleState;
        RegisterUpdateScript();
        RegisterLateUpdateScript();
    }

    protected virtual void Init()
    {
        TakePose();
        UpdateCamera(initzDefault: true);
        currentState = idleState;
        zTarget = ZCurrent;
    }

    /// <summary>Finds the point looked at and stands back from it.</summary>
    /// <param name="initzDefault">Takes the present distance as that of the start and moves nothing.</param>
    protected virtual bool UpdateCamera(bool initzDefault)
    {
        if (!Look(new Ray(logicPosition, Vector3.Transform(Vector3.UnitZ, logicRotation)), out Vector3? found) || found is not { } point)
        {
            return false;
        }

        if (initzDefault)
        {
            zDefaultOffset = Vector3.Distance(point, logicPosition) - ZCurrent;
            CollisionPos = DefaultCollisionPos = point;
        }
        else
        {
            UpdateCameraInternal(point);
        }

        return true;
    }

    /// <summary>Looks at a point from the present distance.</summary>
    protected virtual void UpdateCameraInternal(Vector3 point)
    {
        logicPosition = point - (Vector3.Transform(Vector3.UnitZ, logicRotation) * Distance);
        (camera.Transform.Position, camera.Transform.Rotation) = (logicPosition, logicRotation);
        CollisionPos = point;
    }

    protected void StopMoving()
    {
        flight?.Stop();
        zoomingCamera = false;
        zTarget = 0;
        ZCurrent = 0;
        xCurrent = 0;
        yCurrent = 0;
    }

    protected void ZoomTo(float offset) => zTarget = offset;

    private void TakePose() => (logicPosition, logicRotation, fov) = (camera.Transform.Position, camera.Transform.Rotation, camera.FieldOfView);

    private void ChooseState()
    {
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        PutBuilding? placement = PutBuilding;
        FreeCameraState last = currentState;
        if (touches.Count == 1 && placement is { Dragging: true, DraggedPlace: not null })
        {
            currentState = slideBoaderState;
        }
        else if (touches.Count == 2)
        {
            currentState = zoomState;
            slideLockRoutine?.Stop();
            slideLock = true;
            slideLockRoutine = StartRoutine(DelayFunc(SlideLockSeconds, () => slideLock = false));
        }
        else if (placement is { Dragging: true } or { Decorating: true } || Engine.Input.IsOverUi || slideLock
            || touches.Count != 1 || touches[0].IsOver)
        {
            currentState = idleState;
        }
        else
        {
            currentState = slideState;
            if (last != slideState)
            {
                slideState.Restart();
            }
        }
    }

    private float Glide(float speed, Func<float, bool> slide) =>
        MathF.Abs(speed) > SlowestGlide && slide(speed) ? Blend.Lerp(0, speed, 1 - (GlideLoss * Engine.Time.FrameTime)) : 0;

    private void EaseZoom()
    {
        if (MathF.Abs(zTarget - ZCurrent) < 0.0001f)
        {
            ZCurrent = zTarget;
            return;
        }

        float old = ZCurrent;
        ZCurrent = Blend.Lerp(old, zTarget, ZoomPace * Engine.Time.FrameTime);

        // What lies under the fingers stays there.
        Vector2 size = camera.PixelSize;
        Vector2 center = ((zoomCenter / size) - new Vector2(0.5f)) * 2;
        if (MathF.Abs(center.X) < 1 && MathF.Abs(center.Y) < 1)
        {
            float half = float.DegreesToRadians(fov / 2);
            SlideVertical((ZCurrent - old) * MathF.Tan(center.Y * half));
            SlideHorizontal((ZCurrent - old) * MathF.Tan(center.X * half) * size.X / size.Y);
        }

        UpdateCamera(initzDefault: false);
    }

    private bool Slide(Vector3 way)
    {
        Vector3 before = logicPosition;
        logicPosition += Vector3.Transform(way, logicRotation);
        if (UpdateCamera(initzDefault: false))
        {
            return true;
        }

        logicPosition = before;
        return false;
    }

    /// <summary>The nearest point of the camera's area along a ray, if there is one; false when something blocks the view.</summary>
    private bool Look(Ray ray, out Vector3? point)
    {
        Engine.Part<ColliderWorld>().Meet(ray, hits);
        point = null;
        foreach (RayHit hit in hits)
        {
            switch (hit.SceneObject.Tag)
            {
                case CameraCollisionBlockerTag:
                    return false;
                case CameraCollisionTag:
                    point = hit.Point;
                    return true;
            }
        }

        return true;
    }

    private void Fly(Vector3 from, Vector3 to, float zEnd)
    {
        flight?.Stop();
        flight = StartRoutine(FlyRoutine(from, to, Math.Clamp(zEnd, Setting.zMin, Setting.zMax)));
    }

    private IEnumerator<Wait?> FlyRoutine(Vector3 point, Vector3 end, float zEnd)
    {
        zoomingCamera = true;
        Vector3 speed = default;
        float zSpeed = 0;
        while (Vector3.Distance(point, end) > Arrived || MathF.Abs(ZCurrent - zEnd) > Arrived)
        {
            point = SmoothDamp.Step(point, end, ref speed, FlightSeconds, Engine.Time.FrameTime);
            ZCurrent = SmoothDamp.Step(ZCurrent, zEnd, ref zSpeed, FlightSeconds, Engine.Time.FrameTime);
            UpdateCameraInternal(point);
            yield return null;
        }

        (ZCurrent, zTarget) = (zEnd, zEnd);
        UpdateCameraInternal(end);
        zoomingCamera = false;
    }
}
