namespace ZOLT;

/// <summary>Why the game lost its server.</summary>
/// <param name="errorCode">-1 when there is none.</param>
/// <param name="errorString">What the player reads.</param>
public sealed class DisconnectedParam(int errorCode, string? errorString) : BaseObject
{
    public int errorCode { get; } = errorCode;

    public string? errorString { get; } = errorString;
}
