using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Asks for an opponent; the answer tells the state of the arena.</summary>
[Action(ActionChannel.Matchmaking)]
public sealed class JoinAction : BaseAction
{
    [ActionParameter("mode")]
    public BattleGame.BattleMode mode;

    [ActionParameter("event_id")]
    public string? EventId;
}

/// <summary>Tells the matchmaking that the player is still there.</summary>
[Action(ActionChannel.Matchmaking)]
public sealed class UpdateParticipantAction : BaseAction;
