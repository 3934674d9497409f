/*
 * Posts the build's description as JSON to a redirection service and turns the outcome into a
 * RedirectionResult for the caller's callback. CheckRedirect vets the address and starts the
 * request; on completion Read parses the text and separates errors from answers, and Analyze maps
 * a usable answer to the result. Failures found at any of these stages go through Failed, which
 * logs them and returns them as an ErrorCode. No state is kept from one check to the next.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Redirection;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;

namespace Dorvane.ClientSDK;

/// <summary>Asks, before anything else talks to a server, which servers this build must use.</summary>
public sealed class RedirectClient(VantorHttpClient httpClient)
{
    private const int ServerTimeOut = 60;
    private const string PatchKey = "patch_url";
    private const string BackupPatchKey = "patch_url2";
    private const string OTAKey = "ota_url";

    private static readonly LogHelper Log = new(nameof(RedirectClient));

    /// <summary>Asks the service at an address; the callback comes exactly once.</summary>
    /// <remarks>
    /// The answer names the servers that the player's credentials go to. It therefore comes over a pinned connection, or
    /// from this very machine.
    /// </remarks>
    public void CheckRedirect(string serverUrl, TargetServer build, Action<RedirectionResult> callback)
    {
        // Loopback addresses skip the scheme test, so a local service may use plain http. A
        // refusal runs the callback before this method returns, so callers must be ready for it by
        // then.
        if (!Uri.TryCreate(serverUrl, UriKind.Absolute, out Uri? address)
            || (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback))
        {
            callback(Failed((int)HttpRequestErrorCode.PrepareError, "The redirection service needs an https address"));
            return;
        }

        Log.Debug($"StartChecking {build.GameMainVersion}:{build.GameBuildId}");
        httpClient.StartRequest(new HttpRequest(serverUrl, HttpRequest.MethodType.POST)
        {
            NeedsPinnedAuthority = true,
            PostData = JsonUtil.SerializeObject(build),
            ResponseMode = HttpRequest.ResponseModeType.Text,
            Timeout = ServerTimeOut,
            OnRequestCompleted = (request, code, message) => callback(
                code == HttpRequestErrorCode.NoError ? Read(request.ResponseText!) : Failed((int)code, message)),
        });
    }

    private static RedirectionResult Read(string text)
    {
        TargetServerResponse? response;
        try
        {
            response = JsonUtil.DeserializeObject<TargetServerResponse>(text);
        }
        catch (JsonException error)
        {
            return Failed((int)HttpRequestErrorCode.ReponseCorrupt, error.Message);
        }

        // Order matters: a nonzero ErrorCode wins even when a Result came along. A null response,
        // or one with neither, matches no property pattern and ends as UnknownErrorCode.
        return response switch
        {
            { ErrorCode: not 0 } => Failed(response.ErrorCode, response.ErrorMessage),
            { Result: { } result } => Analyze(result),
            _ => Failed(RedirectionResult.UnknownErrorCode, "TargetServerResponse is null"),
        };
    }

    private static RedirectionResult Analyze(TargetServerResponseDTO answer)
    {
        Log.Debug($"Status: {answer.Status} {answer.RedirectServerName} {answer.TargetServerUrl} {answer.TargetPatchId}");
        // Only RequireRedirect fails without an address; Ok without one succeeds and leaves
        // GameServerUrl null.
        if (answer.Status == TargetServerResponseStatus.RequireRedirect && string.IsNullOrEmpty(answer.TargetServerUrl))
        {
            return Failed(RedirectionResult.UnknownErrorCode, "Can't resolve server address!");
        }

        if (answer.Status == TargetServerResponseStatus.RequireAppStoreUpgrade)
        {
            Log.Warn("Upgrade app!");
        }

        // An address sent with any other status, such as Disabled, is dropped here.
        bool namesServer = answer.Status is TargetServerResponseStatus.Ok or TargetServerResponseStatus.RequireRedirect
            && !string.IsNullOrEmpty(answer.TargetServerUrl);
        // ErrorCode stays 0 even for Disabled or Upgrade, so callers must look at the status too.
        // An unlisted status gives a null ResponseStatus but keeps its number in StatusCode.
        return new()
        {
            StatusCode = answer.Status,
            GameServerUrl = namesServer ? answer.TargetServerUrl : null,
            ResponseStatus = answer.Status switch
            {
                TargetServerResponseStatus.Ok => "Ok",
                TargetServerResponseStatus.Disabled => "Disabled",
                TargetServerResponseStatus.RequireRedirect => "RequireRedirect",
                TargetServerResponseStatus.RedirectMissed => "RedirectMissed",
                TargetServerResponseStatus.RequireAppStoreUpgrade => "Upgrade",
                _ => null,
            },
            Extra =
            {
                TargetPatchId = answer.TargetPatchId,
                TargetPatchSignature = answer.TargetPatchSignature,
                PatchServerUrl = Parameter(answer, PatchKey),
                FallbackPatchServerUrl = Parameter(answer, BackupPatchKey),
                OTAServerUrl = Parameter(answer, OTAKey),
            },
        };
    }

    /// <summary>
    /// The last duplicate wins: patch_url given as "a", then "b", yields "b". A missing list or key
    /// yields null.
    /// </summary>
    private static string? Parameter(TargetServerResponseDTO answer, string key) =>
        answer.Parameters?.LastOrDefault(parameter => parameter.Key == key)?.Value;

    /// <summary>
    /// StatusCode keeps its default 0 here, so it means nothing until ErrorCode has been checked.
    /// </summary>
    private static RedirectionResult Failed(int code, string? message)
    {
        Log.Error($"TargetServerResponse with error:{code}-{message}");
        return new() { ErrorCode = code, ErrorMessage = message };
    }
}
