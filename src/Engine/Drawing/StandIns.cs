/*
 * Builds replacements from very little: BoxFor measures the lost mesh's positions and has AddSide
 * append six sides of four corners each, while Checks fills a small square picture. Both return a
 * new object at each call and leave what they were given unchanged.
 */
using System.Numerics;

namespace Vantor;

/// <summary>What shows in place of meshes and pictures that were unloaded while something still used them.</summary>
internal static class StandIns
{
    private const int PictureSize = 16;

    private static readonly Color32 Light = Color32.FromHex("a9b6bd");
    private static readonly Color32 Dark = Color32.FromHex("7f8f99");

    /// <summary>A plain box of the mesh's size, moved by the same joint or on the same round.</summary>
    public static MeshData BoxFor(MeshData lost)
    {
        MeshData box = new();
        Bounds bounds = Bounds.Around(lost.Positions);
        if (bounds.IsEmpty)
        {
            return box;
        }

        ReadOnlySpan<Vector3> axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int side = 0; side < 6; side++)
        {
            // Half the side number picks the axis and its parity the sign; the other two axes
            // follow in turn. Side 3 has the normal -Y, with Z across and X along.
            Vector3 normal = axes[side / 2] * (side % 2 == 0 ? 1 : -1);
            AddSide(box, bounds, normal, axes[((side / 2) + 1) % 3], axes[((side / 2) + 2) % 3]);
        }

        // Corners run the same way round for both signs of an axis, so on one side of each pair
        // the triangles face against their normal until this call.
        MeshOrder.TurnFrontsToNormals(box);
        // The first vertex speaks for the whole mesh: its entry is repeated for all 24 corners, so
        // the sides must be in already. An empty list stays empty.
        box.Joints.AddRange(lost.Joints.Take(1).SelectMany(joint => Enumerable.Repeat(joint, box.Positions.Count)));
        box.Rounds.AddRange(lost.Rounds.Take(1).SelectMany(round => Enumerable.Repeat(round, box.Positions.Count)));
        return box;
    }

    /// <summary>Grey checks.</summary>
    public static Picture Checks()
    {
        Picture picture = new(PictureSize, PictureSize);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            // Equal answers give light: pixel 0 is light, pixel 8 dark, and pixel 136, at column 8
            // of row 8, light again.
            bool isLight = (i % PictureSize < PictureSize / 2) == (i / PictureSize < PictureSize / 2);
            picture.Pixels[i] = isLight ? Light : Dark;
        }

        return picture;
    }

    private static void AddSide(MeshData box, Bounds bounds, Vector3 normal, Vector3 across, Vector3 along)
    {
        int first = box.Positions.Count;
        ReadOnlySpan<Vector2> corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
        foreach (Vector2 corner in corners)
        {
            box.Positions.Add(bounds.Center + (bounds.Size / 2 * (normal + (across * corner.X) + (along * corner.Y))));
            box.Normals.Add(normal);
            box.Uvs.Add((corner + Vector2.One) / 2);
            box.Colors.Add(Light);
        }

        box.Indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }
}
