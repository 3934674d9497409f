using Vantor;

namespace ZOLT;

/// <summary>A building that calls sharks over because it waits for the player.</summary>
public sealed class BuildingTrackerInfo
{
    public enum BuildingState
    {
        None,
        InProcessing,
        EdProcessing,
    }

    public required SceneObject transform { get; init; }

    public BuildingState state { get; set; }
}
