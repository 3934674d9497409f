using System.Globalization;

namespace Dorvane.BaseGame.Redirection;

/// <summary>The folder from which a server hands out content: publishing writes it, the server only reads.</summary>
/// <remarks>Each build has its own "bundles/BUILD" and "patches/BUILD/NUMBER".</remarks>
public static class DeliveryFolder
{
    public const string Bundles = "bundles";
    public const string Patches = "patches";

    /// <summary>Holds the digest of a patch's manifest. It is written last: a patch without it is not published yet.</summary>
    public const string SignatureFile = "PatchManifest.sig";

    /// <summary>The highest number among the published patches of a build; 0 when it has none.</summary>
    /// <param name="build">May come from outside: it is only compared with the names that are there.</param>
    public static int NewestPatch(string folder, string build) => Folders(Path.Combine(folder, Patches))
        .Where(known => Path.GetFileName(known) == build)
        .SelectMany(Folders)
        .Where(static patch => File.Exists(Path.Combine(patch, SignatureFile)))
        .Select(static patch => int.TryParse(Path.GetFileName(patch), NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0)
        .DefaultIfEmpty()
        .Max();

    /// <summary>Where a patch lies below the folder, and below the server's address.</summary>
    public static string PlaceOfPatch(string build, int number) => $"{Patches}/{build}/{number}/";

    private static string[] Folders(string folder) => Directory.Exists(folder) ? Directory.GetDirectories(folder) : [];
}
