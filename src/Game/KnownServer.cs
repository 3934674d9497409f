using Dorvane.BaseGame.Core.HMACUtils;
using Newtonsoft.Json.Linq;
using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>A server somewhere else. Whoever runs it hands out the file with its keys and, for https, the fingerprint of its authority.</summary>
/// <param name="Address">Null when the redirection names it.</param>
/// <param name="Redirection">Tells which servers to use; null asks nobody.</param>
/// <param name="Folders">The keys lie in the first of these that has them.</param>
internal sealed record KnownServer(string? Address, string? Redirection, params string[] Folders) : IGameServerSource
{
    private const string Keys = "server-keys.json";

    private static readonly StartUpFailure KeysMissing = new(
        "The keys are missing",
        $"Ask whoever runs the server for a copy of its keys.json, name the copy {Keys} and put it into the game's data folder.");

    /// <summary>The server that the player has chosen, else that of the build; null when the game brings its own.</summary>
    public static KnownServer? Find(GameArguments arguments, ConfigInfo? build)
    {
        if (arguments.Server is { } chosen)
        {
            // The redirection names patches, so it is not asked over a line on which anybody could answer.
            bool isSafe = Uri.TryCreate(chosen, UriKind.Absolute, out Uri? root) && (root.IsLoopback || root.Scheme == Uri.UriSchemeHttps);
            return new KnownServer(chosen, isSafe ? chosen + LocalServer.RedirectionPath : null, arguments.Data);
        }

        return build is { ServerAddress: { Length: > 0 } } or { RedirectionAddress: { Length: > 0 } }
            ? new KnownServer(build.ServerAddress, build.RedirectionAddress, arguments.Data, AppContext.BaseDirectory)
            : null;
    }

    public async Task<GameServers> FindAsync()
    {
        string? file = Folders.Select(static folder => Path.Combine(folder, Keys)).FirstOrDefault(File.Exists);
        if (file is null || ServerKeys.Read(file) is not { } keys)
        {
            throw new StartUpException(KeysMissing, $"{file ?? $"{Keys} in {string.Join(" and ", Folders)}"} is missing or damaged");
        }

        JObject settings = JObject.Parse(await File.ReadAllTextAsync(file));
        Md5Signature.SetDefaultKey(keys.SignatureKey);
        return new GameServers
        {
            ServerAddress = Address ?? "",
            RedirectionAddress = Redirection,
            RequestSalt = keys.RequestSalt,
            DeviceIdKey = keys.DeviceIdKey,
            PinnedAuthority = (string?)settings[nameof(GameServers.PinnedAuthority)],
        };
    }
}
