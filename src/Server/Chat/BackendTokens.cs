using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace ZOLT.Server;

/// <summary>Tells the backend who speaks. A token holds until the server ends.</summary>
internal sealed class BackendTokens(ServerDatabase database)
{
    private readonly ConcurrentDictionary<string, string> profiles = [];
    private readonly string secret = RandomNumberGenerator.GetHexString(64);

    /// <summary>Lets a device in that has a player here.</summary>
    /// <returns>The player's id and token; null for a stranger.</returns>
    public (string ProfileId, string Token)? Register(string deviceId)
    {
        if (database.FindProfileOfDevice(Digests.Of(deviceId)) is not { } profileId)
        {
            return null;
        }

        // One token for a player, however often they ask.
        string token = Digests.Of(profileId + secret);
        profiles[Digests.Of(token)] = profileId;
        return (profileId, token);
    }

    public string? FindProfile(string token) => profiles.GetValueOrDefault(Digests.Of(token));
}
