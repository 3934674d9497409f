using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.BaseGame.Core.World;

/// <summary>One player's records behind their proxies, in the order in which the factory lists them.</summary>
public sealed class PlayerData
{
    public const string DEFAULT_PROFILE_NAME = "Default";

    private readonly GameConfigCollection gameWorldConfigCollection;
    private readonly PlayerDataFactory factory;
    private readonly OrderedDictionary<string, DataProxy> dataProxies = [];
    private bool loaded;

    /// <param name="gameConfigCollection">The tables that every proxy works with.</param>
    /// <param name="factory">Makes the proxies; the process-wide factory when it is left out.</param>
    public PlayerData(GameConfigCollection gameConfigCollection, PlayerDataFactory? factory = null)
    {
        gameWorldConfigCollection = gameConfigCollection;
        this.factory = factory ?? PlayerDataFactory.Instance
            ?? throw new InvalidOperationException("PlayerDataFactory.SetInstance must run before player data is made");

        foreach (string key in this.factory.GetProxyTypes())
        {
            dataProxies[key] = this.factory.CreateProxy(key);
        }
    }

    public string? ProfileId { get; private set; }

    public GameConfigCollection GameConfigCollection => gameWorldConfigCollection;

    public IPlayerDataObserver? DataObserver { get; set; }

    public IPlayerDataSaver? DataSaver { get; set; }

    /// <summary>Every proxy with its record key.</summary>
    public IReadOnlyDictionary<string, DataProxy> DataProxies => dataProxies;

    /// <summary>The proxy under a key, or null when it is of another class.</summary>
    /// <exception cref="KeyNotFoundException">The key has no proxy.</exception>
    public TProxy? GetDataProxy<TProxy>(string dataType)
        where TProxy : DataProxy => dataProxies[dataType] as TProxy;

    /// <summary>Takes over stored records, repairs old ones and derives what depends on them.</summary>
    /// <remarks>The generator and the tracking client are part of the call for loaders that need them.</remarks>
    /// <exception cref="InvalidDataException">A record can't be used; the message names its key.</exception>
    public void Load(
        Dictionary<string, GameData> gameDataList, string profileId, IRandom? random, TesselClient? tesselClient)
    {
        ProfileId = profileId;
        AssignRecords(gameDataList);
        Migrate();
        PostLoad();
    }

    /// <summary>Takes over the records of a login answer, which the server has already migrated.</summary>
    /// <inheritdoc cref="Load" path="/exception"/>
    public void LoadFromPlayerProfileDTO(string profileId, PlayerProfileDTO profileDTO)
    {
        ProfileId = profileId;
        AssignRecords(profileDTO.gameDataList);
        PostLoad();
    }

    public PlayerProfileDTO SaveToPlayerProfileDTO()
    {
        PlayerProfileDTO profile = new();
        foreach ((string key, DataProxy proxy) in dataProxies)
        {
            if (proxy.GetGameData() is { } record)
            {
                profile.gameDataList[key] = record;
            }
        }

        return profile;
    }

    /// <summary>Hands every record to the saver; handlers call it at the end of a change.</summary>
    public void Save()
    {
        if (DataSaver is { } saver)
        {
            SaveTo(saver);
        }
    }

    /// <summary>Hands every record to a saver.</summary>
    public void SaveTo(IPlayerDataSaver saver)
    {
        foreach ((string key, DataProxy proxy) in dataProxies)
        {
            saver.Save(this, key, proxy.GetGameData());
        }
    }

    /// <summary>Fills the records of a player who has just been created.</summary>
    /// <remarks>The proxies need their owner and tables before the first start item arrives.</remarks>
    public void OnNewPlayer(string profileId, IRandom randomGenerator, long actionTime, TesselClient? tesselClient)
    {
        ProfileId = profileId;
        if (!loaded)
        {
            Migrate();
            PostLoad();
        }

        factory.InitNewPlayerData(
            profileId, this, gameWorldConfigCollection, randomGenerator, actionTime, tesselClient);
    }

    public void OnMirgratePlayer(
        long currentMigrationFlag,
        string profileId,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient) =>
        factory.MigratePlayerData(
            currentMigrationFlag,
            profileId,
            this,
            gameWorldConfigCollection,
            randomGenerator,
            actionTime,
            tesselClient);

    public void OnPlayerDataUpdated(string eventType, PlayerDataUpdateEventParameter? eventParameter = null) =>
        DataObserver?.OnPlayerDataUpdated(this, eventType, eventParameter);

    public void OnPlayerDataUpdatedWithInt(string eventType, int intParameter) =>
        OnPlayerDataUpdated(eventType, new PlayerDataUpdateEventParameter { IntParameter = intParameter });

    public void OnPlayerDataUpdatedWithString(string eventType, string? strParameter) =>
        OnPlayerDataUpdated(eventType, new PlayerDataUpdateEventParameter { StrParameter = strParameter });

    public void OnPlayerDataUpdatedWithObject(string eventType, object? objParameter) =>
        OnPlayerDataUpdated(eventType, new PlayerDataUpdateEventParameter { ObjParameter = objParameter });

    /// <summary>Records of unknown keys are left out: a newer server may hold more kinds than this build.</summary>
    /// <exception cref="InvalidDataException">A record is missing or of another class. To go on with an empty one would lose it for good.</exception>
    private void AssignRecords(Dictionary<string, GameData> records)
    {
        foreach ((string key, GameData? record) in records)
        {
            if (!dataProxies.TryGetValue(key, out DataProxy? proxy))
            {
                continue;
            }

            if (record is not null)
            {
                proxy.AssignGameData(record);
            }

            if (record is null || !ReferenceEquals(proxy.GetGameData(), record))
            {
                throw Unusable(key, $"it can't be {(record is null ? "empty" : $"a {record.GetType().Name}")}");
            }
        }
    }

    /// <remarks>Empty records pass through it too: a new player's must not count as old ones at the next load.</remarks>
    private void Migrate() => ForEachProxy(static proxy => proxy.OnMigration());

    private void PostLoad()
    {
        ForEachProxy(proxy => proxy.SetPlayerData(this));
        ForEachProxy(proxy => proxy.PostLoad(gameWorldConfigCollection));
        loaded = true;
        DataObserver?.OnPostLoad(this);
    }

    private void ForEachProxy(Action<DataProxy> step)
    {
        foreach ((string key, DataProxy proxy) in dataProxies)
        {
            try
            {
                step(proxy);
            }
            catch (Exception fault)
            {
                throw Unusable(key, fault.Message, fault);
            }
        }
    }

    private InvalidDataException Unusable(string key, string reason, Exception? fault = null) =>
        new($"Player record '{key}' of {ProfileId} can't be used: {reason}", fault);
}
