using Vantor;

namespace ZOLT;

/// <summary>Why a building calls.</summary>
public enum BuildingState
{
    None,

    /// <summary>Its construction or production is under way.</summary>
    InProcessing,

    /// <summary>It waits to be finished or emptied.</summary>
    EdProcessing,
}

/// <summary>A building that calls sharks over because it waits for the player.</summary>
public sealed class BuildingTrackerInfo
{
    public required SceneObject transform { get; init; }

    public BuildingState state { get; set; }
}
