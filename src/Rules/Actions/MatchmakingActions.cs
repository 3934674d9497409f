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

/// <summary>A developer's command to the matchmaking; "match.fight" is answered as a request for a duel is.</summary>
[Action(ActionChannel.Matchmaking, IsCheatAction = true)]
public sealed class MatchCheat : BaseAction
{
    public const string Fight = "match.fight";

    [ActionParameter("command")]
    public string? command;

    [ActionParameter("args")]
    public List<string>? args;
}

/// <summary>Tells the matchmaking that the player is still there.</summary>
[Action(ActionChannel.Matchmaking)]
public sealed class UpdateParticipantAction : BaseAction;
