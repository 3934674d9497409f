/*
 * Runs the actions of one leg on the player and gathers what is to be stored or told afterwards.
 * Run checks the session, opens the world where it is needed and passes each item through
 * AnswerMemory to Answer, which accepts it, settles its time and lets Apply replay it or run its
 * effect. The lists fill on the way, so the properties are complete only once Run has returned. On
 * the ordered channel a new refusal ends the attempt with an exception, and ActionService starts
 * another BatchRun that knows it.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>One attempt to run a leg of a batch on its player.</summary>
/// <param name="services">The server.</param>
/// <param name="batch">What the client wants.</param>
/// <param name="refusal">The action that an earlier attempt has found to be refused.</param>
internal sealed class BatchRun(GameServices services, ReceivedBatch batch, RefusedActionException? refusal)
{
    /// <summary>How far a client's clock may run ahead of the server's, in seconds.</summary>
    public const long ClockTolerance = 300;

    private readonly List<Statement> changes = [];
    private readonly List<ActionItem> replayed = [];
    private readonly List<PlayerSnapshot> snapshots = [];
    private readonly List<(string? ProfileId, PlayerNotificationFlags News)> news = [];
    /// <summary>
    /// An ordered leg that reaches its end holds at most the known refusal; on other channels each
    /// failed action adds one.
    /// </summary>
    private readonly List<RefusedActionException> refusals = [];
    private readonly ClanShelf clans = new(services.Database);

    public bool UsesClans => batch.Items.Exists(static item => ActionEffects.Of(item) is { UsesClans: true });

    /// <inheritdoc cref="ActionTurn.HasSpoken"/>
    public bool HasSpoken { get; private set; }

    /// <summary>What has changed beside the player's records.</summary>
    public IReadOnlyList<Statement> Changes => changes;

    /// <inheritdoc cref="ActionTurn.News"/>
    public IReadOnlyList<(string? ProfileId, PlayerNotificationFlags News)> News => news;

    public IReadOnlyList<RefusedActionException> Refusals => refusals;

    /// <summary>The player after each replayed action, while a drift watch wants to know.</summary>
    public IReadOnlyList<PlayerSnapshot> Snapshots => snapshots;

    /// <exception cref="RefusedActionException">The player in memory is of no use any more.</exception>
    public List<ActionResponse> Run(PlayerState player, SessionId session)
    {
        if (player.Session.IdDigest is null)
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.SessionNotOpen, "There is no session");
        }

        if (!Digests.AreEqual(session.Digest, player.Session.IdDigest))
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.SessionEndForRelogin, "A newer login has taken over");
        }

        if (player.Session.TablesDigest != services.Tables.Digest)
        {
            return batch.AnswerAll((int)GameActionExceptionCode.GameConfigMismatched, "The server has other tables now");
        }

        // Where nothing runs any more, nobody needs the world, and to build it anew is most of what a refusal costs.
        bool isOver = player.Session.IsBroken || refusal is { Index: 0 };
        // The world stays with the player, so it is opened only when there is none. If isOver
        // leaves it null, Answer returns before it would touch it.
        if (player.Session.JournalLength > Limits.LongestJournal || (!isOver && (player.World ??= SessionWorld.Open(services, player)) is null))
        {
            return batch.AnswerAll((int)SessionServiceExceptionCode.SessionExpired, "The session can't go on");
        }

        AnswerMemory memory = new(player.Channel(batch.Channel), batch);
        // The spread runs the whole query here, once and in order, so replayed is complete when
        // the next line counts it.
        List<ActionResponse> answers =
            [.. batch.Items.Select((item, index) => memory.Answer(item.SequenceId, () => Answer(player, item, index)))];
        if (replayed.Count > 0)
        {
            long before = player.Length;
            player.World!.Player.SaveTo(player);
            // A profile that is already too long may keep its length or shrink, but not grow: with
            // a limit of 100, one of 120 may end at 120 but not at 121.
            if (player.Length > Math.Max(before, Limits.LongestProfile))
            {
                // The length is known only for all replays together. Blaming the first makes the
                // next attempt stop ahead of every replay in the leg.
                throw new RefusedActionException(batch.Items.IndexOf(replayed[0]), Limits.Exceeded("The profile"));
            }

            player.Session.RandomState = player.Random.GetState();
            changes.Add(SessionWorld.Note(player, replayed));
        }

        return answers;
    }

    private ActionResponse Answer(PlayerState player, ActionItem item, int index)
    {
        if (player.Session.IsBroken)
        {
            return ReceivedBatch.Error((int)SessionServiceExceptionCode.PreviousReplayActionError, "An earlier action was refused");
        }

        // The refusal is answered here and not thrown again, so that what went before can be
        // stored. With five actions and a refusal at 2, actions 0 and 1 run, 2 gets its own error,
        // and 3 and 4 get PreviousReplayActionError.
        if (index == refusal?.Index)
        {
            player.Session.IsBroken = true;
            refusals.Add(refusal);
            return refusal.Answer;
        }

        try
        {
            BaseAction action = Accept(item);
            Limits.Check(action);
            ActionTurn turn = new(services, player, player.World!, batch.IsOrdered ? CheckTime(player, item.Time) : services.Now, clans);
            ActionResponse answer = new() { Result = Apply(turn, action, item) };
            // Taken over only after Apply has succeeded, so a refused action on an unordered
            // channel leaves no statements or news while the others go on.
            changes.AddRange(turn.Changes);
            news.AddRange(turn.News);
            HasSpoken |= turn.HasSpoken;
            return answer;
        }
        catch (Exception fault)
        {
            refusals.Add(new(index, fault));
            // A failed replay may have changed the world halfway, so an ordered leg gives up the
            // whole attempt. Elsewhere only this action gets the error.
            return batch.IsOrdered ? throw refusals[^1] : refusals[^1].Answer;
        }
    }

    private object? Apply(ActionTurn turn, BaseAction action, ActionItem item)
    {
        ActionEffect? effect = ActionEffects.Of(action.GetType());
        effect?.Check(turn, action);
        if (batch.IsOrdered && action is ReplayAction replay)
        {
            // The world outlives the turn, so the callback is set for each replay; otherwise a
            // broadcast would land in the changes of an earlier turn.
            turn.World.SendBroadcastMessage = turn.Broadcast;
            Dictionary<string, object> handlerValues = SessionWorld.Replay(services, turn.Player, turn.World, replay, turn.Time);
            ServerTournaments.Note(turn, handlerValues);
            CompensationMails.Send(turn, handlerValues);
            replayed.Add(item);
            if (services.Options.DriftWatch is not null)
            {
                snapshots.Add(new(action, turn.World.Player, turn.Player.Random));
            }
        }
        else if (effect is null)
        {
            // Reached by a plain request without an effect, and by a replay action on an unordered
            // channel that has none.
            throw new BaseActionException((int)InternalServiceExceptionCode.ActionMissedPerformer, $"The server does not run {action.GetType().Name}");
        }

        return effect?.Run(turn, action);
    }

    /// <summary>
    /// The first arm that fits decides: outside development, a cheat on the wrong channel is
    /// reported as a cheat. In development it still has to pass the arms below.
    /// </summary>
    private BaseAction Accept(ActionItem item) =>
        ActionLibrary.Instance.GetActionAttributeByType(item.Action?.GetType()) switch
        {
            null => throw new BaseActionException((int)CoreActionExceptionCode.UnknownActionType, "The action is unknown"),
            { IsCheatAction: true } when !services.Options.IsDevelopment =>
                throw new BaseActionException((int)CoreActionExceptionCode.CheatAction, "Cheats are for development builds"),
            { IsInternalAction: true } => throw new BaseActionException((int)CoreActionExceptionCode.InvalidActionType, "The action is not for clients"),
            { } declaration when declaration.Channel != batch.Channel =>
                throw new BaseActionException((int)SessionServiceExceptionCode.ActionChannelMismatched, "The action came on another channel"),
            _ when item.Action is ReplayAction replay && !ActionHandlers.Instance.KnowsVersionOf(replay) =>
                throw new BaseActionException((int)CoreActionExceptionCode.InvalidActionType, "The action's version is unknown"),
            _ => item.Action!,
        };

    private long CheckTime(PlayerState player, long time)
    {
        // Both ends are allowed. With the last action at 1000 and the server at 1100, times from
        // 1000 to 1400 pass, while 999 and 1401 are refused. An accepted time becomes the lower
        // end for the next action.
        if (time < player.Session.ActionTime || time > services.Now + ClockTolerance)
        {
            throw new BaseActionException((int)GameActionExceptionCode.PlayerActionInvalidActionTime, "The action's time is impossible");
        }

        return player.Session.ActionTime = time;
    }
}
