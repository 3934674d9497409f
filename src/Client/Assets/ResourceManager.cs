using Vantor;

namespace ZOLT.OTA;

/// <summary>Loads assets by path: from their bundles or, where those lack them, from what is built into the game.</summary>
/// <remarks>The engine's library takes the same road; this one also knows full paths, and loads that wait for a download.</remarks>
public static class ResourceManager
{
    private static GameEngine Engine => GameEngine.Current;

    /// <summary>The asset of a path, or null with the reason in the log.</summary>
    public static T? LoadResource<T>(string? relativePath, bool forceReload = false)
        where T : class
    {
        if (string.IsNullOrEmpty(relativePath))
        {
            return null;
        }

        string path = AssetManager.KeyOf(relativePath, typeof(T));
        if ((Engine.Part<AssetManager>().LoadAsset(path, typeof(T), forceReload) ?? Engine.Assets.LoadFromSources(path, typeof(T))) is T asset)
        {
            return asset;
        }

        Engine.Log.Error($"There is no {typeof(T).Name} \"{path}\".");
        return null;
    }

    /// <summary>Loads an asset while the game goes on, as soon as it has been downloaded.</summary>
    /// <param name="callback">Comes once, with null when there is no such asset.</param>
    public static void LoadResourceAsync<T>(string path, Action<T?> callback)
        where T : class
    {
        path = AssetManager.KeyOf(path, typeof(T));
        if (Asset2BundlesManifestManager.Instance.GetBundleByPath(path) is null)
        {
            LoadResourceInResourcesFolderAsync(path, callback);
        }
        else
        {
            Engine.Part<AssetManager>().StartLoadAssetAsync(path, typeof(T), asset => callback(asset as T));
        }
    }

    /// <summary>Loads, in the course of the coming frame, what lies in no bundle: code makes it, or it is a loose file.</summary>
    public static void LoadResourceInResourcesFolderAsync<T>(string relativePath, Action<T?> callback)
        where T : class => Engine.Assets.LoadLater<T>(relativePath).Finished += callback;

    /// <summary>Says that the caller needs an asset no more.</summary>
    public static void UnloadResource(string path) => Engine.Part<AssetManager>().UnLoadAssetBundleOf(path);
}
