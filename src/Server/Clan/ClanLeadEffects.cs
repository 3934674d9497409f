/*
 * Carries out the actions by which a player founds a clan, edits its data, decides on applicants,
 * dismisses or re-ranks members, and sends or accepts invitations. The effects take the clan from
 * the ClanVisit, change the StoredClan in place and leave saving to ClanEffect.Run, which stores
 * the visit once the answer is back. Refusals mostly travel as an error code in the response; a
 * thrown one skips that storing. Sending and accepting an invitation meet in clan.Invited, which
 * one fills and the other checks.
 */
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Data.ClanNext;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server;

internal sealed class CreateClanEffect : ClanEffect<CreateClan>
{
    protected override void Check(ClanVisit visit, CreateClan action)
    {
        if (!visit.Turn.Offers(FeatureUnlockConfigItem.eFeature.Clan))
        {
            throw new ValidationException("the player's level has not opened clans");
        }
    }

    protected override object Run(ClanVisit visit, CreateClan action)
    {
        List<ItemDesc> price = visit.Tables.GetClanConfig().GetCreateCost();
        Guid id = visit.Turn.Services.Options.Chance.NewId();
        // The refusal is an ordinary answer, not an exception, and the mail carries the full
        // create cost. Item ids in that cost must be whole numbers, or int.Parse throws.
        if (visit.Own is not null)
        {
            visit.Turn.SendMessage(visit.PlayerId, PlayerMessageCategory.AttachableMessage, new()
            {
                msgId = $"clan-refund-{id:N}",
                msgType = MsgTypes.REDEEM_MAIL,
                timestamp = visit.Now,
                attachedItems = price.ConvertAll(
                    static item => new PlayerMessageItemDTO { ItemId = int.Parse(item.id), Amount = item.amount }),
            });
            return new CreateClanResponseDTO { result = ErrorCode.CLAN_PLAYER_ALREADY_HAS_CLAN };
        }

        // Without this the founder would stay among another clan's applicants while leading their
        // own. It does nothing when no wish is pending.
        ClanCancelRequestEffect.Withdraw(visit);
        // LivedUntil starts at the present because ClanLife.CatchUp continues from it: left at
        // zero, the first catch-up would take it for a long absence and play a whole day, 86,400 /
        // 20 = 4,320 steps.
        StoredClan clan = new()
        {
            Id = $"clan-{id:N}",
            Data = action.clanData!,
            Founded = visit.Now,
            LivedUntil = visit.Now,
            Dice = visit.Now,
            Members = [new() { ProfileId = visit.PlayerId, Role = ClanMemberRoleType.MASTER }],
        };
        visit.Enter(clan);
        return new CreateClanResponseDTO { clanInfo = visit.Describe(clan), costs = price };
    }
}

internal sealed class SetClanEffect : ClanEffect<SetClan>
{
    protected override object Run(ClanVisit visit, SetClan action)
    {
        StoredClan? clan = visit.Led;
        // A missing clan yields NO_PRIORITY before the data is validated, so past this branch clan
        // is set, which the ! below relies on.
        if ((clan is null ? ErrorCode.NO_PRIORITY : ClanRules.Validate(visit.Tables, action.clanData)) is var fault and not ErrorCode.SUCCESS)
        {
            return new SetClanResponseDTO { result = fault };
        }

        clan!.Data = action.clanData!;
        return new SetClanResponseDTO { clanInfo = visit.Describe(clan) };
    }
}

internal sealed class HandleRequestEffect : ClanEffect<HandleRequest>
{
    /// <summary>
    /// Answer returns the outcome, which is compared with the wish of the leader: a rejection gives
    /// false == false, hence SUCCESS, while an acceptance that comes back false is reported as a
    /// full clan.
    /// </summary>
    protected override object Run(ClanVisit visit, HandleRequest action) => new HandleRequestResponseDTO
    {
        result = visit.Led is not { } clan ? ErrorCode.HANDLE_REQUEST_NOT_HAVE_PRIORITY
            : clan.Applicants.Find(wish => wish.Id == action.requestId) is not { } wish ? ErrorCode.FAILED
            : new ClanDoings(visit, clan, visit.Now).Answer(wish, action.acceptOrReject) == action.acceptOrReject ? ErrorCode.SUCCESS
            : ErrorCode.JOIN_CLAN_MEMBER_COUNT_EXCEETED,
    };
}

