using Newtonsoft.Json;

namespace ZOLT;

/// <summary>Starts, finds and joins sessions. A game has one: <c>engine.Part&lt;GameSessionManager&gt;()</c>.</summary>
/// <remarks>Callbacks get the words of an error, or null.</remarks>
public sealed class GameSessionManager
{
    private string gameSessionURL = "";
    private string varnixProductID = "";

    /// <summary>Null until the session service has named them.</summary>
    private string[]? clusters;

    public string GetSessionURL() => gameSessionURL;

    /// <summary>Learns the clusters of a product.</summary>
    public void Initialization(string VarnixProductID, string GameSessionURL, Action<string?> done)
    {
        (varnixProductID, gameSessionURL) = (VarnixProductID, GameSessionURL);
        new VarnixRequest(gameSessionURL).AddField("action", "clusters").AddField("productid", varnixProductID).Send(result =>
        {
            string[]? hosts = result.Read<clusterJson>()?.clusters;
            clusters = hosts?.Select(VarnixRequest.AddressOf).OfType<string>().ToArray() ?? clusters;
            done(hosts is null ? result.FindFailure() ?? VarnixResult.Unreadable : null);
        });
    }

    /// <summary>Does nothing, and calls nobody, before the clusters are known.</summary>
    /// <param name="allowed">The federated ids of those who may join.</param>
    public void CreateGameSession(
        Action<GameSession?, string?> done, string[] allowed, string? expirationInSecond = null, string? portal = null, string? matchmaking = null)
    {
        if (clusters is null)
        {
            return;
        }

        new VarnixRequest(gameSessionURL).AddField("action", "start").AddField("productid", varnixProductID)
            .AddField("allowed", JsonConvert.SerializeObject(allowed)).AddGiven("expiration", expirationInSecond)
            .AddField("portal", portal ?? "google").AddGiven("matchmaking", matchmaking).Send(result =>
            {
                GameSession? session = result.Read<sessionJson>() is { error: null } reply ? SessionOf(reply) : null;
                bool isMade = session is { id: not null, cluster: not null };
                done(isMade ? session : null, isMade ? null : $"Failed with error : {result.FindFailure() ?? VarnixResult.Unreadable}");
            });
    }

    /// <summary>Asks one cluster, or all in turn. One that fails is named beside the sessions of the others.</summary>
    public void ListGameSession(Action<GameSession[], string?> done, string? cluster = null)
    {
        Queue<string> waiting = new(cluster is null ? clusters ?? [] : [cluster]);
        List<GameSession> sessions = [];
        string? error = null;
        AskNext();

        void AskNext()
        {
            if (!waiting.TryDequeue(out string? address))
            {
                done([.. sessions], error);
                return;
            }

            new VarnixRequest(address).AddField("productid", varnixProductID).AddField("action", "list").Send(result =>
            {
                sessionJson[]? listed = result.Read<sessionJson[]>();
                sessions.AddRange(listed?.Select(SessionOf) ?? []);
                error = listed is null ? $"Error with cluster {address} : {result.FindFailure() ?? VarnixResult.Unreadable}" : error;
                AskNext();
            });
        }
    }

    /// <remarks>The session itself is then found by listing.</remarks>
    public void JoinSession(Action<string?> done, string sessionID) =>
        new VarnixRequest(gameSessionURL).AddField("action", "join").AddField("game_session_id", sessionID)
            .Send(result => done(result.FindFailure(static (error, reason) => $"{error} : {reason}")));

    private static GameSession SessionOf(sessionJson reply) => new(reply.game_session_id, VarnixRequest.AddressOf(reply.cluster));
}
