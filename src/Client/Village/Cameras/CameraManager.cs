using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Decides who moves the village's camera: the player, or a flight to something and back.</summary>
[ManagerKey(ManagerName.CameraManager)]
public sealed class CameraManager : Manager
{
    public const string VILLAGE_CAM_STATE_FREE = "VILLAGE_CAM_STATE_FREE";
    public const string VILLAGE_CAM_STATE_FOCUS = "VILLAGE_CAM_STATE_FOCUS";

    private const float FocusDelay = 0.3f;

    private SceneObject? tempView;

    /// <summary>The dive from the surface is over; until then nothing in the village takes touches.</summary>
    public static bool IntroFinish
    {
        get => GameEngine.Current.Part<VillageMemory>().IntroFinish;
        set => GameEngine.Current.Part<VillageMemory>().IntroFinish = value;
    }

    /// <summary>Looks at the village; rays of touches start here.</summary>
    public Camera? VillageCamera { get; private set; }

    public IVillageCameraController? VillageFreeController { get; private set; }

    public IVillageCameraController? ViilageFocusController { get; private set; }

    public IVillageCamState<SceneObject> CamState { get; private set; } = null!;

    /// <summary>How far the player may zoom.</summary>
    public FreeCameraSetting FreeCameraSetting { get; set; } = new();

    /// <summary>Controllers report here when they start.</summary>
    public void RegistCameraController(IVillageCameraController controller)
    {
        switch (controller.GetControllerName())
        {
            case IVillageCameraController.Free:
                VillageFreeController = controller;
                break;
            case IVillageCameraController.Focus:
                ViilageFocusController = controller;
                break;
        }
    }

    public void RegistCamera(Camera camera) => VillageCamera = camera;

    /// <summary>Asks for a flight to an object. It begins a moment later; touches rest for a second.</summary>
    public void Focus(SceneObject target)
    {
        if (!IntroFinish)
        {
            Engine.Log.Info("is playing camera intro!");
            return;
        }

        tempView = target;
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_LOGIC_ON_FOCUS);
        StartRoutine(DelayFunc(FocusDelay, FocusTarget));
    }

    /// <summary>Hands the camera back to the player.</summary>
    public void Free() => CamState.Free();

    public void SwitchCamState(string stateName)
    {
        if (CamState.GetStateName() == stateName)
        {
            Engine.Log.Info($"[Camera Manager] Request to switch current cam state {stateName}");
            return;
        }

        CamState = stateName switch
        {
            VILLAGE_CAM_STATE_FREE => new VillageCamStateFree(this),
            VILLAGE_CAM_STATE_FOCUS => new VillageCamStateFocus(this),
            _ => CamState,
        };
    }

    public void OnDoubleTap(Vector2 pos)
    {
        if (PageManager?.IsAnyPageShowed() != true && SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE
            && VillageFreeController is Script { IsRunning: true })
        {
            VillageFreeController.OnDoubleTap(pos);
        }
    }

    public override void ManageUpdate()
    {
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i] is { Phase: TouchPhase.Began, TapCount: 2 })
            {
                OnDoubleTap(touches[i].Position);
            }
        }
    }

    protected override void OnCreated() => CamState = new VillageCamStateFree(this);

    protected override void OnStart() => RegisterUpdateScript();

    private void FocusTarget()
    {
        if (tempView.Alive() && tempView.IsActive)
        {
            CamState.Focus(tempView);
        }
    }
}
