using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>Runs the batches that clients send.</summary>
internal sealed class ActionService(GameServices services, ILogger<ActionService> log)
{
    public async Task<List<ActionResponse>> RunAsync(SignedRequest request)
    {
        ReceivedBatch batch = ReceivedBatch.Read(request);
        if (batch.Session is not { } session)
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.ActionRequireSessionId, "The request names no session");
        }

        if (services.Players.Find(session.ProfileId) is not { } seat)
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.SessionNotOpen, "There is no session");
        }

        try
        {
            return await RunAsync(seat, session, new(services, batch, refusal: null));
        }
        catch (RefusedActionException refusal)
        {
            // What went before it counts. It is run again on the stored player, whom the refused action has not touched.
            return await RunAsync(seat, session, new(services, batch, refusal));
        }
    }

    private async Task<List<ActionResponse>> RunAsync(PlayerSeat seat, SessionId session, BatchRun run)
    {
        List<ActionResponse> answers = await (run.UsesClans ? services.Clans.AloneAsync(StoreAsync) : StoreAsync());
        if (run.HasSpoken)
        {
            services.Chat.Wake();
        }

        services.Options.DriftWatch?.OnServer(run.Snapshots);
        services.Players.Tell(run.News);
        answers[^1].NotificationFlags = seat.TakeNews();
        foreach (RefusedActionException refusal in run.Refusals)
        {
            log.LogWarning(refusal.InnerException, "Refused an action of {Player}", session.ProfileId);
        }

        return answers;

        Task<List<ActionResponse>> StoreAsync() => seat.RunAsync(player => (run.Run(player, session), run.Changes));
    }
}
