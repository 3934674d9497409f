using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The daily login rewards claimed, and the running login-gift period.</summary>
/// <remarks>Times are the player's wall clock, counted in seconds from 1970 as if it were UTC.</remarks>
[SerializableDataClass("DailyLogin")]
public sealed class DailyLogin : GameData
{
    [SerializableDataField("login_date_count")]
    public int LoginDateCount { get; set; }

    /// <summary>When the gift of the day was last taken; a login alone leaves it as it is.</summary>
    [SerializableDataField("last_login_local_timestamp")]
    public long LastLoginLocalTimestamp { get; set; }

    /// <summary>The pack that started the current or last login-gift period.</summary>
    [SerializableDataField("vip_item_id")]
    public string? VipItemId { get; set; }

    /// <summary>Days of the period still to be claimed.</summary>
    [SerializableDataField("vip_remain_date_count")]
    public int VipRemainDateCount { get; set; }

    /// <summary>When a gift of that period was last taken.</summary>
    [SerializableDataField("last_vip_login_local_timestamp")]
    public long LastVipLoginLocalTimestamp { get; set; }
}
