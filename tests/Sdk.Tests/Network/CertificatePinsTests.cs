/*
 * Checks the two ways to recognise a server by its certificate: a pinned authority in the chain,
 * or one known public key. The certificates are made in memory: Authority creates a self-signed
 * root, and Chain issues a server certificate from one root and builds its chain with a second
 * root lying beside it.
 */
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Dorvane.ClientSDK.Network;

namespace Dorvane.ClientSDK.Tests.Network;

public sealed class CertificatePinsTests
{
    private readonly X509Certificate2 pinned = Authority("Our authority");
    private readonly X509Certificate2 stranger = Authority("Some other authority");

    [Fact]
    public void OnlyTheAuthorityThatVouchesForTheServerCounts()
    {
        CertificatePins pins = new() { Enabled = true };
        // A pin is the SHA-256 hash of the whole certificate, as a hexadecimal string.
        pins.Add(pinned.GetCertHashString(HashAlgorithmName.SHA256));

        Assert.True(pins.Accepts(Chain(pinned, beside: stranger), SslPolicyErrors.None));

        // The pinned certificate is public: a stranger's server can present it beside its own chain.
        Assert.False(pins.Accepts(Chain(stranger, beside: pinned), SslPolicyErrors.None));
        Assert.False(pins.Accepts(Chain(pinned, beside: stranger), SslPolicyErrors.RemoteCertificateNameMismatch));
        // Switching the pins off lifts only the demand for a pinned authority; an error found by
        // the platform still leads to a refusal, as the next case shows.
        pins.Enabled = false;
        Assert.True(pins.Accepts(Chain(stranger, beside: pinned), SslPolicyErrors.None));
        Assert.False(pins.Accepts(null, SslPolicyErrors.RemoteCertificateNotAvailable));
    }

    [Fact]
    public void AServerWithoutAnAuthorityIsKnownByItsKey()
    {
        // GetPublicKeyString returns upper-case digits; lowering them shows that case makes no
        // difference to the comparison.
        AcceptAllCertificatesSignedWithASpecificKeyPublicKey known = new(pinned.GetPublicKeyString().ToLowerInvariant());

        Assert.True(known.ValidateCertificate(pinned.RawData));
        Assert.False(known.ValidateCertificate(stranger.RawData));
        // Bytes that aren't a certificate must give false, not an exception.
        Assert.False(known.ValidateCertificate([1, 2, 3]));
    }

    private static X509Chain Chain(X509Certificate2 authority, X509Certificate2 beside)
    {
        using RSA key = RSA.Create(2048);
        CertificateRequest request = new("CN=game.example", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        X509Certificate2 server = request.Create(
            authority, authority.NotBefore, authority.NotAfter, [1, 2, 3]);
        // Both roots are in the custom trust store, but only the issuer becomes part of the built
        // chain. The other stays in the policy's stores, where Accepts must not count it.
        X509Chain chain = new()
        {
            ChainPolicy =
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                RevocationMode = X509RevocationMode.NoCheck,
                CustomTrustStore = { authority, beside },
                ExtraStore = { authority, beside },
            },
        };
        Assert.True(chain.Build(server));
        return chain;
    }

    private static X509Certificate2 Authority(string name)
    {
        RSA key = RSA.Create(2048);
        CertificateRequest request = new($"CN={name}", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        // Marks the certificate as an authority; without this extension CertificateRequest.Create
        // refuses it as an issuer.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
        DateTimeOffset now = DateTimeOffset.UtcNow;
        return request.CreateSelfSigned(now.AddDays(-1), now.AddDays(1));
    }
}
