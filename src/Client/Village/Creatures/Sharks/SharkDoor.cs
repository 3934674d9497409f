using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The door through which sharks leave a building. Each one swims to another place beside it first.</summary>
public sealed class SharkDoor(BuildingBase building)
{
    private const float TrackSeconds = 2;

    /// <summary>In cells.</summary>
    private static readonly float[] Tracks = [-3, 3, 1.5f];

    private int trackIndex;

    private VillageSharkManager? Sharks => building.VillageSharkManager;

    private Vector3 Place => building.GetLocationOfVfx().Transform.Position;

    /// <summary>A new shark waits unseen inside; otherwise the village would bring it from somewhere else meanwhile.</summary>
    public void Keep(FishData fish)
    {
        FrogmanAndSharkManager.Instance?.BringNewborn(fish, Place);
        Sharks?.GetShark(fish.Id)?.Active = false;
    }

    public void SendOut(FishData fish)
    {
        if (FrogmanAndSharkManager.Instance is { } life && building.IsRunning)
        {
            building.StartRoutine(Leave(life, fish));
        }
        else
        {
            // Nobody sees the door: the shark is simply there.
            Sharks?.GetShark(fish.Id)?.Active = true;
        }
    }

    private IEnumerator<Wait?> Leave(FrogmanAndSharkManager life, FishData fish)
    {
        SceneObject track = new("Track", building.SceneObject);
        track.Transform.Position =
            life.PlaceNear(building.SceneObject, isBuilding: true) + new Vector3(Tracks[trackIndex++ % Tracks.Length] * ReefPlan.CellSize, 0, 0);
        life.SpawnOneShark(fish, Place, track);
        building.AudioManager.Play("ZOLTSFXSharkBirthOs");
        yield return Wait.Seconds(TrackSeconds);
        Sharks?.GetShark(fish.Id).OrNull()?.GetScript<SharkInScene>()?.m_orginalTrackingTransform = life.Anchors.Default;
        track.Destroy();
    }
}
