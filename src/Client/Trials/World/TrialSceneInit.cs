using System.Numerics;
using Vantor;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>Sets up the place of the trials, which shares its scene with the village: only one of them is awake.</summary>
public sealed class TrialSceneInit : UIPageInit
{
    /// <summary>Looks at the globe.</summary>
    public Camera MainCamera { get; set; } = null!;

    /// <summary>Carries canvases. They count in pixels from the world's origin, far from which the trials lie.</summary>
    public SceneObject Screen { get; set; } = null!;

    protected override void OnCreated()
    {
        Screen.Transform.Position = Vector3.Zero;
        CameraManager.IntroFinish = true;
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        CameraManager?.RegistCamera(MainCamera);
        UpdateGameplayBusSceneState();
    }

    protected override void OnStart()
    {
        if (PageManager is null)
        {
            InitPageManager();
        }

        StartRoutine(TellAgain());
    }

    /// <summary>The village's camera may have told its own scene in the same frame.</summary>
    private IEnumerator<Wait?> TellAgain()
    {
        yield return null;
        UpdateGameplayBusSceneState();
    }

    private void UpdateGameplayBusSceneState() => facade.SwitchBusScene(eScene.TRIAL);
}
