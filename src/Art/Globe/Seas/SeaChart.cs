using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The sea around an island: how far it reaches, and the picture from which <see cref="Shaders.Sea"/> paints it.</summary>
internal sealed class SeaChart
{
    /// <summary>Of the picture, in units of the world.</summary>
    public const float Width = 8.6f;

    private const int Pixels = 224;
    private const int Sides = 96;
    private const int Rings = 8;

    /// <summary>How far from the beach the sea ends, unless the next one is in the way.</summary>
    private const float Offing = 1.15f;

    private const float Farthest = 4.1f;

    /// <summary>Just over the open ocean.</summary>
    private const float Level = 0.015f;

    private static readonly ConcurrentDictionary<IslandSight, Lazy<SeaChart>> Known = new();

    private readonly (Mesa Mesa, Vector2[] Edge)[] coasts;
    private readonly int seed;

    private SeaChart(IslandSight sight)
    {
        seed = (int)sight + 1;
        coasts = [.. new IslandPlan(seed).All.Select(static mesa => (mesa, Enumerable.Range(0, 48).Select(side => mesa.At(side / 48f)).ToArray()))];
        Outline = TraceOutline();
        Picture = Paint();
        Water = Spread(Color32.FromHex(IslandLook.Of(sight).Sand));
    }

    /// <summary>Around the sea's edge, on the flat chart.</summary>
    public Vector2[] Outline { get; }

    public Picture Picture { get; }

    public MeshData Water { get; }

    /// <summary>Drawn when first asked for, on any thread.</summary>
    public static SeaChart Of(IslandSight sight) => Known.GetOrAdd(sight, static key => new Lazy<SeaChart>(() => new SeaChart(key))).Value;

    /// <summary>The way to the shore as the shader reads it from a colour.</summary>
    public static float Encode(float shore) => Math.Clamp((shore + 0.5f) / 4, 0, 1);

    /// <summary>The way to the nearest beach; below 0 on land. Beaches melt into each other, which leaves bays and spits of sand.</summary>
    private float ShoreAt(Vector2 place)
    {
        const float melting = 7;
        float sum = 0;
        foreach ((Mesa mesa, Vector2[] edge) in coasts)
        {
            sum += MathF.Exp(-melting * (CliffAt(place, mesa, edge) + (mesa.Radius < 0.5f ? 0.14f : 0)));
        }

        float beach = 0.2f + (0.3f * SolidNoise.Soft(new Vector3(place * 0.7f, seed))) + (0.035f * place.Y);
        return (-MathF.Log(sum) / melting) - beach;
    }

    private static float CliffAt(Vector2 place, Mesa mesa, Vector2[] edge)
    {
        float nearest = float.MaxValue;
        foreach (Vector2 point in edge)
        {
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(place, point));
        }

        return Vector2.Distance(place, mesa.Middle) < mesa.Radius * 1.4f && mesa.Holds(place) ? -MathF.Sqrt(nearest) : MathF.Sqrt(nearest);
    }

    private Vector2[] TraceOutline()
    {
        float[] reach = new float[Sides];
        for (int side = 0; side < Sides; side++)
        {
            for (reach[side] = Farthest + 0.5f; ShoreAt(Way(side) * reach[side]) > Offing;)
            {
                reach[side] -= 0.02f;
            }
        }

        return [.. Enumerable.Range(0, Sides).Select(side => Way(side) * Enumerable.Range(side + Sides - 2, 5).Average(near => Held(reach[near % Sides])))];

        static Vector2 Way(int side) => new(MathF.Sin(side * MathF.Tau / Sides), MathF.Cos(side * MathF.Tau / Sides));

        static float Held(float way) => MathF.Min(way, float.Lerp(way, Farthest - 0.5f, 0.5f));
    }

    private Picture Paint()
    {
        Picture picture = new(Pixels, Pixels);
        for (int y = 0; y < Pixels; y++)
        {
            for (int x = 0; x < Pixels; x++)
            {
                Vector2 place = ((new Vector2(x + 0.5f, y + 0.5f) / Pixels) - new Vector2(0.5f)) * Width;
                float shore = ShoreAt(place);
                float reefs = 0.2f + SolidNoise.Soft(new Vector3(place * 1.7f, seed + 9)) + (0.4f * SolidNoise.Soft(new Vector3(place * 5, seed)));
                picture[x, y] =
                    Color32.FromVector(new Vector4(Encode(shore), shore < 0.8f ? ShadowAt(place) : 0, reefs - (0.6f * MathF.Abs(shore - 0.6f)) + 0.15f, 1));
            }
        }

        return picture;
    }

    private float ShadowAt(Vector2 place)
    {
        float shadow = 0;
        foreach ((Mesa mesa, Vector2[] edge) in coasts)
        {
            shadow = MathF.Max(shadow, Blend.Step(0.16f, 0.08f, CliffAt(place - (new Vector2(0.45f, 0.08f) * mesa.Height), mesa, edge)));
        }

        return shadow;
    }

    private MeshData Spread(Color32 sand)
    {
        ShapePen pen = new();
        for (int ring = 0; ring <= Rings; ring++)
        {
            for (int side = 0; side <= Sides; side++)
            {
                Vector2 place = Outline[side % Sides] * ring / Rings;
                pen.Point(new Vector3(place.X, Level, place.Y), Vector3.UnitY, sand.ToVector3());
                pen.Mesh.Uvs.Add(place);
            }
        }

        pen.JoinRows(0, Sides, Rings);
        return GlobeShape.Bent(pen.Done());
    }
}
