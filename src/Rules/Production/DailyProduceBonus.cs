/*
 * Answers whether a diver pack or bonus video is still allowed today, and books the ones that were
 * used. The struct holds only references, so its copies work on the same ProduceOrderDatas, and
 * each booking method saves through the owner. Counters are not cleared at midnight: the queries
 * ignore a count from an earlier day, and the next booking restarts it. Booking methods check no
 * limit, so the matching query has to be asked first.
 */
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>What divers may still bring today, and how many bonus videos are left. Days end at midnight UTC.</summary>
public readonly struct DailyProduceBonus(ProduceOrderDatas record, ProduceOrderDatasProxy owner)
{
    /// <summary>
    /// Read from the record at each use, so that after GainResourceFromFrogman swaps the object,
    /// the additions go to the new one. A copy held in a local from before the swap would take them
    /// instead.
    /// </summary>
    private DiverPackStatus Divers => record.diverPackStatus;

    private GlobalSettingConfig Limits => owner.GameConfigCollection.GetGlobalSettingConfig();

    private FrogmanSettingConfig FrogmanSettings => owner.GameConfigCollection.GetFrogmanSettingConfig();

    public bool IsResourceCollectedRecordExpired(long actionTime) => IsExpired(actionTime, Divers.lastCollectedTimeStamp);

    public void GainResourceFromFrogman(int diamondAmount, int coinAmount, int expAmount, long actionTime)
    {
        // The first pack of a new day clears all three totals together, whichever kind it brings.
        if (IsResourceCollectedRecordExpired(actionTime))
        {
            record.diverPackStatus = new DiverPackStatus();
        }

        // Amounts are added without a cap. If the exp limit were 100, a pack of 30 on top of 90
        // would leave 120, and only then would IsExpPackAvailable refuse until the next day.
        Divers.diamondCollected += diamondAmount;
        Divers.coinCollected += coinAmount;
        Divers.expCollected += expAmount;
        Divers.lastCollectedTimeStamp = actionTime;
        owner.Save();
    }

    /// <remarks>Two packs within a second would be one pack counted twice.</remarks>
    public bool IsExpPackAvailable(long actionTime) =>
        actionTime != Divers.lastCollectedTimeStamp
        && (IsResourceCollectedRecordExpired(actionTime)
            || Divers.expCollected < FrogmanSettings.GetExpLimitPreDay());

    /// <inheritdoc cref="IsExpPackAvailable"/>
    public bool IsCurrencyPackAvailable(long actionTime) =>
        actionTime != Divers.lastCollectedTimeStamp
        && (IsResourceCollectedRecordExpired(actionTime)
            || (Divers.diamondCollected < FrogmanSettings.GetDiamondLimitPreDay()
                && Divers.coinCollected < FrogmanSettings.GetCoinLimitPreDay()));

    public bool IsProduceAdsAvailable(long actionTime) =>
        IsExpired(actionTime, record.adsProduceBonusStatus.lastWatchedTimeStamp)
        || record.adsProduceBonusStatus.adsWatched < Limits.ProduceAdsExtraBonusDailyLimit;

    public bool IsDailyQuestAdsAvailable(long actionTime) =>
        IsExpired(actionTime, record.adsDailyQuestBonusStatus.lastWatchedTimeStamp)
        || record.adsDailyQuestBonusStatus.adsWatched < Limits.ChestAdsExtraBonusDailyLimit;

    public bool IsFreeFeedingAdsAvailable(long actionTime) =>
        IsExpired(actionTime, record.adsFreeFeedingStatus.lastWatchedTimeStamp)
        || record.adsFreeFeedingStatus.adsWatched < Limits.FreeAdsFeedingDailyLimit;

    public void GainResourceFromProduceAds(long actionTime)
    {
        AdsProduceBonusStatus status = record.adsProduceBonusStatus;
        // Has to run before the time stamp is overwritten, because Next compares the old stamp
        // with the new time.
        status.adsWatched = Next(status.adsWatched, status.lastWatchedTimeStamp, actionTime);
        status.lastWatchedTimeStamp = actionTime;
        owner.Save();
    }

    public void ClaimDailyQuestFromProduceAds(long actionTime)
    {
        AdsDailyQuestBonusStatus status = record.adsDailyQuestBonusStatus;
        status.adsWatched = Next(status.adsWatched, status.lastWatchedTimeStamp, actionTime);
        status.lastWatchedTimeStamp = actionTime;
        owner.Save();
    }

    public void FreeFeedingFromAds(long actionTime)
    {
        AdsFreeFeedingStatus status = record.adsFreeFeedingStatus;
        status.adsWatched = Next(status.adsWatched, status.lastWatchedTimeStamp, actionTime);
        status.lastWatchedTimeStamp = actionTime;
        owner.Save();
    }

    private static bool IsExpired(long actionTime, long recordTime) => TimeUtil.HasNewDayBegun(actionTime, recordTime);

    /// <summary>
    /// With 4 videos watched, one more on the same day gives 5; the first on a later day gives 1,
    /// as it is itself counted.
    /// </summary>
    private static int Next(int watched, long lastTime, long actionTime) =>
        IsExpired(actionTime, lastTime) ? 1 : watched + 1;
}
