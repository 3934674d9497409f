namespace ZOLT;

/// <summary>One concern of a battle: rounds, actions, skills, input …</summary>
/// <remarks>Parts never call each other: they send commands, which reach all of them in a fixed order.</remarks>
public abstract class BattleSubServiceBase(IBattleService service, eServiceName serviceName)
{
    public eServiceName ServiceName => serviceName;

    protected IBattleService Service => service;

    protected Battle Data => service.Data;

    protected IBattleLogInfo Log => service.Log;

    /// <summary>One logic frame.</summary>
    public virtual void Update(float deltaTime)
    {
    }

    public virtual void OnBattleMVCCommandTriggered(BattleCommand command)
    {
    }

    public virtual void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
    }
}
