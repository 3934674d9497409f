using _SharedClientServerCode.GameAction.Actions.ClanNext;
using Dorvane.BaseGame.Core.Actions;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server;

/// <summary>Recommends clans with a free place: of each size as many as the table says.</summary>
internal abstract class RecommendClansEffect<TAction> : ClanEffect<TAction>
    where TAction : BaseAction
{
    protected override object Run(ClanVisit visit, TAction action)
    {
        int most = visit.Tables.GetClanConfig().GetMaxMember();
        List<ClanSign> rest = [.. visit.Signs.Where(clan => clan.Members < most && Suits(clan))];
        List<ClanSign> chosen = [];
        foreach (ClanRecommendRule rule in visit.Tables.GetClanRecommendConfig().Rules)
        {
            List<ClanSign> some = [
                .. rest.Where(clan => clan.Members >= rule.member_num).OrderBy(static clan => clan.IsOfComputers).Take(rule.clan_num)];
            rest.RemoveAll(some.Contains);
            chosen.AddRange(some);
        }

        return visit.Describe(chosen);
    }

    protected virtual bool Suits(ClanSign clan) => clan.Type != ClanType.INVITE_ONLY;
}

internal sealed class GetClanListEffect : RecommendClansEffect<GetClanList>;

/// <summary>The lesson offers only clans that let a newcomer in at once.</summary>
internal sealed class TutorialGetClanListEffect : RecommendClansEffect<TutorialGetClanList>
{
    protected override bool Suits(ClanSign clan) => clan is { Type: ClanType.OPEN, MinTier: 0 };
}

internal sealed class TutorialGetClanListWithoutCacheEffect : RecommendClansEffect<TutorialGetClanListWithoutCache>;

internal sealed class SearchClanEffect : ClanEffect<SearchClan>
{
    private const int MostFound = 30;

    protected override object Run(ClanVisit visit, SearchClan action) => visit.Describe(
        visit.Signs.Where(clan => clan.Name.Contains(action.clanName?.Trim() ?? "", StringComparison.OrdinalIgnoreCase)).Take(MostFound));
}

internal sealed class GetClanInfoEffect : ClanEffect<GetClanInfo>
{
    protected override object? Run(ClanVisit visit, GetClanInfo action)
    {
        if (visit.OpenOf(visit.PlayerId) is { } clan)
        {
            return visit.Describe(clan);
        }

        InviteByFriend(visit);
        return null;
    }

    /// <summary>A friend whom the computer plays asks a player without a clan to come into theirs: one at a time, while the last invitation holds.</summary>
    /// <remarks>Nobody is asked back into a clan that they have just left.</remarks>
    private static void InviteByFriend(ClanVisit visit)
    {
        if (!FeatureUnlockSpecification.SatisfyBy(visit.Tables, visit.Turn.World.Player, FeatureUnlockConfigItem.eFeature.Clan))
        {
            return;
        }

        List<(string Friend, StoredClan Clan)> offers =
        [
            .. from friend in visit.Turn.GatherFriends()
               where ComputerPlayers.NumberOf(friend.friendProfileId!) is not null
               let clan = visit.OpenOf(friend.friendProfileId!)
               where clan is not null && clan.Find(friend.friendProfileId) is not null && !visit.IsFull(clan) && !clan.Gone.ContainsKey(visit.PlayerId)
               select (friend.friendProfileId!, clan),
        ];
        if (offers is [var (friendId, wanted), ..] && !offers.Exists(offer => offer.Clan.Invited.ContainsKey(visit.PlayerId)))
        {
            InviteFriendJoinClanEffect.Invite(visit, wanted, visit.PlayerId, friendId, visit.Describe(friendId).name ?? "");
        }
    }
}

internal sealed class JoinClanEffect : ClanEffect<JoinClan>
{
    /// <summary>Lets the player in, or notes the wish, if nothing speaks against it.</summary>
    /// <param name="visit">Who wants to join.</param>
    /// <param name="clan">Which clan.</param>
    /// <param name="isWaved">The clan asks for nothing but a free place.</param>
    public static JoinClanResponseDTO Join(ClanVisit visit, StoredClan? clan, bool isWaved)
    {
        ErrorCode result = clan switch
        {
            null => ErrorCode.FAILED,
            _ when !visit.Turn.Offers(FeatureUnlockConfigItem.eFeature.Clan) => ErrorCode.FAILED,
            _ when visit.Own is not null => ErrorCode.JOIN_CLAN_ALREADY_HAS_CLAN,
            _ when !isWaved && visit.OpenOf(visit.PlayerId) is not null => ErrorCode.JOIN_CLAN_ALREADY_SENT_REQUEST,
            _ when visit.IsFull(clan) => ErrorCode.JOIN_CLAN_MEMBER_COUNT_EXCEETED,
            _ when isWaved => ErrorCode.SUCCESS,
            { Data.type: ClanType.INVITE_ONLY } => ErrorCode.JOIN_CLAN_ONLY_INVITATION_ALLOWED,
            _ when visit.Turn.World.Player.GetArena().Tier < clan.Data.minTier => ErrorCode.JOIN_CLAN_NOT_ENOUGH_TIER,
            { Data.type: ClanType.REQUEST_APPROVE } => ErrorCode.JOIN_CLAN_NEED_APPROVE,
            _ => ErrorCode.SUCCESS,
        };
        if (result == ErrorCode.SUCCESS)
        {
            ClanCancelRequestEffect.Withdraw(visit);
            new ClanDoings(visit, clan!, visit.Now).Admit(visit.PlayerId);
        }
        else if (result == ErrorCode.JOIN_CLAN_NEED_APPROVE)
        {
            new ClanDoings(visit, clan!, visit.Now).Apply(visit.PlayerId);
        }

        return new() { result = result, clanInfo = clan is null ? new() : visit.Describe(clan) };
    }

