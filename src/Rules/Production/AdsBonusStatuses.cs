using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Videos watched today for more food from a building.</summary>
[SerializableDataClass("AdsProduceBonusStatus")]
public sealed class AdsProduceBonusStatus : SerializableDataBase
{
    [SerializableDataField("ads_watched")]
    public int adsWatched;

    [SerializableDataField("last_collect_time")]
    public long lastWatchedTimeStamp;
}

/// <summary>Videos watched today for a second daily-quest reward.</summary>
[SerializableDataClass("AdsDailyQuestBonusStatus")]
public sealed class AdsDailyQuestBonusStatus : SerializableDataBase
{
    [SerializableDataField("ads_watched")]
    public int adsWatched;

    [SerializableDataField("last_claim_time")]
    public long lastWatchedTimeStamp;
}

/// <summary>Videos watched today for a free feeding.</summary>
[SerializableDataClass("AdsFreeFeedingStatus")]
public sealed class AdsFreeFeedingStatus : SerializableDataBase
{
    [SerializableDataField("ads_watched")]
    public int adsWatched;

    [SerializableDataField("last_feed_time")]
    public long lastWatchedTimeStamp;
}
