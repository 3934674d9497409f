/*
 * Scrolls, resizes and loops a CellList in a view 1000 units high, starting from 1000 rows of 100
 * units. The list reads its row sizes from the same list the tests hold, so a test changes that
 * and then calls Reload or Resize. The offsets expected follow from these sizes.
 */
namespace Vantor.Tests;

public sealed class CellListTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<float> sizes = [.. Enumerable.Repeat(100f, 1000)];
    private readonly CellList list;
    /// <summary>
    /// Counts runs of the factory only, so a cell used again does not raise it.
    /// </summary>
    private int made;

    public CellListTests()
    {
        var page = new SceneObject("Canvas");
        page.AddScript<Canvas>();
        list = page.Add<ScrollArea>(0, 0, 1080, 1000).SceneObject.AddScript<CellList>();
        list.Show(sizes, static size => size, _ => list.Take("row", () =>
        {
            made++;
            return list.Content.Add<Cell>();
        }));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AThousandRowsNeedOnlyTheCellsThatShow()
    {
        for (int row = 0; row <= 950; row += 50)
        {
            list.JumpTo(row);
            Assert.Contains(list.ActiveCells, cell => cell.Index == row);
        }

        // Ten rows of 100 fill the view, and two more are allowed for rows cut at its edges.
        Assert.InRange(made, 10, 12);
        list.JumpTo(999);
        Assert.Equal(0, list.Area.Position, .001f);
        list.Reload(.5f);
        list.Reload(list.Fraction);
        // The offset can run to 100000 - 1000 = 99000, and half of that is 49500. Reloading at the
        // list's own Fraction must not move it.
        Assert.Equal(495 * 100, list.Area.Offset);
    }

    [Fact]
    public void AWindowThatGrowsIsFilledWithoutScrolling()
    {
        sizes.RemoveRange(15, 985);
        list.Reload();
        list.Area.Placement.Height = 1500;
        game.Frames(2);
        Assert.NotNull(list.CellOf(14));
    }

    [Fact]
    public void ARowThatShrinksAwayAboveLeavesTheRowsInViewInPlace()
    {
        list.JumpTo(200);
        float before = ScreenTop(203);
        for (int step = 9; step >= 0; step--)
        {
            // Row 150 lies above the view, so the offset has to shrink by the same 10 units each
            // time.
            sizes[150] = step * 10;
            list.Resize();
            Assert.Equal(before, ScreenTop(203), .01f);
        }

        // The first row in view itself: what lies below moves up, nothing jumps.
        sizes[200] = 0;
        list.Resize();
        Assert.Equal(before - 100, ScreenTop(203), .01f);
    }

    [Fact]
    public void AJumpRunsAlongItsCurveAndTellsWhenItIsThere()
    {
        bool arrived = false;
        list.JumpTo(100, .5f, .5f, Easing.CubicOut, 1, () => arrived = true);
        game.Run(.5);
        Assert.False(arrived);
        // The goal is 9550. A cubic ease-out has done 7/8 of the way at half time, about 8356,
        // while a linear run would be at 4775.
        Assert.InRange(list.Area.Offset, 5000, 9500);
        game.Run(.7);
        Assert.True(arrived);
        // Top of row 100, plus half a row, less half the view.
        Assert.Equal(100 * 100 + 50 - 500, list.Area.Offset);
    }

    [Fact]
    public void ALoopingListGoesRoundByTheShorterWayAndRestsOnAnEntry()
    {
        sizes.RemoveRange(5, 995);
        var rests = new List<int>();
        (list.Loops, list.Snaps, sizes[0], list.Area.Placement.Height) = (true, true, 100, 250);
        list.Snapped += rests.Add;
        list.Reload();
        list.JumpTo(4, .5f, .5f);
        // Row 4 in the middle of 250 units leaves 75 for a neighbour on either side, and row 0
        // follows row 4.
        Assert.Equal([3, 4, 0], Visible());
        list.JumpTo(1, .5f, .5f, Easing.Linear, 1);
        float before = list.Area.Offset;
        game.Run(.5);
        // From 4 by way of 0 to 1 is 200 units, so half the time gives 100; the other way round
        // would give 150. The remainder by 500 takes off whole rounds.
        Assert.InRange(MathF.Abs(list.Area.Offset - before) % 500, 80, 120);
        game.Run(1);
        Assert.Equal([0, 1, 2], Visible());

        // Thrown far enough to go round more than once.
        game.Press(new(540, 1800));
        game.Frame();
        for (int i = 1; i <= 5; i++)
        {
            game.MoveTo(new(540, 1800 + (i * 20)));
            game.Frame();
        }

        list.Area.Speed = 3000;
        game.Release(new(540, 1900));
        game.Run(4);
        Assert.Single(rests);
        Assert.Equal(rests[0], Visible()[1]);
        Assert.False(list.Area.IsMoving);

        // Sorted by position, so the indices read from top to bottom.
        int[] Visible() => [.. list.ActiveCells.OrderBy(cell => cell.SceneObject.GetScript<Placement>()!.Area.Top).Select(cell => cell.Index)];
    }

    private float ScreenTop(int row) => list.CellOf(row)!.SceneObject.GetScript<Placement>()!.Area.Top - list.Area.Offset;
}
