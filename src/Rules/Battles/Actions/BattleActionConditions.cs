/*
 * Conditions on the teams: how many members of a side live or are dead, which side a shark is on,
 * and which place it holds. The base class calls MatchShark for each shark it looks at. The head
 * count depends on the trigger's side, while the other two look at the target shark alone.
 */
namespace ZOLT;

/// <summary>Counts the living or the dead of one side.</summary>
public sealed class BattleActionMemberCountConditionData : BattleActionTriggerConditionData
{
    public int Count;
    public eGroup Group = eGroup.ALLY;
    public eType Type;
    public eModel Model;

    public enum eGroup
    {
        FOE = 0,
        ALLY = 1,
    }

    public enum eType
    {
        ALIVE = 0,
        DIE = 1,
    }

    public enum eModel
    {
        MORE = 0,
        LESS = 1,
        EQUAL = 2,
    }

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark)
    {
        // ALLY and FOE are seen from the trigger. The target's side stands in when there is no
        // trigger.
        Battle.BattleGroup own = (trigger_shark ?? target_shark).Group;
        Battle.BattleGroup counted = Group == eGroup.ALLY ? own : own.Other();
        // DIE counts sharks whose IsDead is true; ALIVE counts those where it is false.
        int count = data.MembersInfo.GetInfo(counted).Count(shark => shark.IsDead == (Type == eType.DIE));
        // MORE and LESS are strict: with Count 2, MORE needs at least 3.
        return Model switch
        {
            eModel.MORE => count > Count,
            eModel.LESS => count < Count,
            eModel.EQUAL => count == Count,
            _ => false,
        };
    }
}

public sealed class BattleActionMemberGroupConditionData : BattleActionTriggerConditionData
{
    public Battle.BattleGroup Group;

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark) =>
        target_shark.Group == Group;
}

/// <summary>The place in the team, counted from 1. Place 1 leads: its leader skill works.</summary>
public sealed class BattleActionMemberOrderConditionData : BattleActionTriggerConditionData
{
    public int Order = 1;

    /// <summary>
    /// Index starts at 0, so Order 1 matches Index 0.
    /// </summary>
    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark) =>
        Order == target_shark.Index + 1;
}
