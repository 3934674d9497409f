using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Redirection;

/// <summary>Asks which servers a build must use. It travels by member name, as does its answer.</summary>
public sealed class TargetServer
{
    /// <summary>Number of the device platform.</summary>
    public int PlatformEnum { get; set; }

    public string? GameMainVersion { get; set; }

    public string? GameBuildId { get; set; }

    /// <summary>The device id.</summary>
    public string? DevideId { get; set; }
}

public sealed class TargetServerResponse
{
    public TargetServerResponseDTO? Result { get; set; }

    public int ErrorCode { get; set; }

    public string? ErrorMessage { get; set; }
}

/// <summary>The servers for one build, or what it has to do first.</summary>
[SerializableDataClass("TargetServerResponseDTO")]
public sealed class TargetServerResponseDTO : SerializableDataBase
{
    /// <summary>One of <see cref="TargetServerResponseStatus"/>.</summary>
    [SerializableDataField("status")]
    public int Status { get; set; }

    [SerializableDataField("redirect_server_name")]
    public string? RedirectServerName { get; set; }

    [SerializableDataField("target_server_url")]
    public string? TargetServerUrl { get; set; }

    [SerializableDataField("target_patch_id")]
    public string? TargetPatchId { get; set; }

    [SerializableDataField("patch_signatue")]
    public string? TargetPatchSignature { get; set; }

    [SerializableDataField("parameters")]
    public List<TargetServerParameterDTO> Parameters { get; set; } = [];
}

[SerializableDataClass("TargetServerParameterDTO")]
public sealed class TargetServerParameterDTO : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    [SerializableDataField("value")]
    public string? Value { get; set; }
}

public static class TargetServerResponseStatus
{
    public const int Ok = 0;
    public const int Disabled = 1;
    public const int RequireRedirect = 2;
    public const int RedirectMissed = 3;
    public const int RequireAppStoreUpgrade = 4;
    public const int NexusRedirect = 5;
}
