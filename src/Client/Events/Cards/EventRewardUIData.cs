/*
 * Describes rewards as plain data, one class for each kind. BaseEventView puts the name of
 * RewardType into a template path, and the view on that template casts the data back to its own
 * class. A value of RewardType, its class and the view on its template therefore have to agree.
 */
namespace ZOLT;

/// <summary>What the card of an event shows as its reward.</summary>
public abstract class EventRewardUIData : DataAsset
{
    /// <summary>The templates of rewards bear these names.</summary>
    public enum eRewardType
    {
        Coin,
        Diamond,
        SocialPoint,
        Chest,
        Breed,
        Fish,
        Food,
        NStarBreed,
    }

    public abstract eRewardType RewardType { get; }
}

/// <summary>
/// Carries no data of its own: the type alone chooses the template, as it does for diamonds, social
/// points and food.
/// </summary>
public sealed class EventRewardUIDataCoin : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Coin;
}

public sealed class EventRewardUIDataDiamond : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Diamond;
}

public sealed class EventRewardUIDataSocialPoint : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.SocialPoint;
}

public sealed class EventRewardUIDataFood : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Food;
}

public sealed class EventRewardUIDataChest : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Chest;

    /// <summary>
    /// EventChestRewardView looks up the picture by this value and keeps the template's own where
    /// it has no entry.
    /// </summary>
    public eChestVisualType ChestType { get; set; }
}

/// <summary>A species that the player learns to breed.</summary>
public sealed class EventRewardUIDataBreed : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Breed;

    public string BreedId { get; set; } = "";
}

/// <summary>A shark.</summary>
public sealed class EventRewardUIDataFish : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.Fish;

    public string BreedId { get; set; } = "";

    /// <summary>
    /// Goes into the power shown beside the shark. ExclusiveBreedingEventCustomView sets 5 instead
    /// of the default 1.
    /// </summary>
    public int Level { get; set; } = 1;
}

/// <summary>Some species with so many stars.</summary>
public sealed class EventRewardUIDataNStarBreed : EventRewardUIData
{
    public override eRewardType RewardType => eRewardType.NStarBreed;

    public int Star { get; set; } = 1;

    /// <summary>
    /// Looked up together with Star; the pair decides the icon and the number of stars in the row.
    /// </summary>
    public int StarQuality { get; set; } = 1;
}
