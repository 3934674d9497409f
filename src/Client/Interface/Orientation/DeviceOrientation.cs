namespace ZOLT;

/// <summary>How the screen stands. A window is only ever upright or on its left side; the others are for screens in the hand.</summary>
public enum DeviceOrientation
{
    Unknown = 0,
    Portrait = 1,
    PortraitUpsideDown = 2,
    LandscapeLeft = 3,
    LandscapeRight = 4,
    FaceUp = 5,
    FaceDown = 6,
}
