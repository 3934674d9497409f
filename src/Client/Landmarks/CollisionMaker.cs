using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>For developers who lay out the reef: gives a renderer a flat square to place and measure with.</summary>
public sealed class CollisionMaker : Script
{
    private const float Size = 10;

    public MeshRenderer meshFilter { get; set; } = null!;

    protected override void OnStart()
    {
        MeshData mesh = new();
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(0, 1), new(1, 1), new(1, 0)])
        {
            mesh.Positions.Add(new Vector3(corner * Size, 0));
            mesh.Normals.Add(-Vector3.UnitZ);
            mesh.Uvs.Add(corner);
        }

        mesh.Indices.AddRange([0, 1, 2, 0, 2, 3]);
        meshFilter.Mesh = new Mesh(mesh);
    }
}
