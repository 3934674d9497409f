using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>Names an outside account, and proves that it is the player's own.</summary>
public interface IAccountClaim
{
    string? AccountServiceToken { get; }

    /// <summary>See <see cref="AccountCredential"/>.</summary>
    string? Credential { get; }
}

/// <summary>Binds the profile to an outside account that no other profile has.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindBlankAction : BaseAction, IAccountClaim
{
    [ActionParameter("un_bind_previous_profile")]
    public bool UnBindPreviousProfile { get; set; }

    [ActionParameter("platform")]
    public AccountServicePlatform AccountServicePlatform { get; set; }

    [ActionParameter("token")]
    public string? AccountServiceToken { get; set; }

    /// <inheritdoc/>
    [ActionParameter("credential")]
    public string? Credential { get; set; }

    /// <summary>The device that asks.</summary>
    [ActionParameter("device_id")]
    public string? DeviceId { get; set; }
}

/// <summary>Switches this device to the profile that an outside account is bound to.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindExistAction : BaseAction, IAccountClaim
{
    [ActionParameter("device_platform")]
    public DevicePlatform DevicePlatform { get; set; }

    [ActionParameter("platform")]
    public AccountServicePlatform AccountServicePlatform { get; set; }

    [ActionParameter("token")]
    public string? AccountServiceToken { get; set; }

    /// <inheritdoc/>
    [ActionParameter("credential")]
    public string? Credential { get; set; }

    /// <summary>The device that asks.</summary>
    [ActionParameter("device_id")]
    public string? DeviceId { get; set; }
}

/// <summary>Starts a new profile for an outside account.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindNewProfileAction : BaseAction, IAccountClaim
{
    [ActionParameter("device_platform")]
    public DevicePlatform DevicePlatform { get; set; }

    [ActionParameter("platform")]
    public AccountServicePlatform AccountServicePlatform { get; set; }

    [ActionParameter("token")]
    public string? AccountServiceToken { get; set; }

    /// <inheritdoc/>
    [ActionParameter("credential")]
    public string? Credential { get; set; }

    /// <summary>The device that asks.</summary>
    [ActionParameter("device_id")]
    public string? DeviceId { get; set; }
}

/// <summary>Asks what the profile behind an outside account looks like.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindProfilePreviewAction : BaseAction
{
    [ActionParameter("platform")]
    public AccountServicePlatform TargetPlatform { get; set; }

    [ActionParameter("token")]
    public string? SocialToken { get; set; }
}

/// <summary>Asks which profile an outside account is bound to.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindQueryStatusAction : BaseAction
{
    [ActionParameter("platform")]
    public AccountServicePlatform AccountServicePlatform { get; set; }

    [ActionParameter("token")]
    public string? AccountServiceToken { get; set; }

    [ActionParameter("display_name")]
    public string? DisplayName { get; set; }
}

/// <summary>Asks which outside account the own profile is bound to.</summary>
[Action(ActionChannel.Player, HasPreHandler = false)]
public sealed class PlatformBindQueryTokenAction : BaseAction
{
    [ActionParameter("platform")]
    public AccountServicePlatform AccountServicePlatform { get; set; }
}
