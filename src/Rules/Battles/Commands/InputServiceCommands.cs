namespace ZOLT;

/// <summary>The player fires a skill.</summary>
public sealed class BattleServiceCommand_INPUT_TRIGGER_SKILL(string sharkId, int skillIndex, bool inOrder)
    : BattleServiceCommand(eType.INPUT_TRIGGER_SKILL)
{
    public string SharkId => sharkId;

    public int SkillIndex => skillIndex;

    /// <summary>The skill had been ordered before it was ready.</summary>
    public bool InOrder => inOrder;

    /// <summary>Answer: whether it took effect.</summary>
    public bool IsDone { get; set; }
}

/// <summary>The player calls a shark into the next round, or withdraws the call.</summary>
public sealed class BattleServiceCommand_INPUT_TRAFFIC(
    BattleInputBehaviour_TRAFFIC_CALL.eModel model, Battle.BattleGroup group, string sharkId)
    : BattleServiceCommand(eType.INPUT_TRAFFIC)
{
    public BattleInputBehaviour_TRAFFIC_CALL.eModel Model => model;

    public Battle.BattleGroup Group => group;

    public string SharkId => sharkId;

    /// <summary>Answer: whether it took effect.</summary>
    public bool IsDone { get; set; }
}

/// <summary>The player taps a bubble.</summary>
public sealed class BattleServiceCommand_INPUT_ENERGY_PACK_COLLECTED(string packId)
    : BattleServiceCommand(eType.INPUT_ENERGY_PACK_COLLECTED)
{
    public string PackId => packId;

    /// <summary>Answer: whether it took effect.</summary>
    public bool IsDone { get; set; }
}
