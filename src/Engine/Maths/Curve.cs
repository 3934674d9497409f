using System.Numerics;

namespace Vantor;

/// <summary>A value over time through given points, as files and clips hold it. Before the first and after the last it stands still.</summary>
[Authored]
public sealed class Curve
{
    public Curve()
    {
    }

    public Curve(params ReadOnlySpan<(float Time, float Value)> points)
    {
        foreach ((float time, float value) in points)
        {
            Points.Add(new Vector2(time, value));
        }
    }

    /// <summary>Time and value, in order of time.</summary>
    public List<Vector2> Points { get; } = [];

    /// <summary>Rounded through the points, without going past them; otherwise straight from one to the next.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Begins again after the last point, which then has the first one's value; the slope there is one.</summary>
    public bool Loops { get; set; }

    public float Length => Points.Count == 0 ? 0 : Points[^1].X;

    public float At(float time)
    {
        if (Loops && Length > 0)
        {
            time -= MathF.Floor(time / Length) * Length;
        }

        int next = 0;
        while (next < Points.Count && Points[next].X <= time)
        {
            next++;
        }

        if (next == 0 || next == Points.Count)
        {
            return Points.Count == 0 ? 0 : Points[Math.Max(next - 1, 0)].Y;
        }

        Vector2 from = Points[next - 1];
        Vector2 to = Points[next];
        float length = to.X - from.X;
        float t = (time - from.X) / length;
        if (!Smooth)
        {
            return from.Y + ((to.Y - from.Y) * t);
        }

        float square = t * t;
        float cube = square * t;
        return (((2 * cube) - (3 * square) + 1) * from.Y)
            + ((cube - (2 * square) + t) * length * SlopeAt(next - 1))
            + (((3 * square) - (2 * cube)) * to.Y)
            + ((cube - square) * length * SlopeAt(next));
    }

    /// <summary>The mean of the slopes on both sides; flat at ends, peaks and valleys.</summary>
    private float SlopeAt(int index)
    {
        bool isEnd = index == 0 || index == Points.Count - 1;
        if (isEnd && !Loops)
        {
            return 0;
        }

        float before = Slope(isEnd ? Points.Count - 2 : index - 1);
        float after = Slope(isEnd ? 0 : index);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    private float Slope(int index) => (Points[index + 1].Y - Points[index].Y) / (Points[index + 1].X - Points[index].X);
}
