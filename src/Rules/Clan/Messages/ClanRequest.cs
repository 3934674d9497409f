using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Data.ClanNext.Message;

/// <summary>A player asks to join.</summary>
[SerializableDataClass("ClanRequest")]
public sealed class ClanRequest : ClubMessageData
{
    [SerializableDataField("candidate_profile_id")]
    public string candidateProfileId = "";

    [SerializableDataField("candidate_name")]
    public string? candidateName;

    [SerializableDataField("candidate_arena")]
    public int candidateArena;

    [SerializableDataField("candidate_score")]
    public int candidateScore;

    [SerializableDataField("candidate_level")]
    public int candidateLevel;

    /// <summary>Seconds for which the wish stands.</summary>
    [SerializableDataField("expired_time")]
    public long expiredTime;

    public override long GetExpireTime() => expiredTime;
}

/// <summary>A clan has let the player in, turned them down or sent them away.</summary>
[SerializableDataClass("ClanRequestResult")]
public sealed class ClanRequestResult : ClubMessageData
{
    [SerializableDataField("clan_name")]
    public string? clanName;

    [SerializableDataField("accept_or_reject")]
    public bool acceptOrReject;
}

/// <summary>The mail that invites into a clan.</summary>
public static class JoinClanInvitationMsgProps
{
    public const string SENDER_NAME = "SenderName";
    public const string CLAN_NAME = "ClanName";
    public const string CLAN_ID = "ClanId";
    public const string BADGE_ID = "BadgeId";
    public const string BADGE_BG_ID = "BadgeBgId";
}
