using ZOLT.Client;

namespace ZOLT;

/// <summary>Runs right after a login, before anything can book a page for the player who has come.</summary>
[MessageCommand(NotiConst.ON_GAME_WORLD_LOADED)]
public sealed class WelcomePlayerCommand : ControllerCommand
{
    public override void Execute(IMessage message) =>
        Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)?.Welcome(DataManager.ProfileId);
}
