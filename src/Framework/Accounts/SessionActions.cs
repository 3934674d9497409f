using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>Ends the session.</summary>
[Action(ActionChannel.OrderPlayer, IsLogoutAction = true, HasPreHandler = false)]
public sealed class LogoutRequest : BaseAction;

/// <summary>Keeps the session alive while the player does nothing.</summary>
[Action(ActionChannel.OrderPlayer, HasPreHandler = false)]
public sealed class HeartBeat : ReplayAction;

[Action(ActionChannel.Player)]
public sealed class ChangeProfileName : ActorAction
{
    [ActionParameter("new_name")]
    public string? newName;
}

/// <summary>A developer's command, which only development servers run.</summary>
[Action(ActionChannel.OrderPlayer, IsCheatAction = true)]
public sealed class Cheat : ReplayAction
{
    [ActionParameter("command")]
    public string? command;

    [ActionParameter("args")]
    public List<string>? args;

    [ActionParameter("platform")]
    public int platform;

    [ActionParameter("device_id")]
    public string? deviceId;
}

/// <summary>Stores what the attribution service found out after the login.</summary>
[Action(ActionChannel.OrderPlayer, HasPreHandler = false)]
public sealed class UpdateGroupCDataAction : ReplayAction
{
    [ActionParameter("data")]
    public string? Data { get; set; }
}

/// <summary>Stores the social network's link that arrived after the login.</summary>
[Action(ActionChannel.OrderPlayer, HasPreHandler = false)]
public sealed class UpdateGroupFDataAction : ReplayAction
{
    [ActionParameter("data")]
    public string? Data { get; set; }
}
