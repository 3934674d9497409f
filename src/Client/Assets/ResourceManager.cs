using Vantor;

namespace ZOLT.OTA;

/// <summary>Loads assets by path: from their bundles or, where those lack them, from what is built into the game.</summary>
public static class ResourceManager
{
    private static GameEngine Engine => GameEngine.Current;

    /// <summary>The asset of a path, or null with the reason in the log.</summary>
    public static T? LoadResource<T>(string? path)
        where T : class
    {
        if (string.IsNullOrEmpty(path))
        {
            return null;
        }

        return Engine.Part<AssetManager>().LoadAsset(path, typeof(T)) as T ?? Engine.Assets.Load<T>(AssetBundleConst.ToContentPath(path));
    }

    /// <summary>Loads an asset in the course of the coming frame, or as soon as it has been downloaded.</summary>
    /// <param name="callback">Comes once, with null when there is no such asset.</param>
    public static void LoadResourceAsync<T>(string path, Action<T?> callback)
        where T : class =>
        Engine.Work.Post(() =>
        {
            if (Engine.Part<AssetManager>().IsOnItsWay(path))
            {
                LoadResourceAsync(path, callback);
            }
            else
            {
                callback(LoadResource<T>(path));
            }
        });

    /// <summary>Says that the caller needs an asset no more.</summary>
    public static void UnloadResource(string path) => Engine.Part<AssetManager>().UnLoadAssetBundleOf(path);
}
