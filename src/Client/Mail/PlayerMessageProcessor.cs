using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT;

/// <summary>Acts on the player's messages of some types. Classes that derive from it are found by themselves and live as long as the game.</summary>
public abstract class PlayerMessageProcessor : View
{
    /// <summary>A message has come; its body is the <see cref="PlayerMessage"/>.</summary>
    public const string PlayerMessageUpdate = "PlayerMessageUpdate";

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
        MessageList.Add(PlayerMessageUpdate);
        base.OnCreated();
    }

    protected abstract void ProcessMsg(PlayerMessage message);
}
