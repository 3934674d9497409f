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

    public State state { get; set; }
}

/// <summary>A level, with the species, buildings and things that it brings.</summary>
public sealed class ProsperityListItemDataUnlock(LevelProsperity level) : ProsperityListItemData(level)
{
    public IReadOnlyList<PlayerLevelUpReward> rewards { get; } =
        [.. new PlayerLevelUpReward[] { level.GetBreedReward(), level.GetBuildingReward(), level.GetItemReward() }.Where(static reward => reward.HasReward)];
}
