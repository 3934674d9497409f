using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Application;

public sealed class ValuesOutOfTextsTests
{
    [Theory]
    [InlineData("#FF0000", 0.99609375f, 0, 0.99609375f)]
    [InlineData("0x80ff0000", 0.99609375f, 0, 0.5f)]
    [InlineData("red", 1, 1, 1)]
    public void AColourHasItsOpacityFirst(string text, float red, float others, float opacity)
    {
        using HeadlessGame game = new();
        Assert.Equal(new Vector4(red, others, others, opacity), BasicFunc.ToColor(text));
    }

    [Theory]
    [InlineData("ff", 16, 255)]
    [InlineData("1Z", 2, 37)]
    [InlineData("1-", 10, 0)]
    public void ANumberIsReadInAnyBase(string text, int numberBase, int expected)
    {
        using HeadlessGame game = new();
        Assert.Equal(expected, BasicFunc.stringConvertToNumber(text, numberBase));
    }

    [Theory]
    [InlineData("a.b/c", "a.b/c")]
    [InlineData("a.b/c.d.e", "a.b/c.d")]
    public void OnlyAFilesEndingIsRemoved(string path, string expected) => Assert.Equal(expected, BasicFunc.RemoveSuffix(path));
}
