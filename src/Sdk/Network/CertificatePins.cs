using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Dorvane.ClientSDK.Network;

/// <summary>The certificate authorities that may vouch for the game's own servers.</summary>
public sealed class CertificatePins
{
    private static readonly LogHelper Log = new("HttpClient");

    private readonly HashSet<string> fingerprints = [];

    /// <summary>Off: every valid certificate is accepted.</summary>
    public bool Enabled { get; set; }

    /// <summary>Whether the last server that was looked at has been refused.</summary>
    public bool HasRefused { get; private set; }

    /// <param name="fingerprint">SHA-256 of the authority's certificate in hexadecimal.</param>
    public void Add(string fingerprint) => fingerprints.Add(fingerprint.ToLowerInvariant());

    /// <remarks>
    /// Only the chain that the platform has validated counts. What a server presents beside it proves nothing: anybody
    /// can append a certificate that isn't theirs.
    /// </remarks>
    public bool Accepts(X509Chain? validatedChain, SslPolicyErrors errors)
    {
        string? fault = errors != SslPolicyErrors.None || validatedChain is null
            ? $"the server's certificate is not valid: {errors}"
            : Enabled ? FindMismatch(validatedChain) : null;
        HasRefused = fault is not null;
        if (fault is not null)
        {
            Log.Error(fault);
        }

        return fault is null;
    }

    private string? FindMismatch(X509Chain validatedChain)
    {
        // A certificate that signs itself is its own authority.
        X509ChainElementCollection elements = validatedChain.ChainElements;
        string[] authorities =
        [
            .. elements.Skip(elements.Count > 1 ? 1 : 0)
                .Select(static element => Convert.ToHexStringLower(element.Certificate.GetCertHash(HashAlgorithmName.SHA256))),
        ];
        return fingerprints.Overlaps(authorities) ? null : $"certification chain root fingerprint:{authorities.LastOrDefault()} do not match pin list";
    }
}
