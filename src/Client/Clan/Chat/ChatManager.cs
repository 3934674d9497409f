using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <summary>Follows the player into the chat of their clan. Every line that is heard is announced as <see cref="NotiConst.NEW_CHAT_MSG"/>.</summary>
[ManagerKey(ManagerName.Chat)]
public sealed class ChatManager : Manager
{
    private const float RetryTime = 10;

    private readonly List<ChatMessage> messages = [];
    private Bucket? chatBucket;
    private string? clanID;

    /// <summary>Counts the changes of channel, so that what comes late for an earlier one is dropped.</summary>
    private int channel;

    /// <summary>The lines of the present channel, in the order in which they came.</summary>
    public IReadOnlyList<ChatMessage> Messages => messages;

    public bool IsConnected => chatBucket is not null;

    private UserProfileManager Profile => Engine.Part<UserProfileManager>();

    private ConfigInfo Config => Engine.Part<AppConfig>().Data;

    public override void Restart() => ResetChannel(null);

    /// <summary>Goes to a clan's channel; null leaves the chat.</summary>
    public void ResetChannel(string? clanID)
    {
        if (clanID == this.clanID)
        {
            return;
        }

        this.clanID = clanID;
        channel++;
        chatBucket?.StopReadMessages();
        chatBucket = null;
        messages.Clear();
        if (!string.IsNullOrEmpty(clanID))
        {
            StartRoutine(ConnectToChatSession(channel));
        }
    }

    /// <summary>Says a line. It shows when it has come back, as those of others do.</summary>
    /// <param name="msg">The line.</param>
    /// <param name="onLost">Hears that it has not arrived.</param>
    public void SendChatMsg(string? msg, Action? onLost = null)
    {
        if (chatBucket is null)
        {
            Engine.Log.Warning("chat bucket is empty.");
            onLost?.Invoke();
        }
        else if (!string.IsNullOrWhiteSpace(msg))
        {
            Profile.PlayerName = DataManager.ProfileName ?? "";
            chatBucket.WriteMessage(
                new ChatMessage(0, DataManager.ProfileId ?? "", Profile.PlayerName, msg, 0), (_, hasArrived) => (hasArrived ? null : onLost)?.Invoke());
            AudioManager.Play("ZOLTUISendChatMsgOs");
        }
    }

    /// <remarks>The device introduces itself each time, for it may stand for another player by now.</remarks>
    private IEnumerator<Wait?> ConnectToChatSession(int wanted)
    {
        while (wanted == channel && !IsConnected)
        {
            Profile.Init(Config.VarnixUserProfileUrl ?? $"{Config.ServerAddress}/profile", Config.VarnixProductID ?? "");
            yield return Wait.Until(() => Profile.initStatus != InitStatus.INIT_IN_PROGRESS);
            if (wanted == channel && Profile.initStatus == InitStatus.INIT_SUCCESS)
            {
                RemoteServiceActionTask asking = GameActionManager.RunActionWithTask(
                    new ClanUpdateChatParticipant { federatedId = Profile.federatedId }, answer => OnUpdateChatParticipant(answer, wanted));
                yield return asking.ToCoroutine();
            }

            yield return Wait.RealSeconds(RetryTime);
        }
    }

    private void OnUpdateChatParticipant(NetActionCallbackContext answer, int wanted)
    {
        if (wanted != channel)
        {
            return;
        }

        if (answer.ActionResult is not ClanChatInfo info)
        {
            Engine.Log.Warning("OnUpdateChatParticipant return error");
        }
        else if (info.chatSession is not { gameSessionId: { Length: > 0 } session })
        {
            Engine.Log.Info("no chat session.");
        }
        else if ((info.chatSession.cluster is { Length: > 0 } host ? VarnixRequest.AddressOf(host) : Config.ServerAddress) is not { } cluster)
        {
            Engine.Log.Warning($"The chat's server \"{info.chatSession.cluster}\" is no host");
        }
        else
        {
            chatBucket = new Bucket(info.chatBucket.id ?? "", null, BucketType.BUCKET_LOG, new GameSession(session, cluster));
            chatBucket.ReadMessages(OnMessageReceivedDelegate);
        }
    }

    private void OnMessageReceivedDelegate(GameSession session, ChatMessage message)
    {
        messages.Add(message);
        facade.SendMessageCommand(NotiConst.NEW_CHAT_MSG, message);
    }
}
