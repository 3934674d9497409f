/*
 * Drives a battle as a state machine: Update takes one step per frame, creating a round, starting
 * it, playing it, closing it, and then either creating the next or ending the battle. The step
 * from playing to closing comes not from Update but from the command that reports the exit of the
 * round's END state. Subclasses supply the round's sharks, its first state and extra work at its
 * end. Rounds stay in the list after they end; the last entry is the current one, which other
 * services ask for by command.
 */
namespace ZOLT;

/// <summary>Begins the battle, plays its rounds one after the other and ends it.</summary>
public abstract class BattleSubService_Round(IBattleService service, eServiceName serviceName)
    : BattleSubServiceBase(service, serviceName)
{
    private readonly List<BattleRound> rounds = [];
    private eServiceState state;

    private enum eServiceState
    {
        NONE = 0,
        INIT = 1,
        ROUND_START = 3,
        BATTLING = 4,
        ROUND_END = 5,
        ROUND_CLEAN = 6,
        END = 7,
    }

    /// <summary>
    /// Needs at least one round: before the first has been created the index is out of range and
    /// this throws.
    /// </summary>
    protected BattleRound Round => rounds[^1];

    /// <remarks>Each stage takes a frame of its own; the next round begins in the frame that closes the last one.</remarks>
    public override void Update(float deltaTime)
    {
        switch (state)
        {
            case eServiceState.NONE:
                state = eServiceState.INIT;
                Service.SendServiceCommand(new BattleServiceCommand_ON_BATTLE_START());
                break;
            case eServiceState.INIT:
                InitNewRound();
                break;
            case eServiceState.ROUND_START:
                Round.Start(GetLaunchRoundState());
                state = eServiceState.BATTLING;
                break;
            case eServiceState.BATTLING:
                // The exit command can arrive during this call and set ROUND_END, so the state
                // must not be assigned after it.
                Round.Update(deltaTime);
                break;
            case eServiceState.ROUND_END:
                EndRound();
                state = eServiceState.ROUND_CLEAN;
                break;
            case eServiceState.ROUND_CLEAN when Data.IsBattleEnd:
                EndBattle();
                break;
            case eServiceState.ROUND_CLEAN:
                InitNewRound();
                break;
        }
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ROUND_CURRENT current:
                current.currentRound = rounds.LastOrDefault();
                break;
            case BattleServiceCommand_ROUND_LAST last:
                // A new round is already in the list while it is being set up, so with three
                // entries this gives the second, the one just finished.
                last.lastRound = rounds.Count > 1 ? rounds[^2] : null;
                break;
            case BattleServiceCommand_ROUND_SWITCH_SHARK change:
                Round.SwitchShark(change.JoinShark);
                break;
            case BattleServiceCommand_ON_FIGHT_ATTACK_LOOP loop:
                Round.SharkAttackRTSLoop(loop.Attacker, loop.RhythmTime);
                break;
            case BattleServiceCommand_ROUND_STATE_EXIT { State: BattleRoundState.eState.END }:
                state = eServiceState.ROUND_END;
                break;
        }
    }

    /// <summary>Finds the round's sharks and lets them face each other.</summary>
    protected abstract void OnNewRoundInitialized(BattleRound round);

    protected abstract BattleRoundState GetLaunchRoundState();

    protected virtual void EndRound()
    {
        IReadOnlyDictionary<Battle.BattleGroup, int> wins = Data.WinnerCount;
        Service.Diary?.Print(
            ServiceName, $"Round {Round.Index} End :: {wins[Battle.BattleGroup.PLAYER]} - {wins[Battle.BattleGroup.OPPONENT]}");
    }

    private void InitNewRound()
    {
        // The index equals the number of earlier rounds, and the field id is padded to four
        // digits, such as 7 to 0007.
        BattleRound round = new(Service, rounds.Count, Log.BattleFieldId.ToString("0000"));
        // Added before the sharks are chosen, because traffic services look up the current or the
        // last round to choose them.
        rounds.Add(round);
        Service.SendMVCCommand(new BattleRoundPrepareCommand(round));
        OnNewRoundInitialized(round);
        state = eServiceState.ROUND_START;
        Service.SendMVCCommand(new BattleRoundStartCommand(round));
    }

    private void EndBattle()
    {
        BattleServiceCommand_ENERGY_PACK_REWARD_COLLECTED rewards = new();
        Service.SendServiceCommand(rewards);
        Service.Diary?.Print(ServiceName, "Game End");
        // END has no case in Update, so nothing more happens in the frames that follow.
        state = eServiceState.END;
        Service.SendServiceCommand(new BattleServiceCommand_ON_BATTLE_END(rewards.Collected));
    }
}

/// <summary>Rounds of one shark against one.</summary>
public class BattleSubService_Round_DUEL(IBattleService service, eServiceName serviceName = eServiceName.Round_DUEL)
    : BattleSubService_Round(service, serviceName)
{
    protected override void OnNewRoundInitialized(BattleRound round)
    {
        BattleServiceCommand_TRAFFIC_NEXT_ROUND_MEMBER next = new();
        Service.SendServiceCommand(next);
        // The traffic service fills in both sharks; if either stays null, as when a team has no
        // living shark left to send, the round cannot be set up.
        if (next is not { Player: { } player, Opponent: { } opponent })
        {
            throw new InvalidOperationException("There is no shark to join next round!!");
        }

        round.Init_DUEL(Data.InsertComingMembers(player, opponent) ?? throw new InvalidOperationException("Missing Round members!!"));
    }

    /// <summary>
    /// Round 0 runs through prepare, find, pick up energy and fight; later rounds start at find and
    /// skip the energy.
    /// </summary>
    protected override BattleRoundState GetLaunchRoundState() =>
        Round.Index == 0 ? new BattleRoundPrepareState() : new BattleRoundFindState();
}

/// <summary>Every pair meets once, so the winner leaves too.</summary>
public sealed class BattleSubService_Round_DUEL_SOLO(IBattleService service)
    : BattleSubService_Round_DUEL(service, eServiceName.Round_DUEL_SOLO)
{
    protected override void EndRound()
    {
        Round.Members.Player.LeaveBattle();
        Round.Members.Opponent.LeaveBattle();
        base.EndRound();
    }
}

/// <summary>One round of a whole team against a boss.</summary>
public sealed class BattleSubService_Round_RAID(IBattleService service) : BattleSubService_Round(service, eServiceName.Round_RAID)
{
    /// <summary>
    /// The pair comes straight from the member lists, without a question to the traffic service, so
    /// both lists need a first shark.
    /// </summary>
    protected override void OnNewRoundInitialized(BattleRound round) => round.Init_RAID(
        new RoundMembers(Data.Members.Players[0], Data.Members.Opponents[0]), Data.Members.Players);

    protected override BattleRoundState GetLaunchRoundState() => new BattleRoundRaidPrepareState();
}
