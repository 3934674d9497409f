namespace ZOLT;

/// <summary>A new round is being set up; its sharks aren't chosen yet.</summary>
public sealed class BattleRoundPrepareCommand(BattleRound round) : BattleCommand(eType.ROUND_PREPARE)
{
    public BattleRound Round => round;
}

public sealed class BattleRoundStartCommand(BattleRound round) : BattleCommand(eType.ROUND_START)
{
    public BattleRound Round => round;

    public IRoundMembers Members => round.MembersInfo;

    public string LevelId => round.LevelId;

    /// <summary>From 1.</summary>
    public int RoundIndex => round.RoundIndex;
}

public sealed class BattleRoundEndCommand(BattleRound round) : BattleCommand(eType.ROUND_END)
{
    public BattleRound Round => round;

    public IRoundMembers Members => round.MembersInfo;
}

/// <summary>The bubbles before the first fight come.</summary>
public sealed class BattleCollectEnergyPickUpStartCommand() : BattleCommand(eType.COLLECT_ENERGY_PACK_START);

/// <summary>How far the sharks' dash through the bubbles has come, in every frame.</summary>
/// <param name="progress">0 to 1 within the phase.</param>
public sealed class BattleCollectEnergyRoundStatePhaseCommand(BattleRoundPickUpEnergyState.ePhase phase, float progress)
    : BattleCommand(eType.COLLECT_ENERGY_PACK_ROUND_PHASE)
{
    public BattleRoundPickUpEnergyState.ePhase Phase => phase;

    public float Progress => progress;
}

/// <summary>A shark begins to fight; sent for each of the two.</summary>
public sealed class BattleFightStartCommand(string sharkId) : BattleCommand(eType.FIGHT_START)
{
    public string SharkId => sharkId;
}

/// <summary>A shark's fight is over; sent for each of the two.</summary>
public sealed class BattleFightEndCommand(string sharkId, bool isWinner) : BattleCommand(eType.FIGHT_END)
{
    public string SharkId => sharkId;

    public bool IsWinner => isWinner;
}

/// <summary>Rounds won so far.</summary>
public sealed class BattleFightSummaryCommand(int playerWinCount, int opponentWinCount) : BattleCommand(eType.FIGHT_SUMMARY)
{
    public int PlayerWinCount => playerWinCount;

    public int OpponentWinCount => opponentWinCount;
}

/// <summary>One bite.</summary>
public sealed class BattleHitCommand() : BattleCommand(eType.HIT)
{
    public string Attacker { get; private set; } = "";

    public string Victim { get; private set; } = "";

    /// <summary>Damage; 0 when the bite was dodged, negative when it heals.</summary>
    public int Attack { get; private set; }

    public bool IsHit => Attack > 0;

    public int BlockDamage { get; private set; }

    public int CriticalDamage { get; private set; }

    /// <summary>"normal", "effective" or "restrain": how the classes stand to each other.</summary>
    public string Restrain { get; private set; } = "";

    public void Init(string source, string target, int attack, int blockDamage, int criticalDamage, string restrain)
    {
        Attacker = source;
        Victim = target;
        Attack = attack;
        BlockDamage = blockDamage;
        CriticalDamage = criticalDamage;
        Restrain = restrain;
    }
}

/// <summary>A skill or a buff has changed a life.</summary>
public sealed class BattleSkillHitCommand(string attacker, string victim, int life) : BattleCommand(eType.SKILL_HIT)
{
    public string Attacker => attacker;

    public string Victim => victim;

    /// <summary>The change; negative is damage.</summary>
    public int Life => life;
}
