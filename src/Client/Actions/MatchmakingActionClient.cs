using Dorvane.ClientSDK;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Keeps the player in the matchmaking and asks it for opponents.</summary>
public sealed class MatchmakingActionClient(RemoteService service) : RemoteActionClient(service)
{
    private const int RefreshSeconds = 300;

    private static readonly LogHelper Log = new("Matchmaking");

    private long nextRefresh;

    /// <param name="mode">The kind of battle.</param>
    /// <param name="eventId">The event that the battle belongs to, if any.</param>
    /// <param name="callback">Receives the opponent.</param>
    public void JoinMatch(BattleGame.BattleMode mode, string? eventId, NetActionCallback? callback) =>
        Run(new JoinAction { mode = mode, EventId = eventId }, callback);

    protected override void OnConnect(long now) => nextRefresh = now;

    protected override void OnUpdate(long now)
    {
        if (now < nextRefresh)
        {
            return;
        }

        nextRefresh = now + RefreshSeconds;
        Run(new UpdateParticipantAction(), answer =>
        {
            if (answer.HasError)
            {
                Log.Error($"OnUpdateParticipant return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
            }
        });
    }
}
