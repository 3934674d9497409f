using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Dorvane.ClientSDK.Network;

/// <summary>Knows a server by its public key alone, for one that no authority vouches for.</summary>
/// <param name="publicKey">The key in DER form, as hexadecimal text.</param>
public sealed class AcceptAllCertificatesSignedWithASpecificKeyPublicKey(string publicKey)
{
    public bool ValidateCertificate(byte[] certificateData)
    {
        try
        {
            using X509Certificate2 certificate = X509CertificateLoader.LoadCertificate(certificateData);
            return certificate.GetPublicKeyString().Equals(publicKey, StringComparison.OrdinalIgnoreCase);
        }
        catch (CryptographicException)
        {
            return false;
        }
    }
}
