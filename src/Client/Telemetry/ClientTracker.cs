using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Tessel;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells the game's makers what happens in a player's game. The records travel like actions.</summary>
public static class ClientTracker
{
    /// <summary>While the player's data folder holds this file, everything that is told stands in the log too.</summary>
    private const string EchoSwitch = "trackerlog.txt";

    internal static bool IsTrackerLogEnabled =>
        File.Exists(Path.Combine(GameEngine.Current.Platform.Directories.Persistent, EchoSwitch));

    /// <summary>Sends a record with the player's present level. Without a session it is dropped.</summary>
    public static void Send(BaseClientTrackerContent content)
    {
        if (DataManager.PlayerStatus is not { } status
            || AppFacade.Instance.GetManager<RemoteManager>(ManagerName.Remote)?.GameActions is not { } actions)
        {
            return;
        }

        content.player_level = status.Level;
        if (IsTrackerLogEnabled && SerializableDataLibrary.Instance.SerializeToJsonObject(content, out JObject? record))
        {
            Echo(content.TrackerName, record!);
        }

        actions.TryRunAction(new Track { Tracker = new SerializableTracker { TrackerName = content.TrackerName, Content = content } });
    }

    internal static void Echo(string name, JObject content)
    {
        var line = (JObject)content.DeepClone();
        line.Remove("session_id");
        line["server_time"] = TimeUtil.ServerTime;
        line["profile_id"] = DataManager.ProfileId;
        line.TryAdd("player_level", DataManager.PlayerStatus?.Level);
        line["tracker_name"] = name;
        GameEngine.Current.Log.Debug($"tracker: [{name}], {line.ToString(Formatting.Indented)}");
    }
}
