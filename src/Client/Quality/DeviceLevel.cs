namespace ZOLT;

/// <summary>What the player's machine can do.</summary>
public enum DeviceLevel
{
    Uninit = 0,
    Low = 1,
    Mid = 2,
    High = 3,
    Unknow = 4,
}
