using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Vantor;

namespace ZOLT;

/// <summary>Reads the records of battles from the content folder.</summary>
internal sealed class BattleAssetFiles(AssetLibrary assets) : IBattleAssets
{
    public T? Load<T>(string path)
        where T : DataAsset => assets.Load<T>(path);
}

/// <summary>Gathers what battles read.</summary>
public static class BattleSources
{
    /// <param name="configs">The tables of now: they say which skills a species has.</param>
    public static BattleServiceConfigSourceCollection Of(AssetLibrary assets, GameConfigCollection configs)
    {
        BattleContent content = new(new BattleAssetFiles(assets), configs);
        return new BattleServiceConfigSourceCollection(configs, content, content.GetGlobalConfig());
    }
}
