namespace ZOLT;

/// <summary>Asks which sharks meet next.</summary>
public sealed class BattleServiceCommand_TRAFFIC_NEXT_ROUND_MEMBER() : BattleServiceCommand(eType.TRAFFIC_NEXT_ROUND_MEMBER)
{
    /// <summary>Answer.</summary>
    public IBattleSharkDataInfo? Player { get; set; }

    /// <summary>Answer.</summary>
    public IBattleSharkDataInfo? Opponent { get; set; }
}

/// <summary>Asks which living shark of the team follows a dead one.</summary>
public sealed class BattleServiceCommand_TRAFFIC_NEXT_ALIVE_MEMBER() : BattleServiceCommand(eType.TRAFFIC_NEXT_ALIVE_MEMBER)
{
    public IBattleSharkDataInfo? DieShark { get; private set; }

    /// <summary>Answer; null when none lives.</summary>
    public IBattleSharkDataInfo? nextShark { get; set; }

    public void Init(IBattleSharkDataInfo dieShark)
    {
        DieShark = dieShark;
        nextShark = null;
    }

    public override void Recycle() => DieShark = null;
}

/// <summary>Forgets which sharks were called into the next round.</summary>
public sealed class BattleServiceCommand_TRAFFIC_CLEAR_ALL() : BattleServiceCommand(eType.TRAFFIC_CLEAR_ALL);
