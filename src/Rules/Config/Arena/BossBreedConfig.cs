/*
 * Keeps the boss rows in a list of its own, breed_list, and serves them either singly by breed_id,
 * through an index, or all together.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The bosses.</summary>
[GameConfig("BossBreed")]
public class BossBreedConfig : GameConfigWithElement<BossBreedConfigItem>
{
    [GameConfigItem("breed_list")]
    protected List<BossBreedConfigItem> breed_list = [];

    private readonly RowIndex<string, BossBreedConfigItem> byId = new(row => row.breed_id);

    /// <summary>
    /// Searches breed_list, not the inherited elements; an id without a row gives null, which the
    /// caller must handle.
    /// </summary>
    public BossBreedConfigItem? Get(string? breedId) => byId.Find(breed_list, breedId);

    /// <summary>
    /// Hands out the table's own list, not a copy, so a caller that adds or removes rows changes
    /// the table itself.
    /// </summary>
    public List<BossBreedConfigItem> FindAll() => breed_list;
}

[SerializableDataClass]
public sealed class BossBreedConfigItem : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("breed_name")]
    public string breed_name { get; init; } = "";

    [SerializableDataField("mesh_id")]
    public string mesh_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("para_tag")]
    public string para_tag { get; init; } = "";

    /// <summary>Name of the battle class.</summary>
    [SerializableDataField("tag")]
    public string tag { get; init; } = "";
}
