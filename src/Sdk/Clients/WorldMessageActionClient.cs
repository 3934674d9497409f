using Dorvane.BaseGame.Essential.Messages;

namespace Dorvane.ClientSDK;

/// <summary>Asks for messages to all players.</summary>
public sealed class WorldMessageActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("WorldMessages");

    private readonly PullSchedule schedule = new(300);

    /// <summary>Send time of the newest message seen; those from before the login are old news.</summary>
    public long LastBroadcastMessageTimestamp { get; private set; }

    public void PullSoon() => schedule.Soon();

    protected override void OnConnect(long now)
    {
        LastBroadcastMessageTimestamp = now;
        schedule.Soon();
    }

    protected override void OnDisconnect() => schedule.Stop();

    protected override void OnUpdate(long now)
    {
        if (schedule.TakeTurn(now))
        {
            Run(new PullBroadcastMessages { lastUpdateTimestamp = LastBroadcastMessageTimestamp }, OnAnswer);
        }
    }

    private void OnAnswer(NetActionCallbackContext answer)
    {
        if (answer.HasError)
        {
            Log.Error($"PullBroadcastMessages return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
        }
        else if (answer.ActionResult is PullBroadcastMessagesResponse { Msgs: { Count: > 0 } messages })
        {
            LastBroadcastMessageTimestamp =
                Math.Max(LastBroadcastMessageTimestamp, messages.Max(message => message.SendTimestamp));
            Service.SendMessageCommand(RemoteServiceMessageCommandConst.SyncBroadcastMessage, messages.ToArray());
        }
    }
}
