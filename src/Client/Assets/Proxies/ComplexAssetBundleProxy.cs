using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>A family of assets whose paths differ by a tag, which takes the place of {0}.</summary>
public sealed class ComplexAssetBundleProxy : AssetBundleProxy
{
    /// <summary>Stands before every tag.</summary>
    public string prefix { get; set; } = "";

    public string ComputeFormatWithTag(string tag) => prefix + tag;

    /// <summary>The asset of a tag; null when the family has none.</summary>
    public T? GetResource<T>(string tag)
        where T : class
    {
        string path = GetAsset(ComputeFormatWithTag(tag));
        return GameEngine.Current.Assets.Exists(path) ? ResourceManager.LoadResource<T>(path) : null;
    }

    /// <summary>Brings the asset of a tag while the game goes on; null when the family has none.</summary>
    public void GetResourceAsync<T>(string tag, Action<T?> callback)
        where T : class
    {
        string path = GetAsset(ComputeFormatWithTag(tag));
        if (GameEngine.Current.Assets.Exists(path))
        {
            ResourceManager.LoadResourceAsync(path, callback);
        }
        else
        {
            callback(null);
        }
    }
}
