using System.Security.Cryptography;

namespace ZOLT.Server;

/// <summary>Where the ids of players and clans and the seeds of sessions come from. Secrets never come from here.</summary>
/// <param name="seed">Makes them the same at every start, for tests; without one nobody can foresee them.</param>
public sealed class ServerChance(int? seed = null)
{
    private readonly Random? repeating = seed is { } given ? new Random(given) : null;

    public Guid NewId() => repeating is null ? Guid.NewGuid() : new Guid(Bytes(16));

    public uint NewSeed() => BitConverter.ToUInt32(Bytes(sizeof(uint)));

    private byte[] Bytes(int count)
    {
        if (repeating is null)
        {
            return RandomNumberGenerator.GetBytes(count);
        }

        byte[] bytes = new byte[count];
        lock (repeating)
        {
            repeating.NextBytes(bytes);
        }

        return bytes;
    }
}
