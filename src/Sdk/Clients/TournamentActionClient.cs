using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Tournament;

namespace Dorvane.ClientSDK;

/// <summary>Knows the tournaments and claims their rewards.</summary>
public sealed class TournamentActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("Tournaments");

    /// <summary>Null until the first answer.</summary>
    public TournamentConfigCollection? Settings { get; private set; }

    /// <summary>Claims a reward, which arrives as a message in the player's mailbox before the callback comes.</summary>
    public void RedeemReward(string tournamentId, string tournamentEventId, NetActionCallback? callback) =>
        Run(new GetTournamentReward { TournamentId = tournamentId, EventId = tournamentEventId }, answer =>
        {
            if (answer is { Success: true, ActionResult: PlayerMessage message })
            {
                if (Service.GetActionClient<PlayerMessageActionClient>() is { } mailbox)
                {
                    mailbox.AddNewPendingPlayerMessage(message);
                }
                else
                {
                    Log.Error("PlayerMessageActionClient is not valid!");
                }
            }
            else if (answer.Success)
            {
                Log.Error("RedeemReward return result is not valid!");
            }

            callback?.Invoke(answer);
        });

    protected override void OnConnect(long now) => Run(new GetTournamentSettings(), answer =>
    {
        if (answer.HasError)
        {
            Log.Error($"RefreshTournamentSettings return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
        }
        else if (answer.ActionResult is TournamentConfigCollection settings)
        {
            Settings = settings;
        }
    });
}
