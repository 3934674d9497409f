using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the player's producers are making, and the daily bonuses on it.</summary>
[SerializableDataClass("ProduceOrderDatas")]
public sealed class ProduceOrderDatas : GameData
{
    /// <summary>At most one for each producer.</summary>
    [SerializableDataField("orders")]
    public List<ProduceOrderData> orders = [];

    [SerializableDataField("diver_pack_status")]
    public DiverPackStatus diverPackStatus = new();

    [SerializableDataField("ads_produce_bonus_status")]
    public AdsProduceBonusStatus adsProduceBonusStatus = new();

    [SerializableDataField("ads_daily_quest_bonus_status")]
    public AdsDailyQuestBonusStatus adsDailyQuestBonusStatus = new();

    [SerializableDataField("ads_free_feeding_status")]
    public AdsFreeFeedingStatus adsFreeFeedingStatus = new();

    /// <summary>Rows of the player's own, used where the shared table has none; the farms write them.</summary>
    [SerializableDataField("customize_configs")]
    public List<ProduceConfigItem> customizeConfigs = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}
