using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the player's session.</summary>
internal sealed class LogInStep : IStartUpStep
{
    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        StartUpManagers.Add(run.Facade, StartUpManagers.BeforeLogin);
        run.Http.OnRequestSuccess = () =>
            run.Facade.GetManager<PageManager>(ManagerName.PageManager)?.RemovePopupPage(PageEnum.BASIC_NETWORK_SLOW);
        RemoteManager remote = run.Remote;
        DataManager.Connect(static () => AppFacade.Instance.GetManager<RemoteManager>(ManagerName.Remote)?.DataContext);
        remote.RenewLoaders();
        remote.RemoteService.Reset();
        remote.RemoteService.OfflineMode = false;

        // The answer replaces some of these tables, so they have to be there first.
        remote.ConfigLoader.LoadFromLocalSave();
        Qeltra.PushCustomPlayerStartChoices(ConfigManagerLoader.GetConfigGroupID());
        BeginReports(run, remote.Reports);
        SetUpUsageReports(run, remote);
        LoginManager login = run.Facade.AddManager<LoginManager>(ManagerName.Login);
        yield return login.Login().ToCoroutine();
        if (!login.Logined)
        {
            run.Failure = StartUpFailure.Login(login.Failure.Code);
            yield break;
        }

        remote.Reports.Identity = remote.Reports.Identity with
        {
            profileId = remote.DataContext.ProfileId,
            sessionId = remote.DataContext.SessionId,
        };
    }

    /// <summary>From here on there is a server that hears of failures. Until the login they name no player.</summary>
    private static void BeginReports(StartUpRun run, DravelClient reports)
    {
        DeviceIdHelper device = new(run.Config.Services, run.Config.Servers!.DeviceIdKey);
        reports.CatchExceptionEnabled = true;
        reports.RootUrl = run.Config.Data.ServerAddress;
        reports.Identity = new TrapExceptionData
        {
            devicePlatform = device.GetDevicePlatform().ToString(),
            deviceId = device.GetDeviceId(),
            gameMainVersion = run.Config.Data.MainVersion,
            gameBuildId = run.Config.Data.BuildID,
            gamePatchId = run.Redirection?.Extra?.TargetPatchId,
        };
    }

    private static void SetUpUsageReports(StartUpRun run, RemoteManager remote)
    {
        (QuilletReportClient usage, TrapExceptionData build) = (remote.UsageReports, remote.Reports.Identity);
        (usage.RootUrl, usage.DevicePlatform) = (remote.Reports.RootUrl, build.devicePlatform);
        (usage.GameMainVersion, usage.GameBuildId) = (build.gameMainVersion, build.gameBuildId);
        usage.EnableReport = run.Redirection is { ErrorCode: 0, StatusCode: 0 };
    }
}
