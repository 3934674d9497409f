using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// Lays a grid over uneven ground: for each cell of the texture of the mesh beside it, finds the place in the world and the way
/// that the surface faces there. It begins by itself and takes many frames.
/// </summary>
public sealed class GridGenerator : Script
{
    private const int TrianglesPerFrame = 10;

    private readonly Dictionary<GridPos, GridTerrainInfo> infos = [];
    private readonly List<Vector3> normalList = [];

    /// <summary>A cell's side as a share of the texture.</summary>
    public float gridUVStep { get; set; } = 0.01f;

    /// <summary>Null until all triangles are done.</summary>
    [NotAuthored]
    public GridTerrainSavedInfo? Saved { get; private set; }

    /// <summary>Whether a point lies in a triangle.</summary>
    /// <param name="k0">How much the third corner counts there.</param>
    /// <param name="k1">How much the second one does.</param>
    public static bool CalcK(Vector2 t0, Vector2 t1, Vector2 t2, Vector2 point, out float k0, out float k1)
    {
        Vector2 e1 = t1 - t0;
        Vector2 e2 = t2 - t0;
        Vector2 way = point - t0;
        float area = Vector2.Cross(e1, e2);
        (k0, k1) = (Vector2.Cross(e1, way) / area, Vector2.Cross(way, e2) / area);
        return k0 >= 0 && k1 >= 0 && k0 + k1 <= 1;
    }

    protected override void OnCreated() => StartRoutine(Run(SceneObject.GetScript<MeshRenderer>()!.Mesh!.Data));

    private IEnumerator<Wait?> Run(MeshData mesh)
    {
        Engine.Log.Debug($"{mesh.Indices.Count} {mesh.Normals.Count} {mesh.Positions.Count}");
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Sample(mesh, mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            if (i / 3 % TrianglesPerFrame == 0)
            {
                Engine.Log.Debug($"progress = {i * 100 / mesh.Indices.Count}");
                yield return null;
            }
        }

        Saved = new GridTerrainSavedInfo(gridUVStep, normalList, [.. infos.Values]);
    }

    /// <summary>Takes the cells whose middle lies in a triangle, unless an earlier one has them.</summary>
    private void Sample(MeshData mesh, int a, int b, int c)
    {
        Vector2 t0 = mesh.Uvs[a];
        Vector2 t1 = mesh.Uvs[b];
        Vector2 t2 = mesh.Uvs[c];
        GridPos first = CellFrom(Vector2.Min(t0, Vector2.Min(t1, t2)));
        GridPos last = CellFrom(Vector2.Max(t0, Vector2.Max(t1, t2)));
        for (int x = first.x; x <= last.x; x++)
        {
            for (int y = first.y; y <= last.y; y++)
            {
                GridPos cell = new(x, y);
                if (!infos.ContainsKey(cell) && CalcK(t0, t1, t2, new Vector2(x + 0.5f, y + 0.5f) * gridUVStep, out float k0, out float k1))
                {
                    Vector3 normal = Vector3.Round(Transform.DirectionToWorld(Mix(mesh.Normals, k0, k1)) * 100) / 100;
                    infos.Add(cell, new GridTerrainInfo(cell, Transform.PointToWorld(Mix(mesh.Positions, k0, k1)), NumberOf(normal)));
                }
            }
        }

        Vector3 Mix(List<Vector3> values, float k0, float k1) => values[a] + (k0 * (values[c] - values[a])) + (k1 * (values[b] - values[a]));
    }

    /// <summary>The first cell whose middle does not lie before a place of the texture.</summary>
    private GridPos CellFrom(Vector2 uv) => new((int)MathF.Ceiling((uv.X / gridUVStep) - 0.5f), (int)MathF.Ceiling((uv.Y / gridUVStep) - 0.5f));

    private int NumberOf(Vector3 normal)
    {
        if (!normalList.Contains(normal))
        {
            normalList.Add(normal);
        }

        return normalList.IndexOf(normal);
    }
}

/// <summary>A cell of a texture, and where it lies in the world.</summary>
public sealed record GridTerrainInfo(GridPos grid, Vector3 pos, int normalIndex);

/// <summary>A whole ground as cells. Those that face the same way share their normal.</summary>
public sealed record GridTerrainSavedInfo(float gridUVStep, IReadOnlyList<Vector3> normals, IReadOnlyList<GridTerrainInfo> infos);
