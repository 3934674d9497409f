/*
 * Answers the tournament actions of a player from ServerTournaments and the mailbox, with profile,
 * session level and time taken from the turn. Joining stores nothing, since a player enters the
 * ranking through the score that ServerTournaments.Note writes.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Tournament;

namespace ZOLT.Server;

internal sealed class GetTournamentSettingsEffect : ActionEffect<GetTournamentSettings>
{
    protected override object Run(ActionTurn turn, GetTournamentSettings action) => turn.Services.Tournaments.GetSettings(turn.Time);
}

/// <remarks>Who fights takes part; there is nothing to sign.</remarks>
internal sealed class JoinTournamentEffect : ActionEffect<JoinTournament>
{
    protected override object? Run(ActionTurn turn, JoinTournament action) => null;
}

internal sealed class QueryTournamentStatusEffect : ActionEffect<QueryTournamentStatus>
{
    protected override object Run(ActionTurn turn, QueryTournamentStatus action)
    {
        List<TournamentPlayerStatus> ranking = turn.Services.Tournaments.GetRanking(
            action.TournamentId, action.EventId, turn.Player.Session.Level, turn.Time);
        // MyStatus is null while the player has no score for this story, and also for an id that
        // names no tournament, as the ranking is then empty.
        return new TournamentStatusResponseDto { TopList = ranking, MyStatus = ranking.Find(player => player.ProfileId == turn.Player.ProfileId) };
    }
}

/// <remarks>Rewards are in the mailbox once a tournament is over; this hands out the one that was asked for.</remarks>
internal sealed class GetTournamentRewardEffect : ActionEffect<GetTournamentReward>
{
    /// <summary>
    /// Looks the message up under the same id that ServerTournaments.Reward gives it, so both must
    /// build it with MessageIdOf. A missing message and one already read end in the same exception.
    /// </summary>
    protected override object Run(ActionTurn turn, GetTournamentReward action) =>
        Mailbox.Find(
            turn.Services.Database,
            turn.Player.ProfileId,
            ServerTournaments.MessageIdOf(action.TournamentId, action.EventId, turn.Player.ProfileId)) is { isRead: false } reward
            ? reward
            : throw new BaseActionException((int)TournamentExceptionCode.AlreadyGotReward, "There is no such reward");
}
