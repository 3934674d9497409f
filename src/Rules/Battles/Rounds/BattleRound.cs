namespace ZOLT;

/// <summary>One round: the sharks that meet, and the states that lead from their entry to its end.</summary>
/// <param name="index">From 0.</param>
/// <param name="levelId">The stage on which it takes place.</param>
public sealed class BattleRound(IBattleService service, int index, string levelId) : IBattleRound
{
    private BattleRoundState state = new BattleRoundBaseState();
    private RoundMembers? members;

    public int Index => index;

    /// <summary>From 1.</summary>
    public int RoundIndex => index + 1;

    public string LevelId => levelId;

    public BattleRoundState.eState State => state.StateEnum;

    public Battle Data => service.Data;

    public IBattle DataInfo => service.Data;

    /// <remarks>Chosen after the round was announced.</remarks>
    public RoundMembers Members => members ?? throw new InvalidOperationException("The round has no sharks yet.");

    public IRoundMembers MembersInfo => Members;

    /// <summary>Lets two sharks face each other.</summary>
    public void Init_DUEL(RoundMembers roundMembers)
    {
        members = roundMembers;
        FaceEachOther();
    }

    /// <summary>Lets a whole team face the boss.</summary>
    public void Init_RAID(RoundMembers roundMembers, IEnumerable<BattleSharkData> playerSharks)
    {
        Init_DUEL(roundMembers);
        foreach (BattleSharkData shark in playerSharks.Where(shark => shark != roundMembers.Player))
        {
            shark.JoinBattle(roundMembers.Opponent);
        }
    }

    public void Start(BattleRoundState launchState)
    {
        state = launchState;
        launchState.Enter(this, service);
    }

    /// <summary>One logic frame. A state first runs in the frame after it was entered.</summary>
    public void Update(float deltaTime)
    {
        if (state.Update(deltaTime) is { } next)
        {
            state.Exit();
            next.Enter(this, service);
            state = next;
        }
    }

    /// <summary>Brings a shark into the field in place of the one of its side.</summary>
    public void SwitchShark(IBattleSharkDataInfo shark)
    {
        BattleSharkData leaving = Members.Get(shark.Group);
        if (leaving.StaticData.EqualTo(shark.StaticData.Id) || Data.Find(shark.Group, shark) is not { } joining)
        {
            return;
        }

        leaving.LeaveBattle();
        Members.Set(joining);
        FaceEachOther();
        state.OnSharkSwitch(joining, leaving);
    }

    /// <param name="time">What is left of the frame's time for the next loop.</param>
    public void SharkAttackRTSLoop(string attacker, float time) => state.OnSharkAttackRTSLoop(attacker, time);

    private void FaceEachOther()
    {
        Members.Player.JoinBattle(Members.Opponent);
        Members.Opponent.JoinBattle(Members.Player);
    }
}
