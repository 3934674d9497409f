using System.Numerics;

namespace ZOLT.Art;

/// <summary>The lie of an island: a high table for its sight, hills behind it, low meadows at its sides, and islets off its shore.</summary>
internal sealed class IslandPlan
{
    /// <summary>Of the table in the middle.</summary>
    public const float Height = 0.62f;

    public IslandPlan(int seed)
    {
        Random chance = new(seed * 31);
        float side = seed % 2 == 0 ? 1 : -1;
        Table = new Mesa(Vector2.Zero, 1.85f, Height, seed * 3.7f);
        Hills = [Place(148, 1.75f, 0.8f, 1.25f), Place(205, 1.9f, 0.6f, 0.95f)];
        Meadows = [Place(62, 1.95f, 0.95f, 0.24f), Place(268, 2.05f, 0.8f, 0.3f), Place(335, 1.75f, 0.62f, 0.2f)];
        Islets = [Place(112, 3.05f, 0.34f, 0.42f), Place(308, 3.1f, 0.26f, 0.3f), Place(228, 3.05f, 0.2f, 0.5f)];

        Mesa Place(float degrees, float way, float radius, float height)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees + (24 * (chance.NextSingle() - 0.5f))));
            return new Mesa(new Vector2(sin * side, cos) * way, radius * (0.88f + (0.24f * chance.NextSingle())), height, chance.NextSingle() * 90);
        }
    }

    public Mesa Table { get; }

    public Mesa[] Hills { get; }

    /// <summary>The first is the largest; the last lies in front.</summary>
    public Mesa[] Meadows { get; }

    public Mesa[] Islets { get; }

    public IEnumerable<Mesa> Mainland => [Table, .. Hills, .. Meadows];

    public IEnumerable<Mesa> All => [.. Mainland, .. Islets];

    /// <summary>A place of the chart on whatever ground is highest there.</summary>
    public Vector3 Ground(Vector2 place) =>
        new(place.X, All.Where(mesa => mesa.Holds(place)).Select(static mesa => mesa.Height).DefaultIfEmpty().Max(), place.Y);
}
