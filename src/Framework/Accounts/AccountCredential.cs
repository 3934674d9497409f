using System.Security.Cryptography;
using System.Text;

namespace Dorvane.BaseGame.Essential.Accounts;

/// <summary>
/// How a player proves that an outside account is theirs. The account's id is the digest of a secret credential, so the
/// id may be stored and told, and a server can check the credential without keeping it.
/// </summary>
public static class AccountCredential
{
    public static string IdOf(string credential) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(credential)));
}
