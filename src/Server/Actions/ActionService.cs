/*
 * Takes a signed request to its player and answers each action in it. The public RunAsync reads
 * the batch, holds the player's seat and goes through the legs in order. The second RunAsync
 * repeats a leg after a refusal, and the third stores one attempt and then passes on its news.
 * Each attempt gets a new BatchRun, so nothing that a failed one has collected lives on.
 */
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

        if (services.Players.Find(session.ProfileId) is not { } place)
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.SessionNotOpen, "There is no session");
        }

        return await place.HoldAsync(async seat =>
        {
            List<ActionResponse> answers = [];
            try
            {
                foreach (ReceivedBatch leg in batch.Legs())
                {
                    answers.AddRange(await RunAsync(seat, session, leg));
                }
            }
            catch (Exception fault) when (StorageFaults.IsOfTheDisk(fault))
            {
                log.LogError("The actions of {Player} can't be stored: {Reason}", session.ProfileId, fault.Message);
                // Answers of legs that are already stored stay. With five actions and two
                // answered, the last three get this error.
                answers.AddRange(batch.AnswerAll((int)GameActionExceptionCode.PlayerProfileStoreFailed, "The disk takes no more").Skip(answers.Count));
            }

            // Read refuses an empty batch, so there is a last answer to carry the flags.
            answers[^1].NotificationFlags = seat.TakeNews();
            return answers;
        });
    }

    /// <summary>
    /// Each repeat needs a lower index than the one before, so the attempts come to an end. After a
    /// refusal at 3, actions 0 to 2 run again; should 1 fail now, a further attempt runs only 0.
    /// </summary>
    private async Task<List<ActionResponse>> RunAsync(PlayerSeat seat, SessionId session, ReceivedBatch leg, RefusedActionException? known = null)
    {
        try
        {
            return await RunAsync(seat, session, new BatchRun(services, leg, known));
        }
        catch (RefusedActionException refusal) when (refusal.Index < (known?.Index ?? int.MaxValue))
        {
            // What went before it counts. It is run again on the stored player, whom the refused action has not touched.
            return await RunAsync(seat, session, leg, refusal);
        }
    }

    private async Task<List<ActionResponse>> RunAsync(PlayerSeat seat, SessionId session, BatchRun run)
    {
        List<ActionResponse> answers = await (run.UsesClans ? services.Clans.AloneAsync(StoreAsync) : StoreAsync());
        // Waking, telling and logging wait until the attempt is stored. If storing throws, nobody
        // hears of it.
        if (run.HasSpoken)
        {
            services.Chat.Wake();
        }

        services.Options.DriftWatch?.OnServer(run.Snapshots);
        services.Players.Tell(run.News);
        foreach (RefusedActionException refusal in run.Refusals)
        {
            if (refusal.InnerException is BaseActionException)
            {
                log.LogWarning("Refused an action of {Player}: {Reason}", session.ProfileId, refusal.Message.ReplaceLineEndings(" "));
            }
            else
            {
                log.LogError(refusal.InnerException, "An action of {Player} has failed", session.ProfileId);
            }
        }

        return answers;

        // If Run throws, no changes are handed over for storing.
        Task<List<ActionResponse>> StoreAsync() => seat.StoreAsync(player => (run.Run(player, session), run.Changes));
    }
}
