using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows the reef from afar while the screen is held sideways: clearer water, quieter music, and a finger slides the view.</summary>
public sealed class VillageLandScapeController : View
{
    private const float MixSeconds = 0.5f;
    private const float FollowSeconds = 0.05f;
    private const float DragShare = 0.25f;
    private const float LeastStep = 0.1f;

    private Vector3 defaultCameraPos;
    private Vector3 targetCameraPos;

    public SceneObject LandScapeCamera { get; set; } = null!;

    /// <summary>Whatever is out of view rests, so it has to know which camera counts.</summary>
    public QLODManager? Sight { get; set; }

    /// <summary>Scenery that only this view has.</summary>
    public SceneObject? LandScapeView { get; set; }

    /// <summary>Upright, the fog is that of the hour.</summary>
    public FogSetting FogHorizontal { get; set; } = new();

    /// <summary>World units from where the camera starts.</summary>
    public float CameraRightRange { get; set; } = 20;

    public float CameraLeftRange { get; set; } = 200;

    public float xSpeed { get; set; } = 100;

    public override void OnMessage(IMessage message)
    {
        // The trials share the village's scene, and have a camera of their own.
        bool isOn = message.Body is DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight
            && SceneSwitchManager.GetCurrentScene() != SceneType.Trial;
        if (!isOn && !LandScapeCamera.Active)
        {
            return;
        }

        LandScapeCamera.Active = isOn;
        LandScapeView?.Active = isOn;
        LandScapeCamera.Transform.Position = defaultCameraPos;
        Engine.Part<VillageLighting>().Fog = isOn ? FogHorizontal : null;
        AudioManager.TransitionToSnapshot(isOn ? "SS_LAND_SCAPE" : "SS_UI_CLOSE", MixSeconds);

        // Hidden, it would still be drawn, and its buildings would take the taps.
        CameraManager?.VillageFreeController?.SetEnabled(!isOn);
        if (CameraManager?.VillageCamera.OrNull() is { } upright)
        {
            upright.Enabled = !isOn;
            Sight?.SetRefCamera(isOn ? LandScapeCamera.GetScript<Camera>()! : upright);
        }
    }

    /// <summary>A finger that goes right moves the camera to the left.</summary>
    public void SlideHorizontal(float deltaX)
    {
        Vector3 place = LandScapeCamera.Transform.Position;
        targetCameraPos = place with { X = Math.Clamp(place.X - deltaX, defaultCameraPos.X - CameraLeftRange, defaultCameraPos.X + CameraRightRange) };
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ORIENTATION_CHANGED);
        base.OnCreated();
        defaultCameraPos = targetCameraPos = LandScapeCamera.Transform.Position;
    }

    protected override void OnLateUpdate()
    {
        if (!LandScapeCamera.Active)
        {
            return;
        }

        if (CameraTouches.Drag(Engine).X * xSpeed * DragShare is var way and (> LeastStep or < -LeastStep))
        {
            SlideHorizontal(way);
        }

        LandScapeCamera.Transform.Position = SmoothDamp.FromRest(LandScapeCamera.Transform.Position, targetCameraPos, FollowSeconds, Engine.Time.FrameTime);
    }

    protected override void OnDestroyed()
    {
        if (Engine.Part<VillageLighting>() is { Fog: not null } lighting)
        {
            lighting.Fog = null;
        }

        base.OnDestroyed();
    }
}
