namespace ZOLT;

/// <summary>One bubble that drifts through a battle.</summary>
public sealed class BattleEnergyPack(BattleEnergyPackData so, BattleAreaBubbleConfigItem config, string instanceId, Item? reward)
{
    private readonly BattleLifeTime lifeTime = so.LifeTime.Clone();

    public BattleEnergyPackData SO => so;

    public string InstanceId => instanceId;

    public string BubbleId => config.bubble_id.ToString();

    public Item? Reward => reward;

    public bool IsDestroyed { get; private set; }

    /// <summary>Lets time of the fight pass. False when the bubble bursts.</summary>
    public bool Update(float deltaTime) => lifeTime.Pass(deltaTime, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);

    public void Destroy() => IsDestroyed = true;
}
