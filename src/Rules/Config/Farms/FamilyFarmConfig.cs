using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The farm fields, each worked by the sharks of one family.</summary>
[GameConfig("FamilyFarm")]
public class FamilyFarmConfig : GameConfigBase
{
    [GameConfigItem("farm_fields")]
    protected List<FamilyFarmConfigElement> farm_fields = [];

    private readonly RowIndex<string, FamilyFarmConfigElement> byAreaId =
        new(row => row.area_id.ToString());

    public List<FamilyFarmConfigElement> FarmFields => farm_fields;

    /// <param name="areaID">The area's number as text.</param>
    public FamilyFarmConfigElement? GetFarmField(string? areaID) => byAreaId.Find(farm_fields, areaID);
}

[SerializableDataClass]
public sealed class FamilyFarmConfigElement : SerializableDataBase
{
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("duration_s")]
    public int duration_s { get; init; }

    /// <summary>What the whole farm gains once the field's family is complete.</summary>
    [SerializableDataField("family_boost_percent")]
    public int family_boost_percent { get; init; }

    [SerializableDataField("product")]
    public string product { get; init; } = "";

    [SerializableDataField("family_id")]
    public int family_id { get; init; }

    [SerializableDataField("breeds")]
    public List<string> breeds { get; init; } = [];
}
