using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

/// <summary>Asks the chat's servers, in the name of the player if they are known there.</summary>
internal static class VarnixRequest
{
    /// <summary>Longer than the servers hold a question back.</summary>
    private const int TimeOut = 40;

    public static HttpRequestCoroutine Send(GameEngine engine, string url, params (string Key, string? Value)[] fields)
    {
        if (engine.Part<UserProfileManager>().accessToken is { } token)
        {
            fields = [.. fields, ("orbekmobi_access_token", token)];
        }

        return engine.Part<EngineNetwork>().HttpClient.StartRequestCoroutine(new HttpRequest(url, HttpRequest.MethodType.POST)
        {
            NeedsPinnedAuthority = true,
            ResponseMode = HttpRequest.ResponseModeType.Text,
            ContentType = "application/x-www-form-urlencoded",
            PostData = string.Join('&', fields.Select(static f => $"{Uri.EscapeDataString(f.Key)}={Uri.EscapeDataString(f.Value ?? "")}")),
            Timeout = TimeOut,
            IsLongPoll = fields.Any(static field => field.Key == "longpoll"),
        });
    }
}
