namespace Dorvane.ClientSDK;

/// <summary>Which servers this build must use, or why it may not run.</summary>
public sealed class RedirectionResult
{
    /// <summary>The service answered without saying anything.</summary>
    public const int UnknownErrorCode = 11;

    public ExtraParameters Extra { get; } = new();

    /// <summary>The game server to use; null leaves the configured one.</summary>
    public string? GameServerUrl { get; internal set; }

    /// <summary>"Ok", "Disabled", "RequireRedirect", "RedirectMissed" or "Upgrade"; null for any other status.</summary>
    public string? ResponseStatus { get; internal set; }

    /// <summary>0 on success.</summary>
    public int ErrorCode { get; internal set; }

    public string? ErrorMessage { get; internal set; }

    public int StatusCode { get; internal set; }

    /// <summary>Where patches and other content come from.</summary>
    public sealed class ExtraParameters
    {
        public string? TargetPatchId { get; internal set; }

        public string? TargetPatchSignature { get; internal set; }

        public string? PatchServerUrl { get; internal set; }

        public string? FallbackPatchServerUrl { get; internal set; }

        public string? OTAServerUrl { get; internal set; }
    }
}
