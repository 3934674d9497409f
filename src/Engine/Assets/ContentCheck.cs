namespace Vantor;

/// <summary>Loads all content there is, to find every fault at once.</summary>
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
                if (TypeOf(path) is { } type)
                {
                    assets.LoadReference(path, type);
                }
            }
        }
        finally
        {
            assets.FaultFound -= faults.Add;
        }

        return faults;
    }

    private static Type? TypeOf(string path) => Path.GetExtension(path) switch
    {
        AssetPaths.Data => typeof(DataAsset),
        AssetPaths.Template => typeof(Template),
        AssetPaths.Scene => typeof(SceneAsset),
        _ => null,
    };
}
