namespace Dorvane.BaseGame.Core.World;

/// <summary>A record key has no proxy.</summary>
public sealed class InvalidPlayerDataProxyTypeException(string type)
    : Exception("PlayerDataProxy type registration not found for: " + type);
