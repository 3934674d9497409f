namespace Dorvane.BaseGame.Core.HMACUtils;

/// <summary>MD5 over bytes, from which battles take their seed.</summary>
public static class MD5
{
    public static byte[] Encoding(byte[] data) => System.Security.Cryptography.MD5.HashData(data);
}