    protected override object Run(ClanVisit visit, JoinClan action) => Join(visit, visit.Open(action.clanId), isWaved: false);
}

/// <remarks>Any client can say that it is in the lesson, so only computer players take its word for it.</remarks>
internal sealed class TutorialJoinClanEffect : ClanEffect<TutorialJoinClan>
{
    protected override object Run(ClanVisit visit, TutorialJoinClan action)
    {
        StoredClan? clan = visit.Open(action.clanId);
        return JoinClanEffect.Join(visit, clan, isWaved: clan is { Data: { type: not ClanType.INVITE_ONLY, minTier: 0 } } && clan.IsLedByComputer());
    }
}

/// <remarks>
/// A master stays with the people who have joined. Computer players go on by themselves, led by the one who has been there longest; a clan
/// without members is dissolved.
/// </remarks>
internal sealed class QuitClanEffect : ClanEffect<QuitClan>
{
    protected override object Run(ClanVisit visit, QuitClan action)
    {
        if (visit.Own is not { } clan)
        {
            return new QuitClanResponseDTO { result = ErrorCode.QUIT_CLAN_NO_CLAN_YET };
        }

        bool isMaster = clan.IsLedBy(visit.PlayerId);
        if (isMaster && clan.Members.Exists(member => member.Computer is null && member.ProfileId != visit.PlayerId))
        {
            return new QuitClanResponseDTO { result = ErrorCode.QUIT_CLAN_MASTER_CAN_NOT_QUIT };
        }

        clan.Remove(visit.PlayerId, visit.Now);
        if (isMaster)
        {
            clan.Members.FirstOrDefault()?.Role = ClanMemberRoleType.MASTER;
        }

        while (clan is { Members: [], Applicants: [var wish, ..] })
        {
            new ClanDoings(visit, clan, visit.Now).Answer(wish, isYes: false);
        }

        return new QuitClanResponseDTO();
    }
}

internal sealed class ClanCancelRequestEffect : ClanEffect<ClanCancelRequest>
{
    /// <summary>Takes back the player's wish to join.</summary>
    /// <returns>False when there is none.</returns>
    public static bool Withdraw(ClanVisit visit) =>
        visit.OpenOf(visit.PlayerId) is { } clan && clan.FindApplicant(visit.PlayerId) is { } wish && clan.Applicants.Remove(wish);

    protected override object Run(ClanVisit visit, ClanCancelRequest action) =>
        new CancelRequestResponseDTO { result = Withdraw(visit) ? ErrorCode.SUCCESS : ErrorCode.CANCEL_REQUEST_NOT_SENT_YET };
}

internal sealed class ClanUpdateChatParticipantEffect : ClanEffect<ClanUpdateChatParticipant>
{
    protected override object Run(ClanVisit visit, ClanUpdateChatParticipant action) =>
        visit.Own is { } clan ? ChatBoard.ChannelOf(clan.Id) : new ClanChatInfo();
}

internal sealed class GetClanMemberSharkListEffect : ClanEffect<GetClanMemberSharkList>
{
    protected override object Run(ClanVisit visit, GetClanMemberSharkList action) => new ClanMemberSharkListDTO
    {
        sharkList = [.. (visit.Own?.Members ?? []).SelectMany(member => SpeciesOf(visit, member)).Distinct()],
    };

    private static IEnumerable<string> SpeciesOf(ClanVisit visit, StoredMember member) => member.Computer is { } number
        ? visit.Turn.Services.ComputerPlayers.SpeciesOf(number, visit.Now).Select(static breed => breed.BreedId)
        : PlayerState.Load(visit.Turn.Services.Database, member.ProfileId).ReadRecords().Values.OfType<FishDatas>()
            .SelectMany(static sharks => sharks.fishes).Select(static shark => shark.BreedId);
}
