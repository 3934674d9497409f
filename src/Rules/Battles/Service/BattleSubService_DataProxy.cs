namespace ZOLT;

/// <summary>Carries events to the buffs of all sharks.</summary>
public sealed class BattleSubService_DataProxy(IBattleService service) : BattleSubServiceBase(service, eServiceName.DataProxy)
{
    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        if (command is BattleServiceCommand_PASSIVE_TRIGGER_SKILL
            {
                PassiveTriggerConditionData: { } happened, DispatchAction: { } action,
            })
        {
            OnPassiveTriggerBuff(Data.Members.Opponents, happened, action);
            OnPassiveTriggerBuff(Data.Members.Players, happened, action);
        }
    }

    private static void OnPassiveTriggerBuff(
        IEnumerable<BattleSharkData> sharks, BattleSharkSkillPTCData happened, BattleAction action)
    {
        foreach (BattleSharkData shark in sharks)
        {
            // What a buff sets off may bring or end buffs of the same shark.
            for (int i = 0; i < shark.Buffs.GetBuffCount(); i++)
            {
                shark.Buffs.GetBuff(i).UpdatePassiveEvent(happened, action);
            }
        }
    }
}
