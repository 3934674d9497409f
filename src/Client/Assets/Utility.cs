using System.Text.RegularExpressions;

namespace ZOLT.OTA;

/// <summary>Brings paths and addresses into one spelling.</summary>
public static partial class Utility
{
    public static bool PathFormated(string path) => !path.Contains('\\') && !path.Contains("//", StringComparison.Ordinal);

    /// <summary>Backslashes become slashes and runs of them shrink to one; the two behind an address's scheme stay.</summary>
    public static string FormatPath(string path) => PathFormated(path) ? path : NeedlessSlash().Replace(path.Replace('\\', '/'), "");

    /// <summary>What follows a folder in a path; empty when the path lies elsewhere.</summary>
    public static string GetRelativePath(string path, string rootPath)
    {
        (string whole, string root) = (FormatPath(path), FormatPath(rootPath).TrimEnd('/') + "/");
        return whole.StartsWith(root, StringComparison.Ordinal) ? whole[root.Length..] : rootPath.Length == 0 ? whole : "";
    }

    [GeneratedRegex("(?<=(?<!:)/)/")]
    private static partial Regex NeedlessSlash();
}
