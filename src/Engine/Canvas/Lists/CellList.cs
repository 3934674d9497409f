namespace Vantor;

/// <summary>
/// A list of any length. It builds only what shows and uses cells that have left the window again. Sits beside a
/// <see cref="ScrollArea"/>.
/// </summary>
public sealed class CellList : Script
{
    private readonly List<Cell> active = [];
    private readonly List<Cell> spare = [];
    private ICellSource? source;
    private float[] starts = [0];
    private int count;

    /// <summary>Cells side by side: they share the width.</summary>
    public int Columns { get; set; } = 1;

    public float Gap { get; set; }

    /// <summary>Room before the first and after the last row.</summary>
    public float Padding { get; set; }

    [NotAuthored]
    public ICellSource? Source
    {
        get => source;
        set
        {
            source = value;
            Reload();
        }
    }

    public ScrollArea Area => SceneObject.GetScript<ScrollArea>() ?? SceneObject.AddScript<ScrollArea>();

    /// <summary>Cells that show an entry now, in no order.</summary>
    public IReadOnlyList<Cell> ActiveCells => active;

    private int RowCount => starts.Length - 1;

    /// <summary>Asks for everything anew and shows the part that begins at a share of the way, 0 being the start.</summary>
    public void Reload(float fraction = 0)
    {
        while (active.Count > 0)
        {
            Release(active[^1]);
        }

        Measure();
        Area.Offset = fraction * Area.Most;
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

    /// <summary>Moves to an entry along a curve.</summary>
    /// <param name="viewShare">Where in the window the entry comes to stand: 0 at its beginning, 0.5 in the middle.</param>
    /// <param name="cellShare">Which point of the entry comes to stand there; it may lie outside of the entry.</param>
    /// <param name="done">Called on arrival, at once when there is no way to go.</param>
    public void JumpTo(int index, float viewShare = 0, float cellShare = 0, Easing easing = Easing.Immediate, float seconds = 0, Action? done = null)
    {
        int row = Math.Clamp(index / Columns, 0, Math.Max(0, RowCount - 1));
        float size = RowCount == 0 ? 0 : starts[row + 1] - starts[row] - Gap;
        Area.GlideTo(starts[row] + (size * cellShare) - (Area.ViewLength * viewShare), seconds, easing, done);
    }

    /// <summary>The cell that shows an entry, or null while the entry is out of view.</summary>
    public Cell? CellOf(int index) => active.Find(cell => cell.Index == index);

    /// <summary>A cell made after a template: one that is free, or a new copy.</summary>
    public Cell Take(Cell template) => Take(template, () => template.SceneObject.Copy(Content).GetScript<Cell>()!);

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

    protected override void OnEnabled() => Area.Scrolled += ShowCells;

    protected override void OnDisabled() => Area.Scrolled -= ShowCells;

    private void Measure()
    {
        count = source?.CountCells(this) ?? 0;
        int rows = (count + Columns - 1) / Columns;
        starts = new float[rows + 1];
        starts[0] = Padding;
        for (int row = 0; row < rows; row++)
        {
            starts[row + 1] = starts[row] + source!.SizeOfCell(this, row * Columns) + Gap;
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
        if (source is null)
        {
            return;
        }

        ScrollArea area = Area;
        int first = RowAt(area.Offset);
        int last = RowAt(area.Offset + area.ViewLength);
        for (int i = active.Count - 1; i >= 0; i--)
        {
            int row = active[i].Index / Columns;
            if (row < first || row > last || active[i].Index >= count)
            {
                Release(active[i]);
            }
        }

        for (int index = first * Columns; index < Math.Min(count, (last + 1) * Columns); index++)
        {
            Cell? cell = CellOf(index);
            if (cell is null)
            {
                cell = source.GetCell(this, index);
                cell.Index = index;
                active.Add(cell);
            }

            Place(cell);
        }

        if (active.Find(cell => cell.IsInFront) is { } front && front.SceneObject.SiblingIndex < Content.Children.Count - 1)
        {
            front.SceneObject.SiblingIndex = int.MaxValue;
        }
    }

    private void Place(Cell cell)
    {
        int row = cell.Index / Columns;
        float size = starts[row + 1] - starts[row] - Gap;
        Placement place = cell.SceneObject.GetScript<Placement>() ?? cell.SceneObject.AddScript<Placement>();
        if (Area.Horizontal)
        {
            (place.Left, place.Width) = (starts[row], size);
            return;
        }

        (place.Top, place.Height) = (starts[row], size);
        float width = (Area.Placement.Size.X - (Gap * (Columns - 1))) / Columns;
        (place.Left, place.Width) = (cell.Index % Columns * (width + Gap), width);
    }

    private void Release(Cell cell)
    {
        active.Remove(cell);
        cell.Index = -1;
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
