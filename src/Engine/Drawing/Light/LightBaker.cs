using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>A lamp whose light is baked into the vertices around it.</summary>
/// <param name="Color">Linear; may exceed 1.</param>
/// <param name="Reach">Distance at which its light has clearly faded; beyond about three times that it ends.</param>
public readonly record struct BakedLamp(Vector3 Position, Vector3 Color, float Reach);

/// <summary>
/// Works out how much open water, sun and lamp light every vertex of a scene receives. Runs on all cores; the same scene
/// gives the same light each time.
/// </summary>
/// <param name="bounds">What lies outside neither blocks light nor is in danger: it is lit as if in the open.</param>
/// <param name="towardsSun">Points from the scene to the sun.</param>
/// <param name="cellSize">Detail of the shadows, in world units.</param>
public sealed class LightBaker(Bounds bounds, Vector3 towardsSun, float cellSize = 0.17f)
{
    private const float SwayThatCastsNoShadow = 0.01f;
    private const float GlowThatCastsNoShadow = 0.6f;
    private const float SunReach = 13;
    private const float HalfLitFromBehind = 0.28f;
    private const float LightThroughWalls = 0.12f;

    private static readonly Vector3[] OcclusionRays = SpreadOverSphere(40);

    private readonly VoxelGrid grid = new(bounds, cellSize);
    private readonly Vector3[] sunRays = SpreadAround(Vector3.Normalize(towardsSun), 0.13f);

    /// <summary>How far something may stand and still darken a crease.</summary>
    public float OcclusionReach { get; init; } = 2.6f;

    public List<BakedLamp> Lamps { get; } = [];

    /// <summary>Lets a mesh block light. Plants that sway and things that shine block none.</summary>
    public void AddCaster(MeshData mesh) => Parallel.For(0, Audience.IsAbsent ? 0 : mesh.TriangleCount, PatientThreads.Shared, triangle =>
    {
        int a = mesh.Indices[triangle * 3];
        if (mesh.Finishes.Count > 0 && mesh.Finishes[a] is { Sway: > SwayThatCastsNoShadow } or { Glow: > GlowThatCastsNoShadow })
        {
            return;
        }

        grid.Fill(mesh.Positions[a], mesh.Positions[mesh.Indices[(triangle * 3) + 1]], mesh.Positions[mesh.Indices[(triangle * 3) + 2]]);
    });

    /// <summary>Fills <see cref="MeshData.Light"/> after all casters and lamps are known.</summary>
    public void Bake(MeshData mesh)
    {
        BakedLight[] light = new BakedLight[mesh.Positions.Count];
        Parallel.For(0, Audience.IsAbsent ? 0 : light.Length, PatientThreads.Shared, i => light[i] = LightAt(mesh.Positions[i], mesh.Normals[i]));
        mesh.Light.Clear();
        mesh.Light.AddRange(light);
        mesh.TrimExcess();
    }

    /// <summary>Bakes one mesh that stands alone.</summary>
    public static void BakeAlone(MeshData mesh, Vector3 towardsSun, IEnumerable<BakedLamp> lamps, float cellSize = 0.17f)
    {
        LightBaker baker = new(mesh.ComputeBounds().Grown(cellSize * 2), towardsSun, cellSize);
        baker.Lamps.AddRange(lamps);
        baker.AddCaster(mesh);
        baker.Bake(mesh);
    }

    private BakedLight LightAt(Vector3 position, Vector3 normal)
    {
        Vector3 start = position + (normal * (cellSize * 1.9f));
        float openness = OpennessAt(start, normal);
        return new BakedLight(float.Lerp(0.1f, 1, openness), SunAt(start), LampsAt(position, start, normal) * float.Lerp(0.5f, 1, openness));
    }

    private float OpennessAt(Vector3 start, Vector3 normal)
    {
        float weights = 0;
        float open = 0;
        foreach (Vector3 ray in OcclusionRays)
        {
            float weight = Vector3.Dot(ray, normal);
            if (weight < 0.08f)
            {
                continue;
            }

            weight *= 0.65f + (0.35f * ray.Y);
            weights += weight;
            open += weight * MathF.Pow(grid.March(start, ray, OcclusionReach, cellSize) / OcclusionReach, 0.8f);
        }

        return weights > 0 ? Math.Clamp(open / weights * 1.12f, 0, 1) : 1;
    }

    private float SunAt(Vector3 start)
    {
        float sum = 0;
        foreach (Vector3 ray in sunRays)
        {
            float way = grid.March(start + (ray * (cellSize * 0.3f)), ray, SunReach, cellSize * 1.2f);
            sum += way >= SunReach ? 1 : Math.Clamp((way - 2.5f) / 14, 0, 1);
        }

        return sum / sunRays.Length;
    }

    private Vector3 LampsAt(Vector3 position, Vector3 start, Vector3 normal)
    {
        Vector3 sum = Vector3.Zero;
        foreach (ref readonly BakedLamp lamp in CollectionsMarshal.AsSpan(Lamps))
        {
            Vector3 towards = lamp.Position - position;
            float distance = towards.Length();
            float end = lamp.Reach * 3.2f;
            if (distance > end || distance < 1e-4f)
            {
                continue;
            }

            towards /= distance;
            float facing = (Vector3.Dot(normal, towards) * (1 - HalfLitFromBehind)) + HalfLitFromBehind;
            if (facing <= 0)
            {
                continue;
            }

            float reachSquared = lamp.Reach * lamp.Reach;
            float strength = reachSquared / ((reachSquared * 0.18f) + (distance * distance * 1.7f));
            strength *= Blend.Step(end, lamp.Reach * 1.3f, distance) * 0.62f;

            // A lamp usually hangs inside its own glass or frame: what stands close to it does not count.
            float clearWay = distance - (cellSize * 4.5f);
            bool blocked = distance > cellSize * 5 && grid.March(start + (towards * cellSize), towards, clearWay, cellSize) < clearWay;
            sum += lamp.Color * (facing * strength * (blocked ? LightThroughWalls : 1));
        }

        return sum;
    }

    private static Vector3[] SpreadOverSphere(int count)
    {
        const float goldenAngle = 2.399963f;
        Vector3[] rays = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            float y = 1 - (2 * (i + 0.5f) / count);
            float radius = MathF.Sqrt(1 - (y * y));
            (float sin, float cos) = MathF.SinCos(i * goldenAngle);
            rays[i] = new Vector3(radius * cos, y, radius * sin);
        }

        return rays;
    }

    /// <summary>The direction itself and six around it: the edge of a shadow becomes soft.</summary>
    private static Vector3[] SpreadAround(Vector3 direction, float radius)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY));
        Vector3 up = Vector3.Cross(direction, side);
        Vector3[] rays = new Vector3[7];
        rays[6] = direction;
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            rays[i] = Vector3.Normalize(direction + (((side * cos) + (up * sin)) * radius));
        }

        return rays;
    }
}
