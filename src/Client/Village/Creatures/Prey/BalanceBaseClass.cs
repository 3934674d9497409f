namespace ZOLT;

/// <summary>Something that the village's sharks hunt.</summary>
public abstract class BalanceBaseClass : View
{
    /// <summary>Bites that it takes.</summary>
    public int HP { get; set; } = 1;

    public BalanceClassType m_WhatIsThis { get; set; } = BalanceClassType.Frogman;

    public FishBalanceType m_BalanceType { get; set; } = FishBalanceType.All;

    /// <summary>How near a shark must come to bite.</summary>
    public float m_SharkEatDistance { get; set; } = 1;

    /// <summary>The village's effect of a bite that it survives.</summary>
    public string m_HurtVFX { get; set; } = VillageEffects.Bitten;

    /// <summary>That of the last one.</summary>
    public string m_bloodParticle { get; set; } = VillageEffects.Caught;

    /// <summary>The shark that bit last.</summary>
    [NotAuthored]
    public SharkInScene? Killer { get; set; }

    /// <summary>One bite.</summary>
    /// <returns>Whether it was the last one: only then the shark has caught it.</returns>
    public abstract bool DeadMan();

    protected void ShowBite(bool isLast) => VillageEffects.Show(Engine, isLast ? m_bloodParticle : m_HurtVFX, Transform.Position);
}
