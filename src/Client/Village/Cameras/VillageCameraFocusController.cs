using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Flies the camera to an object, holds it in view, and flies back to where it was.</summary>
/// <remarks>
/// Everything is reckoned in the target's own space, so the view goes along with what moves; when the target vanishes, the
/// camera flies home by itself.
/// </remarks>
public sealed class VillageCameraFocusController : View, IVillageCameraController
{
    private const string Idle = "IDLE";
    private const string Intro = "INTRO";
    private const string IntroBackend = "INTRO_BACKEND";
    private const string Focused = "FOCUSED";
    private const string BackOut = "BACKOUT";

    private const float NearlyThere = 0.8f;
    private const float There = 0.1f;
    private const float Home = 0.2f;
    private const float ReturnSeconds = 0.05f;

    private TransformPose lastPose;
    private Vector3 lastLookAt;
    private float lastFov;
    private Vector3 lookAt;
    private Vector3 place;
    private Routine? flight;
    private bool releaseWaits;

    public Camera VillageCamera { get; set; } = null!;

    public float FocusCameraFOV { get; set; } = 30;

    /// <summary>About how long a flight takes to cover most of its way.</summary>
    public float FocusDuration { get; set; } = 0.07f;

    /// <summary>Where the camera stands, seen from the target, in world units along the target's axes.</summary>
    public Vector3 FocusingDist { get; set; } = new(0, 0, 15);

    [NotAuthored]
    public SceneObject? Target { get; private set; }

    public string AniState { get; private set; } = Idle;

    public string GetControllerName() => IVillageCameraController.Focus;

    public void SetEnabled(bool flag) => Enabled = flag;

    public void OnDoubleTap(Vector2 pos)
    {
    }

    /// <remarks>Pages say so whenever they close, whether the camera has flown to them or not.</remarks>
    public override void OnMessage(IMessage message)
    {
        if (AniState is not (Idle or BackOut))
        {
            Release();
        }
    }

    public void MoveTo<T>(T target)
    {
        if (target is not SceneObject thing || AniState != Idle)
        {
            Engine.Log.Info($"[Camera Manager] : The camera isn focusing an object . FocusState.AniState = {AniState}");
            return;
        }

        Target = thing;
        releaseWaits = false;
        Transform camera = VillageCamera.Transform;
        (lastPose, lastFov) = (camera.WorldPose, VillageCamera.FieldOfView);
        place = thing.Transform.PointToLocal(camera.Position);
        lastLookAt = camera.Position + (camera.Forward * Vector3.Distance(camera.Position, thing.Transform.Position));
        lookAt = thing.Transform.PointToLocal(lastLookAt);
        AniState = Intro;
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_ON_FOCUS);
        AudioManager.Mediator<CameraAudioMediator>().Trigger(NotiConst.VILLAGE_CAMERA_ON_FOCUS);
        flight?.Stop();
        flight = StartRoutine(FlyIn(thing));
    }

    /// <summary>Flies back. A flight that has just begun refuses, and turns back as soon as the target is nearly reached.</summary>
    public void Release()
    {
        if (AniState is Focused or IntroBackend)
        {
            AniState = BackOut;
            AudioManager.Mediator<CameraAudioMediator>().Trigger(NotiConst.VILLAGE_CAMERA_RELEASE);
            flight?.Stop();
            flight = StartRoutine(FlyBack());
            return;
        }

        Engine.Log.Info($"[Camera Manager] : The camera isn't focusing any object . FocusState.AniState = {AniState}");
        releaseWaits = AniState == Intro;
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.VILLAGE_CAMERA_RELEASE);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        CameraManager?.RegistCameraController(this);
        Enabled = false;
    }

    /// <remarks>A flight ends with its object, as when the trials cover the village. Nobody sees the way back then.</remarks>
    protected override void OnDisabled()
    {
        if (AniState != Idle && !SceneObject.IsActive && !SceneObject.Dying && VillageCamera.Alive())
        {
            Target = null;
            ComeHome();
        }
    }

    private IEnumerator<Wait?> FlyIn(SceneObject target)
    {
        while (target.Alive() && !target.Dying)
        {
            float left = lookAt.Length() * target.Transform.WorldScale.Z;
            if (left < NearlyThere && AniState == Intro)
            {
                AniState = IntroBackend;
                facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_ON_FOCUSED);
            }

            if (left <= There)
            {
                AniState = Focused;
            }

            if (releaseWaits && AniState != Intro)
            {
                break;
            }

            place = Follow(place, FocusingDist / target.Transform.WorldScale.Z, FocusDuration);
            lookAt = Follow(lookAt, Vector3.Zero, FocusDuration);
            VillageCamera.FieldOfView = Follow(VillageCamera.FieldOfView, FocusCameraFOV, FocusDuration);
            Look(target.Transform.PointToWorld(place), target.Transform.PointToWorld(lookAt));
            yield return null;
        }

        AniState = Focused;
        Release();
    }

    private IEnumerator<Wait?> FlyBack()
    {
        Transform camera = VillageCamera.Transform;
        Vector3 from = camera.Position;
        Vector3 eyes = Target.Alive() ? Target.Transform.PointToWorld(lookAt) : from + (camera.Forward * Vector3.Distance(lastPose.Position, lastLookAt));
        Target = null;
        while (Vector3.Distance(eyes, lastLookAt) > Home || Vector3.Distance(from, lastPose.Position) > Home)
        {
            from = Follow(from, lastPose.Position, ReturnSeconds);
            eyes = Follow(eyes, lastLookAt, ReturnSeconds);
            VillageCamera.FieldOfView = Follow(VillageCamera.FieldOfView, lastFov, FocusDuration);
            Look(from, eyes);
            yield return null;
        }

        ComeHome();
    }

    private void ComeHome()
    {
        VillageCamera.Transform.WorldPose = lastPose;
        VillageCamera.FieldOfView = lastFov;
        AniState = Idle;
        CameraManager?.Free();
    }

    private void Look(Vector3 from, Vector3 at)
    {
        VillageCamera.Transform.Position = from;
        VillageCamera.Transform.LookAt(at);
    }

    private Vector3 Follow(Vector3 value, Vector3 target, float time) => SmoothDamp.FromRest(value, target, time, Engine.Time.FrameTime);

    private float Follow(float value, float target, float time) => SmoothDamp.FromRest(value, target, time, Engine.Time.FrameTime);
}