internal sealed class ClanKickMemberEffect : ClanEffect<ClanKickMember>
{
    protected override object Run(ClanVisit visit, ClanKickMember action)
    {
        // Leaders can't dismiss themselves, which would leave the members without a master;
        // leaving goes through QuitClanEffect.
        if (visit.Led is not { } clan || action.memberId == visit.PlayerId)
        {
            return new KickMemberResponseDTO { result = ErrorCode.NO_PRIORITY };
        }

        if (clan.Find(action.memberId) is not { } member)
        {
            return new KickMemberResponseDTO { result = ErrorCode.FAILED };
        }

        clan.Remove(member.ProfileId, visit.Now);
        new ClanDoings(visit, clan, visit.Now).Notify(member.ProfileId, isIn: false);
        return new KickMemberResponseDTO();
    }
}

internal sealed class ClanSetMemberEffect : ClanEffect<ClanSetMember>
{
    protected override object Run(ClanVisit visit, ClanSetMember action)
    {
        if (visit.Led is not { } clan || action.memberId == visit.PlayerId)
        {
            return new SetMemberResponseDTO { result = ErrorCode.NO_PRIORITY };
        }

        // MASTER can't be handed out, so no second master arises here. IsDefined turns away
        // numbers that name no role.
        if (clan.Find(action.memberId) is not { } member || action.type is ClanMemberRoleType.NOT_SET or ClanMemberRoleType.MASTER
            || !Enum.IsDefined(action.type))
        {
            return new SetMemberResponseDTO { result = ErrorCode.FAILED };
        }

        member.Role = action.type;
        new ClanDoings(visit, clan, visit.Now).Notify(member.ProfileId, isIn: true);
        return new SetMemberResponseDTO();
    }
}

/// <remarks>Any member may invite a friend. A computer player comes at once, unless a clan needs its master.</remarks>
internal sealed class InviteFriendJoinClanEffect : ClanEffect<InviteFriendJoinClanAction>
{
    /// <summary>
    /// In seconds, like visit.Now: 259,200.
    /// </summary>
    private const long Validity = 3 * TimeSpan.SecondsPerDay;

    protected override object? Run(ClanVisit visit, InviteFriendJoinClanAction action)
    {
        // The action answers null on success, so a refusal has no response to carry a code and is
        // thrown.
        if (visit.Own is not { } clan || action.friendId is not { } friend || clan.Find(friend) is not null || visit.IsFull(clan)
            || !visit.Turn.HasFriend(friend))
        {
            throw Refused("The player can't invite that one");
        }

        if (ComputerPlayers.NumberOf(friend) is null)
        {
            Invite(visit, clan, friend, visit.PlayerId, visit.Turn.PlayerName);
        }
        else if (!visit.IsMaster(friend))
        {
            new ClanDoings(visit, clan, visit.Now).Admit(friend);
        }

        return null;
    }

    /// <summary>Puts an invitation into a player's mailbox, unless one still holds.</summary>
    public static void Invite(ClanVisit visit, StoredClan clan, string friend, string senderId, string senderName)
    {
        // TryAdd fails while an entry exists, whatever its time; ClanLife.Forget drops it once its
        // end is reached. An invitation made at 1,000 holds until 260,200.
        if (!clan.Invited.TryAdd(friend, visit.Now + Validity))
        {
            return;
        }

        visit.Turn.SendMessage(friend, PlayerMessageCategory.AttachableMessage, new()
        {
            msgId = $"{clan.Id}-invitation-{visit.Now}",
            msgType = MsgTypes.JOIN_CLAN_INVITATION,
            sourceId = senderId,
            timestamp = visit.Now,
            expireTime = clan.Invited[friend],
            properties = new()
            {
                [JoinClanInvitationMsgProps.SENDER_NAME] = senderName,
                [JoinClanInvitationMsgProps.CLAN_NAME] = clan.Data.clanName!,
                [JoinClanInvitationMsgProps.CLAN_ID] = clan.Id,
                [JoinClanInvitationMsgProps.BADGE_ID] = clan.Data.badgeId.ToString(),
                [JoinClanInvitationMsgProps.BADGE_BG_ID] = clan.Data.badgeBgId.ToString(),
            },
        });
    }
}

internal sealed class AcceptJoinClanInvitationEffect : ClanEffect<AcceptJoinClanInvitationAction>
{
    /// <summary>
    /// The clan's own record counts, not the mail. Being waved through skips the clan's type and
    /// minimum tier, but Join still refuses a player who has a clan, or a full clan.
    /// </summary>
    protected override object Run(ClanVisit visit, AcceptJoinClanInvitationAction action) =>
        visit.Open(action.clanId) is { } clan && clan.Invited.ContainsKey(visit.PlayerId)
            ? JoinClanEffect.Join(visit, clan, isWaved: true)
            : new JoinClanResponseDTO { result = ErrorCode.JOIN_CLAN_ONLY_INVITATION_ALLOWED };
}
