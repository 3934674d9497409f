namespace ZOLT;

/// <summary>Whether the player is building or moving a building.</summary>
public sealed class GameplayBusGameplayState_BuildingEdit : GameplayBusGameplayState
{
    public enum BuildingEditState
    {
        IDLE = 0,
        EDITING = 1,
    }

    public BuildingEditState state { get; private set; }

    public void Update(BuildingEditState newState) => state = newState;

    public override bool Match(object? input) => input is BuildingEditState wanted && wanted == state;

    /// <summary>A building in hand goes with the scene.</summary>
    public override void Reset() => state = BuildingEditState.IDLE;
}
