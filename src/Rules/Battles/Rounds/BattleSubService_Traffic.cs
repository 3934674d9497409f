/*
 * Answers commands about who fights next and holds at most one called shark id per side. A call is
 * checked when it is made and again when it is read, since the shark may die in between. The
 * subclasses pick a pair in InitSharkMemberForNewRound: by who is left in the field, by the
 * round's index, or the first of each side. A null in the pair means that this side has nobody to
 * send, and the duel service then throws instead of setting up the round.
 */
namespace ZOLT;

/// <summary>Decides which sharks meet, and keeps the player's call for the next round.</summary>
public abstract class BattleSubService_Traffic(IBattleService service, eServiceName serviceName)
    : BattleSubServiceBase(service, serviceName)
{
    private readonly Dictionary<Battle.BattleGroup, string> called = [];

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_INPUT_TRAFFIC { Model: BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD } input:
                input.IsDone = ForceJoinNextRound(input.Group, input.SharkId);
                break;
            case BattleServiceCommand_INPUT_TRAFFIC { Model: BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE } input:
                // Withdraws only the shark that is called now: if another id stands, that call
                // stays and IsDone becomes false.
                input.IsDone = called.GetValueOrDefault(input.Group) == input.SharkId && called.Remove(input.Group);
                break;
            case BattleServiceCommand_TRAFFIC_NEXT_ROUND_MEMBER next:
                (next.Player, next.Opponent) = InitSharkMemberForNewRound();
                break;
            case BattleServiceCommand_TRAFFIC_NEXT_ALIVE_MEMBER { DieShark: { } dead } next:
                next.nextShark = GetNextAliveSharkFromGroup(dead);
                break;
            case BattleServiceCommand_TRAFFIC_CLEAR_ALL:
                called.Clear();
                break;
        }
    }

    protected abstract (IBattleSharkDataInfo? Player, IBattleSharkDataInfo? Opponent) InitSharkMemberForNewRound();

    /// <summary>The shark that a side has called; one that has died meanwhile no longer counts.</summary>
    protected IBattleSharkDataInfo? GetCalled(Battle.BattleGroup group) =>
        called.TryGetValue(group, out string? id)
            ? Data.Members.Get(group).FirstOrDefault(shark => shark.StaticData.EqualTo(id) && !shark.IsDead)
            : null;

    /// <summary>The first living shark after this one in its team, which begins anew after its end.</summary>
    protected IBattleSharkDataInfo? GetNextAliveSharkFromGroup(IBattleSharkDataInfo shark)
    {
        // Relies on Index being the shark's place in this list. For index 1 in a team of 3 the
        // steps look at 2, 0 and 1, so the shark itself comes last, and the result is null when
        // all are dead.
        IReadOnlyList<BattleSharkData> team = Data.Members.Get(shark.Group);
        return Enumerable.Range(1, team.Count).Select(step => team[(shark.Index + step) % team.Count]).FirstOrDefault(next => !next.IsDead);
    }

    private bool ForceJoinNextRound(Battle.BattleGroup group, string sharkId)
    {
        // An unknown id gives null, which fails the pattern too, so missing, dead and already
        // fighting sharks are all refused alike.
        if (Data.Members.Get(group).FirstOrDefault(shark => shark.StaticData.EqualTo(sharkId))
            is not { IsInBattleField: false, IsDead: false })
        {
            return false;
        }

        // A second call of the same side replaces the first.
        called[group] = sharkId;
        return true;
    }
}

/// <summary>The winner stays; the loser's next living team mate follows, or the shark that the player has called.</summary>
/// <remarks>A call stands until it is withdrawn.</remarks>
public sealed class BattleSubService_Traffic_DUEL_SWITCH(IBattleService service, eServiceName serviceName)
    : BattleSubService_Traffic(service, serviceName)
{
    protected override (IBattleSharkDataInfo? Player, IBattleSharkDataInfo? Opponent) InitSharkMemberForNewRound()
    {
        BattleServiceCommand_ROUND_LAST last = new();
        Service.SendServiceCommand(last);
        // Without an earlier round the battle is just beginning, and the first shark of each side
        // meets.
        if (last.lastRound?.MembersInfo is not { } members)
        {
            return (Data.Members.Players[0], Data.Members.Opponents[0]);
        }

        // The player's call is read only when the player's shark is no longer in the field;
        // without a valid call the team order decides.
        return members.PlayerInfo.IsInBattleField
            ? (members.PlayerInfo, GetNextAliveSharkFromGroup(members.OpponentInfo))
            : (GetCalled(Battle.BattleGroup.PLAYER) ?? GetNextAliveSharkFromGroup(members.PlayerInfo), members.OpponentInfo);
    }
}

/// <summary>Sharks of the same place meet.</summary>
public sealed class BattleSubService_Traffic_DUEL_SOLO(IBattleService service)
    : BattleSubService_Traffic(service, eServiceName.Traffic_DUEL_SOLO)
{
    protected override (IBattleSharkDataInfo? Player, IBattleSharkDataInfo? Opponent) InitSharkMemberForNewRound()
    {
        // The round being set up is already the current one, so index 2 pairs the third sharks.
        // Past the end of a team the result is null.
        int round = Service.CurrentRound()?.Index ?? 0;
        return (Data.Members.Players.ElementAtOrDefault(round), Data.Members.Opponents.ElementAtOrDefault(round));
    }
}

/// <summary>The whole team meets the boss.</summary>
public sealed class BattleSubService_Traffic_RAID(IBattleService service)
    : BattleSubService_Traffic(service, eServiceName.Traffic_RAID)
{
    protected override (IBattleSharkDataInfo? Player, IBattleSharkDataInfo? Opponent) InitSharkMemberForNewRound() =>
        (Data.Members.Players[0], Data.Members.Opponents[0]);
}
