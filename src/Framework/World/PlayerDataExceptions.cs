namespace Dorvane.BaseGame.Core.World;

/// <summary>A record key has no proxy.</summary>
public sealed class InvalidPlayerDataProxyTypeException(string type)
    : Exception("PlayerDataProxy type registration not found for: " + type);

/// <summary>A stored record is not of the class that its key stands for.</summary>
public sealed class InvalidPlayerDataRecordException(string key, GameData record)
    : Exception($"Player record '{key}' can't be a {record.GetType().Name}");
