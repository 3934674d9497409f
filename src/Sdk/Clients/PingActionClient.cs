namespace Dorvane.ClientSDK;

/// <summary>Measures how long a message takes to the server, outside all sessions and queues.</summary>
public sealed class PingActionClient(RemoteService service, string url, IRemoteActionHttp http, TimeProvider clock)
    : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("Ping");

    /// <param name="callback">Receives half the round trip in milliseconds; a failed ping is only logged.</param>
    public void SendPing(Action<long> callback)
    {
        long sent = clock.GetTimestamp();
        http.Post(url, "{}", new RemoteServiceNetOptions(), (status, error, _) =>
        {
            if (status == 0)
            {
                callback((long)clock.GetElapsedTime(sent).TotalMilliseconds / 2);
            }
            else
            {
                Log.Error($"caught error in ping response, status: {status}, error: {error}");
            }
        });
    }
}
