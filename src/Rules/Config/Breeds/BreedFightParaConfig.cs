using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What a species brings into a fight besides the numbers that grow with its level.</summary>
[GameConfig("BreedFightPara")]
public class BreedFightParaConfig : GameConfigWithElement<BreedFightParaConfigElement>
{
    private readonly RowIndex<string, BreedFightParaConfigElement> byId = new(row => row.breed_id);

    public BreedFightParaConfigElement? Get(string? breedID) => byId.Find(elements, breedID);
}

[SerializableDataClass]
public sealed class BreedFightParaConfigElement : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("hit_speed")]
    public int hit_speed { get; init; }

    [SerializableDataField("critical_rate")]
    public int critical_rate { get; init; }

    [SerializableDataField("critical_damage")]
    public int critical_damage { get; init; }

    [SerializableDataField("block_rate")]
    public int block_rate { get; init; }

    [SerializableDataField("block_damage")]
    public int block_damage { get; init; }

    [SerializableDataField("move_speed")]
    public int move_speed { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("dodge_rate")]
    public int dodge_rate { get; init; }

    /// <summary>Thousandths of the common experience per level.</summary>
    [SerializableDataField("exp_para")]
    public int exp_para { get; init; }

    /// <summary>Thousandths of the common food per hour.</summary>
    [SerializableDataField("produce_para")]
    public int produce_para { get; init; }
}
