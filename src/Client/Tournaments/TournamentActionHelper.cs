using Dorvane.BaseGame.Tournament;
using Dorvane.ClientSDK;

namespace ZOLT.GameAction;

public static class TournamentActionHelper
{
    private static readonly LogHelper Log = new(nameof(TournamentActionHelper));

    /// <summary>Asks how a tournament stands.</summary>
    /// <param name="tournamentId">The tournament.</param>
    /// <param name="eventId">The story that is fought.</param>
    /// <param name="callback">Gets null when the server does not say.</param>
    public static void RunQueryTournamentStatus(string tournamentId, string eventId, Action<TournamentStatusResponseDto?> callback) =>
        AppFacade.Instance.GameActions.RunActionEx(
            new QueryTournamentStatus { TournamentId = tournamentId, EventId = eventId },
            answer =>
            {
                if (answer.HasError)
                {
                    Log.Error($"query tournament error : error code = {answer.ErrorCode}");
                }

                callback(answer.HasError ? null : answer.ActionResult as TournamentStatusResponseDto);
            });
}
