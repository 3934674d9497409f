/*
 * Sends the build's platform, device and version to a redirection server, waits for the answer and
 * copies it into the run: the game server's address, the address for reports, the download source
 * and the patch to load. Without redirection the build's own settings serve instead and no request
 * is made. A failure is only noted in run.Failure; the step still fills in the rest, and LoadGame
 * stops before the next step. LogInStep later reads run.Redirection to decide on usage reports.
 */
using Dorvane.BaseGame.Redirection;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Network;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Asks which server this build must use, and whether it may run at all.</summary>
internal sealed class CheckRedirectStep : IStartUpStep
{
    public float Progress => 0.3f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        ConfigInfo build = run.Config.Data;
        if (!build.EnableRedirection || run.Config.Servers!.RedirectionAddress is not { Length: > 0 } address)
        {
            // The doubled braces come out as single ones, so {platform} and {game_version} stay in
            // the text as literal placeholders behind the CDN address.
            SetUpDownloads(run, $"{build.CDNAddress}{{platform}}/{{game_version}}", "");
            SetUpPatch(run, new());
            yield break;
        }

        DeviceIdHelper device = run.Config.Device!;
        TargetServer question = new()
        {
            PlatformEnum = (int)device.GetDevicePlatform(),
            DevideId = device.GetDeviceId(),
            GameMainVersion = build.MainVersion,
            GameBuildId = build.BuildID,
        };
        RedirectionResult? answer = null;
        double asked = run.Engine.Time.RealNow;
        using (run.Profiler.Measure("loading...CheckRedirect"))
        {
            // The answer arrives through the callback, so the wait lies inside the using block and
            // its time counts in the sample.
            new RedirectClient(run.Http).CheckRedirect(address, question, result => answer = result);
            yield return Wait.Until(() => answer is not null);
        }

        run.Redirection = answer;
        // The first arm that fits wins, so a lost connection stands before the arm for all other
        // errors. The upgrade is looked at only when ErrorCode is 0.
        run.Failure = answer switch
        {
            { ErrorCode: (int)HttpRequestErrorCode.ConnectionFailed } => StartUpFailure.NoAnswer(new Uri(address).GetLeftPart(UriPartial.Authority)),
            { ErrorCode: not 0 } => StartUpFailure.Redirection,
            { StatusCode: TargetServerResponseStatus.RequireAppStoreUpgrade } => StartUpFailure.Outdated,
            _ => null,
        };
        // An answer without a game server leaves the address in force that FindServersStep has
        // set.
        build.ServerAddress = answer!.GameServerUrl ?? build.ServerAddress;
        run.Reports.RootUrl = build.ServerAddress;
        run.Reports.Identity = run.Reports.Identity with { gamePatchId = answer.Extra.TargetPatchId };
        SetUpDownloads(run, answer.Extra.OTAServerUrl, run.Config.BuildVersion);
        SetUpPatch(run, answer.Extra);
        if (run.Failure is not null)
        {
            run.Engine.Log.Error("DownloadAssets is not started because Redirection Failed!");
        }

        Tell(answer, (float)(run.Engine.Time.RealNow - asked));
    }

    private static void SetUpPatch(StartUpRun run, RedirectionResult.ExtraParameters target)
    {
        try
        {
            run.Config.HotUpdate.GameBuildVersion = run.Config.BuildVersion;
            run.Config.HotUpdate.SetupPatchParameters(
                [target.PatchServerUrl, target.FallbackPatchServerUrl], target.TargetPatchId, target.TargetPatchSignature);
        }
        catch (ArgumentException fault)
        {
            run.Engine.Log.Error(fault.Message);
            // A failure already found, such as Outdated, stays, because LoadGame chooses its
            // response by it.
            run.Failure ??= StartUpFailure.Redirection;
        }
    }

    private static void SetUpDownloads(StartUpRun run, string? address, string version)
    {
        if (run.Config.Data.EnableDownloadFromCDN && !string.IsNullOrEmpty(address))
        {
            run.Engine.Part<BackgroundDownloadManager>().SetupBackgroundDownloadingURL(address, version);
        }
    }

    /// <remarks>Who is sent to the store for a new version tells nothing any more.</remarks>
    private static void Tell(RedirectionResult answer, float seconds)
    {
        if (answer.ErrorCode != 0)
        {
            Qeltra.PushCustomPlayerCheckRedirectEvent(Qeltra.RedirectionStatus.Failed, "", seconds, answer.ErrorCode);
        }
        else if (answer.StatusCode != TargetServerResponseStatus.RequireAppStoreUpgrade)
        {
            Qeltra.PushCustomPlayerCheckRedirectEvent(Qeltra.RedirectionStatus.Succeeded, answer.ResponseStatus ?? "", seconds, 0);
        }
    }
}
