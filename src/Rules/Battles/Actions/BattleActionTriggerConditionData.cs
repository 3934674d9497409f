using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Decides whether an action or a skill may begin, or whom it works on.</summary>
public abstract class BattleActionTriggerConditionData : DataAsset
{
    /// <summary>The sharks that are looked at, seen from the trigger.</summary>
    public BattleSharkTarget TargetSharkConfigs = new();

    /// <summary>How what a shark has must stand to what is asked for.</summary>
    public enum eBuffCompare
    {
        MORE = 0,
        LESS = 1,
        EQUAL = 2,
        MORE_EQUAL = 3,
        LESS_EQUAL = 4,
    }

    /// <param name="so_source">What is asked for.</param>
    /// <param name="buff_source">What the shark has.</param>
    public static bool BuffCompare(eBuffCompare compare, int so_source, int buff_source) => compare switch
    {
        eBuffCompare.MORE => buff_source > so_source,
        eBuffCompare.LESS => buff_source < so_source,
        eBuffCompare.EQUAL => buff_source == so_source,
        eBuffCompare.MORE_EQUAL => buff_source >= so_source,
        eBuffCompare.LESS_EQUAL => buff_source <= so_source,
        _ => false,
    };

    /// <summary>True when the condition holds for every shark looked at, also when there is none.</summary>
    public virtual bool Match(BattleSharkData? shark, IBattle data) =>
        TargetSharkConfigs.GetSharks(shark, data).TrueForAll(target => MatchShark(target, data, shark));

    public abstract bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark);

    public List<BattleSharkData> GetMatchedTargets(BattleSharkData? shark, IBattle data) =>
        TargetSharkConfigs.GetSharks(shark, data).FindAll(target => MatchShark(target, data, shark));
}
