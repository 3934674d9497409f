/*
 * Builds squares as grids of vertices that share one normal, and boxes out of six such squares, so
 * that tests can work out counts and places by hand.
 */
using System.Numerics;

namespace Vantor.Tests;

/// <summary>The few shapes that drawing is tested with.</summary>
internal static class Shapes
{
    /// <summary>A square around the origin that looks along <paramref name="normal"/>, split into smaller ones.</summary>
    public static MeshData Square(float side, Vector3 normal, int parts = 1)
    {
        // The second axis must not be parallel to the normal, or the cross product would be zero
        // and could not be normalised; normals near Y therefore take Z.
        Vector3 across = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.5f ? Vector3.UnitZ : Vector3.UnitY));
        Vector3 up = Vector3.Cross(normal, across);
        MeshData mesh = new();
        for (int row = 0; row <= parts; row++)
        {
            for (int column = 0; column <= parts; column++)
            {
                mesh.Positions.Add(((across * ((column / (float)parts) - 0.5f)) + (up * ((row / (float)parts) - 0.5f))) * side);
                mesh.Normals.Add(normal);
            }
        }

        for (int row = 0; row < parts; row++)
        {
            for (int column = 0; column < parts; column++)
            {
                // A row holds parts + 1 vertices. With 2 parts, row 1 and column 0 give corner 3
                // and the triangles 3, 4, 6 and 4, 7, 6.
                int corner = (row * (parts + 1)) + column;
                mesh.Indices.AddRange([corner, corner + 1, corner + parts + 1, corner + 1, corner + parts + 2, corner + parts + 1]);
            }
        }

        // Needs the finished normals and indices, so it comes last.
        MeshOrder.TurnFrontsToNormals(mesh);
        return mesh;
    }

    /// <summary>
    /// Sides share no vertices, so each keeps its own normal: 24 vertices and 12 triangles.
    /// </summary>
    public static MeshData Box(float side)
    {
        MeshData box = new();
        foreach (Vector3 normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            box.Append(Square(side, normal), Matrix4x4.CreateTranslation(normal * side / 2));
        }

        return box;
    }
}
