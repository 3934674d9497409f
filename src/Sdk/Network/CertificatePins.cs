using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Dorvane.ClientSDK.Network;

/// <summary>The certificate authorities that may vouch for the game's own servers.</summary>
public sealed class CertificatePins
{
    private readonly HashSet<string> fingerprints = [];

    /// <summary>Off: every valid certificate is accepted.</summary>
    public bool Enabled { get; set; }

    /// <param name="fingerprint">SHA-256 of the authority's certificate in hexadecimal.</param>
    public void Add(string fingerprint) => fingerprints.Add(fingerprint.ToLowerInvariant());

    /// <remarks>
    /// Only the chain that the platform has validated counts. What a server presents beside it proves nothing: anybody
    /// can append a certificate that isn't theirs.
    /// </remarks>
    public bool Accepts(X509Chain? validatedChain, SslPolicyErrors errors)
    {
        if (errors != SslPolicyErrors.None || validatedChain is null)
        {
            return false;
        }

        if (!Enabled)
        {
            return true;
        }

        // A certificate that signs itself is its own authority.
        X509ChainElementCollection elements = validatedChain.ChainElements;
        return elements.Skip(elements.Count > 1 ? 1 : 0)
            .Any(element => fingerprints.Contains(
                Convert.ToHexStringLower(element.Certificate.GetCertHash(HashAlgorithmName.SHA256))));
    }
}
