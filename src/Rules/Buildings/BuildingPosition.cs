/*
 * Converts between GridPos and a serializable pair of integers, with x and y unchanged both ways.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A cell in its stored form.</summary>
[SerializableDataClass("BuildingPosition")]
public sealed class BuildingPosition : SerializableDataBase
{
    [SerializableDataField("x")]
    public int x;

    [SerializableDataField("y")]
    public int y;

    /// <summary>
    /// Leaves the cell at 0, 0, as in a new BuildingData.
    /// </summary>
    public BuildingPosition()
    {
    }

    public BuildingPosition(GridPos cell)
    {
        x = cell.x;
        y = cell.y;
    }

    public GridPos ToGridPos() => new(x, y);
}
