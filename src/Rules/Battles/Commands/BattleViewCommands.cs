/*
 * Carries view events as read-only messages. Apart from the bare fight reward, each class hands
 * its own eType to BattleCommand and shows its constructor arguments through getters, so a message
 * cannot be refilled through Init as the pooled BattleHitCommand can. Sharks are named by string
 * ids, not held as objects. None overrides Recyle, so recycling one leaves its values in place.
 */
using System.Numerics;

namespace ZOLT;

// Views may be told these; no part of a battle sends them.

/// <summary>The end of a battle that pays nothing.</summary>
public sealed class BattleVirtualEndCommand(int playerWinRound, int opponentWinRound) : BattleCommand(eType.BATTLE_VIRTUAL_END)
{
    /// <summary>
    /// Result weighs this against OpponentWinRound through the rule that BattleEndCommand uses
    /// outside trials: 2 to 1 gives "win", 1 to 1 "draw".
    /// </summary>
    public int PlayerWinRound => playerWinRound;

    public int OpponentWinRound => opponentWinRound;

    /// <inheritdoc cref="BattleEndCommand.Result" path="/summary"/>
    public string Result => BattleEndCommand.ResultOf(playerWinRound, opponentWinRound);
}

public sealed class BattlePickUpCommand(int pickupIndex, string sharkId, string hint) : BattleCommand(eType.PICK_UP)
{
    public int PickupIndex => pickupIndex;

    public string SharkId => sharkId;

    public string Hint => hint;
}

/// <summary>
/// Has no data, so a listener learns only from the type that it happened.
/// </summary>
public sealed class BattleFightRewardCommand() : BattleCommand(eType.FIGHT_REWARD);

public sealed class BattleRewardCommand(Vector3 position, string hint) : BattleCommand(eType.REWARD)
{
    public Vector3 Position => position;

    public string Hint => hint;
}

public sealed class BattleHitVisualCommand(string attacker, string victim, int attack, int blockDamage, int criticalDamage)
    : BattleCommand(eType.HIT_VISUAL)
{
    public string Attacker => attacker;

    public string Victim => victim;

    public int Attack => attack;

    /// <summary>
    /// Attack alone decides, by the same test as in BattleHitCommand: 5 is a hit, while 0 and -5
    /// are not, whatever BlockDamage and CriticalDamage hold.
    /// </summary>
    public bool IsHit => attack > 0;

    public int BlockDamage => blockDamage;

    public int CriticalDamage => criticalDamage;
}

public sealed class BattlePreAttackVisualCommand(string attacker, string victim, bool isFirstLaunchAttack) : BattleCommand(eType.PREATTACK_VISUAL)
{
    public string Attacker => attacker;

    public string Victim => victim;

    public bool IsFirstLaunchAttack => isFirstLaunchAttack;
}

public sealed class BattleAttackVisualCommand(string attacker, string victim) : BattleCommand(eType.ATTACK_VISUAL)
{
    public string Attacker => attacker;

    public string Victim => victim;
}

public sealed class BattleAttackFailedCommand(string attacker) : BattleCommand(eType.ATTACK_FAILED)
{
    public string Attacker => attacker;
}

public sealed class BattleAttackBreakCommand(string attacker) : BattleCommand(eType.ATTACK_BREAK)
{
    public string Attacker => attacker;
}

public sealed class BattleTimeLineResetCommand(string sharkId) : BattleCommand(eType.BATTLE_TIMELINE_RESET)
{
    public string SharkId => sharkId;
}
