/*
 * Defines the records in which a clan is described and exchanged. ClanData holds the settings and
 * travels both with the master's actions and inside ClanInfoDTO, which adds the members, the chat
 * and the statistics around it. Nested records and collections start out empty rather than null,
 * whereas plain strings start as null. The name in each field's attribute belongs to the
 * serialized form and may differ from the C# name, so changing it changes the format.
 */
using Dorvane.BaseGame.SerializableData;
using ZOLT.Data.ClanNext;

namespace ZOLT.Data.ClanNext
{
    /// <summary>What the master of a clan decides.</summary>
    [SerializableDataClass("ClanData")]
    public sealed class ClanData : SerializableDataBase
    {
        /// <summary>
        /// May be null in a record that a client sends; for a new clan, CreateClanHandler has
        /// ClanRules.Validate judge the whole record first.
        /// </summary>
        [SerializableDataField("clan_name")]
        public string? clanName;

        [SerializableDataField("badge_id")]
        public int badgeId;

        [SerializableDataField("badge_bg_id")]
        public int badgeBgId;

        [SerializableDataField("description")]
        public string? description;

        [SerializableDataField("type")]
        public ClanType type;

        /// <summary>The lowest arena tier that may join.</summary>
        [SerializableDataField("min_tier")]
        public int minTier;
    }

    /// <summary>How players join.</summary>
    public enum ClanType
    {
        /// <summary>
        /// The values are written out, so reordering the members doesn't change them. As zero, OPEN
        /// is also what a new ClanData has before its type is set.
        /// </summary>
        OPEN = 0,
        REQUEST_APPROVE = 1,
        INVITE_ONLY = 2,
    }

    /// <summary>A player's standing towards a clan.</summary>
    public enum ClanStatus
    {
        /// <summary>
        /// The zero value, and so the standing in a new ClanInfoDTO until something else is filled
        /// in.
        /// </summary>
        NONE = 0,
        JOINED = 1,
        REQUESTING = 2,
    }

    /// <summary>
    /// The values rise with the rank, so roles can be compared as numbers: ELDER with 20 is below
    /// MASTER with 40. The gaps leave room for a role in between without renumbering.
    /// </summary>
    public enum ClanMemberRoleType
    {
        /// <summary>
        /// Lies below the real roles and is the default, so a role that was left out isn't mistaken
        /// for MEMBER.
        /// </summary>
        NOT_SET = 0,
        MEMBER = 10,
        ELDER = 20,
        VISE_MASTER = 30,
        MASTER = 40,
    }
}

namespace ZOLT.DTO.ClanNext
{
    /// <summary>Tells the server's tracking who acts.</summary>
    [SerializableDataClass("ClanActionContextDTO")]
    public sealed class ClanActionContextDTO : SerializableDataBase
    {
        [SerializableDataField("session_nb")]
        public int session_nb;

        [SerializableDataField("player_level")]
        public int player_level;
    }

    [SerializableDataClass("ClanInfoDTO")]
    public sealed class ClanInfoDTO : SerializableDataBase
    {
        /// <summary>
        /// Belongs to a player and this clan together, not to the clan alone: the same clan can be
        /// JOINED for one player and NONE for another.
        /// </summary>
        [SerializableDataField("status")]
        public ClanStatus status;

        [SerializableDataField("clan_id")]
        public string? clanId;

        /// <summary>
        /// The same class that CreateClan and SetClan carry, so a new setting added there shows up
        /// in the actions as well as here.
        /// </summary>
        [SerializableDataField("clan_data")]
        public ClanData clanData = new();

        [SerializableDataField("members")]
        public List<ClanMemberDTO> members = [];

        /// <summary>
        /// Serialized as clan_info, the name under which some answers hold the whole ClanInfoDTO.
        /// Inside this record it means the chat part only.
        /// </summary>
        [SerializableDataField("clan_info")]
        public ClanChatInfo chatInfo = new();

        [SerializableDataField("statistics")]
        public ClanStatisticsDTO statistics = new();

        [SerializableDataField("create_time")]
        public long createTime;

        /// <summary>
        /// Stays 0 when unset, so 0 shouldn't be read as a real time.
        /// </summary>
        [SerializableDataField("request_join_clan_expired_time")]
        public long requestJoinClanExpiredTime;
    }

    [SerializableDataClass("ClanMemberDTO")]
    public sealed class ClanMemberDTO : SerializableDataBase
    {
        [SerializableDataField("profile_id")]
        public string? profileId;

        [SerializableDataField("name")]
        public string? name;

        [SerializableDataField("role_type")]
        public ClanMemberRoleType roleType;

        [SerializableDataField("arena")]
        public int arena;

        [SerializableDataField("score")]
        public int score;

        [SerializableDataField("level")]
        public int level;
    }

    /// <summary>Where the clan talks.</summary>
    [SerializableDataClass("ClanChatInfo")]
    public sealed class ClanChatInfo : SerializableDataBase
    {
        /// <summary>
        /// Session and bucket are created along with this record, so a reader can reach their
        /// fields in a new instance without null checks on the way. The strings in them may still
        /// be null.
        /// </summary>
        [SerializableDataField("chat_session")]
        public ClanChatSession chatSession = new();

        [SerializableDataField("chat_bucket")]
        public ClanChatBucket chatBucket = new();
    }

    [SerializableDataClass("ClanChatSession")]
    public sealed class ClanChatSession : SerializableDataBase
    {
        [SerializableDataField("game_session_id")]
        public string? gameSessionId;

        [SerializableDataField("cluster")]
        public string? cluster;
    }

    [SerializableDataClass("ClanChatBucket")]
    public sealed class ClanChatBucket : SerializableDataBase
    {
        [SerializableDataField("id")]
        public string? id;

        [SerializableDataField("rights")]
        public string? rights;

        [SerializableDataField("type")]
        public string? type;
    }

    [SerializableDataClass("ClanStatisticsDTO")]
    public sealed class ClanStatisticsDTO : SerializableDataBase
    {
        [SerializableDataField("donation")]
        public Donation donation = new();
    }

    /// <summary>Food that members have given this week.</summary>
    [SerializableDataClass("Donation")]
    public sealed class Donation : SerializableDataBase
    {
        /// <summary>
        /// Keyed by the profile id that GetMemberDonateCount receives.
        /// </summary>
        [SerializableDataField("member_weekly_food_donations")]
        public Dictionary<string, int> memberWeeklyfoodDonations = [];

        /// <summary>
        /// A member without an entry counts as 0 instead of throwing: if only p1 is listed with 12,
        /// p1 gives 12 and p2 gives 0. A null id still throws, as a dictionary takes no null key.
        /// </summary>
        public int GetMemberDonateCount(string profileId) => memberWeeklyfoodDonations.GetValueOrDefault(profileId);
    }

    [SerializableDataClass("GetClanListDTO")]
    public sealed class GetClanListDTO : SerializableDataBase
    {
        /// <summary>
        /// The entries are full ClanInfoDTO records, so a clan from a list is read like a single
        /// one.
        /// </summary>
        [SerializableDataField("clan_infos")]
        public List<ClanInfoDTO> clanInfos = [];
    }
}
