using System.ComponentModel;

namespace ZOLT;

/// <summary>A cell of the village's grid.</summary>
[TypeConverter(typeof(GridPosConverter))]
public readonly record struct GridPos(int x, int y)
{
    public const int MaxRowCount = 1000000;

    /// <summary>Stands for no cell: no cell lies that far out.</summary>
    public static readonly GridPos NullValue = new(MaxRowCount, MaxRowCount);

    public static GridPos operator +(GridPos left, GridPos right) => unchecked(new(left.x + right.x, left.y + right.y));

    public static GridPos operator -(GridPos left, GridPos right) => unchecked(new(left.x - right.x, left.y - right.y));

    public override string ToString() => $"({x},{y})";
}
