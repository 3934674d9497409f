using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>One attempt to run a batch on its player.</summary>
/// <param name="services">The server.</param>
/// <param name="batch">What the client wants.</param>
/// <param name="refusals">What earlier attempts have found to be refused.</param>
internal sealed class BatchRun(GameServices services, ActionBatch batch, List<RefusedActionException> refusals)
{
    /// <summary>How far a client's clock may run ahead of the server's, in seconds.</summary>
    private const long ClockTolerance = 300;

    private readonly List<Statement> changes = [];
    private readonly List<PlayerSnapshot> snapshots = [];

    /// <summary>What has changed beside the player's records.</summary>
    public IReadOnlyList<Statement> Changes => changes;

    /// <summary>The player after each replayed action, while a drift watch wants to know.</summary>
    public IReadOnlyList<PlayerSnapshot> Snapshots => snapshots;

    /// <exception cref="RefusedActionException">The player in memory is of no use any more.</exception>
    public List<ActionResponse> Run(PlayerState player, SessionId session)
    {
        if (player.Account is null || player.Session.IdDigest is null)
        {
            return batch.AnswerAll(SessionServiceExceptionCode.SessionNotOpen, "There is no session");
        }

        if (!SignedRequest.AreEqual(session.Digest, player.Session.IdDigest))
        {
            return batch.AnswerAll(SessionServiceExceptionCode.SessionExpired, "The session has ended");
        }

        AnswerMemory memory = new(player.Channel(batch.Channel), batch.IsOrdered);
        List<ActionResponse> answers =
            [.. batch.Items.Select((item, index) => memory.Answer(item.SequenceId, () => Answer(player, item, index)))];
        memory.Keep();
        if (batch.IsOrdered && player.World is { } world)
        {
            player.WriteRecords(world.Player);
        }

        return answers;
    }

    private ActionResponse Answer(PlayerState player, ActionItem item, int index)
    {
        if (player.Session.IsBroken)
        {
            return ActionBatch.Error(SessionServiceExceptionCode.PreviousReplayActionError, "An earlier action was refused");
        }

        if (refusals.Find(refused => refused.Index == index) is { } refusal)
        {
            player.Session.IsBroken = batch.IsOrdered;
            return refusal.Answer;
        }

        try
        {
            return new() { Result = Apply(player, item) };
        }
        catch (Exception fault)
        {
            throw new RefusedActionException(index, fault);
        }
    }

    private object? Apply(PlayerState player, ActionItem item)
    {
        BaseAction action = Accept(item);
        GameWorld world = player.World ??= services.OpenWorld(player);
        ActionEffect? effect = ActionEffects.Of(action.GetType());
        ActionTurn turn = new(services, player, world, batch.IsOrdered ? CheckTime(player, item.Time) : services.Now);
        effect?.Check(turn, action);
        if (batch.IsOrdered && action is ReplayAction replayed)
        {
            ActionHandlers.Instance.PreHandle(new HandlerContext(player.ProfileId, world, turn.Time, player.Random), replayed);
            if (services.Options.DriftWatch is not null)
            {
                snapshots.Add(new(action, world.Player, player.Random));
            }
        }
        else if (effect is null)
        {
            throw new BaseActionException((int)InternalServiceExceptionCode.ActionMissedPerformer, "The server does not run this action");
        }

        object? result = effect?.Run(turn, action);
        changes.AddRange(turn.Changes);
        return result;
    }

    private BaseAction Accept(ActionItem item) =>
        ActionLibrary.Instance.GetActionAttributeByType(item.Action?.GetType()) switch
        {
            null => throw SignedRequest.Refused(CoreActionExceptionCode.UnknownActionType, "The action is unknown"),
            { IsCheatAction: true } when !services.Options.IsDevelopment =>
                throw SignedRequest.Refused(CoreActionExceptionCode.CheatAction, "Cheats are for development builds"),
            { IsInternalAction: true } => throw SignedRequest.Refused(CoreActionExceptionCode.InvalidActionType, "The action is not for clients"),
            { } declaration when declaration.Channel != batch.Channel =>
                throw new BaseActionException((int)SessionServiceExceptionCode.ActionChannelMismatched, "The action came on another channel"),
            _ => item.Action!,
        };

    private long CheckTime(PlayerState player, long time)
    {
        if (time < player.Session.ActionTime || time > services.Now + ClockTolerance)
        {
            throw new BaseActionException((int)GameActionExceptionCode.PlayerActionInvalidActionTime, "The action's time is impossible");
        }

        return player.Session.ActionTime = time;
    }
}
