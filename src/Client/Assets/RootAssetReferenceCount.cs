using Vantor;

namespace ZOLT.OTA;

/// <summary>Stands on the top object of a template and gives the template's bundles back when its last copy is gone.</summary>
public sealed class RootAssetReferenceCount : Script
{
    /// <summary>The template's own path, with its ending.</summary>
    public string rootPrefabPath { get; set; } = "";

    protected override void OnCreated() => ObjectReferenceCountChange(1);

    protected override void OnDestroyed() => ObjectReferenceCountChange(-1);

    private void ObjectReferenceCountChange(int step)
    {
        Dictionary<string, int> copies = Engine.Part<Copies>().ByPath;
        IReadOnlyDictionary<string, string[]> listed = Engine.Part<Asset2BundlesManifestManager>().Asset2Bundles;
        if ((copies[rootPrefabPath] = copies.GetValueOrDefault(rootPrefabPath) + step) > 0 || listed.Count == 0)
        {
            return;
        }

        if (listed.ContainsKey(rootPrefabPath))
        {
            Engine.Part<AssetManager>().UnLoadAssetBundleOf(rootPrefabPath);
        }
        else
        {
            Engine.Log.Error($"{rootPrefabPath} don't exist, remove the RootAssetReferenceCount component");
        }
    }

    private sealed class Copies
    {
        public Dictionary<string, int> ByPath { get; } = [];
    }
}
