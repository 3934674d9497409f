namespace Vantor;

/// <summary>The files of a folder.</summary>
public sealed class ContentFolder(string folder) : IContentSource
{
    private readonly string root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

    /// <summary>The game's own content: a folder of that name beside the program or above it.</summary>
    /// <remarks>Its guide tells the whole folder from the part that a server has beside it.</remarks>
    public static ContentFolder OfGame(string name = "content")
    {
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string folder = Path.Combine(at.FullName, name);
            if (name == "content" ? File.Exists(Path.Combine(folder, "README.md")) : Directory.Exists(folder))
            {
                return new ContentFolder(folder);
            }
        }

        throw new DirectoryNotFoundException($"The folder \"{name}\" of the game is missing.");
    }

    public IEnumerable<string> Paths => Directory.Exists(root)
        ? Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
            .Select(file => file[root.Length..].Replace(Path.DirectorySeparatorChar, '/'))
            .Order(StringComparer.Ordinal)
        : [];

    public bool Has(string path) => Find(path) is not null;

    public byte[]? Read(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;

    private string? Find(string path)
    {
        string file = Path.GetFullPath(Path.Combine(root, path));

        // Names can come from outside: none leads out of the folder.
        return file.StartsWith(root, StringComparison.Ordinal) && File.Exists(file) ? file : null;
    }
}
