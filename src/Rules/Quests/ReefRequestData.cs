using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One wish of one shark. The base alone serves as the template of the kinds.</summary>
[SerializableDataClass("ReefRequestData")]
public class ReefRequestData : SerializableDataBase
{
    [SerializableDataField("instance_id")]
    public string instanceId = "";

    [SerializableDataField("start_time")]
    public long startTime;

    /// <summary>In seconds.</summary>
    [SerializableDataField("duration")]
    public long duration;

    [SerializableDataField("fish_id")]
    public string fishId = "";

    public ReefRequestData()
    {
    }

    public ReefRequestData(ReefRequestData other)
    {
        instanceId = other.instanceId;
        startTime = other.startTime;
        duration = other.duration;
        fishId = other.fishId;
    }
}

/// <summary>The shark wants food to reach a level.</summary>
[SerializableDataClass("ReefRequestDataLevelUp")]
public sealed class ReefRequestDataLevelUp : ReefRequestData
{
    [SerializableDataField("food_id")]
    public string foodId = "";

    [SerializableDataField("food_amount")]
    public long foodAmount;

    [SerializableDataField("target_level")]
    public int targetLevel;

    public ReefRequestDataLevelUp()
    {
    }

    public ReefRequestDataLevelUp(ReefRequestData other)
        : base(other)
    {
    }
}

/// <summary>The shark wants a video to be watched.</summary>
[SerializableDataClass("ReefRequestDataTrade")]
public sealed class ReefRequestDataWatchAds : ReefRequestData
{
    /// <summary>The row whose rewards the chest holds.</summary>
    [SerializableDataField("questId")]
    public int questId;

    public ReefRequestDataWatchAds()
    {
    }

    public ReefRequestDataWatchAds(ReefRequestData other)
        : base(other)
    {
    }
}
