/*
 * Answers two questions about the buffs on one shark: whether it carries given numbers of them,
 * and whether a buff group still has room. The base class calls MatchShark for each shark it looks
 * at and combines or filters by the answers. Neither condition uses the battle or the trigger.
 */
using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Looks at the buffs of a shark. It counts buffs, not their stacks.</summary>
public sealed class BattleActionBuffConditionData : BattleActionTriggerConditionData
{
    public eModel Model;
    public BattleActionBuffConditionTagSet[] TagList = [];
    public BattleActionBuffConditionBuffSOSet[] BuffList = [];

    public enum eModel
    {
        /// <summary>Every entry must hold.</summary>
        OWN_BUFF = 0,

        /// <summary>No entry may hold.</summary>
        WITHOUT_BUFF = 1,
    }

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark)
    {
        IEnumerable<bool> entries =
        [
            .. TagList.Select(entry => target_shark.GetBuffsByTag(entry.Tag).Count >= entry.Amount),
            .. BuffList.Select(entry => target_shark.Buffs.GetBuffsBySOName(entry.BuffSO.Name).Count >= entry.Amount),
        ];
        // With Amount 2 and one matching buff the entry is false, so OWN_BUFF fails and
        // WITHOUT_BUFF passes. With both lists empty either model passes. An entry with Amount 0
        // holds for any shark.
        return Model switch
        {
            eModel.OWN_BUFF => entries.All(holds => holds),
            eModel.WITHOUT_BUFF => !entries.Any(holds => holds),
            _ => false,
        };
    }
}

[Authored]
public struct BattleActionBuffConditionTagSet
{
    public BattleBuffTag.eTag Tag;
    public int Amount;
}

[Authored]
public sealed class BattleActionBuffConditionBuffSOSet
{
    public required BattleBuffData BuffSO;
    public int Amount;
}

/// <summary>A shark has room for one more buff of a group.</summary>
public sealed class BattleActionBuffGroupConditionData : BattleActionTriggerConditionData
{
    public BattleBuffGroup? Group;

    /// <summary>
    /// Without a group there is no limit to check, so it matches.
    /// </summary>
    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark) =>
        Group is null || target_shark.Buffs.IsGroupAvailable(Group);
}
