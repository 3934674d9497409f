/*
 * Checks the digest and signature helpers against fixed hex strings and against each other. Two
 * ways to sign with MD5 exist, and the tests show for which keys they agree. A last test sends
 * text through Base64 and back.
 */
using System.Text;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Utils;

namespace Dorvane.BaseGame.Tests.Signatures;

public class SignatureTests
{
    [Fact]
    public void DigestsAreThePublishedOnesInLowercase()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", Md5Signature.GenerateMd5(string.Empty));
        Assert.Equal("750c783e6ab0b503eaa86e310a5db738", Md5Signature.GenerateSignature("what do ya want for nothing?", "Jefe"));
        Assert.Equal(
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843",
            Sha256Signature.GenerateSignature("what do ya want for nothing?", "Jefe"));
        // Small bytes keep their leading zero; without it 0x0F would shrink to one digit.
        Assert.Equal("000fab", Md5Signature.ByteArrayToHex([0, 0x0F, 0xAB]));
    }

    [Theory]
    [InlineData("plain", true)]
    [InlineData("é", false)]
    public void TheByteKeyAgreesWithTheTextKeyForAsciiOnly(string key, bool agrees)
    {
        string text = Convert.ToHexStringLower(HMAC.Encoding("data", key));

        Assert.Equal(agrees, text == Md5Signature.GenerateSignature("data", key));
    }

    [Fact]
    public void AKeyOf65LettersIsHashedFirst()
    {
        string key = new('é', 65);
        // A key above the 64-byte block of HMAC-MD5 is replaced by its digest, taken over the
        // UTF-8 bytes. Latin1 maps those 16 bytes one to one onto characters, so they can be
        // passed as a text key.
        byte[] hashed = MD5.Encoding(Encoding.UTF8.GetBytes(key));

        Assert.Equal(HMAC.Encoding("data", Encoding.Latin1.GetString(hashed)), HMAC.Encoding("data", key));
    }

    [Fact]
    public void Base64GivesAnyTextBack() =>
        Assert.Equal("Ünder 🦈 water", Base64Util.Decode(Base64Util.Encode("Ünder 🦈 water")));
}
