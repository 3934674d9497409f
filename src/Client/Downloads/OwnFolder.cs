namespace ZOLT.OTA;

/// <summary>Turns names from outside into paths that never leave their folder.</summary>
internal static class OwnFolder
{
    private static readonly char[] Forbidden = ['\\', ':', '\0'];

    public static bool IsName(string name) => name.IndexOfAny(Forbidden) < 0 && !name.Split('/').Any(static part => part is "" or "." or "..");

    /// <exception cref="InvalidDataException">The name is absolute, leads elsewhere or is none.</exception>
    public static string PathOf(string folder, string name) => IsName(name)
        ? Path.Combine([folder, .. name.Split('/')])
        : throw new InvalidDataException($"\"{name}\" is no name of a file in a folder of the game.");
}
