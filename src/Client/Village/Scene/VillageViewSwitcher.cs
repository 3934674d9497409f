/*
 * Checks late in every frame whether a full-screen page or the shark stage hides the village, and
 * acts only when the answer changes. Switching off disables the creatures' manager and the
 * buildings' scripts and deactivates the sharks, while the camera follows after a delay. Switching
 * on undoes this, with the camera enabled at once.
 */
using Vantor;

namespace ZOLT;

/// <summary>Lets the village rest while a full page or a stage covers it.</summary>
public sealed class VillageViewSwitcher : Base
{
    private const float CameraRestsAfter = 2;

    /// <summary>Those that swam there when the village was covered. Another may wait unseen behind a door.</summary>
    private List<SceneObject> resting = [];
    private Routine? rest;

    public Camera mainCamera { get; set; } = null!;

    public SharkStageControl sharkStage { get; set; } = null!;

    public TrialFarmSharkWanderBoostWorldCameraBlocker? trialFarmSharkWanderBoostWorldCameraBlocker { get; set; }

    public bool VillageSceneEnabled { get; private set; } = true;

    public override void ManageLateUpdate()
    {
        // A page manager that is missing or not yet initialised covers nothing, so the village
        // counts as seen.
        bool isSeen = PageManager is not { Inited: true } pages || !pages.IsFullScreenPageShowed();
        Switch(isSeen && sharkStage.OrNull()?.HasStageShown() != true);
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    private void Switch(bool on)
    {
        if (on == VillageSceneEnabled)
        {
            return;
        }

        VillageSceneEnabled = on;
        trialFarmSharkWanderBoostWorldCameraBlocker?.Enabled = on;
        // A short cover may end within the two seconds; the pending routine would then turn off a
        // camera that is needed again.
        rest?.Stop();
        if (on)
        {
            mainCamera.Enabled = true;
        }
        else
        {
            rest = StartRoutine(DelayFunc(CameraRestsAfter, () => mainCamera.Enabled = false));
        }

        if (FrogmanAndSharkManager.Instance is { } life)
        {
            life.Enabled = on;
        }

        // Going off, only active sharks are noted, so one that was already hidden stays hidden
        // later. Coming back, those destroyed meanwhile are dropped.
        resting = on ? resting.FindAll(static shark => !shark.IsDead) : VillageSharkManager?.Sharks.FindAll(static shark => shark.Active) ?? [];
        resting.ForEach(shark => shark.Active = on);

        foreach (SceneObject building in LogicTerrainManager?.Buildings ?? [])
        {
            building.OrNull()?.GetScript<BuildingBase>()?.Enabled = on;
        }
    }
}
