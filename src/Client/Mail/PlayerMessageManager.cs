using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;

namespace ZOLT;

/// <summary>The messages that the server keeps for the player. Each new one is announced as "PlayerMessageUpdate".</summary>
[ManagerKey(ManagerName.PlayerMessage)]
public sealed class PlayerMessageManager : Manager
{
    private PlayerMessageActionClient Client => RemoteManager.RemoteService.GetActionClient<PlayerMessageActionClient>()!;

    public override void Init()
    {
        if (SceneObject.GetScript<PlayerMessageProcessor>() is null)
        {
            foreach (Type processor in GameClasses.MessageProcessors)
            {
                SceneObject.AddScript(processor);
            }
        }
    }

    /// <summary>The messages that still count, in the order in which they came.</summary>
    public List<PlayerMessage> GetAll() => [.. Client.PendingPlayerMessages.Values.Where(static message => !message.IsExpired(TimeUtil.ServerTime))];

    public List<PlayerMessage> GetAllByType(string type) => GetAll().FindAll(message => message.msgType == type);

    public PlayerMessage? GetById(string? messageId) => GetAll().Find(message => message.msgId == messageId);

    /// <summary>Announces a message, as soon as the player is in the game.</summary>
    public void UpdateMessage(PlayerMessage newMessage)
    {
        if (LoginManager.Logined)
        {
            Announce(newMessage);
        }
        else
        {
            StartRoutine(AnnounceAfterLogin(newMessage));
        }
    }

    /// <summary>Takes what a message brings, and removes it.</summary>
    /// <returns>What it brought; null when the message no longer counts, and then nothing happens.</returns>
    public List<ReceivedItem>? RunMessageActionAndDelete(string? messageId) =>
        GetById(messageId) is { msgId: { } id } ? GameActionManager.RunMessageAction(id, null) : null;

    private IEnumerator<Vantor.Wait?> AnnounceAfterLogin(PlayerMessage message)
    {
        while (!LoginManager.Logined)
        {
            yield return null;
        }

        Announce(message);
    }

    private void Announce(PlayerMessage message) => facade.SendMessageCommand(NotiConst.PLAYER_MESSAGE_UPDATE, message);
}

/// <summary>Hands over what the mailbox client has pulled.</summary>
[MessageCommand(NotiConst.SYNC_PLAYER_MESSAGE)]
public sealed class SyncPlayerMessageCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        PlayerMessageManager? manager = Facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage);
        ((List<PlayerMessage>)message.Body!).ForEach(news => manager?.UpdateMessage(news));
    }
}
