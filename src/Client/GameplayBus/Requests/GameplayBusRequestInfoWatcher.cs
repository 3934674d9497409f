/*
 * Takes a fresh snapshot of the queue from GameplayBusManager on every read; without a manager the
 * list is empty.
 */
namespace ZOLT;

/// <summary>Tells what waits on the gameplay bus.</summary>
public static class GameplayBusRequestInfoWatcher
{
    public static List<IGameplayBusRequestInfo> GameplayRequestInfos
    {
        get
        {
            List<IGameplayBusRequestInfo> infos = [];
            AppFacade.Instance.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)?.ApplyRequestsInfo(infos);
            return infos;
        }
    }

    /// <summary>
    /// False for a request handed in since the queue's last update, because it is still in the
    /// buffer.
    /// </summary>
    public static bool IsRequestWithProfileIdInSequence(string profileId) =>
        GameplayRequestInfos.Exists(info => info.Profile.Id == profileId);
}
