using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Icons;

/// <summary>Icons that are taken of models with baked light, on the thread that asks.</summary>
internal static class LitModelPicture
{
    private const int Fineness = 2;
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
            return InkLine.Around(Take(build(), width, height, (Margin - 2) * unit), Ink * unit);
        },
    };

    private static Picture Take(MeshData mesh, int width, int height, float margin)
    {
        (int wide, int tall) = (width * Fineness, height * Fineness);
        Bounds bounds = mesh.ComputeBounds();
        (Vector3 size, Vector3 middle) = (bounds.Size, bounds.Center);
        float scale = MathF.Min((wide - (2 * margin * Fineness)) / size.X, (tall - (2 * margin * Fineness)) / size.Y);
        Vector3[] seen = [.. mesh.Positions.Select(place => new Vector3(
            (wide / 2f) + ((place.X - middle.X) * scale), (tall / 2f) - ((place.Y - middle.Y) * scale), place.Z))];
        PortraitCanvas canvas = new(wide, tall);
        canvas.Draw(seen, mesh.Indices);
        return Shrink(canvas.Shade(seen, mesh.Indices, (triangle, shares) => Light(mesh, triangle, shares)), width, height);
    }

    private static Vector3 Light(MeshData mesh, int triangle, Vector3 shares)
    {
        Vector3 Mix(Func<int, Vector3> of) =>
            (of(mesh.Indices[triangle]) * shares.X) + (of(mesh.Indices[triangle + 1]) * shares.Y) + (of(mesh.Indices[triangle + 2]) * shares.Z);

        Vector3 color = Mix(corner => mesh.Colors[corner].ToVector3());
        Vector3 surface = color * color;
        Vector3 normal = Vector3.Normalize(Mix(corner => mesh.Normals[corner]));
        Vector3 share = Mix(corner => new Vector3(mesh.Light[corner].Occlusion, mesh.Light[corner].Sun, mesh.Finishes[corner].Glow));
        Vector3 ambient = Vector3.Lerp(Ground, Sky, (normal.Y * 0.5f) + 0.5f + (0.45f * MathF.Max(0, -normal.Z)));
        float sun = Math.Clamp((Vector3.Dot(normal, TowardsSun) * 0.87f) + 0.13f, 0, 1) * share.Y;
        Vector3 seen = surface * ((ambient * share.X) + (Sun * sun) + (Mix(corner => mesh.Light[corner].Lamps) * 0.45f));
        seen = Vector3.Lerp(seen, surface * 1.9f, MathF.Min(share.Z, 1));
        return Vector3.SquareRoot(Vector3.Max(Vector3.Zero, seen * 1.18f / (Vector3.One + (0.3f * seen))));
    }

    private static Picture Shrink(Vector4[] pixels, int width, int height)
    {
        Picture picture = new(width, height);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            Vector4 sum = Vector4.Zero;
            for (int point = 0; point < Fineness * Fineness; point++)
            {
                int row = (i / width * Fineness) + (point / Fineness);
                sum += pixels[(row * width * Fineness) + (i % width * Fineness) + (point % Fineness)];
            }

            picture.Pixels[i] = Color32.FromVector(sum / (Fineness * Fineness));
        }

        return picture;
    }
}
