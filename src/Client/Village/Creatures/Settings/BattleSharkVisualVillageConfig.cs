namespace ZOLT;

/// <summary>How a shark of the village swims and what it hunts.</summary>
public sealed class BattleSharkVisualVillageConfig : DataAsset
{
    /// <summary>World units a second.</summary>
    public float VillageSpeed { get; set; } = 30;

    public float VillageRotationSpeed { get; set; } = 4;

    /// <summary>How far it sees prey.</summary>
    public float VillageDetectiveRange { get; set; } = 70;

    public FishBalanceType VillageFeedType { get; set; } = FishBalanceType.All;

    /// <summary>The sound of its meal.</summary>
    public string VillageFeedSFX { get; set; } = "";
}
