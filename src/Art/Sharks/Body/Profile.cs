namespace ZOLT.Art.Sharks;

/// <summary>A smooth line through the ten stations of a body; it never swings past its points.</summary>
internal sealed class Profile
{
    private static readonly float[] Roots = [.. BodyForm.Stations.Select(MathF.Sqrt)];

    private readonly float[] values;
    private readonly float[] slopes;

    public Profile(IEnumerable<float> values)
    {
        this.values = [.. values];
        if (this.values.Length != Roots.Length)
        {
            throw new ArgumentException($"A profile has {Roots.Length} numbers, not {this.values.Length}.", nameof(values));
        }

        slopes = [.. Roots.Select((_, i) => SlopeAt(i))];
    }

    /// <param name="station">0 at the nose, 1 at the tail root; beyond it the line stands still.</param>
    public float At(float station)
    {
        // Over the root of the way noses become round instead of pointed.
        float place = MathF.Sqrt(Math.Clamp(station, 0, 1));
        int i = 0;
        while (i < Roots.Length - 2 && place > Roots[i + 1])
        {
            i++;
        }

        float width = Roots[i + 1] - Roots[i];
        float t = (place - Roots[i]) / width;
        float square = t * t;
        float cube = square * t;
        return (values[i] * ((2 * cube) - (3 * square) + 1)) + (width * slopes[i] * (cube - (2 * square) + t))
            + (values[i + 1] * ((3 * square) - (2 * cube))) + (width * slopes[i + 1] * (cube - square));
    }

    private float SlopeAt(int i)
    {
        if (i == 0 || i == Roots.Length - 1)
        {
            return Between(Math.Min(i, Roots.Length - 2));
        }

        (float before, float after) = (Between(i - 1), Between(i));
        if (before * after <= 0)
        {
            return 0;
        }

        (float left, float right) = (Roots[i] - Roots[i - 1], Roots[i + 1] - Roots[i]);
        return 3 * (left + right) / ((((2 * right) + left) / before) + ((right + (2 * left)) / after));
    }

    private float Between(int i) => (values[i + 1] - values[i]) / (Roots[i + 1] - Roots[i]);
}
