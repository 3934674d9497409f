namespace ZOLT;

/// <summary>The cells that a building covers.</summary>
/// <param name="BuildingId">The visual id to which the shape belongs.</param>
/// <param name="Pos">Seen from the building's own cell.</param>
public sealed record BuildingGridSetting(string BuildingId, IReadOnlyList<GridPos> Pos)
{
    /// <summary>From the first column to the last: one less than there are columns.</summary>
    public int GridsInX { get; } = Pos.Count == 0 ? 0 : Pos.Max(static cell => cell.x) - Pos.Min(static cell => cell.x);

    public int GridsInY { get; } = Pos.Count == 0 ? 0 : Pos.Max(static cell => cell.y) - Pos.Min(static cell => cell.y);
}
