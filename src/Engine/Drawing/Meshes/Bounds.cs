using System.Numerics;

namespace Vantor;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Holds nothing; joined with any other box it gives that box.</summary>
    public static readonly Bounds Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public bool IsEmpty => Min.X > Max.X;

    public Vector3 Center => IsEmpty ? Vector3.Zero : (Min + Max) * 0.5f;

    public Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;

    /// <summary>Radius of the sphere around the centre that holds the box.</summary>
    public float Radius => Size.Length() * 0.5f;

    public Vector3[] Corners =>
    [
        Min, new(Min.X, Min.Y, Max.Z), new(Min.X, Max.Y, Min.Z), new(Min.X, Max.Y, Max.Z),
        new(Max.X, Min.Y, Min.Z), new(Max.X, Min.Y, Max.Z), new(Max.X, Max.Y, Min.Z), Max,
    ];

    public static Bounds Around(IEnumerable<Vector3> points) => points.Aggregate(Empty, (box, point) => box.Including(point));

    public Bounds Including(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Grown by the same length to all sides.</summary>
    public Bounds Grown(float margin) => IsEmpty ? this : new(Min - new Vector3(margin), Max + new Vector3(margin));

    /// <summary>The box around this one after a move, a turn and a scaling.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        if (IsEmpty)
        {
            return this;
        }

        Vector3 half = Size * 0.5f;
        Vector3 center = Vector3.Transform(Center, matrix);
        Vector3 reach = new(
            (MathF.Abs(matrix.M11) * half.X) + (MathF.Abs(matrix.M21) * half.Y) + (MathF.Abs(matrix.M31) * half.Z),
            (MathF.Abs(matrix.M12) * half.X) + (MathF.Abs(matrix.M22) * half.Y) + (MathF.Abs(matrix.M32) * half.Z),
            (MathF.Abs(matrix.M13) * half.X) + (MathF.Abs(matrix.M23) * half.Y) + (MathF.Abs(matrix.M33) * half.Z));
        return new(center - reach, center + reach);
    }
}
