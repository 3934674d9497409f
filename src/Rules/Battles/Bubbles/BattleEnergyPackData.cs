using System.Numerics;
using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>A kind of bubble. Its name is the one that the design table calls it by.</summary>
public sealed class BattleEnergyPackData : DataAsset
{
    /// <summary>The picture in the bubble, and what flies to the shark that collects it.</summary>
    public string PackIcon = "";
    public bool trailVFX = true;

    /// <summary>Its share in <see cref="BattleEnergyPackFactoryConfig.GetPackData"/>; battles draw by the weights of their area.</summary>
    public int weight;
    public string DescLocalization = "";
    public List<BattleSkillDataLocParamConfig> DescParams = [];

    /// <summary>Red, green, blue and opacity of those words, 0 to 1.</summary>
    public Vector4 DescColor = Vector4.One;

    /// <summary>What it does for the player's shark in the field.</summary>
    public List<BattleActionData> Actions = [];

    /// <summary>A bubble that nobody touched counts as touched when it ends.</summary>
    public bool TriggerActionOnRemoved;
    public BattleLifeTime LifeTime = new([BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED], 6);
}
