using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Gathers what battles read.</summary>
public static class BattleSources
{
    /// <param name="assets">Knows the game's content.</param>
    /// <param name="configs">They say which skills a species has.</param>
    public static BattleServiceConfigSourceCollection Of(AssetLibrary assets, GameConfigCollection configs) =>
        Of(assets, new Files(assets), configs);

    /// <summary>The sources of the running game, whose content may come from bundles.</summary>
    internal static BattleServiceConfigSourceCollection OfGame(GameEngine engine, GameConfigCollection configs) =>
        Of(engine.Assets, new BundledFiles(), configs);

    private static BattleServiceConfigSourceCollection Of(AssetLibrary assets, IBattleAssets files, GameConfigCollection configs)
    {
        assets.Types.Add(typeof(BattleContent).Assembly);
        BattleContent content = new(files, configs);
        return new BattleServiceConfigSourceCollection(configs, content, content.GetGlobalConfig());
    }

    private sealed class Files(AssetLibrary assets) : IBattleAssets
    {
        public T? Load<T>(string path)
            where T : DataAsset => assets.Load<T>(path);
    }

    private sealed class BundledFiles : IBattleAssets
    {
        public T? Load<T>(string path)
            where T : DataAsset => ResourceManager.LoadResource<T>(path);
    }
}
