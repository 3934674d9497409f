using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Decides whether an action or a skill may begin, or whom it works on.</summary>
public abstract class BattleActionTriggerConditionData : DataAsset
{
    /// <summary>The sharks that are looked at, seen from the trigger.</summary>
    public BattleSharkTarget TargetSharkConfigs = new();

    /// <summary>True when the condition holds for every shark looked at, also when there is none.</summary>
    public virtual bool Match(BattleSharkData? shark, IBattle data) =>
        TargetSharkConfigs.GetSharks(shark, data).TrueForAll(target => MatchShark(target, data, shark));

    public abstract bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark);

    public List<BattleSharkData> GetMatchedTargets(BattleSharkData? shark, IBattle data) =>
        TargetSharkConfigs.GetSharks(shark, data).FindAll(target => MatchShark(target, data, shark));
}
