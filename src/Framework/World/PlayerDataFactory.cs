using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.BaseGame.Core.World;

/// <summary>Knows the record keys of a player, the proxy behind each key, and how a new player starts.</summary>
/// <remarks>A factory holds no state of a player, so one serves every world of the process.</remarks>
public abstract class PlayerDataFactory
{
    private static PlayerDataFactory? instance;

    public static PlayerDataFactory? Instance => Volatile.Read(ref instance);

    public static void SetInstance(PlayerDataFactory? factory) => Interlocked.Exchange(ref instance, factory);

    /// <summary>The record keys, in the order in which every walk over a player's records follows them.</summary>
    public abstract string[] GetProxyTypes();

    /// <exception cref="InvalidPlayerDataProxyTypeException">No proxy is registered for the key.</exception>
    public abstract DataProxy CreateProxy(string type);

    public abstract void InitNewPlayerData(
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient);

    public abstract void MigratePlayerData(
        long currentMigrationFlag,
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient);

    public abstract long PlayerDataMigrationFlag();
}
