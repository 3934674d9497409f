using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.Tournament;

/// <summary>Why the server refuses a request about a tournament; the range is shared with the shop's codes.</summary>
public enum TournamentExceptionCode
{
    Unkonwn = ExceptionCode.ShopExceptionCodeStart,
    CanntGetPlayerData,
    AlreadyGotReward,
}

/// <summary>Asks for all tournaments; the answer is a <see cref="TournamentConfigCollection"/>.</summary>
[Action(ActionChannel.Player, HasPreHandler = true)]
public sealed class GetTournamentSettings : BaseAction;

[Action(ActionChannel.Player, HasPreHandler = true)]
public sealed class JoinTournament : BaseAction
{
    [ActionParameter("tournament_id")]
    public string? TournamentId { get; set; }

    [ActionParameter("event_id")]
    public string? EventId { get; set; }
}

/// <summary>Asks for the ranking; the answer is a <see cref="TournamentStatusResponseDto"/>.</summary>
[Action(ActionChannel.Player, HasPreHandler = true)]
public sealed class QueryTournamentStatus : BaseAction
{
    [ActionParameter("tournament_id")]
    public string? TournamentId { get; set; }

    [ActionParameter("event_id")]
    public string? EventId { get; set; }
}

/// <summary>Claims the reward of a tournament, which arrives as a message.</summary>
[Action(ActionChannel.Player, HasPreHandler = true)]
public sealed class GetTournamentReward : BaseAction
{
    [ActionParameter("tournament_id")]
    public string? TournamentId { get; set; }

    [ActionParameter("event_id")]
    public string? EventId { get; set; }
}
