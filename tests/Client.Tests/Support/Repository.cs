namespace ZOLT.Client.Tests.Support;

/// <summary>For tests that read the sources.</summary>
internal static class Repository
{
    public static string Root
    {
        get
        {
            string at = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(at, "ZOLT.slnx")))
            {
                at = Path.GetDirectoryName(at)!;
            }

            return at;
        }
    }

    /// <summary>The files below a folder, without what builds leave there.</summary>
    public static IEnumerable<string> Files(string folder, string pattern) => Directory
        .EnumerateFiles(Path.Combine(Root, folder), pattern, SearchOption.AllDirectories)
        .Where(static file => !Path.GetRelativePath(Root, file).Split(Path.DirectorySeparatorChar).Any(static part => part is "bin" or "obj"));
}
