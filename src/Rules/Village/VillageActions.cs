using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>A village shark catches a diver.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class EatHuman : ReplayAction
{
    /// <summary>The kind of diver, from 1.</summary>
    [ActionParameter("reward_type")]
    public int rewardType;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class DestroySubmarine : ReplayAction;

/// <summary>A rewarded video has been watched to its end.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class WatchAds : ReplayAction;
