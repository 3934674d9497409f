using Vantor;

namespace ZOLT.OTA;

/// <content>What the game may set, and what it may hear.</content>
public sealed partial class HotfixClient
{
    /// <summary>Takes the place of "{platform}" in addresses.</summary>
    public string patchPlatform { get; set; } = PatchAddress.Auto;

    /// <summary>So many bundles are fetched at a time.</summary>
    public int concurrentDownloadThread { get; set; } = 2;

    /// <summary>A bundle counts without having been opened once.</summary>
    public bool disableVerifyBundleLoad { get; set; }

    public ICodeFixProvider? CodeFixProvider { get; set; }

    /// <summary>The approver's answer.</summary>
    public bool ContentDownloadApproved { get; set; } = true;

    /// <summary>Given the patch's version and the bytes to fetch, runs until it has set <see cref="ContentDownloadApproved"/> or has refused.</summary>
    public Func<string, long, IEnumerable<Wait?>>? OnPatchContentDownloadApprove { get; set; }

    /// <summary>Version and bytes to fetch.</summary>
    public Action<string, long>? OnPatchContentDownloadStart { get; set; }

    /// <summary>Version, pass and bytes to fetch, before each pass.</summary>
    public Action<string, int, long>? OnPatchContentDownloadPass { get; set; }

    /// <summary>Bundle and pass.</summary>
    public Action<string, int>? OnBundleDownloadStart { get; set; }

    /// <summary>Bundle, pass, bytes and seconds of each request that ends, well or not; zeros for a bundle that an earlier pass has brought.</summary>
    public Action<string, int, long, long>? OnBundleDownloadComplete { get; set; }

    public Action? OnPostCodeHotfix { get; set; }

    public Action? OnPostBundleManifest { get; set; }

    /// <summary>All bundles are here.</summary>
    public Action? OnHotfixCompleted { get; set; }

    /// <summary>The last pass is over, well or not.</summary>
    public Action? OnPatchContentDownloadComplete { get; set; }

    /// <summary>A listener that throws does not stop the patch.</summary>
    private void Tell(string name, Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception fault)
        {
            LogError($"{name} met error, {fault}");
        }
    }
}
