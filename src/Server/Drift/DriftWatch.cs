using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>Finds the first action after which client and server no longer hold the same player.</summary>
/// <remarks>
/// For development builds and tests, where one player's client and the server run in one process. The client tells of
/// each ordered action when it has run, the server when it has replayed it. It costs a copy of all records an action.
/// </remarks>
public sealed class DriftWatch
{
    private readonly Lock gate = new();
    private readonly Queue<PlayerSnapshot> expected = [];
    private string? session;

    /// <summary>The first difference, in words; null while there is none.</summary>
    public string? Difference { get; private set; }

    /// <summary>What the client has run and the server has not replayed yet.</summary>
    public int Pending
    {
        get
        {
            lock (gate)
            {
                return expected.Count;
            }
        }
    }

    /// <summary>The client has run an ordered action. With a new session, what the server never saw is forgotten.</summary>
    public void OnClient(string sessionId, BaseAction action, PlayerData player, IRandom random)
    {
        PlayerSnapshot snapshot = new(action, player, random);
        lock (gate)
        {
            if (session != sessionId)
            {
                expected.Clear();
                session = sessionId;
            }

            expected.Enqueue(snapshot);
        }
    }

    /// <summary>The server has replayed and stored ordered actions.</summary>
    internal void OnServer(IEnumerable<PlayerSnapshot> replayed)
    {
        lock (gate)
        {
            foreach (PlayerSnapshot server in replayed)
            {
                if (expected.TryPeek(out PlayerSnapshot? client) && client.Action == server.Action)
                {
                    expected.Dequeue();
                    Difference ??= client.FindDifference(server);
                }
            }
        }
    }
}
