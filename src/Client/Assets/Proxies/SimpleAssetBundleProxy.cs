using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>One asset. The content check reports it when it is missing.</summary>
public sealed class SimpleAssetBundleProxy : AssetBundleProxy, IAuthoredCheck
{
    /// <summary>The asset, or null with the reason in the log.</summary>
    public T? GetResrouce<T>()
        where T : class => ResourceManager.LoadResource<T>(GetAsset());

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (!GameEngine.Current.Assets.Exists(asset))
        {
            report($"there is no \"{asset}\"");
        }
    }
}
