using System.Net;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>Base of the backend's replies.</summary>
public class IVarnixJsonResponse
{
    /// <summary>Set when the backend has refused the request.</summary>
    public string? error;
    public string? reason;
}

/// <summary>How an exchange with the backend ended.</summary>
/// <param name="Error">Why no reply came; null when one did.</param>
public sealed record VarnixResult(string? Error, string Text)
{
    /// <summary>What callers are told of a reply that is not what they asked for.</summary>
    public const string Unreadable = "The reply can't be read";

    /// <summary>A line that looks like a date stays a text.</summary>
    private static readonly JsonSerializerSettings LetterForLetter = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>Null when the text is something else.</summary>
    public T? Read<T>()
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(Text, LetterForLetter);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Why the exchange has failed or the backend has refused; null when neither happened.</summary>
    /// <param name="words">Puts the backend's error and its reason together; by default with a blank.</param>
    public string? FindFailure(Func<string, string?, string>? words = null) =>
        Error ?? (Read<IVarnixJsonResponse>() is { error: { Length: > 0 } error } refusal
            ? words?.Invoke(error, refusal.reason) ?? $"{error} {refusal.reason}"
            : null);
}

/// <summary>One form for the backend, sent in the name of the player.</summary>
public sealed class VarnixRequest(string url, HttpRequest.MethodType method = HttpRequest.MethodType.POST)
{
    public const string TokenField = "orbekmobi_access_token";

    /// <summary>Seconds; longer than the backend holds a question back.</summary>
    private const int TimeOut = 40;

    private readonly OrderedDictionary<string, string?> fields = [];

    public string ContentType { get; init; } = "application/x-www-form-urlencoded";

    /// <summary>Sends an address as it is, without fields and token.</summary>
    public static void Get(string address, Action<VarnixResult> done) => Start(new HttpRequest(address, HttpRequest.MethodType.GET), done);

    /// <summary>A name from outside becomes an address only if it is one of a host; secrets travel in the clear only on this machine.</summary>
    /// <returns>Null for anything but a host, with or without a port.</returns>
    public static string? AddressOf(string? cluster) =>
        Uri.TryCreate($"https://{cluster}/", UriKind.Absolute, out Uri? uri) && uri.Authority == cluster && uri.AbsolutePath == "/"
            ? $"{(uri.IsLoopback ? Uri.UriSchemeHttp : Uri.UriSchemeHttps)}://{cluster}"
            : null;

    /// <summary>A field that is set again keeps its place; one without a value travels as its name alone.</summary>
    public VarnixRequest AddField(string key, string? value)
    {
        fields[key] = value;
        return this;
    }

    /// <summary>Leaves the field out when there is no value.</summary>
    public VarnixRequest AddGiven(string key, string? value) => value is null ? this : AddField(key, value);

    /// <param name="done">Called once, on the main thread.</param>
    public void Send(Action<VarnixResult> done)
    {
        GameEngine engine = GameEngine.Current;
        string shown = Encode(fields.Where(static field => field.Key != TokenField));
        fields[TokenField] = engine.Part<UserProfileManager>().accessToken;
        string form = Encode(fields);
        Start(
            new HttpRequest(method == HttpRequest.MethodType.GET ? $"{url}?{form}" : url, method)
            {
                ContentType = ContentType,
                PostData = form,
                IsLongPoll = fields.ContainsKey("longpoll"),
            },
            result =>
            {
                engine.Log.Debug($"varnix request : {url} att:{shown}");
                engine.Log.Debug($"varnix result : {result.Error ?? result.Text}");
                done(result);
            });
    }

    private static void Start(HttpRequest request, Action<VarnixResult> done)
    {
        request.NeedsPinnedAuthority = true;
        request.ResponseMode = HttpRequest.ResponseModeType.Text;
        request.Timeout = TimeOut;
        request.OnRequestCompleted = (_, _, error) => done(new VarnixResult(error, request.ResponseText ?? ""));
        GameEngine.Current.Part<EngineNetwork>().HttpClient.StartRequest(request);
    }

    private static string Encode(IEnumerable<KeyValuePair<string, string?>> fields) =>
        string.Join('&', fields.Select(static field => Encode(field.Key) + (field.Value is null ? "" : $"={Encode(field.Value)}")));

    /// <remarks>The platform's encoder spares three signs that forms don't.</remarks>
    private static string Encode(string text) => WebUtility.UrlEncode(text).Replace("!", "%21").Replace("(", "%28").Replace(")", "%29");
}
