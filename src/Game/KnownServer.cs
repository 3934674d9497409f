using Dorvane.BaseGame.Core.HMACUtils;
using Newtonsoft.Json.Linq;
using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>A server somewhere else. Whoever runs it hands out the file with its keys and, for https, the fingerprint of its authority.</summary>
internal sealed class KnownServer(string address, string data) : IGameServerSource
{
    public async Task<GameServers> FindAsync()
    {
        string file = Path.Combine(data, "server-keys.json");
        JObject settings = JObject.Parse(await File.ReadAllTextAsync(file));
        ServerKeys keys = settings.ToObject<ServerKeys>()!;
        Md5Signature.SetDefaultKey(keys.SignatureKey);

        // The redirection names patches, so it is not asked over a line on which anybody could answer.
        bool isSafe = Uri.TryCreate(address, UriKind.Absolute, out Uri? root) && (root.IsLoopback || root.Scheme == Uri.UriSchemeHttps);
        return new GameServers
        {
            ServerAddress = address,
            RedirectionAddress = isSafe ? address + LocalServer.RedirectionPath : null,
            RequestSalt = keys.RequestSalt,
            DeviceIdKey = keys.DeviceIdKey,
            PinnedAuthority = (string?)settings[nameof(GameServers.PinnedAuthority)],
        };
    }
}
