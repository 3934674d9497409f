using ZOLT.Client;

namespace ZOLT;

/// <summary>A step of the player's way as lists show it.</summary>
public abstract class ProsperityListItemData(Prosperity prosperity)
{
    public enum State
    {
        None = 0,
        Lock = 1,
        Claimable = 2,
        Claimed = 3,
    }

    public Prosperity prosperity { get; } = prosperity;

    /// <summary>Hears the old and the new state; it belongs to the cell that shows the step.</summary>
    public Action<State, State>? OnStateChanged { get; set; }

    public State state
    {
        get;
        set
        {
            (State old, field) = (field, value);
            OnStateChanged?.Invoke(old, value);
        }
    }
}

/// <summary>A level, with the species, buildings and things that it brings.</summary>
public sealed class ProsperityListItemDataUnlock(LevelProsperity level) : ProsperityListItemData(level)
{
    public IReadOnlyList<PlayerLevelUpReward> rewards { get; } =
        [.. new PlayerLevelUpReward[] { level.GetBreedReward(), level.GetBuildingReward(), level.GetItemReward() }.Where(static reward => reward.HasReward)];
}

/// <summary>A step between the levels, with the things that it brings.</summary>
public sealed class ProsperityListItemDataSmall(ExpProsperity step) : ProsperityListItemData(step)
{
    public IReadOnlyList<Item> rewards { get; } = step.GetRewards().ConvertAll(DataManager.ItemGenerator.SpawnItem);
}
