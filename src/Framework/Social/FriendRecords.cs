/*
 * Defines the friend list, the invitation token and the requests around them, which go over the
 * Friend channel. InviteFriendsFromSocial yields a token, and AddFriend carries such a token
 * together with the inviting player's id.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.SocialFriend;

[SerializableDataClass("FriendDTO")]
public sealed class FriendDTO : SerializableDataBase
{
    [SerializableDataField("friends")]
    public List<FriendDataDTO> friends = [];
}

[SerializableDataClass("FriendDataDTO")]
public sealed class FriendDataDTO : SerializableDataBase
{
    [SerializableDataField("friend_profile_id")]
    public string? friendProfileId;

    [SerializableDataField("social_platform")]
    public string? socialPlatform;
}

/// <summary>The token that an invitation carries.</summary>
[SerializableDataClass("FriendCertificationDTO")]
public sealed class FriendCertificationDTO : SerializableDataBase
{
    /// <summary>
    /// The serialized name is spelled differently from the field, and it is the one that travels,
    /// so both sides must use exactly this spelling.
    /// </summary>
    [SerializableDataField("certificatioin")]
    public string? certification;
}

[SerializableDataClass("AddFriendResponseDTO")]
public sealed class AddFriendResponseDTO : SerializableDataBase
{
    [SerializableDataField("success")]
    public bool success;
}

/// <summary>Asks for the player's friends; the answer is a <see cref="FriendDTO"/>.</summary>
[Action(ActionChannel.Friend)]
public sealed class GetFriends : ActorAction;

/// <summary>Asks for an invitation; the answer is a <see cref="FriendCertificationDTO"/>.</summary>
[Action(ActionChannel.Friend)]
public sealed class InviteFriendsFromSocial : ActorAction;

/// <summary>Accepts an invitation.</summary>
[Action(ActionChannel.Friend)]
public sealed class AddFriend : ActorAction
{
    [ActionParameter("invite_player_id")]
    public string? invitePlayerId;

    [ActionParameter("invite_certification")]
    public string? inviteCertification;

    /// <summary>
    /// The parameter name mixes underscores with a capital letter; it has to stay as it is for the
    /// receiver to match it.
    /// </summary>
    [ActionParameter("invite_socialPlatform")]
    public string? socialPlatform;
}
