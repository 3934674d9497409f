using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>What only the server knows about a player.</summary>
[SerializableDataClass("PlayerAccount")]
internal sealed class PlayerAccount : SerializableDataBase
{
    [SerializableDataField("name")]
    public string? Name { get; set; }

    /// <summary>When the name was changed last; 0 for the one that the game chose.</summary>
    [SerializableDataField("name_time")]
    public long NameTime { get; set; }

    [SerializableDataField("time_zone")]
    public string? TimeZone { get; set; }

    /// <summary>When it changed last; 0 while it is the first one.</summary>
    [SerializableDataField("time_zone_time")]
    public long TimeZoneTime { get; set; }

    [SerializableDataField("created")]
    public long Created { get; set; }

    /// <summary>How far the player's records have been brought up to newer rules.</summary>
    [SerializableDataField("migration")]
    public long Migration { get; set; }

    /// <summary>How many of the first days' gifts have arrived.</summary>
    [SerializableDataField("welcome_mails")]
    public int WelcomeMails { get; set; }

    /// <summary>The day, counted from 1970, on which the player was last given a party; 0 for none yet.</summary>
    [SerializableDataField("last_given_party")]
    public long LastGivenParty { get; set; }

    /// <summary>The player begins anew at the next login.</summary>
    [SerializableDataField("reset")]
    public bool IsReset { get; set; }

    /// <summary>The profile with whose records the player goes on after the next login.</summary>
    [SerializableDataField("state_to_load")]
    public string? StateToLoad { get; set; }

    [SerializableDataField("game_version")]
    public string? GameVersion { get; set; }

    /// <summary>What an attribution service told about the installation.</summary>
    [SerializableDataField("conversion_data")]
    public string? ConversionData { get; set; }

    /// <summary>The link through which a social network sent the player.</summary>
    [SerializableDataField("deep_link")]
    public string? DeepLink { get; set; }

    /// <summary>Goes by another time zone. Once a day is enough for travellers: each zone has hours of its own in which something is to be had.</summary>
    public void MoveTo(string? timeZone, long now)
    {
        if (timeZone == TimeZone)
        {
            return;
        }

        if (string.IsNullOrEmpty(TimeZone))
        {
            TimeZone = timeZone;
        }
        else if (Math.Abs(now - TimeZoneTime) >= TimeSpan.SecondsPerDay)
        {
            (TimeZone, TimeZoneTime) = (timeZone, now);
        }
    }
}
