using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The village's camera in the player's hand, after the dive from the surface.</summary>
public sealed class VillageFreeCamera : FollowModelCamera
{
    private const float HalfZoom = 0.5f;
    private const float Hurry = 4;

    private int villageModeCullingMask;
    private bool isDiving;
    private bool inEditMode;

    /// <summary>Plays when the village opens for the first time in a game; without a path the village is open at once.</summary>
    public PathMover? introAnim { get; set; }

    /// <summary>Shows the building that is being moved.</summary>
    public Camera? selectedBuildingCamera { get; set; }

    /// <summary>One bit for each layer that is seen while the village is rearranged.</summary>
    public int m_EditModeCullingMask { get; set; } = 1;

    public override FreeCameraSetting Setting => CameraManager!.FreeCameraSetting;

    private VillageMemory Memory => Engine.Part<VillageMemory>();

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.RESET_CAMERA:
                StopMoving();
                UpdateCameraInternal(Memory.DefaultPoint);
                break;
            case NotiConst.EDIT_MODE_START:
                camera.LayerMask = m_EditModeCullingMask;
                inEditMode = true;
                FlattenView();
                break;
            case NotiConst.EDIT_MODE_END:
                camera.LayerMask = villageModeCullingMask;
                inEditMode = false;
                FlattenView();
                break;
        }
    }

    /// <summary>Looks at a point of the camera's area at once.</summary>
    public void JumpTo(Vector3 point) => UpdateCameraInternal(point);

    public override void OnDoubleTap(Vector2 pos)
    {
        if (!IsRunning || !CameraManager.IntroFinish || PageManager?.IsAnyPageShowed() == true || Engine.Input.IsOverUi || zoomingCamera
            || PutBuilding is { Editing: true })
        {
            return;
        }

        if (GetZRate() > HalfZoom)
        {
            FocusToPosition(pos);
        }
        else
        {
            ZoomTo(Setting.zMax);
        }
    }

    public override void ManageLateUpdate()
    {
        if (CameraManager.IntroFinish && PageManager is { Inited: true } pages && !IsCovered(pages))
        {
            base.ManageLateUpdate();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.RESET_CAMERA, NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END]);
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        // Another camera may have looked at the globe of the trials meanwhile.
        CameraManager?.RegistCamera(camera);
        if (isDiving)
        {
            StartRoutine(DelayFunc(0, EndIntro));
        }
        else if (CameraManager.IntroFinish)
        {
            TellScene();
        }
    }

    /// <remarks>Who leaves during the dive, as for a battle, finds the village open when they return.</remarks>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (isDiving)
        {
            introAnim.OrNull()?.Pause();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        villageModeCullingMask = camera.LayerMask;
        CameraManager?.RegistCameraController(this);
        CameraManager?.RegistCamera(camera);
        if (CameraManager.IntroFinish || !introAnim.Alive())
        {
            Init();
            return;
        }

        isDiving = true;
        introAnim.Finished += Init;
        introAnim.Passed += OnIntroEvent;
        introAnim.Seek(0);
        StartRoutine(PlayIntro(introAnim));
    }

    protected override void Init()
    {
        bool isFirst = !CameraManager.IntroFinish;
        isDiving = false;
        base.Init();
        Memory.DefaultPoint = DefaultCollisionPos;
        if (Memory.ViewedPoint != Vector3.Zero)
        {
            UpdateCameraInternal(Memory.ViewedPoint);
        }

        TellScene();
        CameraManager.IntroFinish = true;
        if (isFirst)
        {
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_INTRO_END);
        }
    }

    protected override void UpdateCameraInternal(Vector3 point)
    {
        base.UpdateCameraInternal(point);
        if (inEditMode)
        {
            FlattenView();
        }

        Memory.ViewedPoint = CollisionPos;
    }

    /// <summary>The dive begins when the loading page has gone. Whoever has seen it often enough taps, and it hurries.</summary>
    private IEnumerator<Wait?> PlayIntro(PathMover path)
    {
        yield return Wait.Until(() => LoadingPageManager.Of(Engine).Page is null);
        path.Play();
        while (path.IsPlaying && Engine.Input.Touches.Count == 0)
        {
            yield return null;
        }

        path.Duration /= Hurry;
    }

    private void EndIntro()
    {
        introAnim.OrNull()?.Seek(1);
        Init();
    }

    private void OnIntroEvent(string name)
    {
        if (name == "SeaDive")
        {
            AudioManager.Play("ZOLT_AMB_SeaDive_Os");
        }
    }

    /// <summary>A full page, or any page that waits for the player.</summary>
    private static bool IsCovered(PageManager pages) => pages.IsAnyPageShowed()
        && (pages.GetNormalPages().Count > 0 || pages.GetNormalPopUpPages().Count > 0 || pages.GetTutorialPopUpPages().Count > 0);

    /// <summary>Cells are easier to hit without perspective; at the point looked at, the scale stays the same.</summary>
    private void FlattenView()
    {
        float half = inEditMode ? MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) * Distance : 0;
        camera.FlatHalfHeight = half;
        if (selectedBuildingCamera.Alive())
        {
            selectedBuildingCamera.FlatHalfHeight = half;
        }
    }

    private void TellScene() => facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.VILLAGE);
}
