namespace Dorvane.BaseGame.Core.Utils;

/// <summary>The framework's own version, logged at login.</summary>
public static class EngineVersion
{
    private const string VersionString = "0.9.0.0";

    public static string GameVersion => VersionString;
}
