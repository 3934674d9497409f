using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What a training costs and brings, by how far the shark's skills have come.</summary>
[GameConfig("TrainCost")]
public class TrainCostConfig : GameConfigWithElement<TrainCostConfigItem>
{
    private readonly RowIndex<int, TrainCostConfigItem> byProgress = new(row => row.progress);

    public TrainCostConfigItem? GetWithProgress(int progress) => byProgress.Find(elements, progress);
}

[SerializableDataClass]
public sealed class TrainCostConfigItem : SerializableDataBase, IGameConfigItemWithKey
{
    /// <summary>1 + the levels that the shark's skills have gained.</summary>
    [SerializableDataField("progress")]
    public int progress { get; init; }

    /// <summary>Units of the species' training food.</summary>
    [SerializableDataField("costAmount")]
    public int costAmount { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    public string GetConfigItemKey() => progress.ToString();
}
