using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.MapEvent.BattleEvent;

/// <summary>Lends the player the team of the next battle.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class GeneratePlayerTeam : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Draws the opponents of the next battle.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class GenerateOpponentTeam : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    /// <summary>The sharks that will fight for the player: opponents follow their levels.</summary>
    [ActionParameter("player_team")]
    public List<FishData>? playerTeam;
}

/// <summary>Notes whom the player will meet in an endless battle.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SetOpponentList : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    [ActionParameter("opponents")]
    public List<ArenaPlayer>? opponents;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class SetLastPlayerTeam : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    /// <summary>Uids of the player's sharks.</summary>
    [ActionParameter("player_team")]
    public List<string>? playerTeam;
}

/// <summary>Heals a shark in an endless battle.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ReviveShark : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    [ActionParameter("fish_id")]
    public string? fishId;
}

/// <summary>Takes what the points won so far bring.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimReward : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    /// <summary>What the player chose out of a selectable pack.</summary>
    [ActionParameter("reward_list")]
    public List<string>? selectRewardList;
}

/// <summary>Moves an endless battle to its next area.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class MoveEndlessEvent : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Moves a boss fight to where its boss lives.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class MoveBossFightEvent : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}
