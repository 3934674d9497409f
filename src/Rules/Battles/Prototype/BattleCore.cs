using Dorvane.BaseGame.Core.Random;

namespace ZOLT;

/// <summary>The values of one fighter of the turn-based trial.</summary>
public readonly record struct RoleAttribute(int hp, float attack, float armor, float criticalRate, float dodgeRate);

/// <summary>One blow of the turn-based trial.</summary>
public sealed record AttackInfo(int attackerIndex, int targetIndex, int hurt, float critical, bool dodge, int totalhp, int currenthp);

/// <summary>An early trial of a turn-based fight, three against three. The game's battles have nothing of it.</summary>
/// <remarks>Roles 0 to 2 stand against 3 to 5. After the opening blow each side strikes twice in a row.</remarks>
public sealed class BattleCore(IRandom random)
{
    private const int PlayerPerSide = 3;
    private const int Turns = 4;

    private readonly RoleAttribute[] roles = new RoleAttribute[2 * PlayerPerSide];
    private readonly RoleAttribute[] rolesSetting = new RoleAttribute[2 * PlayerPerSide];
    private readonly int[] indicators = [0, PlayerPerSide];
    private int turn = 1;
    private int previousIndicator = -1;

    public event Action<AttackInfo>? OnAttack;

    public IReadOnlyList<RoleAttribute> Roles => roles;

    public bool SelfDead => !roles[..PlayerPerSide].Any(static role => role.hp > 0);

    public bool OpponentDead => !roles[PlayerPerSide..].Any(static role => role.hp > 0);

    private bool IsOwnTurn => turn < Turns / 2;

    public void AddRole(RoleAttribute role, int index) => roles[index] = rolesSetting[index] = role;

    /// <summary>One blow. Both sides need a living role.</summary>
    public void ExcuteStep()
    {
        int attacker = CalcAttacker();
        if (attacker == previousIndicator)
        {
            // A side with one role left must not strike twice.
            turn = (turn + 1) % Turns;
            attacker = CalcAttacker();
        }

        previousIndicator = attacker;
        Strike(attacker);
        turn = (turn + 1) % Turns;
    }

    private static int GetNextRole(int index) =>
        index >= PlayerPerSide ? ((index - PlayerPerSide + 1) % PlayerPerSide) + PlayerPerSide : (index + 1) % PlayerPerSide;

    private int CalcAttacker()
    {
        ref int indicator = ref indicators[IsOwnTurn ? 0 : 1];
        int attacker = GetNextLiveRole(indicator);
        indicator = GetNextRole(attacker);
        return attacker;
    }

    private int GetNextLiveRole(int index)
    {
        for (int tries = 0; roles[index].hp == 0; tries++)
        {
            index = tries < PlayerPerSide ? GetNextRole(index) : throw new InvalidOperationException("The fight is over.");
        }

        return index;
    }

    private void Strike(int attacker)
    {
        int target = GetNextLiveRole(random.Next(PlayerPerSide) + (IsOwnTurn ? PlayerPerSide : 0));
        RoleAttribute source = roles[attacker], victim = roles[target];
        int hurt = (int)(source.attack * 10 / ((source.armor * 0.02f) + 1));
        float critical = 1;
        if (Draw() < source.criticalRate)
        {
            critical = 1.1f + (Draw() * 1.9f);
            hurt = (int)(critical * hurt);
        }

        bool dodge = victim.dodgeRate > Draw();
        if (!dodge)
        {
            roles[target] = victim with { hp = Math.Max(0, victim.hp - hurt) };
        }

        OnAttack?.Invoke(new AttackInfo(attacker, target, hurt, critical, dodge, rolesSetting[target].hp, roles[target].hp));
    }

    private float Draw() => random.Next(1000) / 1000f;
}
