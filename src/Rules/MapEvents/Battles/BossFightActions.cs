using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.MapEvent.BossFightEvent;

/// <summary>Takes the reward of a beaten boss and calls the next one.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimProgressionReward : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Buys the fights of another day.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class GetAdditionalFightCount : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}
