using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction;
using ZOLT.GameAction.ClanNext;
using Standing = ZOLT.Data.ClanNext.ClanStatus;

namespace ZOLT;

/// <summary>What the client knows of the player's clan: its record, its board, and whether something on the board is new.</summary>
[ManagerKey(ManagerName.ClanManager)]
public sealed class ClanManager : Manager
{
    /// <summary>Seconds until the server is asked again for the player's clan when the answer was lost.</summary>
    private const float RetryTime = 5;

    private float refreshCooldownTime;
    private long lastReadMessageTimestamp;
    private long newestMessageTimestamp;
    private bool completeJoinClan;

    /// <summary>Actions on the board that the server has not answered, and how many it has.</summary>
    private (int Open, int Done) ownActions;

    public enum ClanStatus
    {
        UNKNOWN = 0,
        IDLE = 1,
        JOIN_REQUESTING = 2,
        JOINED = 3,
    }

    /// <summary>The record as it came, whatever its status.</summary>
    public ClanInfoDTO? Clan { get; private set; }

    /// <summary>A wish to join lapses by the clock alone.</summary>
    public ClanStatus Status => Clan?.status switch
    {
        null or Standing.NONE => ClanStatus.IDLE,
        Standing.REQUESTING => TimeUtil.ServerTime < Clan.requestJoinClanExpiredTime ? ClanStatus.JOIN_REQUESTING : ClanStatus.IDLE,
        _ => ClanStatus.JOINED,
    };

    /// <summary>Empty unless the player is a member.</summary>
    public string ClanId => Status == ClanStatus.JOINED ? Clan!.clanId ?? "" : "";

    public bool IsMaster => Status == ClanStatus.JOINED && FindMember(DataManager.ProfileId)?.roleType == Data.ClanNext.ClanMemberRoleType.MASTER;

    /// <summary>Null until they are loaded.</summary>
    public List<ClanInfoDTO>? RecommendClans { get; private set; }

    public ClubMessages Messages { get; } = new();

    /// <summary>Above 0 while somebody asks for help whom the player has not seen.</summary>
    public long NewMessageCount { get; private set; }

    /// <summary>While it is set, lists and joining are those of the clan's lesson.</summary>
    public bool TutorialFlag { get; set; }

    public override void Init()
    {
        RegisterUpdateScript();

        // Until the server has answered the player counts as without a clan, but has left none.
        facade.SendMessageCommand(NotiConst.CLAN_STATE_REFRESH);
        TellBus();
        AskForClan();
    }

    public override void Restart()
    {
        UnRegisterUpdateScript();
        StopTimer(nameof(AskForClan));
        Messages.Clear();
        Clan = null;
        RecommendClans = null;
        TutorialFlag = false;
        completeJoinClan = false;
        refreshCooldownTime = 0;
        lastReadMessageTimestamp = 0;
        newestMessageTimestamp = 0;
        NewMessageCount = 0;
    }

    /// <remarks>Who has asked to join waits for the answer on the same road.</remarks>
    public override void ManageUpdate()
    {
        if (Status != ClanStatus.IDLE && (refreshCooldownTime += Engine.Time.FrameTime) > VillageSettings.Instance.Village.clanRefreshTime)
        {
            refreshCooldownTime = 0;
            RefreshClubMessages();
        }
    }

    public ClanMemberDTO? FindMember(string? profileId) => Clan?.members.Find(member => member.profileId == profileId);

    public void SetRecommendClans(List<ClanInfoDTO>? recommendClans) => RecommendClans = recommendClans;

    /// <summary>Takes the server's word on the player's clan; null for none.</summary>
    public void SetClanInfo(ClanInfoDTO? clanInfo)
    {
        string before = ClanId;
        Clan = clanInfo;
        if (ClanId != before)
        {
            Messages.Clear();
            ReadAllMessage();
            lastReadMessageTimestamp = 0;
        }

        // A member may have been sent away while the game was not running.
        if (before.Length > 0 ? ClanId != before : ClanId.Length == 0 && DataManager.BreedingStatuses!.GetRoomsWaitingForClan().Count > 0)
        {
            GameActionManager.TryRunAction(new ResetOnLeaveClan { clanId = before });
        }

        facade.SendMessageCommand(NotiConst.CLAN_STATE_REFRESH);
        if (Status == ClanStatus.JOINED)
        {
            completeJoinClan = completeJoinClan || (GameActionManager.TryRunAction(new CompleteJoinClanQuest(), out bool hadQuest) && hadQuest);
            if (ClanId != before)
            {
                RefreshClubMessages();
            }
        }

        ChatManager.ResetChannel(Status == ClanStatus.JOINED ? ClanId : null);
        TellBus();
    }

