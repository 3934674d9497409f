using System.Globalization;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The two chests that battles fill.</summary>
[SerializableDataClass("ArenaChestStatus")]
public sealed class ArenaChestStatus : SerializableDataBase
{
    /// <summary>Points towards the battle chest.</summary>
    [SerializableDataField("claim_progress")]
    public int chestClaimProgress;

    /// <summary>Battle chests counted on the day of <see cref="claimDateStr"/>.</summary>
    [SerializableDataField("claim_count")]
    public int chestClaimedCount;

    /// <summary>The player's calendar date of the counted claims.</summary>
    [SerializableDataField("claim_date")]
    public string? claimDateStr;

    /// <summary>Server seconds at which the ready battle chest was first seen.</summary>
    [SerializableDataField("show_time")]
    public long chestShownTime;

    /// <summary>Server seconds from which the next battle chest is there.</summary>
    [SerializableDataField("generated_time")]
    public long chestGeneratedTime;

    /// <summary>Seconds that make server time the player's local time.</summary>
    [SerializableDataField("local_time_offset")]
    public long localTimeOffset;

    [SerializableDataField("deluxe_chest_claim_progress")]
    public int deluxeChestClaimProgress;

    /// <summary>Local seconds from which the deluxe chest is there; 0 before the first.</summary>
    [SerializableDataField("deluxe_chest_create_local_time")]
    public long deluxeChestCreateLocalTime;

    /// <summary>The next claim makes another chest available at once.</summary>
    [SerializableDataField("bonus_chest_flag")]
    public bool bonusChestFlag;

    private const string DateFormat = "yyyy-MM-dd";

    /// <summary>Local seconds of the day of the counted claims; 0 when no date is known.</summary>
    public long ClaimDay
    {
        get => DateTime.TryParseExact(claimDateStr, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date)
            ? TimeUtil.ConvertDateTimeToSeconds(date)
            : 0;
        set => claimDateStr = TimeUtil.ConvertSecondsToDateTime(value).ToString(DateFormat);
    }
}
