using System.Globalization;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT.Server;

/// <summary>The clans and who is in them. Computer players have founded them; people join and leave.</summary>
internal sealed class ClanBoard(List<ClanSource> sources, ComputerPlayers computerPlayers, long firstDay)
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS clan_member (profile_id TEXT PRIMARY KEY, clan TEXT NOT NULL, since INTEGER NOT NULL) WITHOUT ROWID;";

    /// <summary>How long a clan thinks about a wish to join, in seconds.</summary>
    private const long Consideration = 40;

    public static ClanBoard Load(string contentFolder, ComputerPlayers computerPlayers, long firstDay) =>
        new(ContentFile.Read<List<ClanSource>>(contentFolder, "clans.yaml"), computerPlayers, firstDay);

    /// <summary>All clans as a player sees them.</summary>
    public List<ClanInfoDTO> List(ActionTurn turn) => [.. sources.Select((_, number) => Describe(turn, number))];

    public ClanInfoDTO? Find(ActionTurn turn, string? clanId) => List(turn).Find(clan => clan.clanId == clanId);

    /// <summary>The clan in which the player is, or wants to be.</summary>
    public ClanInfoDTO? FindOwn(ActionTurn turn) => List(turn).Find(clan => clan.status != ClanStatus.NONE);

    /// <param name="turn">Who wants to join.</param>
    /// <param name="clanId">Which clan.</param>
    /// <param name="isInvited">The clan asks for nothing.</param>
    public JoinClanResponseDTO Join(ActionTurn turn, string? clanId, bool isInvited)
    {
        ClanInfoDTO? clan = Find(turn, clanId);
        ErrorCode result = (clan, FindOwn(turn)?.status) switch
        {
            (null, _) => ErrorCode.FAILED,
            (_, ClanStatus.JOINED) => ErrorCode.JOIN_CLAN_ALREADY_HAS_CLAN,
            (_, ClanStatus.REQUESTING) => ErrorCode.JOIN_CLAN_ALREADY_SENT_REQUEST,
            _ when clan.members.Count >= turn.World.ConfigCollection.GetClanConfig().GetMaxMember() => ErrorCode.JOIN_CLAN_MEMBER_COUNT_EXCEETED,
            _ when !isInvited && turn.World.Player.GetArena().Tier < clan.clanData.minTier => ErrorCode.JOIN_CLAN_NOT_ENOUGH_TIER,
            _ when !isInvited && clan.clanData.type == ClanType.REQUEST_APPROVE => ErrorCode.JOIN_CLAN_NEED_APPROVE,
            _ => ErrorCode.SUCCESS,
        };
        if (result is ErrorCode.SUCCESS or ErrorCode.JOIN_CLAN_NEED_APPROVE)
        {
            bool isIn = result == ErrorCode.SUCCESS;
            long since = turn.Time + (isIn ? 0 : Consideration);
            turn.Write("INSERT OR REPLACE INTO clan_member VALUES ($1, $2, $3)", turn.Player.ProfileId, clanId, since);
            clan!.status = isIn ? ClanStatus.JOINED : ClanStatus.REQUESTING;
            clan.requestJoinClanExpiredTime = since;
            if (isIn)
            {
                clan.members.Add(MemberOf(turn.Player.ProfileId, turn.Player.Account!.Name, turn));
            }
        }

        return new() { result = result, clanInfo = clan ?? new() };
    }

    private static ClanMemberDTO MemberOf(string profileId, string? name, ActionTurn turn) => new()
    {
        profileId = profileId,
        name = name,
        roleType = ClanMemberRoleType.MEMBER,
        arena = turn.World.Player.GetArena().Tier,
        score = turn.World.Player.GetArena().CurrentScore,
        level = turn.World.Player.GetPlayerStatus().Level,
    };

    private ClanInfoDTO Describe(ActionTurn turn, int number)
    {
        string id = string.Create(CultureInfo.InvariantCulture, $"clan-{number + 1}");
        int first = sources.Take(number).Sum(clan => clan.Members);
        ClanInfoDTO clan = new()
        {
            clanId = id,
            clanData = sources[number].ToRecord(),
            createTime = firstDay,
            members = [.. Enumerable.Range(first, sources[number].Members).Select(member => new ClanMemberDTO
            {
                profileId = ComputerPlayers.IdOf(member),
                name = computerPlayers.NameOf(member),
                roleType = member == first ? ClanMemberRoleType.MASTER : ClanMemberRoleType.MEMBER,
                level = computerPlayers.StateOf(member, turn.Time).Level,
            })],
        };
        foreach ((string profileId, long since) in turn.Services.Database.Query(
            "SELECT profile_id, since FROM clan_member WHERE clan = $1", row => (row.GetString(0), row.GetInt64(1)), id))
        {
            if (profileId == turn.Player.ProfileId)
            {
                clan.status = since <= turn.Time ? ClanStatus.JOINED : ClanStatus.REQUESTING;
                clan.requestJoinClanExpiredTime = since;
            }

            if (since <= turn.Time)
            {
                clan.members.Add(profileId == turn.Player.ProfileId
                    ? MemberOf(profileId, turn.Player.Account!.Name, turn)
                    : PublicProfile.Load(turn.Services.Database, profileId).ToMember());
            }
        }

        return clan;
    }
}

/// <summary>A clan as it is authored.</summary>
internal sealed record ClanSource
{
    public string Name { get; init; } = "";

    public string About { get; init; } = "";

    public int Members { get; init; }

    public int Badge { get; init; }

    public ClanType Type { get; init; }

    public int MinTier { get; init; }

    public ClanData ToRecord() => new()
    {
        clanName = Name,
        description = About,
        badgeId = Badge,
        badgeBgId = Badge,
        type = Type,
        minTier = MinTier,
    };
}
