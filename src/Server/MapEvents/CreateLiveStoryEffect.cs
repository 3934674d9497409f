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
