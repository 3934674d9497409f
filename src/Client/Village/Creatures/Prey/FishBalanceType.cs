namespace ZOLT;

/// <summary>Kinds of small creatures that sharks hunt.</summary>
public enum FishBalanceType
{
    Redfish,
    BlueFish,
    YellowFish,
    All,
}
