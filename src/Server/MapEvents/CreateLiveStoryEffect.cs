using Dorvane.BaseGame.Tournament;
using ZOLT.GameAction.MapEvent;

namespace ZOLT.Server;

/// <summary>Which tournaments run is for the server to say: players' worlds do not hold them.</summary>
internal sealed class CreateLiveStoryEffect : ActionEffect<CreateLiveStory>
{
    protected override void Check(ActionTurn turn, CreateLiveStory action)
    {
        // The last second of a tournament belongs to it for players, and to the next week here.
        TournamentConfig? tournament =
            TournamentHelper.GetConfigByTournamentId(turn.Services.Tournaments.GetSettings(turn.Time - 1), action.tournamentId);
        if (string.IsNullOrEmpty(action.liveEventId)
            && (!TournamentHelper.IsLiveTournamentMapEvent(tournament, turn.Time)
                || tournament!.EventList?.Exists(story => story.EventId == action.storyId) != true))
        {
            throw new ValidationException($"tournament {action.tournamentId} does not run");
        }
    }

    protected override object? Run(ActionTurn turn, CreateLiveStory action) => null;
}

/// <inheritdoc cref="CreateLiveStoryEffect"/>
internal sealed class ExpireLiveStoryEffect : ActionEffect<ExpireLiveStory>
{
    protected override void Check(ActionTurn turn, ExpireLiveStory action)
    {
        if (turn.World.Player.GetMapEvent().GetByInstanceId(action.eventInstanceId) is { } running
            && running.IsTournamentStory()
            && TournamentHelper.IsTournamentLive(turn.Services.Tournaments.GetSettings(turn.Time), running.TournamentId, turn.Time))
        {
            throw new ValidationException($"tournament {running.TournamentId} still runs");
        }
    }

    protected override object? Run(ActionTurn turn, ExpireLiveStory action) => null;
}
