using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Shop;

namespace Dorvane.BaseGame.Core.World;

/// <summary>Sends a message to every player.</summary>
public delegate void SendWholeBroadcastMessage(
    string broadcastChannel, string messageType, string[] messageBody, long sendTimestamp);

/// <summary>Everything that a handler may touch: tables, one player, live events, preference and shop.</summary>
public sealed class GameWorld(
    GameConfigCollection configCollection,
    PlayerData playerData,
    LiveEventCollection? liveEventCollection = null,
    PlayerPreferenceDTO? playerPreference = null,
    SharkShop? shop = null,
    SendWholeBroadcastMessage? sendBroadcastMessage = null)
{
    private LiveEventCollection liveEventCollection = liveEventCollection ?? new LiveEventCollection(null);
    private SharkShop? shop = shop;

    public GameConfigCollection ConfigCollection { get; } = configCollection;

    public PlayerData Player { get; } = playerData;

    public LiveEventCollection LiveEventData => Volatile.Read(ref liveEventCollection);

    public PlayerPreferenceDTO PlayerPreference { get; } = playerPreference ?? new PlayerPreferenceDTO();

    /// <summary>Null until the shop's catalogue has arrived.</summary>
    public SharkShop? Shop => Volatile.Read(ref shop);

    /// <summary>Null on a client: only a server can reach other players.</summary>
    public SendWholeBroadcastMessage? SendBroadcastMessage { get; set; } = sendBroadcastMessage;

    /// <returns>The live events that were replaced.</returns>
    public LiveEventCollection UpdateLiveEventCollection(LiveEventCollection newLiveEventCollection) =>
        Interlocked.Exchange(ref liveEventCollection, newLiveEventCollection);

    /// <returns>The shop that was replaced.</returns>
    public SharkShop? UpdateShop(SharkShop? newShop) => Interlocked.Exchange(ref shop, newShop);
}
