using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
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
        using (run.Profiler.Measure("loading...DownloadAssets"))
        {
            StartUpManagers.Add(run.Facade, StartUpManagers.BeforeLogin);
        }

        run.Http.OnRequestSuccess = () =>
            run.Facade.GetManager<PageManager>(ManagerName.PageManager)?.RemovePopupPage(PageEnum.BASIC_NETWORK_SLOW);
        RemoteManager remote = run.Remote;
        remote.RenewLoaders();
        remote.RemoteService.Reset();
        remote.RemoteService.OfflineMode = false;
        LoginManager login = run.Facade.AddManager<LoginManager>(ManagerName.Login);
        Wait asked = AskForProfile(run, login);

        // The login's answer replaces some of these tables, so they have to be there first.
        run.Profiler.SetFlag("loading...StartLoadLocalConfig");
        using (run.Profiler.Measure("loading...LoadFromLocalSave"))
        {
            remote.ConfigLoader.LoadFromLocalSave();
        }

        Qeltra.PushCustomPlayerStartChoices(ConfigManagerLoader.GetConfigGroupID());
        SetUpUsageReports(run, remote);
        yield return asked;
        run.Engine.Log.Debug($"DorvaneEngineVersion:{EngineVersion.GameVersion}");
        using (run.Profiler.Measure("loading...RunLoginAction"))
        {
            yield return login.Login().ToCoroutine();
        }

        if (!login.Logined)
        {
            run.Failure = StartUpFailure.Login(login.Failure.Code) ?? StartUpFailure.Disconnected;
            yield break;
        }

        remote.Reports.Identity = remote.Reports.Identity with
        {
            profileId = remote.DataContext.ProfileId,
            sessionId = remote.DataContext.SessionId,
        };
    }

    /// <summary>The login makes a profile for a new device, so only this question tells a newcomer from a player who returns.</summary>
    private static Wait AskForProfile(StartUpRun run, LoginManager login)
    {
        DeviceIdHelper device = new(run.Config.Services, run.Config.Servers!.DeviceIdKey);
        bool isAnswered = false;
        new DeviceClient(run.Http).QueryStatus(
            run.Config.Data.ServerAddress + DeviceClient.RelativeUrl,
            new QueryDeviceStatusAction { Platform = device.GetDevicePlatform(), DeviceId = device.GetDeviceId() },
            answer => (login.HadProfile, isAnswered) = (answer is { ErrorCode: 0, ErrorMessage: null or "", HasProfile: true }, true));
        return Wait.Until(() => isAnswered);
    }

    private static void SetUpUsageReports(StartUpRun run, RemoteManager remote)
    {
        (QuilletReportClient usage, TrapExceptionData build) = (remote.UsageReports, remote.Reports.Identity);
        (usage.RootUrl, usage.DevicePlatform) = (remote.Reports.RootUrl, build.devicePlatform);
        (usage.GameMainVersion, usage.GameBuildId) = (build.gameMainVersion, build.gameBuildId);
        usage.EnableReport = run.Redirection is { ErrorCode: 0, StatusCode: 0 };
    }
}
