namespace Dorvane.BaseGame.Core.World;

/// <summary>What an update event carries; only the member that the raising call names is set.</summary>
public sealed class PlayerDataUpdateEventParameter
{
    public int IntParameter { get; set; }

    public string? StrParameter { get; set; }

    public object? ObjParameter { get; set; }
}

/// <summary>Hears of changes in a player's records.</summary>
public interface IPlayerDataObserver
{
    void OnPlayerDataUpdated(PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter);

    void OnPostLoad(PlayerData playerData);
}

/// <summary>Receives every record of a player whenever a handler saves.</summary>
public interface IPlayerDataSaver
{
    void Save(PlayerData playerData, string key, GameData? data);
}
