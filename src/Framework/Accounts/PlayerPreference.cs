using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>What the server keeps about a player beside the records.</summary>
[SerializableDataClass("PlayerPreferenceDTO")]
public sealed class PlayerPreferenceDTO : SerializableDataBase
{
    /// <summary>The zone in which the player's days begin.</summary>
    [SerializableDataField("time_zone")]
    public string? TimeZone { get; set; }

    /// <summary>The group of design tables that the player gets.</summary>
    [SerializableDataField("tag")]
    public string? Tag { get; set; }
}
