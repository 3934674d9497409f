using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>Opens a session. It travels alone and on no channel, so it has no action declaration.</summary>
[SerializableDataClass("LoginRequest")]
public sealed class LoginRequest : BaseAction
{
    [ActionParameter("device_model")]
    public string? DeviceModel { get; set; }

    [ActionParameter("device_family")]
    public string? DeviceFamily { get; set; }

    [ActionParameter("system_name")]
    public string? SystemName { get; set; }

    [ActionParameter("system_version")]
    public string? SystemVersion { get; set; }

    [ActionParameter("game_language")]
    public string? GameLanguage { get; set; }

    [ActionParameter("country")]
    public string? Country { get; set; }

    [ActionParameter("acq_marketing_id")]
    public string? AcqMarketingId { get; set; }

    [ActionParameter("time_zone")]
    public string? TimeZone { get; set; }

    [ActionParameter("client_version")]
    public string? ClientVersion { get; set; }

    [ActionParameter("patch_version")]
    public string? PatchVersion { get; set; }

    /// <summary>Which tables the client already has: the server sends the others.</summary>
    [ActionParameter("config_hashes")]
    public List<GameConfigSignature>? ConfigHashes { get; set; }

    [ActionParameter("live_event_hashes")]
    public Dictionary<string, string>? LiveEventConfigHashes { get; set; }

    [ActionParameter("live_event_version")]
    public long LiveEventVersion { get; set; }

    /// <summary>The link through which a social network sent the player.</summary>
    [ActionParameter("f_data")]
    public string? FBDeferredDeepLink { get; set; }

    /// <summary>What the attribution service knows about the installation.</summary>
    [ActionParameter("c_data")]
    public string? ConversionData { get; set; }

    [ActionParameter("abgroup_name")]
    public string? ABGroupName { get; set; }

    [ActionParameter("abgroup_id")]
    public int ABGroupId { get; set; }

    [ActionParameter("extras")]
    public Dictionary<string, string>? Extras { get; set; }
}

/// <summary>A new session with everything that the client needs to build its world.</summary>
[SerializableDataClass("LoginResponseDTO")]
public sealed class LoginResponseDTO : SerializableDataBase
{
    [SerializableDataField("player_profile_dto")]
    public PlayerProfileDTO? PlayerProfileDTO { get; set; }

    [SerializableDataField("config_response_dto")]
    public GameConfigResponseDTO? ConfigResponseDTO { get; set; }

    [SerializableDataField("live_event_dto")]
    public LiveEventsResponseDTO? LiveEventsDTO { get; set; }

    [SerializableDataField("preference")]
    public PlayerPreferenceDTO? Preference { get; set; }

    [SerializableDataField("session_id")]
    public string? SessionId { get; set; }

    [SerializableDataField("profile_name")]
    public string? ProfileName { get; set; }

    [SerializableDataField("change_profile_name_info")]
    public ChangeProfileNameDTO? ChangeProfileNameInfo { get; set; }

    [SerializableDataField("profile_id")]
    public string? ProfileId { get; set; }

    /// <summary>Unix seconds.</summary>
    [SerializableDataField("server_time")]
    public long ServerTime { get; set; }

    [SerializableDataField("last_game_version")]
    public string? LastGameVersion { get; set; }

    /// <summary>Where both sides start drawing; only the low 32 bits count.</summary>
    [SerializableDataField("random_seed")]
    public long RandomSeed { get; set; }
}

/// <summary>When the player's name was changed last, and by whom.</summary>
[SerializableDataClass("ChangeProfileNameDTO")]
public sealed class ChangeProfileNameDTO : SerializableDataBase
{
    [SerializableDataField("last_change_timestamp")]
    public long LastChangeTimestamp { get; set; }

    /// <summary>The game chose the name, not the player.</summary>
    [SerializableDataField("is_auto_set")]
    public bool IsAutoSet { get; set; }
}
