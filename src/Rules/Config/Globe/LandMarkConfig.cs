using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The landmarks, which stand both in the village and on the globe.</summary>
[GameConfig("Landmark")]
public class LandMarkConfig : GameConfigBase
{
    [GameConfigItem("elements")]
    protected List<LandMarkConfigElement> elements = [];

    private readonly RowIndex<int, LandMarkConfigElement> byId = new(row => row.landmark_id);

    public LandMarkConfigElement? Get(int landmarkId) => byId.Find(elements, landmarkId);

    public List<LandMarkConfigElement> Get(Predicate<LandMarkConfigElement> condition) => elements.FindAll(condition);
}

[SerializableDataClass]
public sealed class LandMarkConfigElement : SerializableDataBase
{
    [SerializableDataField("landmark_id")]
    public int landmark_id { get; init; }

    /// <summary>Village area that opens it.</summary>
    [SerializableDataField("reef_area_id")]
    public int reef_area_id { get; init; }

    /// <summary>Area of the globe that opens it; −1: none is needed.</summary>
    [SerializableDataField("map_area_id")]
    public int map_area_id { get; init; }

    /// <summary>Collected as soon as the village area opens.</summary>
    [SerializableDataField("auto_unlock")]
    public bool auto_unlock { get; init; }
}
