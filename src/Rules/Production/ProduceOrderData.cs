using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The order of one producer.</summary>
[SerializableDataClass("ProduceOrderData")]
public sealed class ProduceOrderData : SerializableDataBase
{
    /// <summary>The producer: a building, a section of the trial farm or an area of the family farm.</summary>
    [SerializableDataField("order_id")]
    public string id = "";

    /// <summary>With <see cref="configSerialId"/> selects the row of the produce table.</summary>
    [SerializableDataField("config_building_level_id")]
    public string configBuildingLevelId = "";

    [SerializableDataField("config_serial_id")]
    public int configSerialId;

    [SerializableDataField("order_amount")]
    public int orderAmount;

    /// <summary>Server seconds at which the batch started; 0 while the order is idle.</summary>
    [SerializableDataField("order_time")]
    public long orderTime;

    public enum eState
    {
        IDLE = 0,
        GENERATING_UNCOLLECTABLE = 1,
        GENERATING_COLLECTABLE = 2,
        FULL = 3,

        /// <summary>Not known yet; only views use it.</summary>
        NULL = 4,
    }

    /// <summary>Starts a new batch.</summary>
    public void Order(int serialId, int amount, long actionTime)
    {
        configSerialId = serialId;
        orderAmount = amount;
        orderTime = actionTime;
    }
}
