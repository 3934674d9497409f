using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Reads the records of battles from the content.</summary>
internal sealed class BattleAssetFiles : IBattleAssets
{
    public T? Load<T>(string path)
        where T : DataAsset => ResourceManager.LoadResource<T>(path);
}

/// <summary>Gathers what battles read.</summary>
public sealed class BattleSources(GameEngine engine)
{
    private BattleServiceConfigSourceCollection? sources;

    /// <param name="configs">The tables of now: they say which skills a species has.</param>
    public BattleServiceConfigSourceCollection Of(GameConfigCollection configs)
    {
        if (sources?.Configs != configs)
        {
            engine.Assets.Types.Add(typeof(BattleContent).Assembly);
            BattleContent content = new(new BattleAssetFiles(), configs);
            sources = new BattleServiceConfigSourceCollection(configs, content, content.GetGlobalConfig());
        }

        return sources;
    }
}
