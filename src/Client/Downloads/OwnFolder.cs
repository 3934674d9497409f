namespace ZOLT.OTA;

/// <summary>Turns names from outside into paths that never leave their folder.</summary>
internal static class OwnFolder
{
    private static readonly char[] Forbidden = ['\\', ':', '\0'];

    /// <exception cref="InvalidDataException">The name is absolute, leads elsewhere or is none.</exception>
    public static string PathOf(string folder, string name)
    {
        string[] parts = name.Split('/');
        return name.IndexOfAny(Forbidden) < 0 && !parts.Any(static part => part is "" or "." or "..")
            ? Path.Combine([folder, .. parts])
            : throw new InvalidDataException($"\"{name}\" is no name of a file in a folder of the game.");
    }
}
