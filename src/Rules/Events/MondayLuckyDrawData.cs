using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's part in the weekly lucky draw.</summary>
/// <remarks>Times are the player's wall clock, counted in seconds as if it were UTC; 0 is never.</remarks>
[SerializableDataClass("MondayLuckyDrawData")]
public sealed class MondayLuckyDrawData : GameData
{
    [SerializableDataField("last_join_time")]
    public long lastJoinTime;

    [SerializableDataField("last_claim_time")]
    public long lastClaimTime;

    [SerializableDataField("last_popup_time")]
    public long lastPopupTime;
}
