using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What eating divers and submarines brings.</summary>
[GameConfig("FrogmanSettings")]
public class FrogmanSettingConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected FrogmanSettingConfigElement settings = new();

    public int GetDiamondLimitPreDay() => settings.limit_hc_per_day;

    public int GetCoinLimitPreDay() => settings.limit_sc_per_day;

    public int GetExpLimitPreDay() => settings.limit_exp_per_day;

    public ItemDesc GetExpPack() => settings.items[0];

    /// <param name="rewardType">The kind of prey, from 1; kinds beyond the table count as its nearest.</param>
    public ItemDesc GetCurrencyPack(int rewardType) =>
        settings.items[Math.Max(1, Math.Min(rewardType, settings.items.Count - 1))];
}

[SerializableDataClass]
public sealed class FrogmanSettingConfigElement : SerializableDataBase
{
    /// <summary>Experience, then one pack for each kind of prey.</summary>
    [SerializableDataField("items")]
    public List<ItemDesc> items { get; init; } = [];

    [SerializableDataField("limit_exp_per_day")]
    public int limit_exp_per_day { get; init; }

    /// <summary>Coins.</summary>
    [SerializableDataField("limit_sc_per_day")]
    public int limit_sc_per_day { get; init; }

    /// <summary>Diamonds.</summary>
    [SerializableDataField("limit_hc_per_day")]
    public int limit_hc_per_day { get; init; }
}
