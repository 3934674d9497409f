namespace ZOLT;

/// <summary>How the screen stands. A window knows no upside down, and no left from right.</summary>
public enum DeviceOrientation
{
    Portrait = 1,
    LandscapeLeft = 3,
}
