using Dorvane.BaseGame.Core.Config;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT.Server;

/// <summary>The clans that one action has opened, each brought up to the present.</summary>
internal sealed class ClanVisit(ActionTurn turn)
{
    private readonly Dictionary<string, StoredClan> open = [];
    private List<ClanSign>? signs;

    public ActionTurn Turn => turn;

    /// <summary>The player whose action this is.</summary>
    public string PlayerId => turn.Player.ProfileId;

    /// <summary>Clans live by the server's clock, whenever the player says that an action happened.</summary>
    public long Now { get; } = turn.Services.Now;

    public GameConfigCollection Tables => turn.World.ConfigCollection;

    /// <summary>All clans as they were before the action. Thousands are looked through here, and only a few opened.</summary>
    public IReadOnlyList<ClanSign> Signs => signs ??= turn.Clans.List();

    /// <summary>The clan of which the player is a member.</summary>
    public StoredClan? Own => OpenOf(PlayerId) is { } clan && clan.Find(PlayerId) is not null ? clan : null;

    /// <summary>The clan of which the player is the master.</summary>
    public StoredClan? Led => Own is { } clan && clan.IsLedBy(PlayerId) ? clan : null;

    /// <summary>A clan as it is stored, only to be looked at.</summary>
    public StoredClan? Peek(string? id) => turn.Clans.Take(id);

    /// <summary>The clan on whose board a request stands, if the player is a member or was one lately.</summary>
    public StoredClan? PeekAnswered(string? requestId) =>
        Peek(ClubMessage.ClanOf(requestId)) is { } clan && (clan.Find(PlayerId) is not null || clan.Gone.ContainsKey(PlayerId)) ? clan : null;

    public StoredClan? Open(string? id) => id is null ? null : open.GetValueOrDefault(id) ?? Enter(Peek(id));

    /// <summary>The clan in which a player is, or wants to be.</summary>
    public StoredClan? OpenOf(string profileId) =>
        Open(turn.Clans.TakeOf(profileId)?.Id) is { } clan && StatusIn(clan, profileId) != ClanStatus.NONE ? clan : null;

    /// <summary>Takes a clan into the visit and lets its computer players catch up.</summary>
    public StoredClan? Enter(StoredClan? clan)
    {
        if (clan is not null)
        {
            open[clan.Id] = clan;
            new ClanLife(this, clan).CatchUp();
        }

        return clan;
    }

    public void Store()
    {
        foreach (Statement change in open.Values.SelectMany(turn.Clans.Put))
        {
            turn.Write(change);
        }
    }

    public bool IsMaster(string profileId) => OpenOf(profileId)?.IsLedBy(profileId) == true;

    public bool IsFull(StoredClan clan) => clan.Members.Count >= Tables.GetClanConfig().GetMaxMember();

    /// <summary>Clans as the player sees them from outside. Their computer players need not catch up for that.</summary>
    public GetClanListDTO Describe(IEnumerable<ClanSign> some) =>
        new() { clanInfos = [.. some.Select(sign => Peek(sign.Id)).OfType<StoredClan>().Select(Describe)] };

    /// <summary>A clan as the player sees it.</summary>
    public ClanInfoDTO Describe(StoredClan clan) => new()
    {
        status = StatusIn(clan, PlayerId),
        clanId = clan.Id,
        clanData = clan.Data,
        createTime = clan.Founded,
        members = clan.Members.ConvertAll(member => Describe(member.ProfileId, member.Role, clan.Data.minTier)),
        statistics = new() { donation = new() { memberWeeklyfoodDonations = clan.Donations } },
        chatInfo = clan.Find(PlayerId) is null ? new() : ChatBoard.ChannelOf(clan.Id),
        requestJoinClanExpiredTime = clan.FindApplicant(PlayerId) is { } wish ? wish.Created + wish.Data.expiredTime : 0,
    };

    /// <summary>A player as a clan lists them.</summary>
    /// <param name="profileId">A person or a computer player.</param>
    /// <param name="role">Their role.</param>
    /// <param name="leastTier">A computer player has reached the league that the clan asks for.</param>
    public ClanMemberDTO Describe(string profileId, ClanMemberRoleType role = ClanMemberRoleType.NOT_SET, int leastTier = 0)
    {
        PublicProfile profile = profileId == PlayerId ? PublicProfile.Of(turn)
            : ComputerPlayers.NumberOf(profileId) is { } number ? turn.Services.ComputerPlayers.ProfileOf(number, Now, leastTier)
            : PublicProfile.Load(turn.Services.Database, profileId);
        return new()
        {
            profileId = profileId,
            name = profile.Name,
            roleType = role,
            arena = profile.Tier,
            score = Tables.GetArenaConfig().GetTotalScore(profile.Tier, profile.TierProgress),
            level = profile.Level,
        };
    }

    private static ClanStatus StatusIn(StoredClan clan, string profileId) =>
        clan.Find(profileId) is not null ? ClanStatus.JOINED
        : clan.FindApplicant(profileId) is not null ? ClanStatus.REQUESTING
        : ClanStatus.NONE;
}
