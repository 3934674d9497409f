using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

/// <summary>Fetches a file from the developer's own host when C or two fingers were held for a second. Nothing runs it.</summary>
public sealed class DebugCodeUpdate : Script
{
    private const float HoldSeconds = 1;
    private const int MostBytes = 64 << 20;

    private float holdTime;

    /// <summary>Scheme and host, without a port. Empty: nothing is fetched.</summary>
    public string codeurl { get; set; } = "";

    public int Port { get; set; } = 7888;

    public string FilePath => Path.Combine(Engine.Platform.Directories.Persistent, "AssetBundle", "debugcode", "code");

    protected override void OnUpdate()
    {
        if (Engine.Input.Touches is [{ IsWheel: false }, _] || Engine.Input.IsDown(GameKey.C))
        {
            holdTime += Engine.Time.RealFrameTime;
            return;
        }

        if (holdTime > HoldSeconds && codeurl.Length > 0)
        {
            StartRoutine(DownloadDebugCodeBundle());
        }

        holdTime = 0;
    }

    private IEnumerator<Wait?> DownloadDebugCodeBundle()
    {
        HttpRequestCoroutine download = Engine.Part<EngineNetwork>().HttpClient.StartRequestCoroutine(
            new HttpRequest($"{codeurl}:{Port}/debugcode", HttpRequest.MethodType.GET) { ResponseMode = HttpRequest.ResponseModeType.Binary });
        yield return download;
        if (download.ErrorCode != HttpRequestErrorCode.NoError)
        {
            Engine.Log.Error($"DownloadDebugCodeBundle error code:{download.ErrorCode} - {download.ErrorMessage}");
        }
        else if (!CreateDebugCodeBundleFolder())
        {
            Engine.Log.Error("CreateDebugCodeBundleFolder failed");
        }
        else if (download.ResponseRawBinary is not { Length: <= MostBytes } code || !SaveDebugCodeBundle(code))
        {
            Engine.Log.Error("SaveDebugCodeBundle failed");
        }
        else
        {
            Engine.Log.Info("Loading Debug Code");
            Engine.Log.Info($"{code.Length} bytes lie in {FilePath}");
            Engine.Log.Info("Loaded Debug Code");
        }
    }

    private bool CreateDebugCodeBundleFolder()
    {
        string folder = Path.GetDirectoryName(FilePath)!;
        return Try(() => Directory.CreateDirectory(folder), _ => $"Failed to create folder:{folder}");
    }

    private bool SaveDebugCodeBundle(byte[] code) =>
        Try(() => SafeFile.Write(FilePath, code), failure => $"Failed to save to file:{FilePath} - {failure.Message}");

    private bool Try(Action work, Func<Exception, string> describe)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Error(describe(failure));
            return false;
        }
    }
}
