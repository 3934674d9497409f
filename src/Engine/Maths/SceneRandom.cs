using System.Numerics;

namespace Vantor;

/// <summary>Chance for what is only seen and heard. Each spawner owns one; the game's rules never use it.</summary>
public sealed class SceneRandom(int seed = 0)
{
    private const int Steps = 1 << 24;

    private Random random = new(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => random.Next(Steps + 1) / (float)Steps;

    /// <summary>A point in a ball of radius 1.</summary>
    public Vector3 InBall
    {
        get
        {
            Vector3 point;
            do
            {
                point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            }
            while (point.LengthSquared() > 1);

            return point;
        }
    }

    /// <summary>Begins again: the same seed gives the same numbers.</summary>
    public void Seed(int newSeed) => random = new Random(newSeed);

    /// <summary>Begins again with numbers that belong to a name. A string's own hash would differ from run to run.</summary>
    public void Seed(string name, int newSeed) => Seed(name.Aggregate(newSeed, static (hash, letter) => unchecked((hash * 31) + letter)));

    /// <summary>Both ends included.</summary>
    public float Range(float from, float to) => from + ((to - from) * Value);

    /// <param name="ends">The least and the most, as settings hold them.</param>
    public float Range(Vector2 ends) => Range(ends.X, ends.Y);

    /// <summary>The upper end excluded; when both ends are equal, that number.</summary>
    public int Range(int from, int to) => from == to ? from : random.Next(from, to);

    /// <summary>One of some, of which there must be any.</summary>
    public T Pick<T>(IReadOnlyList<T> all) => all[Range(0, all.Count)];
}
