using System.Globalization;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT;

/// <summary>One line of a chat.</summary>
/// <param name="id">Its number.</param>
/// <param name="from">The sender's profile id.</param>
/// <param name="fromName">What the sender is called; letters of a player.</param>
/// <param name="message">Letters of a player.</param>
/// <param name="TimeStamp">Unix seconds.</param>
public sealed record ChatMessage(int id, string from, string fromName, string message, long TimeStamp);

/// <summary>A place where players talk: everybody who may hears every line once, their own included.</summary>
/// <param name="host">Carries the routines; when it ends, the listening does.</param>
/// <param name="server">Where the place is.</param>
/// <param name="sessionId">Whose place it is.</param>
/// <param name="id">Its name there.</param>
public sealed class Bucket(Script host, Uri server, string sessionId, string id)
{
    private const double PauseAfterFailure = 1;
    private const string TokenIsOld = "Invalid Velmora Auth Token";

    /// <summary>A line that looks like a date stays a text.</summary>
    private static readonly JsonSerializerSettings LetterForLetter = new() { DateParseHandling = DateParseHandling.None };

    private bool isReading;
    private long lastIndex = 1;

    /// <param name="cluster">The server as another one names it: host and port.</param>
    public Bucket(Script host, string cluster, string sessionId, string id)
        : this(host, new Uri(AddressOf(cluster)), sessionId, id)
    {
    }

    /// <summary>Hands over each line as it comes, until <see cref="StopReadMessages"/>.</summary>
    public void ReadMessages(Action<ChatMessage> onMessage)
    {
        isReading = true;
        host.StartRoutine(Read(onMessage));
    }

    public void StopReadMessages() => isReading = false;

    /// <param name="onWritten">Hears whether the line has arrived. It is not sent twice.</param>
    public void WriteMessage(string message, Action<bool>? onWritten = null) => host.StartRoutine(Write(message, onWritten));

    /// <summary>A name from outside becomes an address only if it is one of a host; secrets travel in the clear only on this machine.</summary>
    private static string AddressOf(string cluster) =>
        Uri.TryCreate($"https://{cluster}/", UriKind.Absolute, out Uri? uri) && uri.Authority == cluster && uri.AbsolutePath == "/"
            ? uri.IsLoopback ? $"http://{cluster}/" : uri.AbsoluteUri
            : throw new ArgumentException($"\"{cluster}\" is no host", nameof(cluster));

    private IEnumerator<Wait?> Read(Action<ChatMessage> onMessage)
    {
        while (isReading)
        {
            HttpRequestCoroutine request = Ask(("action", "get"), ("longpoll", "10"), ("start", lastIndex.ToString(CultureInfo.InvariantCulture)));
            yield return request;
            if (!isReading)
            {
                yield break;
            }

            if (Parse(request.ResponseText) is JArray lines)
            {
                foreach (JObject line in lines.OfType<JObject>())
                {
                    // One line that makes no sense ends nothing.
                    host.Engine.Guard.Run(this, _ => Deliver(line, onMessage));
                }

                continue;
            }

            if (request.ResponseText?.Contains(TokenIsOld, StringComparison.Ordinal) == true)
            {
                host.Engine.Part<UserProfileManager>().UpdateAccessToken(host);
            }

            yield return Wait.RealSeconds(PauseAfterFailure);
        }
    }

    private void Deliver(JObject line, Action<ChatMessage> onMessage)
    {
        int number = (int?)line["id"] ?? 0;
        lastIndex = number != 0 ? number + 1 : lastIndex;
        if (line["data"] is JObject data)
        {
            onMessage(new ChatMessage(
                number, (string?)data["from"] ?? "", (string?)data["fromName"] ?? "", (string?)data["message"] ?? "",
                DateTimeOffset.Parse((string)line["date"]!, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeSeconds()));
        }
    }

    private IEnumerator<Wait?> Write(string message, Action<bool>? onWritten)
    {
        string line = JsonConvert.SerializeObject(new { fromName = host.Engine.Part<UserProfileManager>().PlayerName, message });
        HttpRequestCoroutine request = Ask(("action", "set"), ("data", line));
        yield return request;
        bool hasArrived = Parse(request.ResponseText) is JObject answer && answer["game_session_id"] is not null;
        if (!hasArrived)
        {
            host.Engine.Log.Warning($"A line of the chat was not taken: {request.ErrorMessage}");
        }

        onWritten?.Invoke(hasArrived);
    }

    private HttpRequestCoroutine Ask(params (string Key, string? Value)[] fields) =>
        VarnixRequest.Send(host.Engine, server.AbsoluteUri, [("game_session_id", sessionId), ("bucket", id), .. fields]);

    private static JToken? Parse(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text ?? "", LetterForLetter);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
