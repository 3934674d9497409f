using System.Security.Cryptography;

namespace ZOLT.Server;

/// <summary>Names a player and proves that the sender has logged in as that player.</summary>
internal sealed record SessionId(string ProfileId, string Secret)
{
    private const int SecretLength = 32;

    /// <summary>What the server stores of it.</summary>
    public string Digest => Digests.Of(Secret);

    public static SessionId New(string profileId) => new(profileId, RandomNumberGenerator.GetHexString(SecretLength, lowercase: true));

    /// <summary>Null when the text has not the form of a session id.</summary>
    public static SessionId? Read(string text) =>
        text.Split('.') is [var profileId, { Length: SecretLength } secret] && Guid.TryParseExact(profileId, "D", out _)
            ? new(profileId, secret)
            : null;

    public override string ToString() => ProfileId;

    public string ToText() => $"{ProfileId}.{Secret}";
}
