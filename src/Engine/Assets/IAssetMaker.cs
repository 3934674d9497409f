namespace Vantor;

/// <summary>Makes assets that no file holds ready: models, icons and sounds computed from recipes, families by rule.</summary>
public interface IAssetMaker
{
    /// <summary>The asset of that path, or null when this maker does not know it.</summary>
    object? Make(string path, Type type, AssetLibrary assets);
}
