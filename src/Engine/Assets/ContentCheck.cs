/*
 * Loads each data, template and scene path of the library while listening for faults, then walks
 * the object trees of what was loaded for required parts that are null. An asset that is already
 * cached is not read again, so the faults of its file do not turn up anew.
 */
namespace Vantor;

/// <summary>Loads all content there is, to find every fault at once, and every part that a script requires and its file leaves out.</summary>
public static class ContentCheck
{
    public static List<ContentFault> Run(AssetLibrary assets)
    {
        List<ContentFault> faults = [];
        assets.FaultFound += faults.Add;
        try
        {
            foreach (string path in assets.Paths.ToArray())
            {
                // LoadReference logs nothing about an absent asset itself; paths with other
                // endings, group files among them, are skipped.
                object? loaded = TypeOf(path) is { } type ? assets.LoadReference(path, type) : null;
                if (((loaded as Template)?.Holder ?? (loaded as SceneAsset)?.Holder) is { } holder)
                {
                    faults.AddRange(holder.Children.SelectMany(tree => FindMissingParts(path, tree, tree.Name)));
                }
            }
        }
        finally
        {
            assets.FaultFound -= faults.Add;
        }

        return faults;
    }

    /// <summary>
    /// Goes down the tree and extends the place at each child: a script Lock on Handle below Door
    /// is reported at "Door/Handle Lock". Line and column are fixed at 1.
    /// </summary>
    private static IEnumerable<ContentFault> FindMissingParts(string file, SceneObject thing, string place) =>
        thing.Scripts
            .SelectMany(script => AuthoredType.Of(script.GetType()).Members
                .Where(member => member.IsRequiredPart && member.Get(script) is null)
                .Select(member => new ContentFault(file, 1, 1, $"{place} {script.GetType().Name}", $"the part \"{member.Name}\" is missing")))
            .Concat(thing.Children.SelectMany(child => FindMissingParts(file, child, $"{place}/{child.Name}")));

    private static Type? TypeOf(string path) => Path.GetExtension(path) switch
    {
        AssetPaths.Data => typeof(DataAsset),
        AssetPaths.Template => typeof(Template),
        AssetPaths.Scene => typeof(SceneAsset),
        _ => null,
    };
}
