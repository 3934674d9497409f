namespace ZOLT;

/// <summary>The looks that a shark can have beside its species'.</summary>
public static class SharkSkinID
{
    public static readonly SharkSkinIDValue Normal = new(0, "");
    public static readonly SharkSkinIDValue Master = new(1, ZOLT.Art.Sharks.SharkVisual.Master);

    /// <summary>A code that the game doesn't know is the plain look.</summary>
    public static SharkSkinIDValue GetWithCode(int code) => code == Master.Code ? Master : Normal;
}

/// <param name="Code">As sharks' records hold it.</param>
/// <param name="Visual">As the names of pictures end; empty for the plain look.</param>
public sealed record SharkSkinIDValue(int Code, string Visual);
