/*
 * Sends clan actions and brings the clan manager's record in step with the answers. Run starts an
 * action and sorts answers from failures, Ask adds a check of the answer's type, and Change adds
 * the handling of refusals, the hint and the fetching of a fresh record. The public methods choose
 * the layer they need and pass in what to store. The class keeps no state of its own: the clan,
 * the recommended clans and the messages live in the clan manager.
 */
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

    private static GameActionManager Actions => Facade.GameActions;

    private static ClanManager Clans => Facade.RequireManager<ClanManager>(ManagerName.ClanManager);

    /// <summary>
    /// Built for each action, so it carries the level of that moment. It needs PlayerStatus to be
    /// loaded.
    /// </summary>
    private static ClanActionContextDTO Context => new() { player_level = DataManager.PlayerStatus!.Level };

    public static void PullPlayerClanInfo(bool blockUI, Action? callback = null, Action? failed = null) => Run(
        new GetClanInfo(),
        blockUI,
        answer =>
        {
            // An answer of another type, or none, becomes null, which is also how LeaveClan
            // records that there is no clan. The record is stored before the callback, which may
            // therefore read it.
            Clans.SetClanInfo(answer as ClanInfoDTO);
            callback?.Invoke();
        },
        failed);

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
            // A full clan is dropped: with a limit of 30, one of 30 members goes and one of 29
            // stays.
            list.clanInfos.RemoveAll(static clan => clan.members.Count >= DataManager.ConfigClan.GetMaxMember());
            if (list.clanInfos.Count > 0)
            {
                Keep(list);
            }
            else
            {
                Clans.Engine.Log.Warning("no suitable recommmend clan for tutorial.");
                Ask<GetClanListDTO>(new TutorialGetClanListWithoutCache(), Keep);
            }
        });

        // Stores the list first, so that the callback finds it in the clan manager.
        void Keep(GetClanListDTO list)
        {
            Clans.SetRecommendClans(list.clanInfos);
            callback();
        }
    }

    /// <summary>
    /// Uses Run and not Ask, which would drop an unexpected answer in silence; here it becomes an
    /// empty list and the callback still comes.
    /// </summary>
    public static void SearchClanInfo(string searchString, Action<GetClanListDTO> callback) =>
        Run(new SearchClan { clanName = searchString }, blockUI: true, answer => callback(answer as GetClanListDTO ?? new()));

    /// <param name="callback">Unlike the others, it also hears of a failure.</param>
    public static void GetAllClanMsgs(bool blockUI, Action<bool, List<ClubMessage>?> callback) =>
        Run(new GetClanMsg(), blockUI, answer => callback(true, (answer as GetClanMsgResponseDTO)?.messages ?? []), () => callback(false, null));

    /// <remarks>What the rules would refuse is not sent: a refused action would end the session.</remarks>
    public static void CreateClan(ClanData data, Action<bool> callback)
    {
        CreateClan action = new() { clanData = data, clanActionContext = Context };
        if (!Actions.MayRunAction(action))
        {
            // MayRunAction only says no, so the rules are asked for the reason. If they find the
            // data in order, the refusal is put down to the price.
            ErrorCode fault = ClanRules.Validate(DataManager.GameConfigCollection, data);
            ShowErrorHint(fault == ErrorCode.SUCCESS ? ErrorCode.CREATE_CLAN_NOT_ENOUGH_MONEY : fault);
            callback(false);
            return;
        }

        // Only the code for already having a clan causes a new fetch; after any other refusal the
        // record stays as it is.
        Change<CreateClanResponseDTO>(
            action, static answer => Clans.SetClanInfo(answer.clanInfo), callback, static code => code == ErrorCode.CLAN_PLAYER_ALREADY_HAS_CLAN);
    }

    public static void SetClanData(ClanData clanData) =>
        Change<SetClanResponseDTO>(new SetClan { clanData = clanData }, static answer => Clans.SetClanInfo(answer.clanInfo));

    /// <summary>Joins a clan, or asks it to be let in: either counts as success.</summary>
    public static void JoinClan(string clan, Action<bool> callback) => Change<JoinClanResponseDTO>(
        Clans.TutorialFlag ? new TutorialJoinClan { clanId = clan, clanActionContext = Context } : new JoinClan { clanId = clan, clanActionContext = Context },
        static answer => Clans.SetClanInfo(answer.clanInfo),
        callback);

    /// <summary>
    /// A refusal is logged before the usual hint and, as no isOutdated is given, the clan is
    /// fetched again.
    /// </summary>
    public static void AcceptInvitation(string? clan, Action<bool> callback) => Change<JoinClanResponseDTO>(
        new AcceptJoinClanInvitationAction { clanId = clan },
        static answer => Clans.SetClanInfo(answer.clanInfo),
        callback,
        refused: static code => Clans.Engine.Log.Error($"Fail to accept clan invitation : {(int)code}"));

    /// <summary>
    /// Success clears the record at once without a fetch, and a refusal leaves it alone.
    /// </summary>
    public static void LeaveClan(Action<bool>? callback = null) =>
        Change<QuitClanResponseDTO>(new QuitClan { clanActionContext = Context }, static _ => Clans.SetClanInfo(null), callback, isOutdated: static _ => false);

    public static void CancelJoinRequest() =>
        Change<CancelRequestResponseDTO>(new ClanCancelRequest { clanActionContext = Context }, static _ => Clans.SetClanInfo(null));

    /// <summary>Answers a wish to join. It leaves the board, whatever the server says.</summary>
    public static void HandleJoinRequest(string requestId, bool acceptOrReject) => Change<HandleRequestResponseDTO>(
        new HandleRequest { requestId = requestId, acceptOrReject = acceptOrReject },
        static _ => PullPlayerClanInfo(blockUI: false),
        _ => Clans.DeleteMessageInMemory(requestId),
        isOutdated: static _ => false);

    public static void KickMember(string memberId, Action<bool> callback) => Change<KickMemberResponseDTO>(
        new ClanKickMember { memberId = memberId },
        _ =>
        {
            // The member leaves the local list right away, as the fetch that follows doesn't block
            // the page and its answer comes later.
            Clans.Clan?.members.RemoveAll(member => member.profileId == memberId);
            PullPlayerClanInfo(blockUI: false);
        },
        callback);

    /// <summary>
    /// Nothing is changed locally: the new role shows when the fetched record arrives, and the page
    /// is blocked until then.
    /// </summary>
    public static void SetMember(string memberId, ClanMemberRoleType roleType) =>
        Change<SetMemberResponseDTO>(new ClanSetMember { memberId = memberId, type = roleType }, static _ => PullPlayerClanInfo(blockUI: true));

    public static void ShowErrorHint(ErrorCode errorCode) => Facade.SendMessageCommand(NotiConst.SHOW_HINT, ServerErrorMessage.GetClanErrorMsg((int)errorCode));

    /// <summary>Asks for a change.</summary>
    /// <param name="isOutdated">Whether a refusal means that the player has seen an old record, which is then fetched again; usually it does.</param>
    private static void Change<TAnswer>(
        BaseAction action, Action<TAnswer> onSuccess, Action<bool>? callback = null, Predicate<ErrorCode>? isOutdated = null, Action<ErrorCode>? refused = null)
        where TAnswer : class, IClanAnswer => Ask<TAnswer>(action, answer =>
        {
            // Waiting for the master's approval is an outcome and not a refusal, so it takes the
            // path of success and gives true.
            bool isDone = answer.Result is ErrorCode.SUCCESS or ErrorCode.JOIN_CLAN_NEED_APPROVE;
            if (isDone)
            {
                onSuccess(answer);
            }
            else
            {
                refused?.Invoke(answer.Result);
                ShowErrorHint(answer.Result);
                // Without a predicate the left side is null, and null != false is true, so the
                // record is fetched. Only a predicate that returns false prevents it.
                if (isOutdated?.Invoke(answer.Result) != false)
                {
                    PullPlayerClanInfo(blockUI: true);
                }
            }

            // Comes after the success has been stored or the refusal shown, but doesn't wait for
            // the answer to a fetch started above.
            callback?.Invoke(isDone);
        });

    /// <summary>
    /// A result that is null or of another type ends here, and the callback doesn't come. Callers
    /// that must hear of it use Run.
    /// </summary>
    private static void Ask<TAnswer>(BaseAction action, Action<TAnswer> callback)
        where TAnswer : class => Run(action, blockUI: true, result =>
        {
            if (result is TAnswer answer)
            {
                callback(answer);
            }
        });

    /// <summary>
    /// The flag only decides whether the page is blocked meanwhile; both ways end in the same
    /// OnAnswer.
    /// </summary>
    private static void Run(BaseAction action, bool blockUI, Action<object?> callback, Action? failed = null)
    {
        if (blockUI)
        {
            Actions.RunActionBlockUI<object>(action, OnAnswer);
        }
        else
        {
            Actions.RunActionEx(action, OnAnswer);
        }

        void OnAnswer(NetActionCallbackContext answer)
        {
            // Success here means that the exchange worked. A refusal under the clan's rules
            // arrives as a success too, with its code in the answer's Result, and is Change's to
            // handle.
            if (answer.Success)
            {
                callback(answer.ActionResult);
            }
            else
            {
                failed?.Invoke();
            }
        }
    }
}
