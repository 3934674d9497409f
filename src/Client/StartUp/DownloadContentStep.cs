/*
 * Starts the background download and holds up the start only as far as the player's OTA stage
 * demands. It comes after the login because that stage is read from the player's records. With
 * downloads from the CDN turned off, the download manager is told to skip; either way
 * LOAD_GAME_FINISH is sent at the end.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Begins to load what a build lacks, and waits for the part that this player needs at once.</summary>
internal sealed class DownloadContentStep : IStartUpStep
{
    public float Progress => 0.7f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        BackgroundDownloadControl control = run.Engine.Part<BackgroundDownloadControl>();
        if (run.Config.Data.EnableDownloadFromCDN)
        {
            control.StartDownload();
            // Stage 3, say, blocks until the download for 3 is complete; stage 0 waits only if
            // WaitFor4GWarning returns something to wait for.
            if (DataManager.PlayerStatus!.PlayerOTAStage is not 0 and var stage)
            {
                foreach (Wait? wait in control.BlockUntilDownloadCompleted((uint)stage))
                {
                    yield return wait;
                }
            }
            else
            {
                control.Detect4GNetworkOnce();
                if (control.WaitFor4GWarning() is { } answer)
                {
                    yield return answer;
                }
            }
        }
        else
        {
            run.Engine.Part<BackgroundDownloadManager>().SkipDownload();
        }

        run.Facade.SendMessageCommand(NotiConst.LOAD_GAME_FINISH);
    }
}
