using Dorvane.BaseGame.Essential.LiveEvents;

namespace Dorvane.ClientSDK;

/// <summary>Switches to new live events when the server has some.</summary>
public sealed class LiveEventActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("LiveEvents");

    /// <summary>Version of the events in force; −1 when it isn't known.</summary>
    public long CurrentLiveEventRev { get; set; } = -1;

    public void PullLiveEvent() => Run(new PullLiveEvent(), OnAnswer);

    protected override void OnDisconnect() => CurrentLiveEventRev = -1;

    private void OnAnswer(NetActionCallbackContext answer)
    {
        if (answer.HasError)
        {
            Log.Error($"PullLiveEvent return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
            return;
        }

        if (answer.ActionResult is not LiveEventsResponseDTO news || news.Version == CurrentLiveEventRev)
        {
            return;
        }

        // The server replays the actions behind this one under the new events, as they are run here.
        Log.Debug($"Live Event update version {CurrentLiveEventRev} => {news.Version}");
        LiveEventCollection events = new(news.Events);
        Run(new ActiveLiveEventConfig { LiveEventVersion = news.Version });
        CurrentLiveEventRev = news.Version;
        Service.DataContext.GameWorld?.UpdateLiveEventCollection(events);
        Service.SendMessageCommand(RemoteServiceMessageCommandConst.NewLiveEventConfig, events);
    }
}
