using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Takes pictures of models under one soft light, on a clear ground.</summary>
internal static class PortraitStudio
{
    /// <summary>Points to a side of each pixel: edges become smooth.</summary>
    private const int Fineness = 2;

    private static readonly Vector3 TowardsSun = Vector3.Normalize(new Vector3(0.22f, 0.8f, -0.66f));
    private static readonly Vector3 Sun = new(1.6f, 1.46f, 1.22f);
    private static readonly Vector3 Sky = new(0.42f, 0.58f, 0.72f);
    private static readonly Vector3 Ground = new(0.3f, 0.32f, 0.5f);
    private static readonly Vector3 Rim = new(0.45f, 0.85f, 1);
    private static readonly Vector3 TowardsEye = new(0, 0, -1);

    /// <summary>Draws a model that fills the picture up to a margin.</summary>
    /// <param name="view">Turns the model; the camera looks along z.</param>
    /// <param name="margin">Share of the picture that stays free on each side.</param>
    /// <param name="distance">Of the camera, in body lengths: near ones make large heads.</param>
    /// <param name="framing">What to show; by default all of the model.</param>
    /// <returns>Premultiplied by alpha.</returns>
    public static Picture Take(
        SharkClay clay, Picture skin, in SharkStance stance, Quaternion view, int width, int height, float margin = 0.03f,
        float distance = 100, Func<Vector3[], Framing>? framing = null)
    {
        (Vector3[] places, Vector3[] normals) = PosedShark.Bend(clay, stance);
        return Take(clay.Mesh, places, normals, skin, view, width, height, margin, distance, framing);
    }

    /// <summary>Draws a mesh whose places and normals were moved before; both lists are changed.</summary>
    /// <inheritdoc cref="Take(SharkClay, Picture, in SharkStance, Quaternion, int, int, float, float, Func{Vector3[], Framing}?)"/>
    public static Picture Take(
        MeshData mesh, Vector3[] places, Vector3[] normals, Picture skin, Quaternion view, int width, int height, float margin,
        float distance, Func<Vector3[], Framing>? framing)
    {
        for (int i = 0; i < places.Length; i++)
        {
            Vector3 place = Vector3.Transform(places[i], view);
            float near = distance / (distance + place.Z);
            places[i] = new Vector3(place.X * near, place.Y * near, place.Z);
            normals[i] = Vector3.Normalize(Vector3.Transform(normals[i], view));
        }

        return Take(mesh.Indices, places, (framing ?? Framing.Around)(places), width, height, margin, (triangle, shares) =>
        {
            int a = mesh.Indices[triangle];
            int b = mesh.Indices[triangle + 1];
            int c = mesh.Indices[triangle + 2];
            Vector2 paint = (mesh.Uvs[a] * shares.X) + (mesh.Uvs[b] * shares.Y) + (mesh.Uvs[c] * shares.Z);
            Vector3 normal = Vector3.Normalize((normals[a] * shares.X) + (normals[b] * shares.Y) + (normals[c] * shares.Z));
            float openness = (mesh.Light[a].Occlusion * shares.X) + (mesh.Light[b].Occlusion * shares.Y) + (mesh.Light[c].Occlusion * shares.Z);
            Vector3 color = (mesh.Colors[a].ToVector3() * shares.X) + (mesh.Colors[b].ToVector3() * shares.Y) + (mesh.Colors[c].ToVector3() * shares.Z);
            return Light(ReadPaint(skin, paint), color, mesh.Finishes[a], normal, openness);
        });
    }

