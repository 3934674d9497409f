using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace Dorvane.ClientSDK;

/// <summary>The session of the player who is logged in; empty before a login and after a logout.</summary>
public sealed class RemoteServiceDataContext
{
    /// <summary>Null as long as the server knows of no session: nothing is sent then.</summary>
    public string? SessionId { get; internal set; }

    public string? ProfileId { get; private set; }

    /// <summary>Set also when the player takes another name.</summary>
    public string? ProfileName { get; set; }

    public GameWorld? GameWorld { get; private set; }

    /// <summary>The generator that every handler of the session draws from.</summary>
    public IRandom? SharedRandom { get; private set; }

    public PlayerData? PlayerData => GameWorld?.Player;

    public GameConfigCollection? ConfigCollection => GameWorld?.ConfigCollection;

    public LiveEventCollection? LiveEventCollection => GameWorld?.LiveEventData;

    internal void Begin(string? sessionId, string profileId, string? profileName, GameWorld world, IRandom random) =>
        (SessionId, ProfileId, ProfileName, GameWorld, SharedRandom) = (sessionId, profileId, profileName, world, random);

    internal void Clear() =>
        (SessionId, ProfileId, ProfileName, GameWorld, SharedRandom) = (null, null, null, null, null);
}
