namespace ZOLT;

/// <summary>Where the game's servers are, and the secrets that they share with this client.</summary>
public sealed record GameServers
{
    /// <summary>Root address of the game server, unless the redirection names another.</summary>
    public required string ServerAddress { get; init; }

    /// <summary>The address of the service that tells which servers this build must use; null asks nobody.</summary>
    public string? RedirectionAddress { get; init; }

    /// <summary>Appended to a request's body before its digest is taken.</summary>
    public required string RequestSalt { get; init; }

    public required string DeviceIdKey { get; init; }

    /// <summary>SHA-256 of the certificate authority that vouches for the servers; null on the player's own machine.</summary>
    public string? PinnedAuthority { get; init; }

    public override string ToString() => ServerAddress;
}

/// <summary>Finds the servers at every start of the game, or starts one.</summary>
public interface IGameServerSource
{
    /// <exception cref="Exception">There is no server; a <see cref="StartUpException"/> tells the player why.</exception>
    Task<GameServers> FindAsync();
}
