using System.Numerics;

namespace Vantor;

/// <summary>
/// A list of any length. It builds only what shows and uses cells that have left the window again. Sits beside a
/// <see cref="ScrollArea"/>.
/// </summary>
public sealed class CellList : Script
{
    /// <summary>A list that goes round repeats its entries so often: the middle ones show, the others wait at both sides.</summary>
    private const int RoundsOfALoop = 5;

    private readonly List<Cell> active = [];
    private readonly List<Cell> spare = [];
    private Func<int> countEntries = static () => 0;
    private Func<int, float> sizeOf = static _ => 0;
    private Func<int, Cell>? cellOf;
    private float[] starts = [0];
    private int count;
    private int rounds = 1;
    private bool isSnapped = true;
    private bool isShowing;
    private bool isHeld;
    private Vector2 laidFor;

    /// <summary>An entry has come to rest in the middle of the window.</summary>
    public event Action<int>? Snapped;

    /// <summary>A cell shows an entry from now on, or has left the window.</summary>
    public event Action<Cell, bool>? Shown;

    /// <summary>Cells side by side: they share the width, or the height of a horizontal list.</summary>
    public int Columns { get; set; } = 1;

    public float Gap { get; set; }

    /// <summary>Room before the first and after the last row.</summary>
    public float Padding { get; set; }

    /// <summary>After the last entry comes the first again, without end.</summary>
    public bool Loops { get; set; }

    /// <summary>The list always comes to rest with an entry in the middle.</summary>
    public bool Snaps { get; set; }

    /// <summary>Units a second below which a thrown list begins to snap.</summary>
    public float SnapSpeed { get; set; } = 600;

    public float SnapTime { get; set; } = .25f;

    public Easing SnapEasing { get; set; } = Easing.CubicOut;

    public ScrollArea Area => SceneObject.GetScript<ScrollArea>() ?? SceneObject.AddScript<ScrollArea>();

    /// <summary>The share of the way that the list has been scrolled, as <see cref="Reload"/> takes it.</summary>
    public float Fraction => Area.Most > 0 ? Area.Offset / Area.Most : 0;

    /// <summary>Cells that show an entry now, in no order.</summary>
    public IReadOnlyList<Cell> ActiveCells => active;

    private int RowCount => starts.Length - 1;

    /// <summary>Length of all entries once, in a list that goes round.</summary>
    private float RoundLength => (starts[^1] - starts[0]) / rounds;

    /// <summary>Shows entries, beginning at a share of the way.</summary>
    /// <param name="entries">Asked again by <see cref="Reload"/>, so a list may change meanwhile.</param>
    /// <param name="sizeOfEntry">Height of its cell, or width in a horizontal list.</param>
    /// <param name="cellOfEntry">Takes a cell and fills it with the entry.</param>
    public void Show<T>(IReadOnlyList<T> entries, Func<T, float> sizeOfEntry, Func<T, Cell> cellOfEntry, float fraction = 0)
    {
        countEntries = () => entries.Count;
        sizeOf = index => sizeOfEntry(entries[index]);
        cellOf = index => cellOfEntry(entries[index]);
        Reload(fraction);
    }

    /// <summary>Asks for everything anew and shows the part that begins at a share of the way, 0 being the start.</summary>
    public void Reload(float fraction = 0)
    {
        while (active.Count > 0)
        {
            Release(active[^1]);
        }

        Measure();
        Area.Offset = Loops ? RoundLength * ((rounds / 2) + fraction) : fraction * Area.Most;
        ShowCells();
    }

    /// <summary>Lets the cells in view show their entries anew.</summary>
    public void Refresh()
    {
        foreach (Cell cell in active.ToArray())
        {
            cell.Refresh();
        }
    }

    /// <summary>Asks for the sizes again, while what is in view stays where it is.</summary>
    public void Resize()
    {
        ScrollArea area = Area;
        int row = RowAt(area.Offset);
        float before = row < RowCount ? starts[row] : 0;
        Measure();
        if (row < RowCount)
        {
            area.Keep(Math.Clamp(area.Offset + starts[row] - before, 0, area.Most));
        }

        ShowCells();
    }

