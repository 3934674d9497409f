namespace ZOLT;

public sealed class BattleServiceCommand_ON_BATTLE_START() : BattleServiceCommand(eType.ON_BATTLE_START);

/// <summary>The battle is over.</summary>
/// <param name="collectedRewardBubbles">Collected bubbles that carry a reward, by bubble id.</param>
public sealed class BattleServiceCommand_ON_BATTLE_END(IReadOnlyDictionary<string, int> collectedRewardBubbles)
    : BattleServiceCommand(eType.ON_BATTLE_END)
{
    public IReadOnlyDictionary<string, int> CollectedRewardBubbles => collectedRewardBubbles;
}

public sealed class BattleServiceCommand_ON_ROUND_END(BattleRound round) : BattleServiceCommand(eType.ON_ROUND_END)
{
    public BattleRound Round => round;
}

/// <summary>Brings a shark into the field in place of the one of its side.</summary>
public sealed class BattleServiceCommand_ROUND_SWITCH_SHARK(IBattleSharkDataInfo joinShark)
    : BattleServiceCommand(eType.ROUND_SWITCH_SHARK)
{
    public IBattleSharkDataInfo JoinShark => joinShark;
}

/// <summary>Asks for the round being played.</summary>
public sealed class BattleServiceCommand_ROUND_CURRENT() : BattleServiceCommand(eType.ROUND_CURRENT)
{
    /// <summary>Answer; null before the first round.</summary>
    public IBattleRound? currentRound { get; set; }
}

/// <summary>Asks for the round before the one being played.</summary>
public sealed class BattleServiceCommand_ROUND_LAST() : BattleServiceCommand(eType.ROUND_LAST)
{
    /// <summary>Answer; null in the first round.</summary>
    public IBattleRound? lastRound { get; set; }
}

public sealed class BattleServiceCommand_ROUND_STATE_ENTER(BattleRoundState.eState state)
    : BattleServiceCommand(eType.ROUND_STATE_ENTER)
{
    public BattleRoundState.eState State => state;
}

/// <summary>How far a state of the round has come.</summary>
public sealed class BattleServiceCommand_ROUND_STATE_UPDATE() : BattleServiceCommand(eType.ROUND_STATE_UPDATE)
{
    public BattleRoundState.eState State { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    public void Init(BattleRoundState.eState state, float progress)
    {
        State = state;
        Progress = progress;
    }
}

public sealed class BattleServiceCommand_ROUND_STATE_EXIT(BattleRoundState.eState state)
    : BattleServiceCommand(eType.ROUND_STATE_EXIT)
{
    public BattleRoundState.eState State => state;
}
