using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Gift packs that pay out over a number of login days.</summary>
[GameConfig("LoginRewardBonus")]
public class LoginRewardBonusConfig : GameConfigWithElement<LoginRewardBonusConfigItem>
{
    private readonly RowIndex<string, LoginRewardBonusConfigItem> byId = new(row => row.id);

    public LoginRewardBonusConfigItem? Get(string itemId) => byId.Find(elements, itemId);
}

[SerializableDataClass]
public sealed class LoginRewardBonusConfigItem : SerializableDataBase
{
    /// <summary>The gift pack's item id.</summary>
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    [SerializableDataField("duration_days")]
    public int duration_days { get; init; }

    /// <summary>Paid at once; the first entry counts.</summary>
    [SerializableDataField("items")]
    public List<ItemDesc> items { get; init; } = [];

    /// <summary>Paid on each day; the first entry counts.</summary>
    [SerializableDataField("daily_item")]
    public List<ItemDesc> daily_item { get; init; } = [];

    /// <summary>All that the pack pays.</summary>
    public int GetTotalAmount() => (int)(First(items) + (First(daily_item) * duration_days));

    private static long First(List<ItemDesc> entries) => entries.Count == 0 ? 0 : entries[0].amount;
}
