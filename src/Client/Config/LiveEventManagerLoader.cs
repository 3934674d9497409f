using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.ClientSDK;

namespace ZOLT;

/// <summary>Holds the live events that the last login brought, for as long as the game runs.</summary>
public sealed class LiveEventManagerLoader : IRemoteServiceLiveEventConfigLoader
{
    public LiveEventCollection LiveEventCollection { get; private set; } = new([]);

    /// <summary>The server's version of the set; -1 before any came.</summary>
    public long LiveEventVersion { get; private set; } = -1;

    public LiveEventCollection GetLiveEventCollection() => LiveEventCollection;

    public long GetVersion() => LiveEventVersion;

    public void UpdateLocalLiveEvent(LiveEventCollection collection, long version) =>
        (LiveEventCollection, LiveEventVersion) = (collection, version);
}
