/*
 * Loads the tables saved on this machine, logs in through LoginManager and then puts the profile
 * and session into the identity of the reports. Before that it renews the loaders, resets the
 * service and takes it out of offline mode. A failed login sets run.Failure, so LoadGame goes no
 * further.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Opens the player's session.</summary>
internal sealed class LogInStep : IStartUpStep
{
    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        // A request that succeeds closes the page about a slow network; without a page manager
        // nothing happens.
        run.Http.OnRequestSuccess = () =>
            run.Facade.GetManager<PageManager>(ManagerName.PageManager)?.RemovePopupPage(PageEnum.BASIC_NETWORK_SLOW);
        RemoteManager remote = run.Remote;
        remote.RenewLoaders();
        remote.RemoteService.Reset();
        remote.RemoteService.OfflineMode = false;

        // The login's answer replaces some of these tables, so they have to be there first.
        run.Profiler.SetFlag("loading...StartLoadLocalConfig");
        using (run.Profiler.Measure("loading...LoadFromLocalSave"))
        {
            remote.ConfigLoader.LoadFromLocalSave();
        }

        SetUpUsageReports(run, remote);
        LoginManager login = run.Facade.RequireManager<LoginManager>(ManagerName.Login);
        run.Engine.Log.Debug($"DorvaneEngineVersion:{EngineVersion.GameVersion}");
        using (run.Profiler.Measure("loading...RunLoginAction"))
        {
            yield return login.Login().ToCoroutine();
        }

        if (!login.Logined)
        {
            // A code for which Login gives no failure becomes Disconnected, which LoadGame answers
            // with CLIENT_DISCONNECTED instead of the error view.
            run.Failure = StartUpFailure.Login(login.Failure.Code, run.Config.Data.ServerAddress!) ?? StartUpFailure.Disconnected;
            yield break;
        }

        remote.Reports.Identity = remote.Reports.Identity with
        {
            profileId = remote.DataContext.ProfileId,
            sessionId = remote.DataContext.SessionId,
        };
    }

    private static void SetUpUsageReports(StartUpRun run, RemoteManager remote)
    {
        (QuilletReportClient usage, TrapExceptionData build) = (remote.UsageReports, remote.Reports.Identity);
        (usage.RootUrl, usage.DevicePlatform) = (remote.Reports.RootUrl, build.devicePlatform);
        (usage.GameMainVersion, usage.GameBuildId) = (build.gameMainVersion, build.gameBuildId);
        // A run that asked no redirection server has no Redirection, so its usage reports stay
        // off.
        usage.EnableReport = run.Redirection is { ErrorCode: 0, StatusCode: 0 };
    }
}
