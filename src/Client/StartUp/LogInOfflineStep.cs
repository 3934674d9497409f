/*
 * Builds a session from local files: it resets the data, loads the tables of the configured group,
 * and lets DataManagerLoader read the records. The tables come first because LoginOffline takes
 * them as an argument. A player without a reef is set up as new before ON_GAME_WORLD_LOADED is
 * sent.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens a session without any server: the player comes from files, and nothing they do is kept.</summary>
internal sealed class LogInOfflineStep : IStartUpStep
{
    private const string TimeZone = "Asia/Shanghai";
    private const string PlayerName = "OfflinePlayer";

    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        RemoteManager remote = run.Remote;
        DataManager.Reset();
        ZOLTPlayerDataFactory.Install();
        remote.RenewLoaders();
        remote.ConfigLoader.SetConfigGroup(run.Config.OfflineStart.ConfigGroup);
        remote.ConfigLoader.LoadFromAssetbundle();
        remote.RemoteService.Reset();
        remote.RemoteService.OfflineMode = true;
        remote.RemoteService.LoginOffline(
            new DataManagerLoader(run.Engine),
            Environment.MachineName,
            PlayerName,
            remote.ConfigLoader.GameConfigCollection,
            new LiveEventCollection(LiveEventOfflineFakeData.Create()),
            new() { TimeZone = TimeZone });
        PlayerData player = remote.DataContext.PlayerData!;
        // The test holds for a missing status as well as for MountainId 0, so both count as a new
        // player. The random source has the fixed seed 0, so its draws repeat from run to run. The
        // reef is set last, on the status that stands after OnNewPlayer.
        if (DataManager.PlayerStatus is not { MountainId: not 0 })
        {
            player.OnNewPlayer(player.ProfileId ?? Environment.MachineName, new GLibcRandR(0), remote.ActionTime.ServerTime, remote.Tessel);
            DataManager.PlayerStatus!.MountainId = run.Config.OfflineStart.MountainId;
        }

        run.Facade.SendMessageCommand(NotiConst.ON_GAME_WORLD_LOADED);
        yield break;
    }
}
