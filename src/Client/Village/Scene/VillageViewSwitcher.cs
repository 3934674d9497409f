using Vantor;

namespace ZOLT;

/// <summary>Lets the village rest while a full page or a stage covers it.</summary>
public sealed class VillageViewSwitcher : Base
{
    private const float CameraRestsAfter = 2;

    private Routine? rest;

    public Camera mainCamera { get; set; } = null!;

    /// <summary>A stage that shows one shark large says so here.</summary>
    [NotAuthored]
    public bool HasStageShown { get; set; }

    public bool VillageSceneEnabled { get; private set; } = true;

    public override void ManageLateUpdate()
    {
        bool isSeen = PageManager is not { Inited: true } pages || !pages.IsFullScreenPageShowed();
        Switch(isSeen && !HasStageShown);
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    private void Switch(bool on)
    {
        if (on == VillageSceneEnabled)
        {
            return;
        }

        VillageSceneEnabled = on;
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

        foreach (SceneObject shark in facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager)?.Sharks ?? [])
        {
            shark.Active = on;
        }

        // Buildings hear it too: they have nothing to show meanwhile.
        facade.SendMessageCommand("VillageViewSwitched", on);
    }
}
