/*
 * Carries the answer to a friend lookup: FriendDetailDTO wraps a list whose entries each describe
 * one player. As unknown players are missing from it, match entries by friendProfileId and not by
 * their position in the request.
 */
using Dorvane.BaseGame.SerializableData;
using ZOLT.Data.ClanNext;

namespace ZOLT.DTO.Friend;

/// <summary>Players who are not known are left out.</summary>
[SerializableDataClass("FriendDetailDTO")]
public sealed class FriendDetailDTO : SerializableDataBase
{
    [SerializableDataField("friend_details")]
    public List<FriendDetailDataDTO> friendDetails = [];
}

[SerializableDataClass("FriendDetailDataDTO")]
public sealed class FriendDetailDataDTO : SerializableDataBase
{
    [SerializableDataField("friend_profile_id")]
    public string friendProfileId = "";

    [SerializableDataField("player_name")]
    public string? playerName;

    [SerializableDataField("player_level")]
    public int playerLevel;

    /// <summary>Null or empty without a clan.</summary>
    [SerializableDataField("clan_id")]
    public string? clanId;

    /// <summary>
    /// Nullable separately from clanId, so check it before use even when an id is present.
    /// </summary>
    [SerializableDataField("clan_data")]
    public ClanData? clanData;

    [SerializableDataField("arena_tier")]
    public int arenaTier;

    [SerializableDataField("arena_progress")]
    public int arenaProgress;
}
