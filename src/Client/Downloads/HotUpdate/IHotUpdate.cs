using Vantor;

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

    /// <summary>Names the folder of the patches, and takes the place of "{game_version}" in addresses.</summary>
    string? GameBuildVersion { get; set; }

    /// <summary>Says which patch is wanted and where it lies; empty addresses are passed over.</summary>
    /// <exception cref="ArgumentException">The build has no version, or the id is neither empty nor a number from 1.</exception>
    void SetupPatchParameters(IEnumerable<string?> urls, string? targetPatchId, string? targetPatchSignature);

    /// <summary>Forgets an earlier attempt and begins. Without an address or a patch there is nothing to fetch.</summary>
    void StartPatch();

    /// <summary>Waits until the update has come beyond a state.</summary>
    Wait WaitForComplete(HotfixState downloadState) => Wait.Until(() => State > downloadState);

    /// <summary>0 to 1.</summary>
    float GetDownloadProgress();

    /// <summary>Bytes a second; −1 before the first measurement.</summary>
    float GetCurrentSpeed();
}
