using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The rate at which one food becomes another.</summary>
[GameConfig("FoodExchangeSettings")]
public class FoodExchangeSettingConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected FoodExchangeSettingConfigElement settings = new();

    /// <summary>Percent of the amount given that comes back.</summary>
    public int ExchangeRate => settings.exchange_rate + settings.extra_exchange_sub_bonus;
}

[SerializableDataClass]
public sealed class FoodExchangeSettingConfigElement : SerializableDataBase
{
    [SerializableDataField("exchange_rate")]
    public int exchange_rate { get; init; }

    [SerializableDataField("extra_exchange_sub_bonus")]
    public int extra_exchange_sub_bonus { get; init; }
}
