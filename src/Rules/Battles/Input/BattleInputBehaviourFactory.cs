namespace ZOLT;

/// <summary>Makes what the player did out of its record.</summary>
public static class BattleInputBehaviourFactory
{
    /// <exception cref="FormatException">No input of the game leaves such a record.</exception>
    public static BattleInputBehaviour GetBehaviour(BattleLog_Input input) => input switch
    {
        { InputType: BattleInputBehaviour_ENERGY_PACK_COLLECTED.INPUT_TYPE, Parameter: [string packId, ..] } =>
            new BattleInputBehaviour_ENERGY_PACK_COLLECTED(packId),
        { InputType: BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, Parameter: [string sharkId, string index, ..] } =>
            new BattleInputBehaviour_SKILL_TRIGGER(sharkId, int.Parse(index)),
        { InputType: BattleInputBehaviour_TRAFFIC_CALL.INPUT_TYPE, Parameter: [string model, string sharkId, ..] } =>
            new BattleInputBehaviour_TRAFFIC_CALL(
                model == BattleInputBehaviour_TRAFFIC_CALL.AddText
                    ? BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD
                    : BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE,
                sharkId),
        _ => throw new FormatException(
            $"No input of frame {input.Frame}: {input.InputType} ({string.Join(", ", input.Parameter)})"),
    };
}
