using System.Numerics;

namespace Vantor;

/// <summary>Where children stand across the direction of their row or column.</summary>
public enum LayoutAlign
{
    Start,
    Centre,
    End,

    /// <summary>As wide as the row is high, or the column wide.</summary>
    Stretch,
}

/// <summary>Places children one after the other.</summary>
public abstract class ListLayout : Script, ISizedContent, IArranger
{
    private readonly List<Placement> participants = [];

    /// <summary>Room between neighbours.</summary>
    public float Gap { get; set; }

    /// <summary>Room at all four edges.</summary>
    public float Padding { get; set; }

    public LayoutAlign Align { get; set; } = LayoutAlign.Centre;

    /// <summary>Where the children stand together when there is room left: 0 at the start, 0.5 in the middle, 1 at the end.</summary>
    public float Start { get; set; }

    /// <summary>Share of the room that a growing child takes when it has no neighbour; it then stands in the middle.</summary>
    public float LoneShare { get; set; } = 1;

    protected abstract bool IsRow { get; }

    public Vector2 Measure(float widthLimit)
    {
        LayoutMeasure.Participants(SceneObject, participants);
        float length = 0;
        float thickness = 0;
        foreach (Placement child in participants)
        {
            var (along, across) = Turn(child.Wanted(IsRow || widthLimit <= 0 ? 0 : widthLimit - (2 * Padding)));
            length += along;
            thickness = MathF.Max(thickness, across);
        }

        length += Gap * Math.Max(0, participants.Count - 1);
        return Back(length + (2 * Padding), thickness + (2 * Padding));
    }

    void IArranger.Arrange(Vector2 size, Vector2 pivot)
    {
        LayoutMeasure.Participants(SceneObject, participants);
        var (room, thickness) = Turn(size - new Vector2(2 * Padding));
        float limit = IsRow ? 0 : thickness;
        float used = Gap * Math.Max(0, participants.Count - 1);
        float shares = 0;
        foreach (Placement child in participants)
        {
            used += Turn(child.Wanted(limit)).Item1;
            shares += child.Grow;
        }

        float left = room - used;
        float kept = participants is [{ Grow: > 0 }] ? MathF.Min(left, room * (1 - LoneShare)) : 0;
        left -= kept;
        float at = Padding + (shares > 0 ? kept / 2 : left * Start);
        foreach (Placement child in participants)
        {
            var (along, across) = Turn(child.Wanted(limit));
            along += shares > 0 ? left * child.Grow / shares : 0;
            across = Align == LayoutAlign.Stretch ? thickness : across;
            float aside = Padding + ((thickness - across) * (Align switch { LayoutAlign.Centre => .5f, LayoutAlign.End => 1, _ => 0 }));

            // Rows run to the right, columns downwards, and places count from the lower left corner.
            Vector2 extent = Back(along, across);
            Vector2 corner = IsRow ? new(at, size.Y - aside - extent.Y) : new(aside, size.Y - at - extent.Y);
            child.Put(corner - (pivot * size), extent);
            at += along + Gap;
        }
    }

    private (float Along, float Across) Turn(Vector2 size) => IsRow ? (size.X, size.Y) : (size.Y, size.X);

    private Vector2 Back(float along, float across) => IsRow ? new(along, across) : new(across, along);
}

/// <summary>Places children from left to right.</summary>
public sealed class Row : ListLayout
{
    protected override bool IsRow => true;
}

/// <summary>Places children from top to bottom.</summary>
public sealed class Column : ListLayout
{
    protected override bool IsRow => false;
}
