using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The rhythm in which one shark bites another: when damage falls, how much and on whom.</summary>
public sealed class BattleSharkFightAnimationData : DataAsset, IAuthoredCheck
{
    /// <summary>The biting shark's side; it only matters among sharks of one class.</summary>
    public Battle.BattleGroup triggerBattleGroup;
    public BattleSharkData.eSharkClass triggerClass;
    public BattleSharkData.eSharkClass targetClass;

    /// <summary>The last time stamp is the rhythm's length and no bite.</summary>
    public List<BattleFightAnimationDamageReleaseConfig> damageReleaseTimestampConfigs = [];

    /// <summary>The animation that the view plays.</summary>
    public string animationTrigger = "";

    private List<BattleFightAnimationDamageReleaseConfig>? sorted;

    /// <summary>All stamps in order of time; equal ones stay in the order of the file.</summary>
    public IReadOnlyList<BattleFightAnimationDamageReleaseConfig> DamageReleaseTimestampConfigs =>
        sorted ??= [.. damageReleaseTimestampConfigs.OrderBy(config => config.timeStamp)];

    /// <summary>Seconds of one loop.</summary>
    public float Length => DamageReleaseTimestampConfigs is [.., var last] ? last.timeStamp : 0;

    /// <summary>The text that a bite shows; null when it has none of its own.</summary>
    public BattleTextHintActionData? GetHintActionByTimestampIndex(int index, bool cri, bool rolling)
    {
        if (index < 0 || index >= DamageReleaseTimestampConfigs.Count)
        {
            return null;
        }

        BattleFightAnimationDamageReleaseConfig config = DamageReleaseTimestampConfigs[index];
        return rolling ? config.hintRollingAction ?? config.hintCriticalAction
            : cri ? config.hintCriticalAction
            : config.hintAction;
    }

    public void Check(Action<string> report)
    {
        if (damageReleaseTimestampConfigs.Count < 2 || Length <= 0)
        {
            report("A rhythm needs a bite and an end after it.");
        }
    }
}

/// <summary>One bite of a rhythm.</summary>
[Authored]
public sealed class BattleFightAnimationDamageReleaseConfig
{
    /// <summary>Seconds of the rhythm's clock.</summary>
    public float timeStamp;

    /// <summary>Share of a bite's damage.</summary>
    public float attackFactor = 1;

    /// <summary>Whom it hits, if not the shark's own foe.</summary>
    public BattleSharkTargetData attackTarget;
    public BattleTextHintActionData? hintAction;
    public BattleTextHintActionData? hintCriticalAction;
    public BattleTextHintActionData? hintRollingAction;
}