    /// <summary>Draws triangles whose corners stand as the eye sees them, z leading away.</summary>
    /// <param name="light">The colour of a point: it gets a triangle and the shares of its corners.</param>
    public static Picture Take(
        List<int> triangles, IEnumerable<Vector3> places, Framing frame, int width, int height, float margin, Func<int, Vector3, Vector3> light)
    {
        int wide = width * Fineness;
        int tall = height * Fineness;
        float scale = MathF.Min(wide / frame.Width, tall / frame.Height) * (1 - (2 * margin));
        Vector3[] seen = [.. places.Select(place => new Vector3(
            (wide * 0.5f) + ((place.X - frame.X) * scale), (tall * 0.5f) - ((place.Y - frame.Y) * scale), place.Z))];
        PortraitCanvas canvas = new(wide, tall);
        canvas.Draw(seen, triangles);
        return Shrink(canvas.Shade(seen, triangles, light), width, height);
    }

    /// <summary>The same light as sharks have on their own page, without the water around them.</summary>
    private static Vector3 Light(Vector4 paint, Vector3 color, SurfaceFinish finish, Vector3 normal, float openness)
    {
        Vector3 surface = new Vector3(paint.X, paint.Y, paint.Z) * new Vector3(paint.X, paint.Y, paint.Z) * color * color;
        float glow = MathF.Max(Blend.Step(0.3f, 0.8f, 1 - paint.W), MathF.Min(finish.Glow, 1));
        float upness = (normal.Y * 0.5f) + 0.5f;
        float facing = MathF.Max(0, Vector3.Dot(normal, TowardsEye));
        float edge = 1 - facing;
        Vector3 ambient = Vector3.Lerp(Ground, Sky, Blend.Soft(upness)) + (Sky * (0.3f * facing));
        float sun = Blend.Step(-0.25f, 1, Vector3.Dot(normal, TowardsSun));
        float shine = MathF.Max(0, Vector3.Dot(normal, Vector3.Normalize(TowardsSun + TowardsEye)));
        float wet = (MathF.Pow(shine, 28) * 0.35f) + (MathF.Pow(shine, 180) * 1.2f * finish.Gloss);
        Vector3 seen = (surface * (ambient + (Sun * sun)) * openness) + (Rim * (edge * edge * edge * (0.25f + (0.75f * upness)) * openness))
            + (Sun * (wet * 0.5f * finish.Gloss * openness));
        seen = Vector3.Lerp(seen, surface * 1.6f, glow);
        return Vector3.SquareRoot(Vector3.Max(Vector3.Zero, seen * 1.18f / (Vector3.One + (0.3f * seen))));
    }

    private static Vector4 ReadPaint(Picture skin, Vector2 place)
    {
        float x = Math.Clamp((place.X * skin.Width) - 0.5f, 0, skin.Width - 1.001f);
        float y = Math.Clamp((place.Y * skin.Height) - 0.5f, 0, skin.Height - 1.001f);
        (int column, int row) = ((int)x, (int)y);
        Vector4 upper = Vector4.Lerp(skin[column, row].ToVector4(), skin[column + 1, row].ToVector4(), x - column);
        Vector4 lower = Vector4.Lerp(skin[column, row + 1].ToVector4(), skin[column + 1, row + 1].ToVector4(), x - column);
        return Vector4.Lerp(upper, lower, y - row);
    }

    private static Picture Shrink(Vector4[] pixels, int width, int height)
    {
        Picture picture = new(width, height);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                Vector4 sum = Vector4.Zero;
                for (int point = 0; point < Fineness * Fineness; point++)
                {
                    int row = (y * Fineness) + (point / Fineness);
                    sum += pixels[(row * width * Fineness) + (x * Fineness) + (point % Fineness)];
                }

                picture[x, y] = Color32.FromVector(sum / (Fineness * Fineness));
            }
        }

        return picture;
    }
}

/// <summary>The part of the world that a picture shows.</summary>
/// <param name="X">Its middle.</param>
internal readonly record struct Framing(float X, float Y, float Width, float Height)
{
    public static Framing Around(IEnumerable<Vector3> places)
    {
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (Vector3 place in places)
        {
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
        }

        return new((low.X + high.X) / 2, (low.Y + high.Y) / 2, high.X - low.X, high.Y - low.Y);
    }
}
