using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>How one species fights. A species without a record of its own has these values.</summary>
public sealed class BattleSharkFightData : DataAsset
{
    /// <summary>The pace of its rhythm before any buff; it bites so many times as often.</summary>
    public float FightAnimationSpeed = 1;
    public List<BattleSharkCombatData> Combats = [];
}

/// <summary>One way of attacking, for views; the rules read none of it.</summary>
[Authored]
public sealed class BattleSharkCombatData
{
    public string CombatName = "";
    public float DurationFactor;
    public string PreAttackAnimationState = "";
    public float PreAttackAnimationDuration;
    public float Weight;
    public float DamageFactor;
    public float DamageFrequency;
    public float SufferWeight;
    public string TriggerAnimationState = "";
    public string TargetAnimationState = "";

    // Paths of effects, each with the seconds that it lives.
    public string VFX_Att_FirstBite = "";
    public float VFX_LifeTime_Att_FirstBite;
    public string VFX_Att_LoopBite = "";
    public float VFX_LifeTime_Att_LoopBite;
    public string VFX_Att_BiteFail = "";
    public float VFX_LifeTime_Att_BiteFail;
}
