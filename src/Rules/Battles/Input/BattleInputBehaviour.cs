/*
 * Turns what the player does in a battle into commands, and into record entries from which a
 * replay can do it again. BattleSubService_Input calls Excute in a logic frame and stores the
 * result of GetInputLog only when that returned true. In a replay, BattleInputBehaviourFactory
 * picks the class by InputType and reads Parameter by position, so the INPUT_TYPE texts and the
 * order in GetInputParam are a format shared with stored records.
 */
namespace ZOLT;

/// <summary>Something that the player does in a battle.</summary>
public abstract class BattleInputBehaviour
{
    public abstract string InputType { get; }

    /// <summary>Does it, inside a logic frame. False when it had no effect.</summary>
    public abstract bool Excute(IBattleServiceCachedCommandSender battle);

    public BattleLog_Input GetInputLog(int frame) =>
        new() { Frame = frame, InputType = InputType, Parameter = GetInputParam() };

    protected abstract List<string> GetInputParam();
}

public sealed class BattleInputBehaviour_SKILL_TRIGGER(string sharkId, int skillIndex, bool inOrder = false) : BattleInputBehaviour
{
    public const string INPUT_TYPE = "SKILL_TRIGGER";

    public override string InputType => INPUT_TYPE;

    public override bool Excute(IBattleServiceCachedCommandSender battle)
    {
        // The result comes back on the command itself: IsDone is read straight after sending, so
        // the command must be handled within SendServiceCommand for the input to count and be
        // recorded.
        BattleServiceCommand_INPUT_TRIGGER_SKILL command = new(sharkId, skillIndex, inOrder);
        battle.SendServiceCommand(command);
        return command.IsDone;
    }

    public override string ToString() =>
        $"BattleInputBehaviour_SKILL_TRIGGER : Shark {sharkId} trigger skill index {skillIndex}";

    /// <summary>
    /// The factory takes the first entry as the shark and parses the second with int.Parse; shark
    /// "a7" with skill 2 gives ["a7", "2"].
    /// </summary>
    protected override List<string> GetInputParam() => [sharkId, skillIndex.ToString()];
}

/// <summary>Calls a benched shark into the next round, or withdraws the call.</summary>
public sealed class BattleInputBehaviour_TRAFFIC_CALL(
    BattleInputBehaviour_TRAFFIC_CALL.eModel model, string sharkId, Battle.BattleGroup group = Battle.BattleGroup.PLAYER)
    : BattleInputBehaviour
{
    public const string INPUT_TYPE = "TRAFFIC_CALL";
    public const string AddText = "Add";

    /// <summary>
    /// Only ADD is written as "Add"; the factory in turn reads any text other than AddText as
    /// REMOVE.
    /// </summary>
    private string ModelText => model == eModel.ADD ? AddText : "Remove";

    public enum eModel
    {
        NULL = 0,
        ADD = 1,
        REMOVE = 2,
    }

    public override string InputType => INPUT_TYPE;

    public override bool Excute(IBattleServiceCachedCommandSender battle)
    {
        BattleServiceCommand_INPUT_TRAFFIC command = new(model, group, sharkId);
        battle.SendServiceCommand(command);
        return command.IsDone;
    }

    public override string ToString() =>
        $"BattleInputBehaviour_TRAFFIC_CALL : {ModelText} Shark {sharkId} to ForceJoinMapper.";

    protected override List<string> GetInputParam() => [ModelText, sharkId];
}

public sealed class BattleInputBehaviour_ENERGY_PACK_COLLECTED(string packId) : BattleInputBehaviour
{
    public const string INPUT_TYPE = "ENERGY_PACK_COLLECTED";

    public override string InputType => INPUT_TYPE;

    public override bool Excute(IBattleServiceCachedCommandSender battle)
    {
        BattleServiceCommand_INPUT_ENERGY_PACK_COLLECTED command = new(packId);
        battle.SendServiceCommand(command);
        return command.IsDone;
    }

    public override string ToString() => $"BattleInputBehaviour_ENERGY_PACK_COLLECTED : Pack {packId} collected";

    protected override List<string> GetInputParam() => [packId];
}