    /// <summary>Moves to an entry along a curve; in a list that goes round, by the shorter way.</summary>
    /// <param name="viewShare">Where in the window the entry comes to stand: 0 at its beginning, 0.5 in the middle.</param>
    /// <param name="cellShare">Which point of the entry comes to stand there; it may lie outside of the entry.</param>
    /// <param name="done">Called on arrival, at once when there is no way to go.</param>
    public void JumpTo(int index, float viewShare = 0, float cellShare = 0, Easing easing = Easing.Immediate, float seconds = 0, Action? done = null)
    {
        float Target(int slot)
        {
            int row = Math.Clamp(slot / Columns, 0, Math.Max(0, RowCount - 1));
            float size = RowCount == 0 ? 0 : starts[row + 1] - starts[row] - Gap;
            return starts[row] + (size * cellShare) - (Area.ViewLength * viewShare);
        }

        int slot = Enumerable.Range(0, rounds).Select(round => index + (round * count)).MinBy(s => MathF.Abs(Target(s) - Area.Offset));
        isSnapped = true;
        Area.GlideTo(Target(slot), seconds, easing, done);
    }

    /// <summary>Brings the entry that is nearest to the middle of the window into it.</summary>
    public void Snap()
    {
        float middle = Area.Offset + (Area.ViewLength / 2);
        Cell? nearest = active.MinBy(cell => MathF.Abs(MiddleOf(cell.Slot) - middle));
        if (nearest is null)
        {
            return;
        }

        isSnapped = true;
        int index = nearest.Index;
        Area.GlideTo(MiddleOf(nearest.Slot) - (Area.ViewLength / 2), SnapTime, SnapEasing, () => Snapped?.Invoke(index));
    }

    /// <summary>The cell that shows an entry, or null while the entry is out of view.</summary>
    public Cell? CellOf(int index) => active.Find(cell => cell.Index == index);

    /// <summary>A cell made after a template: one that is free, or a new copy.</summary>
    /// <param name="fill">Lets it show its entry.</param>
    public T Take<T>(Template template, Action<T> fill)
        where T : Cell
    {
        var cell = (T)Take(template, () => template.Copy<T>(Content));
        fill(cell);
        return cell;
    }

    /// <summary>A free cell of a kind, or a new one. New cells belong under <see cref="Content"/>.</summary>
    public Cell Take(object kind, Func<Cell> make)
    {
        int free = spare.FindLastIndex(cell => Equals(cell.Kind, kind));
        Cell cell;
        if (free >= 0)
        {
            cell = spare[free];
            spare.RemoveAt(free);
        }
        else
        {
            cell = make();
            cell.Kind = kind;
        }

        cell.SceneObject.Active = true;
        return cell;
    }

    /// <summary>The object that cells stand under.</summary>
    public SceneObject Content
    {
        get
        {
            if (SceneObject.Children.Count == 0)
            {
                new SceneObject("Content", SceneObject).AddScript<Placement>();
            }

            return SceneObject.Children[0];
        }
    }

    protected override void OnEnabled()
    {
        Area.Scrolled += ShowCells;
        Area.Dragged += Loosen;
    }

    protected override void OnDisabled()
    {
        Area.Scrolled -= ShowCells;
        Area.Dragged -= Loosen;
    }

    protected override void OnUpdate()
    {
        if (cellOf is not null && Area.Placement.SettledSize != laidFor)
        {
            Resize();
        }

        if (Snaps && !isSnapped && !isHeld && MathF.Abs(Area.Speed) <= SnapSpeed)
        {
            Snap();
        }
    }

    private void Loosen(bool held) => (isHeld, isSnapped) = (held, false);

    private float MiddleOf(int slot) => (starts[slot / Columns] + starts[(slot / Columns) + 1] - Gap) / 2;

