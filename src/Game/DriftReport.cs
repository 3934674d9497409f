using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>Logs the first field in which the game and its own server come to differ. Development builds run it.</summary>
internal sealed class DriftReport : Script
{
    public DriftWatch Watch { get; set; } = null!;

    protected override void OnStart() => StartRoutine(Report());

    private IEnumerator<Wait?> Report()
    {
        AppFacade facade = Engine.Part<AppFacade>();
        yield return Wait.Until(() => facade.GetManager<RemoteManager>(ManagerName.Remote) is not null);
        RemoteServiceDataContext session = facade.RequireManager<RemoteManager>(ManagerName.Remote).DataContext;
        facade.RequireManager<RemoteManager>(ManagerName.Remote).RemoteService.ActionWorker.ActionRan += action =>
            Watch.OnClient(session.SessionId!, action, session.PlayerData!, session.SharedRandom!);
        yield return Wait.Until(() => Watch.Difference is not null);
        Engine.Log.Error($"Game and server differ. {Watch.Difference}");
    }
}
