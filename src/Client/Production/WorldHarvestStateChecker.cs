using Vantor;

namespace ZOLT;

/// <summary>Shows in the village that food waits which the farms made while the player was away.</summary>
public sealed class WorldHarvestStateChecker : View
{
    public List<SceneObject> claimableView { get; } = [];

    protected override void OnStart() => StartTimer(nameof(UpdateHint), 0, UpdateHint, 1);

    private void UpdateHint()
    {
        bool waits = GameplayBusRequestInfoWatcher.IsRequestWithProfileIdInSequence("Harvest");
        claimableView.ForEach(view => view.Active = waits);
    }
}
