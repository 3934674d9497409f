using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>Runs the batches that clients send.</summary>
internal sealed class ActionService(GameServices services, ILogger<ActionService> log)
{
    /// <summary>How far a client's clock may run ahead of the server's, in seconds.</summary>
    private const long ClockTolerance = 60;

    public async Task<List<ActionResponse>> RunAsync(SignedRequest request)
    {
        RunActionParamDTO batch = request.Read<RunActionParamDTO>();
        ActionChannel channel = ReadChannel(request.Header(ActionHeader.Channel));
        if (batch.Actions is not { Count: > 0 })
        {
            throw SignedRequest.Refused(CoreActionExceptionCode.RequestIsEmpty, "The request holds no actions");
        }

        if (batch.SessionId is not { } text || text != request.Header(ActionHeader.SessionId) || SessionId.Read(text) is not { } session)
        {
            return Refuse(batch, SessionServiceExceptionCode.ActionRequireSessionId, "The request names no session");
        }

        PlayerSeat seat = services.Players[session.ProfileId];
        try
        {
            return await seat.RunAsync(player => Run(player, session, channel, batch, null));
        }
        catch (RefusedActionException refusal)
        {
            // What went before it counts. It is run again on the stored player, whom the refused action has not touched.
            log.LogWarning(refusal.InnerException, "Refused {Action}", batch.Actions[refusal.Index].Action?.GetType().Name);
            return await seat.RunAsync(player => Run(player, session, channel, batch, refusal));
        }
    }

    private static ActionChannel ReadChannel(string name)
    {
        for (ActionChannel channel = ActionChannel.OrderPlayer; channel < ActionChannel.Max; channel++)
        {
            if (channel.ToWireName() == name)
            {
                return channel;
            }
        }

        throw new BaseActionException((int)SessionServiceExceptionCode.ActionChannelEmpty, "The request names no channel");
    }

    private static List<ActionResponse> Refuse(RunActionParamDTO batch, SessionServiceExceptionCode code, string message) =>
        [.. batch.Actions.Select(_ => Error(code, message))];

    private static ActionResponse Error(SessionServiceExceptionCode code, string message) =>
        new() { ErrorCode = (int)code, ErrorMessage = message };

    private (List<ActionResponse> Answers, IEnumerable<Statement> Changes) Run(
        PlayerState player, SessionId session, ActionChannel channel, RunActionParamDTO batch, RefusedActionException? refusal)
    {
        if (player.Account is null || player.Session.IdDigest is null)
        {
            return (Refuse(batch, SessionServiceExceptionCode.SessionNotOpen, "There is no session"), []);
        }

        if (!SignedRequest.AreEqual(session.Digest, player.Session.IdDigest))
        {
            return (Refuse(batch, SessionServiceExceptionCode.SessionExpired, "The session has ended"), []);
        }

        BatchReplay replay = new(player.Channel(channel), channel == ActionChannel.OrderPlayer);
        List<Statement> changes = [];
        List<ActionResponse> answers = [];
        foreach ((int index, ActionItem item) in batch.Actions.Index())
        {
            answers.Add(replay.Answer(item.SequenceId, () =>
            {
                if (player.Session.IsBroken)
                {
                    return Error(SessionServiceExceptionCode.PreviousReplayActionError, "An earlier action was refused");
                }

                if (index == refusal?.Index)
                {
                    player.Session.IsBroken = channel == ActionChannel.OrderPlayer;
                    return refusal.Answer;
                }

                return Apply(player, channel, index, item, changes);
            }));
        }

        replay.Remember();
        if (channel == ActionChannel.OrderPlayer && player.World is { } world)
        {
            player.WriteRecords(world.Player);
        }

        return (answers, changes);
    }

    /// <exception cref="RefusedActionException">The action is refused; the player in memory is of no use any more.</exception>
    private ActionResponse Apply(PlayerState player, ActionChannel channel, int index, ActionItem item, List<Statement> changes)
    {
        try
        {
            BaseAction action = Accept(item, channel);
            GameWorld world = player.World ??= services.OpenWorld(player);
            ActionEffect? effect = ActionEffects.Of(action.GetType());
            ActionTurn turn = new(services, player, world, channel == ActionChannel.OrderPlayer ? CheckTime(player, item.Time) : services.Now);
            effect?.Check(turn, action);
            if (channel == ActionChannel.OrderPlayer && action is ReplayAction replayed)
            {
                ActionHandlers.Instance.PreHandle(new HandlerContext(player.ProfileId, world, turn.Time, player.Random), replayed);
            }
            else if (effect is null)
            {
                throw new BaseActionException((int)InternalServiceExceptionCode.ActionMissedPerformer, "The server does not run this action");
            }

            object? result = effect?.Run(turn, action);
            changes.AddRange(turn.Changes);
            return new() { Result = result };
        }
        catch (Exception fault)
        {
            throw new RefusedActionException(index, fault);
        }
    }

    private BaseAction Accept(ActionItem item, ActionChannel channel) =>
        ActionLibrary.Instance.GetActionAttributeByType(item.Action?.GetType()) switch
        {
            null => throw SignedRequest.Refused(CoreActionExceptionCode.UnknownActionType, "The action is unknown"),
            { IsCheatAction: true } when !services.Options.IsDevelopment =>
                throw SignedRequest.Refused(CoreActionExceptionCode.CheatAction, "Cheats are for development builds"),
            { IsInternalAction: true } => throw SignedRequest.Refused(CoreActionExceptionCode.InvalidActionType, "The action is not for clients"),
            { } declaration when declaration.Channel != channel =>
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
