using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Typed access to the tables of a collection.</summary>
/// <remarks>A getter gives null only when a table of another class was placed under its key.</remarks>
public static class GameConfigCollectionExtension
{
    /// <summary>The key text of each value of <see cref="GameConfigKey"/>.</summary>
    private static readonly string[] GameConfigKeyString =
        [.. Enumerable.Range(0, (int)GameConfigKey.BreedFightPara + 1).Select(value => ((GameConfigKey)value).ToString())];

    public static GameConfigBase Get(this GameConfigCollection collection, GameConfigKey key) =>
        collection.GetConfig(GameConfigKeyString[(int)key]);

    public static ItemConfig GetItemConfig(this GameConfigCollection collection) =>
        collection.Get<ItemConfig>(GameConfigKey.Item);

    public static ItemTypeConfig GetItemTypeConfig(this GameConfigCollection collection) =>
        collection.Get<ItemTypeConfig>(GameConfigKey.ItemType);

    private static TTable Get<TTable>(this GameConfigCollection collection, GameConfigKey key)
        where TTable : GameConfigBase => (collection.Get(key) as TTable)!;
}
