namespace ZOLT;

/// <summary>The area that the player asks to open.</summary>
/// <param name="clickByLandmark">The touch met something of the area, not its ground.</param>
public sealed record UnlockNextFloorUIParam(int areaId, bool clickByLandmark);
