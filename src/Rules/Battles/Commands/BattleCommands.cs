namespace ZOLT;

public sealed class BattleStartCommand(string session) : BattleCommand(eType.BATTLE_START)
{
    public string Session => session;
}

/// <summary>The battle's result, with what it brought the player.</summary>
/// <param name="hasSurvivors">One of the player's sharks lives.</param>
public sealed class BattleEndCommand(
    int addScore,
    bool tierUp,
    int playerWinRound,
    int opponentWinRound,
    IReadOnlyDictionary<ArenaReward.eType, ArenaReward> rewards,
    string? battleEventInstanceId,
    BattleEndCommand.eResultType resultType,
    bool hasSurvivors,
    bool isRetreat) : BattleCommand(eType.BATTLE_END)
{
    public enum eResultType
    {
        ARENA = 0,
        TRIAL = 1,
    }

    /// <summary>Change of the player's arena score.</summary>
    public int AddScore => addScore;

    public bool TierUp => tierUp;

    public int PlayerWinRound => playerWinRound;

    public int OpponentWinRound => opponentWinRound;

    public IReadOnlyDictionary<ArenaReward.eType, ArenaReward> Rewards => rewards;

    public string? BattleEventInstanceId => battleEventInstanceId;

    public eResultType ResultType => resultType;

    public bool IsRetreat => isRetreat;

    /// <summary>"win", "lose" or "draw".</summary>
    /// <remarks>Trials know no draw: who still has a shark has won.</remarks>
    public string Result => resultType == eResultType.TRIAL ? (hasSurvivors ? "win" : "lose") : ResultOf(playerWinRound, opponentWinRound);

    internal static string ResultOf(int won, int lost) => won == lost ? "draw" : won > lost ? "win" : "lose";
}

/// <summary>A shark swims into the field.</summary>
public sealed class BattleMoveCommand(string sharkId) : BattleCommand(eType.MOVE)
{
    public string SharkId => sharkId;
}

/// <summary>A shark takes another one's place in the fight.</summary>
public sealed class BattleSwitchSharkCommand(IBattleSharkDataInfo joinShark, IBattleSharkDataInfo leaveShark)
    : BattleCommand(eType.SWITCH_SHARK)
{
    public IBattleSharkDataInfo JoinShark => joinShark;

    public IBattleSharkDataInfo LeaveShark => leaveShark;
}

/// <summary>A running action's progress, in every frame.</summary>
public sealed class BattleActionUpdatedCommand(BattleAction action) : BattleCommand(eType.ACTION_UPDATED)
{
    public BattleAction Action => action;
}

/// <summary>A buff has come, gone, grown or shrunk.</summary>
public sealed class BattleBuffCommand(BattleBuff buff, BattleBuffCommand.eCmdType buffCmdType) : BattleCommand(eType.BUFF)
{
    public enum eCmdType
    {
        ATTACHED = 0,
        REMOVED = 1,
        STACK = 2,
        UNSTACK = 3,
    }

    public BattleBuff Buff => buff;

    public eCmdType BuffCmdType => buffCmdType;
}

/// <summary>A text or picture that explains what happened. Lines of the battle's diary travel the same way.</summary>
/// <param name="hint">Says how it looks; texts and sharks fill its places.</param>
public sealed class BattleHintActionCommand(
    BattleUIHintActionData hint,
    IReadOnlyList<string> inputStringList,
    IReadOnlyList<IBattleSharkDataInfo> inputSharkList,
    BattleActionHintContext.eSpecialHintType specialType,
    string logSubject,
    string logContent) : BattleCommand(eType.ACTION_HINT)
{
    public BattleUIHintActionData Hint => hint;

    public IReadOnlyList<string> InputStringList => inputStringList;

    public IReadOnlyList<IBattleSharkDataInfo> InputSharkList => inputSharkList;

    public BattleActionHintContext.eSpecialHintType SpecialType => specialType;

    public string LogSubject => logSubject;

    public string LogContent => logContent;
}

/// <summary>An effect on a shark.</summary>
public sealed class BattleSharkVFXCommand(string sharkId, BattleSharkVFXActionData effect) : BattleCommand(eType.SHARK_VFX)
{
    public string SharkId => sharkId;

    public BattleSharkVFXActionData Effect => effect;
}
