using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The ink line that sets a thing off from bright rays: a dark hull around it that only shows its far side.</summary>
internal static class InkHull
{
    /// <summary>What shines by itself gets no line: coins, stones, the lining of a lid.</summary>
    private const float LeastShine = 0.3f;

    private static readonly Color32 Ink = new(0x0a, 0x1c, 0x3b);

    public static MeshData Around(MeshData thing, float strength)
    {
        MeshData hull = new();
        foreach ((Vector3 place, Vector3 normal) in thing.Positions.Zip(NormalsByPlace(thing)))
        {
            hull.Positions.Add(place + (normal * strength));
            hull.Normals.Add(-Vector3.UnitY); // ink catches no light
            hull.Colors.Add(Ink);
            hull.Finishes.Add(new SurfaceFinish(SurfaceKind.Plain, Gloss: 0));
        }

        for (int i = 0; i < thing.Indices.Count; i += 3)
        {
            if (thing.Finishes[thing.Indices[i]].Glow < LeastShine)
            {
                hull.Indices.AddRange([thing.Indices[i], thing.Indices[i + 2], thing.Indices[i + 1]]);
            }
        }

        return hull;
    }

    /// <summary>Vertices in one place share a normal, so that the hull has no gaps at edges.</summary>
    private static IEnumerable<Vector3> NormalsByPlace(MeshData thing)
    {
        Dictionary<Vector3, Vector3> shared = thing.Positions.Zip(thing.Normals).GroupBy(static point => Rounded(point.First)).ToDictionary(
            static place => place.Key, static place => Common(place.Select(static point => point.Second).Distinct()));
        return thing.Positions.Select(place => shared[Rounded(place)]);
    }

    /// <summary>Two sides of a thin sheet cancel each other out: the first of them decides.</summary>
    private static Vector3 Common(IEnumerable<Vector3> normals) => Vector3.Normalize(normals.Aggregate(static (sum, normal) => sum + (normal * 0.99f)));

    private static Vector3 Rounded(Vector3 place) => Vector3.Round(place * 500);
}
