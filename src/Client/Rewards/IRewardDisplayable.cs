namespace ZOLT;

/// <summary>A reward that a list offers: quests, levels, leagues and breeding targets have theirs.</summary>
public interface IRewardDisplayable
{
    bool IsClaimed();

    bool IsClaimable();

    bool IsLocked();
}

public interface IItemRewardDisplayable : IRewardDisplayable
{
    Item GetItem();
}

/// <summary>The right to breed a species.</summary>
public interface IRecipeRewardDisplayable : IRewardDisplayable
{
    string GetBreedID();

    bool IsOwned();

    bool IsBreedable();
}

public interface IBuildingRewardDisplayable : IRewardDisplayable
{
    /// <summary>The player could build none before.</summary>
    bool IsFirst { get; }

    string GetBuildingID();
}
