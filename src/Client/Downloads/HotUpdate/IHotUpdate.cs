namespace ZOLT;

/// <summary>How far a hot update has come.</summary>
public enum HotfixState
{
    Initialize = 0,
    RequestManifest = 1,
    RequestManifestCompleted = 2,
    PrepareDownloadingDone = 3,
    DownloadCodeBundle = 4,
    DownloadManifestBundle = 5,
    DownloadOtherBundle = 6,
    Finish = 7,
    Error = 8,
}

/// <summary>Fetches patched content while the game starts.</summary>
public interface IHotUpdate
{
    HotfixState State { get; }

    /// <summary>The patch in force; null for none.</summary>
    string? PatchVersion { get; }

    /// <summary>0 to 1.</summary>
    float DownloadProgress { get; }

    /// <summary>Bytes a second; −1 before the first measurement.</summary>
    float CurrentSpeed { get; }

    /// <summary>Forgets an earlier attempt and begins. Without an address or a patch there is nothing to fetch.</summary>
    void StartPatch(string buildVersion, IReadOnlyList<string> rootAddresses, string? patchId, string? patchSignature);
}
