/*
 * Tracks a shark's fight state and a weight that Suffer adds to and Attack sets back to 0; Prepare
 * and Revoke change the state alone.
 */
namespace ZOLT;

/// <summary>Whether a shark bites.</summary>
public sealed class BattleSharkBehaviourFight
{
    public eFightState FightState { get; private set; }

    /// <summary>What the shark has had to take since it last attacked.</summary>
    public float SufferWeight { get; private set; }

    public enum eFightState
    {
        IDLE = 0,
        ATTACK_PREPARE = 1,
        ATTACK_LAUNCH = 2,
        SUFFER = 3,
    }

    public void InitSufferWeight(float weight) => SufferWeight = weight;

    public void Prepare() => FightState = eFightState.ATTACK_PREPARE;

    public void Attack() => (FightState, SufferWeight) = (eFightState.ATTACK_LAUNCH, 0);

    /// <summary>
    /// Weights add up: 2 and then 3 after an attack leave SufferWeight at 5.
    /// </summary>
    public void Suffer(float weight) => (FightState, SufferWeight) = (eFightState.SUFFER, SufferWeight + weight);

    public void Revoke() => FightState = eFightState.IDLE;
}
