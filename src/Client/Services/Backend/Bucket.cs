using System.Globalization;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT;

public enum BucketType
{
    BUCKET_OBJECT = 0,

    /// <summary>A list that only grows.</summary>
    BUCKET_LOG = 1,
}

/// <summary>A store inside a session. In a log, everybody who may hears every line once, their own included.</summary>
public sealed class Bucket(string id, string? rights, BucketType type, GameSession session)
{
    private const double PauseAfterFailure = 1;
    private const string LongPollSeconds = "10";
    private const string TokenIsOld = "Invalid Velmora Auth Token";
    private const int Unbounded = -1;

    private readonly GameEngine engine = GameEngine.Current;
    private readonly List<ChatMessage> heard = [];
    private bool shouldReadMessages;

    public string id { get; } = id;

    public string rights { get; } = rights ?? "rw";

    public BucketType bType => type;

    /// <summary>The index from which the next read starts.</summary>
    public int lastIndex { get; private set; } = 1;

    /// <summary>All that was read, in the order in which it came.</summary>
    public IReadOnlyList<ChatMessage> messages => heard;

    public static string BucketTypeToString(BucketType type) => type == BucketType.BUCKET_LOG ? "log" : "object";

    /// <summary>Hands over each line of a log as it comes, until <see cref="StopReadMessages"/>.</summary>
    public void ReadMessages(Action<GameSession, ChatMessage> onMessage)
    {
        if (type == BucketType.BUCKET_LOG)
        {
            shouldReadMessages = true;
            engine.Part<LastingRoutines>().Start(Read(onMessage));
        }
    }

    public void StopReadMessages() => shouldReadMessages = false;

    /// <param name="onWritten">Hears whether the line has arrived. It is not sent twice.</param>
    public void WriteMessage(ChatMessage message, Action<GameSession, bool>? onWritten = null) =>
        Request("set").AddField("data", message.Data()).Send(result =>
        {
            bool isSent = result.Read<CreateBucketJson>()?.game_session_id is not null;
            if (!isSent)
            {
                engine.Log.Warning($"A line of the chat was not taken: {result.FindFailure()}");
            }

            onWritten?.Invoke(session, isSent);
        });

    /// <summary>Reads a range into <see cref="messages"/>, once. Its lines come from whom the backend says.</summary>
    /// <param name="start">The first index, or -1.</param>
    /// <param name="end">The last index, or -1.</param>
    public Wait FetchData(int start, int end)
    {
        VarnixRequest request = new VarnixRequest(session.cluster!) { ContentType = "text/string" }
            .AddField("action", "get").AddField(VarnixRequest.TokenField, null).AddField("game_session_id", session.id).AddField("bucket", id);
        if (type == BucketType.BUCKET_LOG)
        {
            request.AddField("longpoll", LongPollSeconds).AddGiven("start", Bound(start)).AddGiven("end", Bound(end));
        }

        bool isDone = false;
        request.Send(result =>
        {
            isDone = true;
            if (type == BucketType.BUCKET_LOG)
            {
                Take(result, static entry => entry.fed_id, onMessage: null);
            }
        });
        return Wait.Until(() => isDone);
    }

    private static string? Bound(int index) => index == Unbounded ? null : index.ToString();

    private VarnixRequest Request(string action) => session.Request(session.cluster!, action).AddField("bucket", id);

    private IEnumerator<Wait?> Read(Action<GameSession, ChatMessage> onMessage)
    {
        while (shouldReadMessages)
        {
            VarnixResult? result = null;
            Request("get").AddField("longpoll", LongPollSeconds).AddGiven("start", Bound(lastIndex > 1 ? lastIndex : Unbounded)).Send(r => result = r);
            yield return Wait.Until(() => result is not null);
            if (!shouldReadMessages || Take(result!, static entry => entry.data!.from, onMessage))
            {
                continue;
            }

            if (result!.Text.Contains(TokenIsOld, StringComparison.Ordinal))
            {
                engine.Part<UserProfileManager>().UpdateAccessToken();
            }

            yield return Wait.RealSeconds(PauseAfterFailure);
        }
    }

    /// <returns>False when the reply is no list. One entry that makes no sense ends nothing.</returns>
    private bool Take(VarnixResult result, Func<GetDataFromBucket, string?> senderOf, Action<GameSession, ChatMessage>? onMessage)
    {
        if (result.Read<JArray>() is not { } entries)
        {
            engine.Log.Debug($"The bucket {id} can't be read: {result.FindFailure()}");
            return false;
        }

        foreach (JToken entry in entries)
        {
            engine.Guard.Run(this, _ => Deliver(entry));
        }

        return true;

        void Deliver(JToken text)
        {
            lastIndex = (int?)text["id"] is not (null or 0) and var index ? index.Value + 1 : lastIndex;
            if (text.ToObject<GetDataFromBucket>() is { data: { } data } entry)
            {
                long time = DateTimeOffset.Parse(entry.date!, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeSeconds();
                heard.Add(new ChatMessage(data.id, senderOf(entry) ?? "", data.fromName ?? "", data.message ?? "", time));
                onMessage?.Invoke(session, heard[^1]);
            }
        }
    }
}
