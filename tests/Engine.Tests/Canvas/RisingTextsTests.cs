/*
 * Shows one rising text at the left edge, the middle and the right edge of a headless window and
 * checks over six frames that its whole box stays within the window's width.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class RisingTextsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void AGainNearTheEdgeOfTheWindowCanBeReadWhole(float across)
    {
        using var game = new HeadlessGame();
        var page = new SceneObject("Page");
        page.AddScript<Canvas>();
        RisingTexts gains = page.AddScript<RisingTexts>();
        game.Frame();
        Vector2 window = new(game.Platform.Window.Width, game.Platform.Window.Height);
        gains.Show("+15 562", window * new Vector2(across, .5f), RisingKind.Gain);
        for (int i = 0; i < 6; i++)
        {
            Area text = Assert.Single(game.Engine.Part<CanvasSystem>().Survey().Marks).Box;
            Assert.InRange(text.Left, 0, window.X - text.Width);
            // Holds both ways: started at .5 the text stays within 3 of the middle, and started at
            // 0 or 1 it must not drift there.
            Assert.Equal(across == .5f, MathF.Abs(text.Centre.X - (window.X / 2)) < 3);
            game.Frame();
        }
    }
}
