/*
 * Stores the totals of one day's diver packs with the time of the last one, by which
 * DailyProduceBonus decides whether the totals still count.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the day's divers have brought.</summary>
[SerializableDataClass("DiverPackStatus")]
public sealed class DiverPackStatus : SerializableDataBase
{
    [SerializableDataField("diamond_collected")]
    public int diamondCollected;

    [SerializableDataField("exp_collected")]
    public int expCollected;

    [SerializableDataField("coin_collected")]
    public int coinCollected;

    [SerializableDataField("last_collect_time")]
    public long lastCollectedTimeStamp;
}
