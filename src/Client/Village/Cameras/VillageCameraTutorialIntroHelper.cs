using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Gives players without sharks a way down of their own. With the first shark it goes, and all it brought with it.</summary>
public sealed class VillageCameraTutorialIntroHelper : Base
{
    private const float CheckSeconds = 0.1f;

    /// <summary>What everyone else sees on the way down.</summary>
    public SceneObject DefaultSeaLevelGO { get; set; } = null!;

    /// <summary>The newcomer's way; it stands hidden in the scene.</summary>
    public SceneObject TutorialCameraPath { get; set; } = null!;

    private static bool HasShark => DataManager.Fishes?.GetAll().Count > 0;

    /// <summary>The newcomer's path, or null for players who have a shark.</summary>
    public PathMover? ChoosePath()
    {
        if (HasShark || !TutorialCameraPath.Alive())
        {
            return null;
        }

        TutorialCameraPath.Active = true;
        return TutorialCameraPath.GetScript<PathMover>();
    }

    protected override void OnStart()
    {
        Check();
        StartTimer(nameof(Check), CheckSeconds, Check, CheckSeconds);
    }

    private void Check()
    {
        // A dive that has begun has to arrive, or the village never opens.
        bool isDiving = TutorialCameraPath.OrNull() is { Active: true } && !CameraManager.IntroFinish;
        if (HasShark && !isDiving)
        {
            SceneObject.Destroy();
        }
        else if (DefaultSeaLevelGO.OrNull() is { Active: true } usual)
        {
            usual.Active = false;
        }
    }
}
