using _SharedClientServerCode.GameAction.Actions.ClanNext;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <summary>Every exchange about clans with the server: runs the action, stores what comes back, and tells the player of a refusal.</summary>
/// <remarks>When an action gets no answer, its callback doesn't come.</remarks>
public static class ClanActionHelper
{
    private static AppFacade Facade => AppFacade.Instance;

    private static GameActionManager Actions => Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;

    private static ClanManager Clans => Facade.GetManager<ClanManager>(ManagerName.ClanManager)!;

    private static ClanActionContextDTO Context => new() { player_level = DataManager.PlayerStatus!.Level };

    public static void PullPlayerClanInfo(bool blockUI, Action? callback = null) => Run(new GetClanInfo(), blockUI, answer =>
    {
        Clans.SetClanInfo(answer as ClanInfoDTO);
        callback?.Invoke();
    });

    /// <summary>Fetches the recommended clans. The lesson needs one with a free place, and asks again when there is none.</summary>
    public static void PullAllClanInfo(Action callback)
    {
        if (!Clans.TutorialFlag)
        {
            Ask<GetClanListDTO>(new GetClanList(), Keep);
            return;
        }

        Ask<GetClanListDTO>(new TutorialGetClanList(), list =>
        {
            list.clanInfos.RemoveAll(static clan => clan.members.Count >= DataManager.ConfigClan.GetMaxMember());
            if (list.clanInfos.Count > 0)
            {
                Keep(list);
            }
            else
            {
                Ask<GetClanListDTO>(new TutorialGetClanListWithoutCache(), Keep);
            }
        });

        void Keep(GetClanListDTO list)
        {
            Clans.SetRecommendClans(list.clanInfos);
            callback();
        }
    }

    public static void SearchClanInfo(string searchString, Action<GetClanListDTO> callback) => Ask(new SearchClan { clanName = searchString }, callback);

    public static void GetAllClanMsgs(Action<List<ClubMessage>> callback) =>
        Run(new GetClanMsg(), blockUI: false, answer => callback((answer as GetClanMsgResponseDTO)?.messages ?? []));

    /// <remarks>What the rules would refuse is not sent: a refused action would end the session.</remarks>
    public static void CreateClan(ClanData data, Action<bool> callback)
    {
        CreateClan action = new() { clanData = data, clanActionContext = Context };
        if (!Actions.MayRunAction(action))
        {
            ErrorCode fault = ClanRules.Validate(DataManager.GameConfigCollection, data);
            ShowErrorHint(fault == ErrorCode.SUCCESS ? ErrorCode.CREATE_CLAN_NOT_ENOUGH_MONEY : fault);
            callback(false);
            return;
        }

        Change<CreateClanResponseDTO>(action, static answer => Clans.SetClanInfo(answer.clanInfo), callback);
    }

    public static void SetClanData(ClanData clanData, Action<bool> callback) =>
        Change<SetClanResponseDTO>(new SetClan { clanData = clanData }, static answer => Clans.SetClanInfo(answer.clanInfo), callback);

    /// <summary>Joins a clan, or asks it to be let in: either counts as success.</summary>
    public static void JoinClan(string clan, Action<bool> callback) => Change<JoinClanResponseDTO>(
        Clans.TutorialFlag ? new TutorialJoinClan { clanId = clan, clanActionContext = Context } : new JoinClan { clanId = clan, clanActionContext = Context },
        static answer => Clans.SetClanInfo(answer.clanInfo),
        callback);

    public static void AcceptInvitation(string? clan, Action<bool> callback) =>
        Change<JoinClanResponseDTO>(new AcceptJoinClanInvitationAction { clanId = clan }, static answer => Clans.SetClanInfo(answer.clanInfo), callback);

    public static void LeaveClan(Action<bool>? callback = null) =>
        Change<QuitClanResponseDTO>(new QuitClan { clanActionContext = Context }, static _ => Clans.SetClanInfo(null), callback);

    public static void CancelJoinRequest() =>
        Change<CancelRequestResponseDTO>(new ClanCancelRequest { clanActionContext = Context }, static _ => Clans.SetClanInfo(null));

    /// <summary>Answers a wish to join. It leaves the board, whatever the server says.</summary>
    public static void HandleJoinRequest(string requestId, bool acceptOrReject) => Change<HandleRequestResponseDTO>(
        new HandleRequest { requestId = requestId, acceptOrReject = acceptOrReject },
        static _ => PullPlayerClanInfo(blockUI: false),
        _ => Clans.DeleteMessageInMemory(requestId));

    public static void KickMember(string memberId) => Change<KickMemberResponseDTO>(new ClanKickMember { memberId = memberId }, _ =>
    {
        Clans.Clan?.members.RemoveAll(member => member.profileId == memberId);
        PullPlayerClanInfo(blockUI: false);
    });

    public static void SetMember(string memberId, ClanMemberRoleType roleType) =>
        Change<SetMemberResponseDTO>(new ClanSetMember { memberId = memberId, type = roleType }, static _ => PullPlayerClanInfo(blockUI: true));

    public static void ShowErrorHint(ErrorCode errorCode) => Facade.SendMessageCommand(NotiConst.SHOW_HINT, ServerErrorMessage.GetClanErrorMsg((int)errorCode));

    /// <summary>Asks for a change. After a refusal the record is fetched again, for the player may have seen an old one.</summary>
    private static void Change<TAnswer>(BaseAction action, Action<TAnswer> onSuccess, Action<bool>? callback = null)
        where TAnswer : class, IClanAnswer => Ask<TAnswer>(action, answer =>
        {
            bool isDone = answer.Result is ErrorCode.SUCCESS or ErrorCode.JOIN_CLAN_NEED_APPROVE;
            if (isDone)
            {
                onSuccess(answer);
            }
            else
            {
                ShowErrorHint(answer.Result);
                PullPlayerClanInfo(blockUI: true);
            }

            callback?.Invoke(isDone);
        });

    private static void Ask<TAnswer>(BaseAction action, Action<TAnswer> callback)
        where TAnswer : class => Run(action, blockUI: true, result =>
        {
            if (result is TAnswer answer)
            {
                callback(answer);
            }
        });

    private static void Run(BaseAction action, bool blockUI, Action<object?> callback)
    {
        _ = blockUI ? Actions.RunActionBlockUI<object>(action, OnAnswer) : Actions.RunActionEx(action, OnAnswer);

        void OnAnswer(NetActionCallbackContext answer)
        {
            if (answer.Success)
            {
                callback(answer.ActionResult);
            }
        }
    }
}
