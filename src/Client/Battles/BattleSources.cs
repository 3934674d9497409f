using Dorvane.BaseGame.Core.Config;
using Vantor;

namespace ZOLT;

/// <summary>Gathers what battles read.</summary>
public static class BattleSources
{
    /// <param name="assets">Knows the game's content.</param>
    /// <param name="configs">They say which skills a species has.</param>
    public static BattleServiceConfigSourceCollection Of(AssetLibrary assets, GameConfigCollection configs)
    {
        assets.Types.Add(typeof(BattleContent).Assembly);
        return Of(new Files(assets), configs);
    }

    /// <inheritdoc cref="Of(AssetLibrary, GameConfigCollection)"/>
    /// <param name="files">Reads the game's content.</param>
    public static BattleServiceConfigSourceCollection Of(IBattleAssets files, GameConfigCollection configs)
    {
        BattleContent content = new(files, configs);
        return new BattleServiceConfigSourceCollection(configs, content, content.GetGlobalConfig());
    }

    private sealed class Files(AssetLibrary assets) : IBattleAssets
    {
        public T? Load<T>(string path)
            where T : DataAsset => assets.Load<T>(path);

        public bool Exists(string path) => assets.Exists(path);
    }
}
