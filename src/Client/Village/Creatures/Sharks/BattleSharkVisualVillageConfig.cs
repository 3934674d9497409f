namespace ZOLT;

/// <summary>How a shark of the village swims and what it hunts.</summary>
[Authored]
public sealed record BattleSharkVisualVillageConfig
{
    /// <summary>World units a second.</summary>
    public float VillageSpeed { get; init; } = 30;

    public float VillageRotationSpeed { get; init; } = 4;

    /// <summary>How far it sees prey.</summary>
    public float VillageDetectiveRange { get; init; } = 70;

    public FishBalanceType VillageFeedType { get; init; } = FishBalanceType.All;

    /// <summary>The sound of its meal.</summary>
    public string VillageFeedSFX { get; init; } = "";
}
