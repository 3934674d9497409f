namespace ZOLT.OTA;

/// <summary>Fills in addresses of content that differ by build.</summary>
internal static class PatchAddress
{
    /// <summary>Leaves the name of the platform to this class.</summary>
    public const string Auto = "Auto";

    /// <summary>What content servers call this platform.</summary>
    private const string Platform = "Android";

    public static string Fill(string format, string? gameVersion, string? patchId = null, string platform = Auto) => format
        .Replace("{platform}", platform is "" or Auto ? Platform : platform, StringComparison.Ordinal)
        .Replace("{game_version}", gameVersion, StringComparison.Ordinal)
        .Replace("{patch_id}", patchId is { Length: > 0 } ? patchId : "{patch_id}", StringComparison.Ordinal);
}
