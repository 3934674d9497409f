namespace ZOLT;

/// <summary>The area that the player asks to open.</summary>
public sealed record UnlockNextFloorUIParam(int areaId);
