/*
 * Checks helpers that turn texts, points, types and touches into values, and what they give for
 * input they can't use. BasicFunc is static and is handed no game, yet it reads the content and
 * the fingers of the running one. Tests that depend on this make a HeadlessGame first, which is
 * disposed of when the test ends.
 */
using System.Drawing;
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
        // Each pair of digits is divided by 256, so ff gives 0.99609375 and 80, which is 128,
        // gives 0.5. A text that can't be read as digits gives opaque white.
        Assert.Equal(new Vector4(red, others, others, opacity), BasicFunc.ToColor(text));
    }

    [Theory]
    [InlineData("ff", 16, 255)]
    [InlineData("1Z", 2, 37)]
    [InlineData("1-", 10, 0)]
    public void ANumberIsReadInAnyBase(string text, int numberBase, int expected)
    {
        using HeadlessGame game = new();
        // Digits run on through the letters and aren't held to the base: Z is 35, so 1Z in base 2
        // is 1 * 2 + 35 = 37. A sign that is no digit turns the whole result into 0.
        Assert.Equal(expected, BasicFunc.stringConvertToNumber(text, numberBase));
    }

    [Fact]
    public void ContentHasAnAddressOnTheHostAndOnThisMachine()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.AddSource(new MemoryContent { [AppConfig.ConfigPath] = "{ \"CDNAddress\": \"http://host/\" }" });
        Assert.Equal(("http://host/RawData/", "file:///a.png"), (BasicFunc.GetServerRawDataURL(), BasicFunc.GetWWWPath("/a.png")));
    }

    /// <summary>Each pair of names comes up, whatever text they are made for.</summary>
    [Fact]
    public void AnyoneWithoutANameCanBeGivenOne()
    {
        int[] hashes = [.. Enumerable.Range(1, 5000).Select(static number => BasicFunc.Hash($"{number * 2654435761:x16}-{number * 40503L * 65537:x16}"))];
        // All 182 pairs must turn up among 5000 hashes, about 27 for each. If both names were
        // picked in step with each other, some pairs would be missing.
        Assert.Equal(13 * 14, hashes.Select(static hash => BasicFunc.GetFirstNameByHash(hash) + BasicFunc.GetSecondNameByHash(hash)).Distinct().Count());
    }

    /// <summary>
    /// One sign of another kind, even a space, is enough for a no, and so is an empty text.
    /// </summary>
    [Theory]
    [InlineData("海", true)]
    [InlineData("海 sea", false)]
    [InlineData("", false)]
    public void OnlyWholeTextsCountAsChinese(string text, bool expected) => Assert.Equal(expected, BasicFunc.IsChinese(text));

    [Fact]
    public void ARectangleHoldsAllItsPoints()
    {
        // X runs from -1 to 3 and Y from -2 to 5, with the extremes spread over two points, so the
        // size is 4 by 7.
        RectangleF rectangle = BasicFunc.makeRectWithPoints([new(3, -2), new(-1, 5), new(0, 0)]);
        Assert.Equal((-1, -2, 4, 7), (rectangle.X, rectangle.Y, rectangle.Width, rectangle.Height));
        Assert.Equal(RectangleF.Empty, BasicFunc.makeRectWithPoints([]));
        Assert.Equal([true, false], new Vector2[] { new(1, 2.0004f), new(1, 2.1f) }.Select(static point => BasicFunc.Vector2Equal(point, new(1, 2))));
    }

    [Fact]
    public void AssetsAreSortedByWhatTheyAre()
    {
        using HeadlessGame game = new();
        Type[] types = [typeof(Asset), typeof(SceneObject), typeof(Picture), typeof(Texture), typeof(Mesh)];
        Assert.Equal([0, 1, 2, 3, 0], types.Select(BasicFunc.GetIntType));
        // Two of the types give 0 but only one is complained about, so a 0 alone doesn't tell
        // whether the type was known.
        Assert.Single(game.Entries, static entry => entry.Message == "can't detect type of asset");
    }

    [Fact]
    public void OnlyALoneFingerHasAPlace()
    {
        using HeadlessGame game = new();
        game.Press(new(30, 40));
        game.Frame();
        // C# evaluates a tuple from left to right, so touched is read after the call has set it.
        Assert.Equal((new Vector3(30, 40, 0), true), (BasicFunc.GetOneTouchPostion(out bool touched), touched));
        // The first finger is still down, so there are two now, and the place falls back to zero.
        game.Press(new(90, 90), finger: 1);
        game.Frame();
        Assert.Equal((Vector3.Zero, false), (BasicFunc.GetOneTouchPostion(out touched), touched));
    }

    /// <summary>A lone half of a sign can't be written, and a lone byte 255 is no text.</summary>
    [Fact]
    public void WhatIsNoTextComesBackAsItWas()
    {
        Assert.Equal(["5rW3", "\ud83d"], new[] { "海", "\ud83d" }.Select(BasicFunc.EncodeBase64));
        Assert.Equal(["海", "/w=="], new[] { "5rW3", "/w==" }.Select(BasicFunc.DecodeBase64));
        // Bytes that are no text come back as they were, but a text that isn't base64 throws, so
        // callers have to expect both.
        Assert.Throws<FormatException>(static () => BasicFunc.DecodeBase64("?"));
    }

    /// <summary>
    /// A dot counts only behind the last slash, and only the last one there, so c.d.e loses just
    /// its .e.
    /// </summary>
    [Theory]
    [InlineData("a.b/c", "a.b/c")]
    [InlineData("a.b/c.d.e", "a.b/c.d")]
    public void OnlyAFilesEndingIsRemoved(string path, string expected) => Assert.Equal(expected, BasicFunc.RemoveSuffix(path));
}
