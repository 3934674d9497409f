using Vantor;

namespace ZOLT;

/// <summary>Brings the managers of a run of the game to life, once the player's records are there.</summary>
[MessageCommand(NotiConst.START_UP)]
public sealed class StartUpCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        GameEngine.Current.Part<VillageMemory>().Clear();
        StartUpManagers.Add(Facade, StartUpManagers.AfterLogin);
        StartUpManagers.Add(Facade, StartUpManagers.Others);
        foreach (Manager manager in Facade.GetAllManagers())
        {
            manager.Engine.Guard.Run(manager, static m => m.Init());
        }

        TrackingAggregate.Begin(Facade.AppGameManager);
        Qeltra.PushCustomMobileStartEvent();
        Facade.SendMessageCommand(NotiConst.ON_START_UP_DONE);
    }
}