    /// <summary>Fetches the board. A list that may lack the player's latest action is dropped: that action's answer fetches another.</summary>
    public void RefreshClubMessages()
    {
        (int Open, int Done) asked = ownActions;
        ClanActionHelper.GetAllClanMsgs(blockUI: false, (isSuccess, messages) =>
        {
            if (isSuccess && asked.Open == 0 && asked == ownActions)
            {
                Messages.Parse(messages!);
                DealWithClanPlayerMessage();
                OnMessagesChanged();
            }
        });
    }

    /// <summary>Runs an action that changes the board, if its rules allow it. The caller shows the change at once; the server's copy follows.</summary>
    public bool TryRunOnBoard<TResult>(ReplayAction action, out TResult? result)
    {
        bool hasRun = GameActionManager.TryRunAction(action, out result, answer =>
        {
            ownActions = (ownActions.Open - 1, ownActions.Done + 1);
            if (answer.Success)
            {
                RefreshClubMessages();
            }
        });
        ownActions.Open += hasRun ? 1 : 0;
        return hasRun;
    }

    public void InsertMessage(ClubMessage request)
    {
        Messages.Add(request);
        OnMessagesChanged();
    }

    /// <summary>Puts the player's own request on the board before the server has it.</summary>
    public void CreateLocalMessage(string requestId, ClubMessageData requestData) =>
        InsertMessage(new ClubMessage(requestId, ClanId, TimeUtil.ServerTime, requestData) { IsLocal = true, updateTime = 0 });

    public void UpdateMessageInMemory(string requestId, ClubMessageData requestData)
    {
        if (Messages.GetWithId(requestId) is not { } message)
        {
            Engine.Log.Error("Cannot club message:" + requestId);
            return;
        }

        message.Dirty = true;
        message.data = requestData;
        message.updateTime = TimeUtil.ServerTime;
        OnMessagesChanged();
    }

    public void DeleteMessage(string messageId) =>
        GameActionManager.RunActionEx(new ClanDeleteMessage { messageId = messageId }, _ => DeleteMessageInMemory(messageId));

    public void DeleteMessageInMemory(string? messageId)
    {
        Messages.Delete(messageId);
        OnMessagesChanged();
    }

    /// <summary>The player has looked at the board.</summary>
    public void ReadAllMessage()
    {
        (lastReadMessageTimestamp, NewMessageCount) = (newestMessageTimestamp, 0);
        facade.SendMessageCommand(NotiConst.CLUB_NEW_MESSAGE, false);
    }

    /// <summary>Asks until there is an answer, for without one a member counts as clanless. A session that is over has none.</summary>
    private void AskForClan()
    {
        if (GameActionManager.MayRunAction(new GetClanInfo()))
        {
            ClanActionHelper.PullPlayerClanInfo(blockUI: false, failed: () => StartTimer(nameof(AskForClan), RetryTime, AskForClan));
        }
    }

    private void TellBus() =>
        facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.CLAN_STATE_UPDATE, new GameplayBusTriggerClanStateParam { state = Status });

    private void OnMessagesChanged()
    {
        facade.SendMessageCommand(NotiConst.CLUB_REQUEST_REFRESH);
        CheckClubNewMessage();
    }

    private void CheckClubNewMessage()
    {
        long now = TimeUtil.ServerTime;
        newestMessageTimestamp = Messages
            .GetWithCondition(static message => message.data!.Owner != DataManager.ProfileId && ClanMessageHelper.ValidateData(message))
            .Select(message => message.data switch
            {
                ClubMessageDataBreedingRequest when message.createTime + DataManager.ConfigBreedingSetting.BorrowSharkExpireTime > now => message.updateTime,
                ClubMessageDataFoodRequest => message.createTime,
                _ => 0,
            })
            .DefaultIfEmpty()
            .Max();
        if (lastReadMessageTimestamp < newestMessageTimestamp)
        {
            NewMessageCount = newestMessageTimestamp - lastReadMessageTimestamp;
            facade.SendMessageCommand(NotiConst.CLUB_NEW_MESSAGE, true);
        }
    }

    /// <summary>A clan has decided about the player. What it has decided, the new record says.</summary>
    private void DealWithClanPlayerMessage()
    {
        List<ClubMessage> results = Messages.GetWithType<ClanRequestResult>();
        if (results.Count > 0)
        {
            ClanActionHelper.PullPlayerClanInfo(blockUI: false);
            results.ForEach(result => DeleteMessage(result.id));
        }
    }
}

public static class ClanMessageHelper
{
    /// <summary>Whether a message still asks for something.</summary>
    public static bool ValidateData(ClubMessage message) => message.data switch
    {
        ClubMessageDataFoodRequest food => !food.IsFullProgress,
        ClubMessageDataBreedingRequest shark => shark.state == ClubMessageDataBreedingRequest.State.WAITING,
        _ => true,
    };
}
