namespace ZOLT;

/// <summary>The only way in for the player. What took effect goes into the record, and a replay does it again.</summary>
public sealed class BattleSubService_Input(IBattleService service, BattleLogInfo record)
    : BattleSubServiceBase(service, eServiceName.Input)
{
    private readonly List<BattleInputBehaviour> waiting = [];

    /// <summary>Does something in the next logic frame.</summary>
    /// <remarks>Replays and automatic tests take no input.</remarks>
    public void Excute(BattleInputBehaviour behaviour)
    {
        if (Service is { ServiceMode: BattleServiceMode.RECORD, VirtualMode: not BattleService.eVirtualMode.AUTO_TEST })
        {
            waiting.Add(behaviour);
        }
    }

    public override void Update(float deltaTime)
    {
        if (Service.ServiceMode == BattleServiceMode.REPLAY)
        {
            foreach (BattleLog_Input input in record.GetInput(Service.Frame))
            {
                BattleInputBehaviourFactory.GetBehaviour(input).Excute(Service);
            }

            return;
        }

        foreach (BattleInputBehaviour behaviour in waiting)
        {
            if (behaviour.Excute(Service))
            {
                record.InsertInput(behaviour.GetInputLog(Service.Frame));
                Service.Diary?.Print(ServiceName, behaviour.ToString()!);
            }
        }

        waiting.Clear();
    }
}
