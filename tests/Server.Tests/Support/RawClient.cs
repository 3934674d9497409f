/*
 * Builds batches of actions and posts them straight to the server's action address, so that a test
 * picks the session, channel, times, sequence numbers and signature itself. Batch makes the body,
 * and SendAsync signs it, sends it and reduces the answer to error codes.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server.Tests;

/// <summary>Sends requests that no honest client would.</summary>
internal sealed class RawClient(LocalServer server) : IDisposable
{
    private readonly HttpClient http = new() { BaseAddress = new(server.Url) };

    public static string Batch(string? sessionId, long time, params (long SequenceId, BaseAction Action)[] actions)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(
            new RunActionParamDTO
            {
                SessionId = sessionId,
                Actions = [.. actions.Select(item => new ActionItem { Action = item.Action, SequenceId = item.SequenceId, Time = time })],
            },
            out string? text);
        return text!;
    }

    /// <returns>The error code of the request, or else that of each action.</returns>
    public async Task<int[]> SendAsync(string body, string? sessionId, string channel = "OrderPlayer", string? signature = null)
    {
        using HttpRequestMessage request = new(HttpMethod.Post, "/action") { Content = new StringContent(body) };
        request.Headers.Add(ActionHeader.SessionId, sessionId ?? "");
        request.Headers.Add(ActionHeader.Channel, channel);
        // The signature covers the exact body text followed by the request salt, so the body must
        // be final by now. A signature passed in is sent as it stands.
        request.Headers.Add(ActionHeader.Signature, signature ?? Md5Signature.GenerateMd5(body + server.Keys.RequestSalt));
        using HttpResponseMessage response = await http.SendAsync(request);
        // Refusals are expected inside the body under a successful HTTP status; another status
        // fails the test here.
        Assert.True(response.IsSuccessStatusCode);
        RunActionResponseDTO answer =
            SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(await response.Content.ReadAsStringAsync())!;
        // Data is read only when the request itself has no error. A single code can therefore mean
        // a refused request or a batch of one action.
        return answer.ErrorCode != 0 ? [answer.ErrorCode] : [.. answer.Data!.Responses.Select(one => one.ErrorCode)];
    }

    public void Dispose() => http.Dispose();
}
