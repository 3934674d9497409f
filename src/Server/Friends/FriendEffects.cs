/*
 * Keeps friendships and invitations in two tables and answers the friend actions from them.
 * FriendBoard holds the queries and writes as extensions of the turn, and the effects below call
 * them. A friendship between people comes about in two steps: the inviter gets a certification
 * that is stored under their id, then the other player sends it back and both are entered as
 * friends. Computer players are entered without an invitation, when a list is asked for that has
 * none yet.
 */
using System.Security.Cryptography;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SocialFriend;
using ZOLT.DTO.Friend;
using ZOLT.GameAction;

namespace ZOLT.Server;

/// <summary>Friends who are people, and a few whom the computer plays.</summary>
internal static class FriendBoard
{
    /// <summary>
    /// A friend row counts in one direction only, from profile_id to friend_id. An invitation is
    /// keyed by the player alone, so each has at most one.
    /// </summary>
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS friend (
            profile_id TEXT NOT NULL, friend_id TEXT NOT NULL, platform TEXT, PRIMARY KEY (profile_id, friend_id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS invitation (profile_id TEXT PRIMARY KEY, certification TEXT NOT NULL) WITHOUT ROWID;
        """;

    private const string Computer = "Computer";
    private const int FirstFriends = 6;

    /// <summary>So many of the first friends have no clan, so that a player alone has somebody to invite.</summary>
    private const int WithoutClan = 2;

    /// <summary>The player's friends. The first ones are chosen once, near the player's level, and stay.</summary>
    public static List<FriendDataDTO> GatherFriends(this ActionTurn turn)
    {
        List<FriendDataDTO> friends = turn.Services.Database.Query(
            "SELECT friend_id, platform FROM friend WHERE profile_id = $1",
            row => new FriendDataDTO { friendProfileId = row.GetString(0), socialPlatform = row.GetString(1) },
            turn.Player.ProfileId);
        // One computer player among the friends shows that the first ones were chosen. People do
        // not count, so a player who befriended a person earlier still gets the first ones.
        if (friends.Exists(static friend => ComputerPlayers.NumberOf(friend.friendProfileId!) is not null))
        {
            return friends;
        }

        List<string> near = [.. turn.Services.ComputerPlayers.FindNear(turn.World.Player.GetPlayerStatus().Level, turn.Time).Select(ComputerPlayers.IdOf)];
        // Those without a clan come first, then the rest in the order of nearness. With a to h
        // near and only c, g and h without a clan, c and g are taken, the union gives c, g, a, b,
        // d, e, f, h, and the first six stay. When all have clans, it is simply the first six.
        foreach (string id in near.Except(turn.Clans.MemberIds).Take(WithoutClan).Union(near).Take(FirstFriends))
        {
            // The list was read before this write, so the new friend goes into both.
            turn.Befriend(turn.Player.ProfileId, id, Computer);
            friends.Add(new() { friendProfileId = id, socialPlatform = Computer });
        }

        return friends;
    }

    public static bool HasFriend(this ActionTurn turn, string friendId) => turn.Services.Database.Query(
        "SELECT 1 FROM friend WHERE profile_id = $1 AND friend_id = $2", static _ => true, turn.Player.ProfileId, friendId).Count > 0;

    public static string? FindInvitation(this ActionTurn turn, string profileId) => turn.Services.Database
        .Query("SELECT certification FROM invitation WHERE profile_id = $1", static row => row.GetString(0), profileId).SingleOrDefault();

    /// <summary>
    /// A pair that exists keeps its first platform. A missing platform is stored as empty text,
    /// because GatherFriends reads the column as a string without testing for null.
    /// </summary>
    public static void Befriend(this ActionTurn turn, string profileId, string friendId, string? platform) =>
        turn.Write("INSERT OR IGNORE INTO friend VALUES ($1, $2, $3)", profileId, friendId, platform ?? "");
}

internal sealed class GetFriendsEffect : ActionEffect<GetFriends>
{
    protected override object Run(ActionTurn turn, GetFriends action) => new FriendDTO { friends = turn.GatherFriends() };
}

internal sealed class GetFriendDetailsEffect : ActionEffect<GetFriendDetails>
{
    /// <summary>
    /// Null and repeated ids fall away before the limit is applied. Ids without a named profile are
    /// left out, so the answer can be shorter than the question. TakeOf also finds a clan that
    /// somebody only asks to join, hence the second look among its members.
    /// </summary>
    protected override object Run(ActionTurn turn, GetFriendDetails action) => new FriendDetailDTO
    {
        friendDetails =
        [
            .. from id in action.friendIds.OfType<string>().Distinct().Take(GetFriendDetails.MostIds)
               let clan = turn.Clans.TakeOf(id) is { } wanted && wanted.Find(id) is not null ? wanted : null
               let player = Find(turn, id, clan)
               where player is { Name: not null }
               select new FriendDetailDataDTO
               {
                   friendProfileId = id,
                   playerName = player.Name,
                   playerLevel = player.Level,
                   arenaTier = player.Tier,
                   arenaProgress = player.TierProgress,
                   clanId = clan?.Id,
                   clanData = clan?.Data,
               },
        ],
    };

    /// <summary>
    /// No number means a person, whose profile is loaded from the database. A negative number names
    /// nobody and gives null. A computer player in a clan is described with at least the league
    /// that the clan asks for.
    /// </summary>
    private static PublicProfile? Find(ActionTurn turn, string id, StoredClan? clan) => ComputerPlayers.NumberOf(id) switch
    {
        null => PublicProfile.Load(turn.Services.Database, id),
        >= 0 and int number => turn.Services.ComputerPlayers.ProfileOf(number, turn.Time, clan?.Data.minTier ?? 0),
        _ => null,
    };
}

/// <remarks>Whoever holds the certificate may become the player's friend. It is drawn by chance, as every client knows the server's keys.</remarks>
internal sealed class InviteFriendsFromSocialEffect : ActionEffect<InviteFriendsFromSocial>
{
    protected override object Run(ActionTurn turn, InviteFriendsFromSocial action)
    {
        // A certification that was drawn once is handed out again, so one that the player has
        // already passed on stays valid.
        if (turn.FindInvitation(turn.Player.ProfileId) is not { } certification)
        {
            // 32 hexadecimal digits are 16 random bytes.
            certification = RandomNumberGenerator.GetHexString(32, lowercase: true);
            turn.Write("INSERT OR REPLACE INTO invitation VALUES ($1, $2)", turn.Player.ProfileId, certification);
        }

        return new FriendCertificationDTO { certification = certification };
    }
}

internal sealed class AddFriendEffect : ActionEffect<AddFriend>
{
    protected override void Check(ActionTurn turn, AddFriend action)
    {
        // An invitation to oneself, or from a player who never asked for a certification, is
        // refused like a wrong one. Run uses the inviter's id without a null test and relies on
        // this check.
        if (action.invitePlayerId is not { } inviter
            || inviter == turn.Player.ProfileId
            || turn.FindInvitation(inviter) is not { } certification
            || !Digests.AreEqual(action.inviteCertification ?? "", certification))
        {
            throw new BaseActionException((int)GameActionExceptionCode.ProfileIdInvalid, "The invitation is not valid");
        }
    }

    protected override object Run(ActionTurn turn, AddFriend action)
    {
        // Both directions are written, as each player's list is read by their own id. Repeating
        // the action adds nothing, since existing pairs are ignored.
        turn.Befriend(turn.Player.ProfileId, action.invitePlayerId!, action.socialPlatform);
        turn.Befriend(action.invitePlayerId!, turn.Player.ProfileId, action.socialPlatform);
        return new AddFriendResponseDTO { success = true };
    }
}
