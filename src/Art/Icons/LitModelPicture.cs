/*
 * Turns a mesh with baked light into an icon. Recipe only wraps the builder: each Take builds the
 * mesh, frames it by its positions and has the studio shade it through Light, which blends the
 * three corners of a triangle. The ink line goes around the finished picture last.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Icons;

/// <summary>Icons that are taken of models with baked light, on the thread that asks.</summary>
internal static class LitModelPicture
{
    private const float Size = 150;
    private const float Margin = 6;
    private const float Ink = 2.2f;

    private static readonly Vector3 Sun = new(1.3f, 1.16f, 0.92f);
    private static readonly Vector3 Sky = new(0.42f, 0.56f, 0.7f);
    private static readonly Vector3 Ground = new(0.26f, 0.24f, 0.45f);
    private static readonly Vector3 TowardsSun = Vector3.Normalize(new Vector3(-0.5f, 0.75f, -0.62f));

    /// <param name="build">Draws the model as the eye sees it, z leading away, when the icon is first shown.</param>
    public static IconRecipe Recipe(Func<MeshData> build) => new(static _ => { }, Size, Size, Margin)
    {
        Take = (width, height) =>
        {
            float unit = width / (Size + (2 * Margin));
            MeshData mesh = build();
            Picture picture = PortraitStudio.Take(
                mesh.Indices, mesh.Positions, Framing.Around(mesh.Positions), width, height, (Margin - 2) * unit / width,
                (triangle, shares) => Light(mesh, triangle, shares));
            return InkLine.Around(picture, Ink * unit);
        },
    };

    /// <summary>
    /// The triangle is given as the place of its first corner in Indices, and the shares weigh its
    /// three corners.
    /// </summary>
    private static Vector3 Light(MeshData mesh, int triangle, Vector3 shares)
    {
        Vector3 Mix(Func<int, Vector3> of) =>
            (of(mesh.Indices[triangle]) * shares.X) + (of(mesh.Indices[triangle + 1]) * shares.Y) + (of(mesh.Indices[triangle + 2]) * shares.Z);

        Vector3 color = Mix(corner => mesh.Colors[corner].ToVector3());
        // Squaring brings the colour to roughly linear light, which the square root at the end
        // turns back.
        Vector3 surface = color * color;
        Vector3 normal = Vector3.Normalize(Mix(corner => mesh.Normals[corner]));
        Vector3 share = Mix(corner => new Vector3(mesh.Light[corner].Occlusion, mesh.Light[corner].Sun, mesh.Finishes[corner].Glow));
        // Faces turned to the eye have a negative z and get more sky: a normal of (0, 0, -1) comes
        // to 0.95 instead of 0.5.
        Vector3 ambient = Vector3.Lerp(Ground, Sky, (normal.Y * 0.5f) + 0.5f + (0.45f * MathF.Max(0, -normal.Z)));
        float sun = Math.Clamp((Vector3.Dot(normal, TowardsSun) * 0.87f) + 0.13f, 0, 1) * share.Y;
        Vector3 seen = surface * ((ambient * share.X) + (Sun * sun) + (Mix(corner => mesh.Light[corner].Lamps) * 0.45f));
        seen = Vector3.Lerp(seen, surface * 1.9f, MathF.Min(share.Z, 1));
        // The divisor grows with the light and so holds back bright spots: 1 becomes about 0.91
        // before the root.
        return Vector3.SquareRoot(Vector3.Max(Vector3.Zero, seen * 1.18f / (Vector3.One + (0.3f * seen))));
    }
}
