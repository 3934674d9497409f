using Vantor;

namespace ZOLT;

/// <summary>Chats of chosen players: each is a session with one log.</summary>
/// <remarks>Callbacks get the words of an error, or null; each belongs to its own call.</remarks>
public sealed class MessageManager(GameEngine engine)
{
    private const string ChatBucket = "Chat";

    private readonly GameSessionManager service = engine.Part<GameSessionManager>();
    private readonly Dictionary<string, GameSession> sessions = [];

    public List<GameSession> GameSessions => [.. sessions.Values];

    public void Initialization(string VarnixProductID, string GameSessionURL, Action<string?> done)
    {
        sessions.Clear();
        service.Initialization(VarnixProductID, GameSessionURL, error => Then(error, done, () => UpdateListSession(done)));
    }

    /// <summary>Learns the sessions of all clusters; none when one of them fails.</summary>
    public void UpdateListSession(Action<string?> done) => service.ListGameSession((listed, error) => Then(error, done, () =>
    {
        Keep(listed);
        done(null);
    }));

    /// <param name="done">Gets the error, or the ids of the session and its bucket.</param>
    public void CreateChat(Action<string?, string?, string?> done, string[] participants)
    {
        service.CreateGameSession((session, error) => Then(error, Fail, () => Open(session!)), participants);

        void Open(GameSession session)
        {
            Keep([session]);
            session.CreateBucket(ChatBucket, BucketType.BUCKET_LOG, (error, _) => Then(error, Fail, () => done(null, session.id, ChatBucket)));
        }

        void Fail(string error) => done(error, null, null);
    }

    /// <summary>Joins a chat and learns its buckets.</summary>
    public void JoinSession(Action<string?> done, string sessionID)
    {
        engine.Log.Debug($"JoinSession {sessionID}");
        service.JoinSession(
            refusal => Then(refusal, done, () => service.ListGameSession((listed, error) => Then(error, done, () => Enter(listed)))), sessionID);

        void Enter(GameSession[] listed)
        {
            Keep(listed);
            GameSession? joined = Array.Find(listed, session => session.id == sessionID);
            Then(joined is null ? $"Error : Session {sessionID} not found in the updated list" : null, done, () => joined!.ListBucket(done));
        }
    }

    private static void Then(string? error, Action<string> fail, Action goOn)
    {
        if (error is null)
        {
            goOn();
        }
        else
        {
            fail(error);
        }
    }

    private void Keep(GameSession[] listed)
    {
        foreach (GameSession session in listed.Where(static session => session.id is not null))
        {
            sessions[session.id!] = session;
        }
    }
}
