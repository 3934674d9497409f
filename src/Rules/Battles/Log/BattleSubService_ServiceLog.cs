/*
 * Gathers a battle's diary from two directions: direct calls of Print, and battle commands that it
 * turns into text as they pass. Each line carries the logic frame at which it was printed. The
 * command that ends the battle hands the whole diary to report, if one was given.
 */
namespace ZOLT;

/// <summary>Keeps a battle's diary.</summary>
/// <param name="report">Takes the finished diary.</param>
public sealed class BattleSubService_ServiceLog(IBattleService service, Action<BattleServiceLog>? report = null)
    : BattleSubServiceBase(service, eServiceName.ServiceLog)
{
    public BattleServiceLog ServiceLog { get; } = new(service.Log);

    public void Print(eServiceName source, string content) => Print(source.ToString(), content);

    public void Print(string source, string content) => ServiceLog.Logs.Add(new BattleServiceLogItem(Service.Frame, source, content));

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        if (command is BattleServiceCommand_ON_BATTLE_END)
        {
            // Passes on the live diary, not a copy, so a line printed afterwards still appears in
            // it.
            report?.Invoke(ServiceLog);
        }
    }

    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        switch (command)
        {
            case BattleBuffCommand { BuffCmdType: BattleBuffCommand.eCmdType.REMOVED, Buff: var buff }:
                Print("Buff", $"Buff:{buff.SO.Name}|Shark:{buff.Owner.Group}_{buff.Owner.Index} has been removed!");
                break;
            case BattleHintActionCommand hint:
                Print(hint.LogSubject, hint.LogContent);
                break;
        }
    }
}
