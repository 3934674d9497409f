/*
 * Carries the answers about binding a profile to an outside account: how a bind ended, which
 * profile or token goes with an account, and how two profiles compare. The classes only hold data
 * and check nothing, so whoever fills them answers for the values. Each attribute's string names
 * the field in serialized form, apart from the property's own name; changing it changes the format
 * that both sides share.
 */
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Accounts;

[SerializableDataClass("PlatformBindResponse")]
public sealed class PlatformBindResponse : SerializableDataBase
{
    /// <summary>
    /// AppleGameCenter and Apple are both 0, so a platform left unset reads as either of them.
    /// </summary>
    [SerializableDataField("target_platform")]
    public AccountServicePlatform TargetPlatform { get; set; }

    [SerializableDataField("bind_token")]
    public string? BindToken { get; set; }

    /// <summary>
    /// ESuccess is 0, the enum's default: a response reads as a success unless a failing path sets
    /// another result.
    /// </summary>
    [SerializableDataField("result")]
    public PlatformBindResult Result { get; set; }
}

[SerializableDataClass("PlatformBindStatusResponse")]
public sealed class PlatformBindStatusResponse : SerializableDataBase
{
    [SerializableDataField("platform")]
    public AccountServicePlatform Platform { get; set; }

    [SerializableDataField("social_token")]
    public string? SocialToken { get; set; }

    /// <summary>The profile that the outside account is bound to; empty when there is none.</summary>
    [SerializableDataField("bound_profile_id")]
    public string? BoundProfileId { get; set; }
}

[SerializableDataClass("PlatformBindQueryTokenResponse")]
public sealed class PlatformBindQueryTokenResponse : SerializableDataBase
{
    [SerializableDataField("platform")]
    public AccountServicePlatform Platform { get; set; }

    /// <summary>
    /// Serialized as social_token, like SocialToken in PlatformBindStatusResponse, despite the
    /// different property name.
    /// </summary>
    [SerializableDataField("social_token")]
    public string? PlatformToken { get; set; }
}

/// <summary>Two profiles side by side, for a player who has to choose one.</summary>
[SerializableDataClass("PlatformBindProfilePreviewResponse")]
public sealed class PlatformBindProfilePreviewResponse : SerializableDataBase
{
    [SerializableDataField("current_profile")]
    public PlatformBindProfilePreview? CurrentProfile { get; set; }

    /// <summary>
    /// Null until set, as is CurrentProfile, so a reader has to allow for a missing side.
    /// </summary>
    [SerializableDataField("binding_profile")]
    public PlatformBindProfilePreview? BindingProfile { get; set; }
}

[SerializableDataClass("PlatformBindProfilePreview")]
public sealed class PlatformBindProfilePreview : SerializableDataBase
{
    [SerializableDataField("profile_name")]
    public string? ProfileName { get; set; }

    [SerializableDataField("level")]
    public int Level { get; set; }

    /// <summary>Whatever record the clan service has of the profile.</summary>
    [SerializableDataField("clan_data")]
    public object? ClanData { get; set; }
}
