using System.Numerics;

namespace Vantor;

/// <summary>Places children in rows of equal cells.</summary>
public sealed class Grid : Script, ISizedContent, IArranger
{
    private readonly List<Placement> participants = [];

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set; }

    /// <summary>Width of a cell; 0 shares the whole width.</summary>
    public float CellWidth { get; set; }

    public float CellHeight { get; set; } = 100;

    public float Gap { get; set; }

    /// <summary>Between rows; null for the same as between the cells of a row.</summary>
    public float? RowGap { get; set; }

    public float Padding { get; set; }

    /// <summary>Where the rows stand when there is room left, as beside too few for a whole one: 0 left, 0.5 in the middle, 1 right.</summary>
    public float Start { get; set; }

    public Vector2 Measure(float widthLimit)
    {
        LayoutMeasure.Participants(SceneObject, participants);
        int columns = ColumnsIn(widthLimit);
        int rows = (participants.Count + columns - 1) / columns;
        return new(Length(Math.Min(columns, participants.Count), CellWidth, Gap), Length(rows, CellHeight, RowGap ?? Gap));
    }

    void IArranger.Arrange(Vector2 size, Vector2 pivot)
    {
        LayoutMeasure.Participants(SceneObject, participants);
        int columns = ColumnsIn(size.X);
        float width = CellWidth > 0 ? CellWidth : (size.X - (2 * Padding) - (Gap * (columns - 1))) / columns;
        float aside = Padding + ((size.X - Length(Math.Min(columns, participants.Count), width, Gap)) * Start);
        for (int i = 0; i < participants.Count; i++)
        {
            float x = aside + (i % columns * (width + Gap));
            float y = Padding + (i / columns * (CellHeight + (RowGap ?? Gap)));
            participants[i].Put(new Vector2(x, size.Y - y - CellHeight) - (pivot * size), new(width, CellHeight));
        }
    }

    private int ColumnsIn(float width)
    {
        if (Columns > 0)
        {
            return Columns;
        }

        return CellWidth > 0 && width > 0 ? Math.Max(1, (int)((width - (2 * Padding) + Gap + .01f) / (CellWidth + Gap))) : Math.Max(1, participants.Count);
    }

    private float Length(int cells, float cell, float gap) => (2 * Padding) + (cells * cell) + (gap * Math.Max(0, cells - 1));
}
