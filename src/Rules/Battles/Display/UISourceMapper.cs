namespace ZOLT;

/// <summary>One battle for its heads-up display. All of it is of now, so views read it whenever they draw.</summary>
public sealed class UISourceMapper(Members members)
{
    public IReadOnlyList<BattleUIData_SHARK> SharkSO_PlayerTeam { get; } = [.. members.Players.Select(shark => new BattleUIData_SHARK(shark))];

    public IReadOnlyList<BattleUIData_SHARK> SharkSO_OpponentTeam { get; } =
        [.. members.Opponents.Select(shark => new BattleUIData_SHARK(shark))];

    public BattleUIData_ROUND RoundSO_Current { get; } = new();

    /// <summary>The player's shark of the current round; null before the first.</summary>
    public BattleUIData_SHARK? SharkSO_PlayerInBattle => InBattle(SharkSO_PlayerTeam, Battle.BattleGroup.PLAYER);

    public BattleUIData_SHARK? SharkSO_OpponentInBattle => InBattle(SharkSO_OpponentTeam, Battle.BattleGroup.OPPONENT);

    public IEnumerable<BattleUIData_SHARK> All => SharkSO_PlayerTeam.Concat(SharkSO_OpponentTeam);

    public BattleUIData_SHARK? GetUISOBySharkId(string id) => All.FirstOrDefault(entry => entry.InstanceId == id);

    private BattleUIData_SHARK? InBattle(IReadOnlyList<BattleUIData_SHARK> team, Battle.BattleGroup group) =>
        RoundSO_Current.Round is { } round ? team[round.MembersInfo.GetInfo(group).Index] : null;
}

/// <summary>A shark of the battle.</summary>
public sealed class BattleUIData_SHARK(BattleSharkData shark)
{
    public IBattleSharkDataInfo Shark => shark;

    public string InstanceId => shark.Id;

    public Battle.BattleGroup Group => shark.Group;

    public int Index => shark.Index;

    public int Life => shark.Life;

    public int MaxLife => shark.MaxLife;

    /// <remarks>Skills count twice here, as in the power that teams show before a battle.</remarks>
    public int Power => (int)(shark.Power + shark.SkillPower);

    public int Level => shark.RawData.Level;

    public string Name => shark.RawData.Name;

    public string BreedId => shark.RawData.BreedId;

    public string VisualId => shark.RawData.VisualId;

    public BattleSharkData.eSharkClass SharkClass => shark.SharkClass;

    public IReadOnlyList<IBattleBuffInfo> Buffs => shark.BuffsInfo;

    public BattleSharkSkillData? PositiveSkillSO => shark.PositiveSkill?.SO;

    public BattleSharkSkillData? LeaderSkillSO => shark.LeaderSkill?.SO;

    public BattleSharkSkill.eSkillState ActiveSkillState => shark.PositiveSkill?.State ?? BattleSharkSkill.eSkillState.Deactive;

    public BattleUIData_SHARK_SKILL_TRIGGERING SkillTriggeringState { get; internal set; }

    /// <summary>The rhythm in which the shark bites; null before its first fight.</summary>
    public BattleSharkFightAnimationData? FightAnimationSO { get; private set; }

    /// <summary>How far the rhythm's loop has come, 0 to 1.</summary>
    public float FightAnimationNormalize { get; private set; }

    internal void Bite(BattleSharkFightAnimationData? rhythm, float time)
    {
        FightAnimationSO = rhythm;
        FightAnimationNormalize = rhythm is { Length: > 0 } ? time / rhythm.Length : 0;
    }
}

/// <summary>What a fired skill means for one shark, be it its own or another's.</summary>
public readonly record struct BattleUIData_SHARK_SKILL_TRIGGERING(
    BattleSharkSkill.eSkillTriggeringState State,
    float StateProgress,
    BattleSharkSkillData? SkillSO,
    BattleUIData_SHARK_SKILL_TRIGGERING.eSwitchState SwitchState)
{
    public enum eSwitchState
    {
        NULL = 0,

        /// <summary>The shark comes into the field.</summary>
        ON = 1,

        /// <summary>It makes room.</summary>
        OFF = 2,
    }

    internal static BattleUIData_SHARK_SKILL_TRIGGERING Of(IBattleSharkDataInfo shark, BattleSkillTriggeringCommand command)
    {
        bool isOwner = shark == command.Shark;
        eSwitchState change = command.State != BattleSharkSkill.eSkillTriggeringState.SWITCHING ? eSwitchState.NULL
            : isOwner ? eSwitchState.ON
            : shark == command.SwitchOffShark ? eSwitchState.OFF
            : eSwitchState.NULL;
        return new(command.State, command.StateProgress, isOwner ? command.SkillSO : null, change);
    }
}

/// <summary>The round being played.</summary>
public sealed class BattleUIData_ROUND
{
    private readonly HashSet<BattleActionData.eActionTag> lockedActionTags = [];

    public IBattleRound? Round { get; private set; }

    /// <summary>From 0.</summary>
    public int Index => Round?.Index ?? 0;

    public BattleRoundState.eState State { get; private set; } = BattleRoundState.eState.PREPARE;

    /// <summary>0 to 1.</summary>
    public float CurrentStateProgress { get; internal set; }

    /// <summary>The kinds of actions that stand still.</summary>
    public IReadOnlySet<BattleActionData.eActionTag> LockedActionTags => lockedActionTags;

    internal void LockActionTag(BattleActionData.eActionTag tag) => lockedActionTags.Add(tag);

    internal void UnlockActionTag(BattleActionData.eActionTag tag) => lockedActionTags.Remove(tag);

    internal void UnlockAll() => lockedActionTags.Clear();

    /// <remarks>A round that is over keeps showing its last state until the next one begins.</remarks>
    internal void Enter(IBattleRound round, BattleRoundState.eState state)
    {
        Round = round;
        State = state == BattleRoundState.eState.BASE ? round.State : state;
        CurrentStateProgress = 0;
    }
}
