namespace Vantor;

/// <summary>What the endings of asset paths mean.</summary>
public static class AssetPaths
{
    public const string Scene = ".vantor";
    public const string Template = ".prefab";
    public const string Data = ".asset";

    /// <summary>A file of many records; each is known by a path of its own beside it, as if it had its own file.</summary>
    public const string DataGroup = ".assets";

    /// <summary>The file's name without folders and ending.</summary>
    public static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);

    /// <summary>All files that a path without ending can mean.</summary>
    public static string[] Complete(string path) =>
        Path.HasExtension(path) ? [path] : [path, path + Data, path + Template, path + Scene];

    /// <summary>Adds the ending that the wanted type implies, where the path has none.</summary>
    public static string Complete(string path, Type type)
    {
        if (Path.HasExtension(path))
        {
            return path;
        }

        return typeof(DataAsset).IsAssignableFrom(type) ? path + Data
            : type == typeof(Template) ? path + Template
            : type == typeof(SceneAsset) ? path + Scene
            : path;
    }
}
