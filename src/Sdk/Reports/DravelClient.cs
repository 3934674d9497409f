using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;
using Vantor;

namespace Dorvane.ClientSDK;

/// <summary>Reports each distinct exception of the running client once to the game's makers.</summary>
/// <remarks>Any thread may report.</remarks>
public sealed class DravelClient(VantorHttpClient httpClient)
{
    public const string DravelRelativeUrl = "/dravel/v2";

    private const int ExceptionTimeOut = 180;

    /// <summary>A client that fails in ever new ways has told enough.</summary>
    private const int MostReports = 1000;

    private static readonly LogHelper Log = new(nameof(DravelClient));

    private readonly HashSet<string> seen = [];
    private GameLog? watched;

    /// <summary>Off: nothing is caught or sent.</summary>
    public bool CatchExceptionEnabled { get; set; }

    /// <summary>Each caught exception goes into the error log as well, however often it comes.</summary>
    public bool EnableExceptionVantorDebugOutput { get; set; }

    /// <summary>The game server's root address.</summary>
    public string? RootUrl { get; set; }

    /// <summary>The player and build that the reports come from; start-up, login and logout fill it in.</summary>
    public TrapExceptionData Identity { get; set; } = new();

    /// <summary>Reports every failure that reaches a log.</summary>
    public void SetupExceptionHandling(GameLog log)
    {
        RemoveExceptionHandling();
        (watched = log).Written += HandleException;
    }

    public void RemoveExceptionHandling()
    {
        watched?.Written -= HandleException;
        watched = null;
    }

    public void ReportException(string type, string message, string stackTrace)
    {
        if (!CatchExceptionEnabled || !IsNew(Md5Signature.GenerateMd5(type + message + stackTrace)))
        {
            return;
        }

        if (string.IsNullOrEmpty(RootUrl))
        {
            Log.Error("Error While SendZorvelRequst: exceptionTrapUrl is not set");
            return;
        }

        TrapExceptionData data = Identity with
        {
            exceptionSource = type,
            exceptionMessage = message,
            exceptionStackTrace = stackTrace,
        };
        httpClient.StartRequest(new HttpRequest(RootUrl + DravelRelativeUrl, HttpRequest.MethodType.POST)
        {
            NeedsPinnedAuthority = true,
            PostData = JsonConvert.SerializeObject(new { type = "exception", data }),
            Timeout = ExceptionTimeOut,
        });
    }

    private void HandleException(LogEntry entry)
    {
        if (CatchExceptionEnabled && entry.Failure is { } failure)
        {
            if (EnableExceptionVantorDebugOutput)
            {
                Log.Error($"Unexpected Exception Found!: {entry.Message}");
                Log.Error("Unexpected Exception StackTrace:");
                Log.Error(failure.ToString());
            }

            ReportException("Client", entry.Message, failure.ToString());
        }
    }

    private bool IsNew(string digest)
    {
        lock (seen)
        {
            return seen.Count < MostReports && seen.Add(digest);
        }
    }
}

/// <summary>One report as it travels.</summary>
public sealed record TrapExceptionData
{
    public string? devicePlatform { get; init; }

    public string? deviceId { get; init; }

    public string? gameMainVersion { get; init; }

    public string? gameBuildId { get; init; }

    public string? gamePatchId { get; init; }

    public string? profileId { get; init; }

    public string? sessionId { get; init; }

    public string? exceptionSource { get; init; }

    public string? exceptionMessage { get; init; }

    public string? exceptionStackTrace { get; init; }
}
