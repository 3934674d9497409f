using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.ReefRequest;

/// <summary>Has some of the player's sharks ask for something new.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RefreshReefRequest : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class CompleteReefRequest : ReplayAction
{
    [ActionParameter("request_id")]
    public string? requestId;
}
