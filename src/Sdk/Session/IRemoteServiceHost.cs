using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.ClientSDK;

/// <summary>What the remote service needs from the game.</summary>
/// <remarks>The service asks for addresses and loaders anew at each login: a restart may have replaced them.</remarks>
public interface IRemoteServiceHost
{
    /// <summary>The game server's root address; request paths are appended to it.</summary>
    string RootUrl { get; }

    /// <summary>Appended to a request's body before its digest is taken. The server holds the same text.</summary>
    string Md5Salt { get; }

    /// <summary>Signs the device id. The server holds the same text.</summary>
    string DeviceIdKey { get; }

    /// <summary>Whether this build may run developers' actions. Others refuse them before anything changes.</summary>
    bool AllowsCheats { get; }

    IRemoteServiceGameConfigLoader ConfigLoader { get; }

    IRemoteServiceLiveEventConfigLoader LiveEventConfigLoader { get; }

    /// <summary>Collects and emits the tracking records of handlers.</summary>
    TesselClient Tessel { get; }

    IPlayerDataSaver? PlayerDataSaver { get; }

    IPlayerDataObserver? PlayerDataObserver { get; }

    /// <summary>Puts one of the <see cref="RemoteServiceMessageCommandConst"/> messages on the game's bus.</summary>
    void SendMessageCommand(string message, object? body);

    /// <summary>Times a step of loading until the result is disposed; null where nobody measures.</summary>
    IDisposable? Measure(string label) => null;

    /// <summary>Tells the makers about a fault.</summary>
    void ReportRemoteServiceException(string message, string stackTrace);
}

/// <summary>Holds the design tables.</summary>
public interface IRemoteServiceGameConfigLoader
{
    void LoadFromGameServer(List<GameConfigDTO>? updatedConfigs, string? configVersion, string? tag);

    GameConfigCollection GetGameConfigCollection();
}

/// <summary>Holds the live events with their version.</summary>
public interface IRemoteServiceLiveEventConfigLoader
{
    void UpdateLocalLiveEvent(LiveEventCollection collection, long version);

    LiveEventCollection GetLiveEventCollection();

    long GetVersion();
}

/// <summary>Fills the records of a player who plays without a server.</summary>
public interface IRemoteServiceOfflinePlayerLoader
{
    void LoadOfflinePlayerData(PlayerData playerData, string profileId, BaseGame.Core.Random.IRandom random, TesselClient tessel);
}
