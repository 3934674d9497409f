using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>How a point of a solid's surface looks.</summary>
internal delegate (Vector3 Color, SurfaceFinish Finish) SurfacePaint(Vector3 place, Vector3 normal);

/// <summary>
/// Makes triangles of a body that is given as a distance field. Its points lie on one lattice for all calls of the same cell
/// size, so neighbouring pieces of a large body fit without a seam.
/// </summary>
/// <param name="field">Negative inside; may be called from many threads.</param>
internal sealed class SolidMesher(Func<Vector3, float> field, float cell)
{
    // Corner c of a cell lies at (c & 1, c >> 1 & 1, c >> 2); an edge joins two corners that differ in one bit.
    private static readonly (int From, int To)[] Edges =
        [.. from corner in Enumerable.Range(0, 8) from axis in Enumerable.Range(0, 3) where (corner & (1 << axis)) == 0 select (corner, corner | (1 << axis))];

    /// <summary>The part of the surface within a box, which is widened to whole cells.</summary>
    public MeshData Mesh(Bounds box, SurfacePaint paint)
    {
        (int x, int y, int z) first = Lattice(box.Min, MathF.Round);
        (int x, int y, int z) last = Lattice(box.Max, MathF.Round);

        // One more layer on the lower sides: the quads on the border need their neighbours' points.
        (int x, int y, int z) origin = (first.x - 1, first.y - 1, first.z - 1);
        int width = last.x - origin.x + 1;
        int height = last.y - origin.y + 1;
        int depth = last.z - origin.z + 1;
        float[] distances = Sample(origin, width, height, depth);

        int[] points = new int[distances.Length];
        Array.Fill(points, -1);
        List<Vector3> places = [];
        for (int k = 0; k < depth - 1; k++)
        {
            for (int j = 0; j < height - 1; j++)
            {
                for (int i = 0; i < width - 1; i++)
                {
                    if (CrossingIn(distances, i, j, k, width, height) is { } inside)
                    {
                        points[Index(i, j, k)] = places.Count;
                        places.Add((new Vector3(origin.x + i, origin.y + j, origin.z + k) + inside) * cell);
                    }
                }
            }
        }

        MeshData mesh = Paint(places, paint);
        for (int k = 1; k < depth - 1; k++)
        {
            for (int j = 1; j < height - 1; j++)
            {
                for (int i = 1; i < width - 1; i++)
                {
                    bool solid = distances[Index(i, j, k)] < 0;

                    // The corners run around the way from solid to water, so that fronts lie in the water.
                    AddQuad(solid, distances[Index(i + 1, j, k)], (i, j - 1, k - 1), (i, j, k - 1), (i, j, k), (i, j - 1, k));
                    AddQuad(solid, distances[Index(i, j + 1, k)], (i - 1, j, k - 1), (i - 1, j, k), (i, j, k), (i, j, k - 1));
                    AddQuad(solid, distances[Index(i, j, k + 1)], (i - 1, j - 1, k), (i, j - 1, k), (i, j, k), (i - 1, j, k));
                }
            }
        }

        return mesh;

        int Index(int i, int j, int k) => (((k * height) + j) * width) + i;

        void AddQuad(bool solid, float beyond, (int, int, int) a, (int, int, int) b, (int, int, int) c, (int, int, int) d)
        {
            if (solid == beyond < 0)
            {
                return;
            }

            (int p, int q, int r, int s) = solid ? (Point(a), Point(b), Point(c), Point(d)) : (Point(a), Point(d), Point(c), Point(b));
            if (p < 0 || q < 0 || r < 0 || s < 0)
            {
                return;
            }

            // The shorter diagonal follows the surface better.
            bool first = Vector3.DistanceSquared(places[p], places[r]) < Vector3.DistanceSquared(places[q], places[s]);
            mesh.Indices.AddRange(first ? [p, q, r, p, r, s] : [q, r, s, q, s, p]);
        }

        int Point((int I, int J, int K) at) => points[Index(at.I, at.J, at.K)];
    }

