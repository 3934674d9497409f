namespace ZOLT;

/// <summary>What the reward page shows.</summary>
public sealed class GetRewardsParam : BaseObject
{
    /// <summary>What the player has got; packs may be among it.</summary>
    public required List<Item> rewardItems { get; init; }

    public eChestVisualType chestVisual { get; init; } = eChestVisualType.SHARK_PEDIA;

    /// <summary>A video has doubled the rewards.</summary>
    public bool isDouble { get; init; }

    /// <summary>Says what the rewards are for; a key of the texts.</summary>
    public string? Reason { get; init; }
}
