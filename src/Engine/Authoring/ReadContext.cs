using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Where a reader stands: the file, the object in the tree, the field, and the faults found so far.</summary>
internal sealed class ReadContext(string file, AssetLibrary assets)
{
    private readonly List<string> fields = [];

    public string File { get; } = file;

    public AssetLibrary Assets { get; } = assets;

    public List<ContentFault> Faults { get; } = [];

    public bool Failed => Faults.Exists(static f => f.IsFatal);

    /// <summary>The object whose scripts are being read; null in data files.</summary>
    public SceneObject? Here { get; set; }

    /// <summary>What the file's trees hang from.</summary>
    public SceneObject? Top { get; set; }

    public void Report(YamlNode node, string message, bool fatal = true) => Report(node.Start, message, fatal);

    public void Report(Mark place, string message, bool fatal = true) =>
        Faults.Add(new ContentFault(File, (int)place.Line, (int)place.Column, string.Join(".", fields), message, fatal));

    /// <summary>Reads something with the field's name in all its faults.</summary>
    public T In<T>(string field, Func<T> read)
    {
        fields.Add(field);
        try
        {
            return read();
        }
        finally
        {
            fields.RemoveAt(fields.Count - 1);
        }
    }

    /// <summary>A path as the library knows it: "./" stands for this file's folder.</summary>
    public string Resolve(string path) => path.StartsWith("./", StringComparison.Ordinal)
        ? string.Join('/', [.. File.Split('/')[..^1], path[2..]])
        : path;
}
