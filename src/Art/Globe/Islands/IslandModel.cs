using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>An island of the arena's globe: winding shores, a low plateau that follows the globe, and its sight in the middle.</summary>
/// <param name="Border">Pearls in the shallows around it.</param>
/// <remarks>It stands as a <see cref="LandmarkModel"/> does.</remarks>
internal sealed record IslandModel(MeshData Land, MeshData Border, IReadOnlyList<BakedLamp> Lamps)
{
    private const int Sides = 72;
    private const float Reach = 2.1f;
    private const float Globe = 10;
    private const float Plateau = 0.3f;

    private static readonly ConcurrentDictionary<IslandSight, Lazy<IslandModel>> Known = new();

    /// <summary>Leads from the space in which islands are drawn, with y upwards, to that of their objects, with z away from the globe.</summary>
    private static readonly Matrix4x4 ToObject = new(
        1, 0, 0, 0,
        0, 0, 1, 0,
        0, 1, 0, 0,
        0, 0, 0, 1);

    /// <summary>Drawn and lit when first asked for, on any thread.</summary>
    public static IslandModel Of(IslandSight sight) => Known.GetOrAdd(sight, static key => new Lazy<IslandModel>(() => Make(key))).Value;

    /// <summary>The island with its y axis upwards, as one looks at it.</summary>
    public MeshData AsSeen() => Turned(Land);

    private static IslandModel Make(IslandSight sight)
    {
        int seed = (int)sight + 1;
        ShapePen pen = new(seed);
        (Vector3 sand, Vector3 ground) = IslandSights.ColorsOf(sight);
        using (pen.With(gloss: 0.1f))
        {
            pen.Sheet(
                Sides, 18, (u, v) => GroundAt(u, v, seed),
                (u, v) =>
                {
                    float patch = 0.5f + SolidNoise.Soft((GroundAt(u, v, seed) * 1.3f) + new Vector3(seed));
                    Vector3 top = Tone.Mix(ground, sand, Tone.Step(0.5f, 0.78f, v + (patch * 0.3f) - 0.15f));
                    return Tone.Mix(top, Tone.Hex("5a4a9c"), Tone.Step(0.86f, 0.95f, v)) * (0.86f + (0.28f * patch));
                },
                back: true);
        }

        using (pen.At(0, HeightAt(0), 0, size: Reach / 1.85f))
        {
            IslandSights.Draw(pen, sight);
        }

        IslandSights.Plant(pen, sight, Reach, HeightAt, seed);
        MeshData land = pen.Done();
        BakedLamp[] lamps = [.. pen.Lamps.Select(static lamp => new BakedLamp(lamp.Position, lamp.Color, lamp.Reach))];
        LightBaker.BakeAlone(land, new Vector3(-0.35f, 1, 0.3f), lamps, 0.09f);
        return new IslandModel(
            Turned(land), Turned(Pearls(seed)), [.. lamps.Select(static lamp => lamp with { Position = Vector3.Transform(lamp.Position, ToObject) })]);
    }

    private static MeshData Turned(MeshData drawn)
    {
        MeshData mesh = new();
        mesh.Append(drawn, ToObject);
        return mesh;
    }

    private static MeshData Pearls(int seed)
    {
        const int count = 42;
        ShapePen pen = new();
        using ShapePen.Finished light = pen.With(Tone.Hex("fff3c4"), gloss: 1, glow: 0.7f);
        for (int i = 0; i < count; i++)
        {
            float u = i / (float)count;
            using ShapePen.Moved _ = pen.At(At(u, Edge(u, seed) * 1.16f, 0.16f));
            pen.Ball(0.055f, 8, 5);
        }

        return pen.Done();
    }

    /// <param name="share">Of the way from the middle to the shore.</param>
    private static float HeightAt(float share) => Plateau + (0.12f * (1 - (share * share)));

    private static float Edge(float u, int seed)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        return Reach * (0.86f + (0.42f * SolidNoise.Soft(new Vector3(cos * 1.1f, sin * 1.1f, seed * 3.7f)))
            + (0.1f * SolidNoise.Soft(new Vector3(cos * 3, sin * 3, seed))));
    }

    private static Vector3 GroundAt(float u, float v, int seed)
    {
        float way = Edge(u, seed) * v;
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        float hills = 0.1f * SolidNoise.Soft(new Vector3(cos * way, 0, sin * way) * 1.4f);
        float height = (HeightAt(MathF.Min(v / 0.88f, 1)) + hills) * (1 - Tone.Step(0.86f, 0.97f, v));
        return At(u, way, height - (0.2f * Tone.Step(0.9f, 1, v)));
    }

    /// <summary>A point on the globe by its direction and way from the island's middle.</summary>
    private static Vector3 At(float u, float way, float height)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        (float aside, float up) = MathF.SinCos(way / Globe);
        return (new Vector3(sin * aside, up, cos * aside) * (Globe + height)) - new Vector3(0, Globe, 0);
    }
}
