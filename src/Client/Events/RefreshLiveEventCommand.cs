namespace ZOLT;

/// <summary>Lets live events that the server sends in the middle of a session take effect.</summary>
[MessageCommand(NotiConst.NEW_LIVEEVENT_CONFIG)]
public sealed class RefreshLiveEventCommand : ControllerCommand
{
    public override void Execute(IMessage message) => Facade.GetManager<DailyEventManager>(ManagerName.DailyEvent)?.FetchAndSortDailyEvents();
}
