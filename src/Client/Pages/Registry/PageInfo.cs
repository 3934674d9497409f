using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>What the registry knows of a page: the path of its template.</summary>
public sealed record PageInfo(string prefab)
{
    /// <summary>The template, or null with the reason in the log.</summary>
    public Template? Load() => ResourceManager.LoadResource<Template>(prefab + AssetPaths.Template);
}
