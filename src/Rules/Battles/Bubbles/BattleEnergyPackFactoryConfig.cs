using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>When and how many bubbles appear. Speeds are seconds for each bubble; 0 makes none.</summary>
public sealed class BattleEnergyPackFactoryConfig : DataAsset, IAuthoredCheck
{
    /// <summary>What a bubble without a reward needs to appear.</summary>
    public List<BattleActionTriggerConditionData> PackGenerateConditions = [];

    /// <summary>What <see cref="GetPackData"/> draws from. Battles draw from the pools of their area.</summary>
    public List<BattleEnergyPackData> PackArr = [];

    /// <summary>Seconds for each bubble of the burst before a fight.</summary>
    public float GenerateSpeed;

    /// <summary>Seconds for each bubble during the fight.</summary>
    public float BattleGenerateSpeed;

    /// <summary>Shares of life; a shark that falls below the highest makes a bubble.</summary>
    public float[] HealthLostGenerateArr = [];

    /// <summary>Bubbles of the burst.</summary>
    public int GenerateLimit;

    /// <summary>How many of them end the player's time.</summary>
    public int CollectLimit;

    /// <summary>Seconds for each bubble that goes by itself after the player's time.</summary>
    public float AutoPickupSpeed;
    public float BattleEnergyPlayerPickupLaunchDelay = 1;
    public float BattleEnergyPlayerPickupDuration = 4;
    public float BattleEnergyPackAutoPickupLaunchDelay = 1;
    public float BattleEnergyPackAutoPickupCloseDelay = 1;

    /// <param name="random">From 0 to 1.</param>
    public BattleEnergyPackData? GetPackData(float random) => BattleBubbleSource.Pick(PackArr, static pack => pack.weight, random);

    public void Check(Action<string> report)
    {
        if (GenerateLimit > 0 && GenerateSpeed * GenerateLimit > BattleEnergyPlayerPickupDuration)
        {
            report("The burst takes longer than the player's time.");
        }
    }
}
