using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT;

/// <summary>Acts on the player's messages of some types. Classes that derive from it are found by themselves and live as long as the game.</summary>
public abstract class PlayerMessageProcessor : View
{
    protected abstract IReadOnlyCollection<string> MessageTypes { get; }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is PlayerMessage { msgType: { } type } news && !news.IsExpired(TimeUtil.ServerTime) && MessageTypes.Contains(type))
        {
            ProcessMsg(news);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.PLAYER_MESSAGE_UPDATE);
        base.OnCreated();
    }

    protected abstract void ProcessMsg(PlayerMessage message);
}
