using Dorvane.BaseGame.Core.Config;

namespace Dorvane.BaseGame.Core.World;

/// <summary>Typed access to one player record, which it alone changes.</summary>
public abstract class DataProxy
{
    private PlayerData? playerData;

    /// <summary>The tables of the world that the player lives in; set before the record is used.</summary>
    public GameConfigCollection GameConfigCollection { get; private set; } = null!;

    public PlayerData? DataOwner => playerData;

    public GameData? InnerData
    {
        get => GetGameData();
        set => AssignGameData(value);
    }

    /// <summary>Takes over a record, if it is of the proxy's class.</summary>
    public abstract void AssignGameData(GameData? gameData);

    public abstract GameData? GetGameData();

    /// <summary>Repairs or upgrades a stored record, before any proxy derives state from its own.</summary>
    public virtual void OnMigration()
    {
    }

    /// <summary>Runs once all records of the player are in place; derived state is rebuilt here.</summary>
    public virtual void PostLoad(GameConfigCollection gameConfigCollection) => GameConfigCollection = gameConfigCollection;

    /// <summary>Saves all records of the owner.</summary>
    public virtual void Save() => playerData?.Save();

    /// <summary>The record key that the proxy stands for, where it names one itself.</summary>
    public virtual string? GetDefaultTypeKey() => null;

    public void SetPlayerData(PlayerData owner) => playerData = owner;
}