    private void Measure()
    {
        count = countEntries();
        rounds = Loops && count > 0 ? RoundsOfALoop : 1;
        int rows = ((count * rounds) + Columns - 1) / Columns;
        starts = new float[rows + 1];
        starts[0] = Padding;
        for (int row = 0; row < rows; row++)
        {
            starts[row + 1] = starts[row] + sizeOf(row * Columns % count) + Gap;
        }

        float length = rows == 0 ? 0 : starts[rows] - Gap + Padding;
        Placement content = Content.GetScript<Placement>() ?? Content.AddScript<Placement>();
        if (Area.Horizontal)
        {
            (content.Left, content.Width) = (0, length);
        }
        else
        {
            (content.Top, content.Height) = (0, length);
        }
    }

    private void ShowCells()
    {
        // Going round moves the content, which calls this again.
        if (cellOf is null || isShowing)
        {
            return;
        }

        isShowing = true;
        ScrollArea area = Area;
        laidFor = area.Placement.Size;
        if (Loops && count > 0)
        {
            GoRound(area);
        }

        int first = RowAt(area.Offset);
        int last = RowAt(area.Offset + area.ViewLength);
        for (int i = active.Count - 1; i >= 0; i--)
        {
            int row = active[i].Slot / Columns;
            if (row < first || row > last || active[i].Slot >= count * rounds)
            {
                Release(active[i]);
            }
        }

        for (int slot = first * Columns; slot < Math.Min(count * rounds, (last + 1) * Columns); slot++)
        {
            Cell? cell = active.Find(cell => cell.Slot == slot);
            if (cell is null)
            {
                cell = cellOf(slot % count);
                (cell.Index, cell.Slot) = (slot % count, slot);
                active.Add(cell);
                Shown?.Invoke(cell, true);
            }

            Place(cell);
        }

        if (active.Find(cell => cell.IsInFront) is { } front && front.SceneObject.SiblingIndex < Content.Children.Count - 1)
        {
            front.SceneObject.SiblingIndex = int.MaxValue;
        }

        isShowing = false;
    }

    /// <summary>Keeps the window in the middle round: the same entries show, and there is always more to both sides.</summary>
    private void GoRound(ScrollArea area)
    {
        float length = RoundLength;
        int away = (int)MathF.Floor((area.Offset - starts[0]) / length) - (rounds / 2);
        if (away != 0)
        {
            area.Keep(area.Offset - (away * length));
            active.ForEach(cell => cell.Slot -= away * count);
        }
    }

    private void Place(Cell cell)
    {
        int row = cell.Slot / Columns;
        float size = starts[row + 1] - starts[row] - Gap;
        Placement place = cell.SceneObject.GetScript<Placement>() ?? cell.SceneObject.AddScript<Placement>();
        if (Area.Horizontal)
        {
            (place.Left, place.Width) = (starts[row], size);
            if (Columns > 1)
            {
                (place.Top, place.Height) = Across(cell, Area.Placement.Size.Y);
            }

            return;
        }

        (place.Top, place.Height) = (starts[row], size);
        (place.Left, place.Width) = Across(cell, Area.Placement.Size.X);
    }

    /// <summary>A cell's share of the room across the list.</summary>
    private (float Start, float Size) Across(Cell cell, float room)
    {
        float size = (room - (Gap * (Columns - 1))) / Columns;
        return (cell.Slot % Columns * (size + Gap), size);
    }

    private void Release(Cell cell)
    {
        active.Remove(cell);
        Shown?.Invoke(cell, false);
        (cell.Index, cell.Slot) = (-1, -1);
        cell.SceneObject.Active = false;
        spare.Add(cell);
    }

    /// <summary>The row at an offset; beyond the end the last one.</summary>
    private int RowAt(float offset)
    {
        int at = Array.BinarySearch(starts, offset);
        return Math.Clamp(at >= 0 ? at : ~at - 1, 0, Math.Max(0, RowCount - 1));
    }
}
