namespace ZOLT;

/// <summary>Whether a shark bites.</summary>
public sealed class BattleSharkBehaviourFight
{
    public eFightState FightState { get; private set; }

    public enum eFightState
    {
        IDLE = 0,
        ATTACK_PREPARE = 1,
        ATTACK_LAUNCH = 2,
        SUFFER = 3,
    }

    public void Attack() => FightState = eFightState.ATTACK_LAUNCH;

    public void Revoke() => FightState = eFightState.IDLE;
}
