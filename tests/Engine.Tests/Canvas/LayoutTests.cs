/*
 * Places boxes on a canvas of 1080 by 1920 units and compares the areas they get with sums that
 * can be done by hand. Most tests run no frame: reading Area or Size must itself bring the layout
 * up to date. Areas count from the top left of the parent, while anchors and positions count
 * upwards.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class LayoutTests : IDisposable
{
    /// <summary>
    /// Fields are initialised from top to bottom, so the game exists before the page. The page is
    /// handed no engine, so keep this order.
    /// </summary>
    private readonly HeadlessGame game = new();
    private readonly SceneObject page = new("Canvas");

    public LayoutTests() => page.AddScript<Canvas>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Right 36 with width 200 gives a left of 1080 - 36 - 200 = 844. With no edge given, the box
    /// is centred: (1080 - 200) / 2 = 440. In the anchor case the box spans the upper half, 960
    /// units, less 30 at the top, which leaves 930. In the last case the middle lies 50 above the
    /// lower edge, so the top is 1920 - 50 - 50 = 1820.
    /// </summary>
    [Fact]
    public void EdgesAndSizesInAnyOrderHoldAnObjectInPlace()
    {
        (Action<Placement> Place, Area Expected)[] cases =
        [
            (_ => { }, new(0, 0, 1080, 1920)),
            (p => (p.Left, p.Top, p.Width, p.Height) = (36, 48, 200, 100), new(36, 48, 200, 100)),
            (p => (p.Height, p.Width, p.Top, p.Left) = (100, 200, 48, 36), new(36, 48, 200, 100)),
            (p => (p.Right, p.Bottom, p.Width, p.Height) = (36, 48, 200, 100), new(844, 1772, 200, 100)),
            (p => (p.Left, p.Right, p.Height) = (36, 40, 100), new(36, 910, 1004, 100)),
            (p => (p.Width, p.Height) = (200, 100), new(440, 910, 200, 100)),
            (p => (p.Width, p.Height, p.CentreX, p.CentreY) = (200, 100, 10, 20), new(450, 930, 200, 100)),
            (p => (p.AnchorLow, p.AnchorHigh, p.OffsetLow, p.OffsetHigh) = (new(0, .5f), Vector2.One, new(10, 0), new(-20, -30)), new(10, 30, 1050, 930)),
            (p => p.Set(new(1, 0), new(-100, 50), new(200, 100)), new(880, 1820, 200, 100)),
        ];
        foreach ((Action<Placement> place, Area expected) in cases)
        {
            Assert.Equal(expected, Add(place).Area);
        }
    }

    /// <summary>
    /// Without a match the smaller scale wins, so the whole design fits: 1920 by 1080 scales by
    /// 1080 / 1920 = 0.5625, and 1920 / 0.5625 is 3413.333 units across. A match of 1 goes by the
    /// height alone, 2340 / 1920, which leaves 886 units of width; 0 goes by the width alone.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, null, 1080, 1920)]
    [InlineData(720, 1280, null, 1080, 1920)]
    [InlineData(1080, 2340, null, 1080, 2340)]
    [InlineData(1920, 1080, null, 3413.333f, 1920)]
    [InlineData(1080, 2340, 1f, 886.1538f, 1920)]
    [InlineData(1536, 2048, 0f, 1080, 1440)]
    public void TheDesignFitsAnyWindow(int width, int height, float? match, float units, float unitsDown)
    {
        (game.Platform.Window.Width, game.Platform.Window.Height) = (width, height);
        page.GetScript<Canvas>()!.MatchHeight = match;
        Vector2 size = page.GetScript<Placement>()!.Size;
        Assert.Equal(units, size.X, .01f);
        Assert.Equal(unitsDown, size.Y, .01f);
        // Counted in pixels of the window, not in canvas units.
        Assert.Equal(new Vector2(width, height) / 2, page.GetScript<Placement>()!.ScreenMiddle);
    }

    /// <summary>
    /// A share of 0.6 of 800 is 480, and (800 - 480) / 2 puts it at 160. The child's own width is a
    /// lower limit: 700 is more than 480, so it stays 700 wide and starts at 50.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 800)]
    [InlineData(0.6f, 0, 160, 480)]
    [InlineData(0.6f, 700, 50, 700)]
    public void AChildWithoutNeighboursKeepsToItsShareOfTheRow(float share, float least, float left, float width)
    {
        Placement row = Add(p => (p.Width, p.Height) = (800, 100));
        row.SceneObject.AddScript<Row>(r => r.LoneShare = share);
        Panel lone = row.SceneObject.Add<Panel>(place: p => (p.Width, p.Height, p.Grow) = (least, 100, 1));
        Assert.Equal((left, width), (MathF.Round(lone.Placement.Area.Left), MathF.Round(lone.Placement.Area.Width)));
    }

    [Fact]
    public void AClearedAndRefilledColumnHasAtOnceTheSizeOfItsNewChildren()
    {
        Placement column = Add(p => (p.Width, p.FitHeight) = (300, true));
        column.SceneObject.AddScript<Column>(c => c.Gap = 10);
        for (int i = 0; i < 8; i++)
        {
            column.SceneObject.Add<Panel>(place: p => p.Height = 100);
        }

        // Eight times 100 and seven gaps of 10.
        Assert.Equal(870, column.Size.Y);
        foreach (SceneObject child in column.SceneObject.Children)
        {
            child.Destroy();
        }

        Assert.Equal(0, column.Size.Y);
        for (int i = 0; i < 5; i++)
        {
            column.SceneObject.Add<Panel>(place: p => p.Height = 20);
        }

        Assert.Equal(140, column.Size.Y);
        // No frame has run, so the eight destroyed children are still in the list but take no
        // room. Index 9 is thus the second new child, at 20 + 10.
        Assert.Equal(30, column.SceneObject.Children[9].GetScript<Placement>()!.Area.Top);
    }

    [Fact]
    public void TheRoomLeftInARowGoesToWhoeverGrows()
    {
        Placement row = Add(p => (p.Width, p.Height) = (500, 100));
        row.SceneObject.AddScript<Row>(r => (r.Gap, r.Padding, r.Align) = (10, 20, LayoutAlign.Stretch));
        Placement icon = row.SceneObject.Add<Panel>(place: p => p.Width = 60).Placement;
        Placement text = row.SceneObject.Add<Panel>(place: p => p.Grow = 1).Placement;
        Placement button = row.SceneObject.Add<Panel>(place: p => p.Width = 90).Placement;
        Assert.Equal(new Area(20, 20, 60, 60), icon.Area);
        // What is left for the growing child is 500 - 2 * 20 padding - 2 * 10 gaps - 60 - 90 =
        // 290.
        Assert.Equal(new Area(90, 20, 290, 60), text.Area);
        Assert.Equal(new Area(390, 20, 90, 60), button.Area);
    }

    /// <summary>
    /// A column is (320 - 2 * 10) / 3 = 100 wide. Two cells take 210, and half of the 110 left over
    /// is 55. With four cells the first row is full, so it starts at 0.
    /// </summary>
    [Theory]
    [InlineData(2, 55)]
    [InlineData(4, 0)]
    public void TooFewForARowStandInItsMiddle(int cells, float left)
    {
        Placement grid = Add(p => (p.Width, p.Height) = (320, 210));
        grid.SceneObject.AddScript<Grid>(g => (g.Columns, g.Gap, g.Start) = (3, 10, 0.5f));
        Placement[] placed = [.. Enumerable.Range(0, cells).Select(_ => grid.SceneObject.Add<Panel>().Placement)];
        Assert.Equal(new Area(left, 0, 100, 100), placed[0].Area);
        Assert.Equal(left + 110, placed[1].Area.Left);
    }

    [Fact]
    public void WrappedTextMakesItsColumnGrow()
    {
        Placement column = Add(p => (p.Width, p.FitHeight) = (300, true));
        column.SceneObject.AddScript<Column>(c => c.Align = LayoutAlign.Stretch);
        Label label = column.SceneObject.Add<Label>(l => (l.Text, l.Wraps, l.Size) = ("Short", true, 30), p => p.FitHeight = true);
        float oneLine = column.Size.Y;
        label.Text = "A text that needs a good deal more than one line to be told";
        // The new text breaks into four lines, and the change must reach the column through the
        // label's fitted height.
        Assert.Equal(4 * oneLine, column.Size.Y, .01f);
    }

    /// <summary>Buttons hang over the corners.</summary>
    [Fact]
    public void ALongTitleLeavesTheCornersOfItsPageFree()
    {
        (game.Platform.Window.Width, game.Platform.Window.Height) = (1080, 1920);
        Add(p => (p.Width, p.Height) = (900, 150)).SceneObject.AddScript<PageHeader>(h => h.Text = "Golden octopus farm · Level 1");
        Area title = Assert.Single(game.Engine.Part<CanvasSystem>().Survey().Marks, static mark => mark.Text is not null).Box;
        // In a header of 900, a centred title this wide leaves 50 to 100 units free at either end.
        Assert.InRange(title.Width, 700, 800);
        Assert.Equal(540, title.Centre.X, 3f);
    }

    [Fact]
    public void WhatIsMovedByHandStaysThereInLaterLayouts()
    {
        Placement moved = Add(p => (p.Left, p.Top, p.Width, p.Height) = (100, 100, 50, 50));
        // Reading Size runs the layout first, so that the move below starts from a finished
        // position.
        _ = moved.Size;
        // LocalPosition counts upwards, so -40 puts the top at 100 + 40.
        moved.Transform.LocalPosition += new Vector3(30, -40, 0);
        // Another box on the page calls for a new layout.
        Add(p => p.Width = 10);
        Assert.Equal(new Area(130, 140, 50, 50), moved.Area);
    }

    [Fact]
    public void ACopyOfSomethingLaidOutFitsIntoAnotherParent()
    {
        Placement original = Add(p => (p.Right, p.Bottom, p.Width, p.Height) = (10, 10, 50, 50));
        Assert.Equal(1020, original.Area.Left);
        SceneObject smaller = Add(p => (p.Width, p.Height) = (400, 400)).SceneObject;
        Placement copy = original.SceneObject.Copy(smaller).GetScript<Placement>()!;
        // The copy is placed anew by its edges, 400 - 10 - 50 = 340, and does not keep the 1020 it
        // had on the page.
        Assert.Equal(new Area(340, 340, 50, 50), copy.Area);
    }

    private Placement Add(Action<Placement> place) => new SceneObject("Box", page).AddScript(place);
}
