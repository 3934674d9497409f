using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>Runs the batches that clients send.</summary>
internal sealed class ActionService(GameServices services, ILogger<ActionService> log)
{
    public async Task<List<ActionResponse>> RunAsync(SignedRequest request)
    {
        ActionBatch batch = ActionBatch.Read(request);
        if (batch.Session is not { } session)
        {
            return batch.AnswerAll(SessionServiceExceptionCode.ActionRequireSessionId, "The request names no session");
        }

        List<RefusedActionException> refusals = [];
        while (true)
        {
            BatchRun run = new(services, batch, refusals);
            try
            {
                List<ActionResponse> answers = await services.Players[session.ProfileId]
                    .RunAsync(player => (run.Run(player, session), run.Changes));
                services.Options.DriftWatch?.OnServer(run.Snapshots);
                return answers;
            }
            catch (RefusedActionException refusal)
            {
                // The others count. They are run again on the stored player, whom the refused action has not touched.
                log.LogWarning(refusal.InnerException, "Refused {Action}", batch.Items[refusal.Index].Action?.GetType().Name);
                refusals.Add(refusal);
            }
        }
    }
}