    private (int X, int Y, int Z) Lattice(Vector3 place, Func<float, float> round) =>
        ((int)round(place.X / cell), (int)round(place.Y / cell), (int)round(place.Z / cell));

    /// <summary>Asks only every fourth point at first: far from the surface its answer holds for the points around it.</summary>
    private float[] Sample((int x, int y, int z) origin, int width, int height, int depth)
    {
        const int block = 4;
        float clear = block * cell * 1.9f;
        float[] distances = new float[width * height * depth];
        int blocksAcross = (width + block - 1) / block;
        int blocksUp = (height + block - 1) / block;
        int blocksDeep = (depth + block - 1) / block;
        Parallel.For(0, blocksAcross * blocksUp * blocksDeep, PatientThreads.Shared, number =>
        {
            int i0 = number % blocksAcross * block;
            int j0 = number / blocksAcross % blocksUp * block;
            int k0 = number / (blocksAcross * blocksUp) * block;
            float middle = field(At(i0 + (block / 2), j0 + (block / 2), k0 + (block / 2)));
            for (int k = k0; k < Math.Min(k0 + block, depth); k++)
            {
                for (int j = j0; j < Math.Min(j0 + block, height); j++)
                {
                    for (int i = i0; i < Math.Min(i0 + block, width); i++)
                    {
                        distances[(((k * height) + j) * width) + i] = MathF.Abs(middle) > clear ? middle : field(At(i, j, k));
                    }
                }
            }
        });
        return distances;

        Vector3 At(int i, int j, int k) => new Vector3(origin.x + i, origin.y + j, origin.z + k) * cell;
    }

    /// <summary>The middle of the places where the surface cuts the cell's edges, or null when it does not pass.</summary>
    private static Vector3? CrossingIn(float[] distances, int i, int j, int k, int width, int height)
    {
        Span<float> corners = stackalloc float[8];
        int solid = 0;
        for (int c = 0; c < 8; c++)
        {
            corners[c] = distances[((((k + (c >> 2)) * height) + j + ((c >> 1) & 1)) * width) + i + (c & 1)];
            solid += corners[c] < 0 ? 1 : 0;
        }

        if (solid is 0 or 8)
        {
            return null;
        }

        Vector3 sum = Vector3.Zero;
        int cuts = 0;
        foreach ((int from, int to) in Edges)
        {
            if (corners[from] < 0 != corners[to] < 0)
            {
                sum += Vector3.Lerp(Corner(from), Corner(to), corners[from] / (corners[from] - corners[to]));
                cuts++;
            }
        }

        return sum / cuts;

        static Vector3 Corner(int c) => new(c & 1, (c >> 1) & 1, c >> 2);
    }

    private MeshData Paint(List<Vector3> places, SurfacePaint paint)
    {
        var painted = new (Vector3 Normal, Color32 Color, SurfaceFinish Finish)[places.Count];
        Parallel.For(0, painted.Length, PatientThreads.Shared, i =>
        {
            Vector3 normal = NormalAt(places[i]);
            (Vector3 color, SurfaceFinish finish) = paint(places[i], normal);
            painted[i] = (normal, Color32.FromVector(color), finish);
        });
        MeshData mesh = new();
        mesh.Positions.AddRange(places);
        mesh.Normals.AddRange(painted.Select(point => point.Normal));
        mesh.Colors.AddRange(painted.Select(point => point.Color));
        mesh.Finishes.AddRange(painted.Select(point => point.Finish));
        return mesh;
    }

    private Vector3 NormalAt(Vector3 place)
    {
        float step = cell * 0.5f;
        Vector3 slope = new(
            field(place + new Vector3(step, 0, 0)) - field(place - new Vector3(step, 0, 0)),
            field(place + new Vector3(0, step, 0)) - field(place - new Vector3(0, step, 0)),
            field(place + new Vector3(0, 0, step)) - field(place - new Vector3(0, 0, step)));
        return slope.LengthSquared() > 0 ? Vector3.Normalize(slope) : Vector3.UnitY;
    }
}
