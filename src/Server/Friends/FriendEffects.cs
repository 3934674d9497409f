using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SocialFriend;

namespace ZOLT.Server;

/// <summary>Friends who are people, and a few whom the computer plays.</summary>
internal static class FriendBoard
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS friend (
            profile_id TEXT NOT NULL, friend_id TEXT NOT NULL, platform TEXT, PRIMARY KEY (profile_id, friend_id)) WITHOUT ROWID;
        """;

    public const int FirstFriends = 6;

    public const string Computer = "Computer";
}

/// <remarks>The first friends are chosen once, near the player's level, and stay.</remarks>
internal sealed class GetFriendsEffect : ActionEffect<GetFriends>
{
    protected override object Run(ActionTurn turn, GetFriends action)
    {
        List<FriendDataDTO> friends = turn.Services.Database.Query(
            "SELECT friend_id, platform FROM friend WHERE profile_id = $1",
            row => new FriendDataDTO { friendProfileId = row.GetString(0), socialPlatform = row.GetString(1) },
            turn.Player.ProfileId);
        if (friends.Count == 0)
        {
            int level = turn.World.Player.GetPlayerStatus().Level;
            friends = [.. turn.Services.ComputerPlayers.FindNear(level, turn.Time).Take(FriendBoard.FirstFriends)
                .Select(number => new FriendDataDTO { friendProfileId = ComputerPlayers.IdOf(number), socialPlatform = FriendBoard.Computer })];
            friends.ForEach(friend => turn.Befriend(turn.Player.ProfileId, friend.friendProfileId!, friend.socialPlatform));
        }

        return new FriendDTO { friends = friends };
    }
}

/// <remarks>Whoever holds the certificate may become the player's friend. Each invitation also brings a computer player.</remarks>
internal sealed class InviteFriendsFromSocialEffect : ActionEffect<InviteFriendsFromSocial>
{
    protected override object Run(ActionTurn turn, InviteFriendsFromSocial action)
    {
        int known = turn.Services.Database.Query(
            "SELECT COUNT(*) FROM friend WHERE profile_id = $1 AND platform = $2",
            row => row.GetInt32(0),
            turn.Player.ProfileId,
            FriendBoard.Computer).Single();
        int next = turn.Services.ComputerPlayers.FindNear(turn.World.Player.GetPlayerStatus().Level, turn.Time).ElementAt(known);
        turn.Befriend(turn.Player.ProfileId, ComputerPlayers.IdOf(next), FriendBoard.Computer);
        return new FriendCertificationDTO { certification = InvitationOf(turn.Services, turn.Player.ProfileId) };
    }

    public static string InvitationOf(GameServices services, string profileId) =>
        Digests.Of($"{services.Keys.DeviceIdKey} invitation {profileId}");
}

internal sealed class AddFriendEffect : ActionEffect<AddFriend>
{
    protected override void Check(ActionTurn turn, AddFriend action)
    {
        if (action.invitePlayerId is not { } inviter
            || inviter == turn.Player.ProfileId
            || turn.Services.Players.Find(inviter) is null
            || !SignedRequest.AreEqual(action.inviteCertification ?? "", InviteFriendsFromSocialEffect.InvitationOf(turn.Services, inviter)))
        {
            throw new BaseActionException((int)GameActionExceptionCode.ProfileIdInvalid, "The invitation is not valid");
        }
    }

    protected override object Run(ActionTurn turn, AddFriend action)
    {
        turn.Befriend(turn.Player.ProfileId, action.invitePlayerId!, action.socialPlatform);
        turn.Befriend(action.invitePlayerId!, turn.Player.ProfileId, action.socialPlatform);
        return new AddFriendResponseDTO { success = true };
    }
}

internal static class FriendTurnExtension
{
    public static void Befriend(this ActionTurn turn, string profileId, string friendId, string? platform) =>
        turn.Write("INSERT OR IGNORE INTO friend VALUES ($1, $2, $3)", profileId, friendId, platform ?? "");
}
