/*
 * Makes a shark from formulas: a body sheet, fins, eyes, and the joint weights to bend them. Build
 * takes places from BodyPlace and colours from BodyColor; PaintSkin runs the same two functions
 * for each pixel, so that the picture fits the body's texture coordinates. Both read the profile
 * tables through At. The body runs from z = 0.5 at the nose to -0.5, and the tail fin reaches
 * beyond that.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>A shark's body of about 2,000 triangles, nose forward, one unit long, on a spine of nine joints.</summary>
internal static class LoftedFish
{
    public const int JointCount = 9;

    /// <summary>The lower part of a painted skin is the body; what lies above stays white for fins and eyes.</summary>
    private const float BodyShare = 0.95f;

    /// <summary>
    /// The four tables belong together by index and need equal lengths, with Stations rising from 0
    /// to 1. Entry 4 says that at 0.26 of the length the top is 0.16 up, the belly 0.14 down and
    /// half the width 0.145.
    /// </summary>
    private static readonly float[] Stations = [0, 0.03f, 0.08f, 0.16f, 0.26f, 0.38f, 0.54f, 0.72f, 0.88f, 1];
    private static readonly float[] Top = [0.005f, 0.058f, 0.094f, 0.132f, 0.16f, 0.163f, 0.13f, 0.074f, 0.039f, 0.034f];
    private static readonly float[] Belly = [0.005f, 0.038f, 0.069f, 0.109f, 0.14f, 0.145f, 0.112f, 0.058f, 0.029f, 0.027f];
    private static readonly float[] HalfWidth = [0, 0.064f, 0.099f, 0.13f, 0.145f, 0.142f, 0.107f, 0.058f, 0.028f, 0.018f];

    /// <summary>Where a joint stands along the body.</summary>
    public static float JointAt(int joint) => 0.5f - (joint / (float)(JointCount - 1));

    /// <param name="detail">1 gives 2,000 triangles, 3 is fine enough for a close look.</param>
    public static MeshData Build(string back, string flank, string belly, int detail = 1, bool painted = false)
    {
        ShapeBuilder shapes = new();
        shapes.UvPlace = place => new Vector2(place.X, place.Y * BodyShare);
        shapes.Sheet(
            20 * detail, 25 * detail, BodyPlace, Vector3.Zero,
            (place, _) => (painted ? Color32.White : BodyColor(place, back, flank, belly), new SurfaceFinish(SurfaceKind.Plain, 0.8f)));
        // From here on, shapes get one point in the white strip, at 0.975 of the picture's height,
        // so that a painted skin leaves the colours of fins and eyes alone.
        shapes.UvPlace = _ => new Vector2(0.5f, (1 + BodyShare) / 2);
        AddFins(shapes, (at, _) => (Mix(flank, back, Math.Clamp(0.4f + (at.Y * 5), 0, 1)), new SurfaceFinish(SurfaceKind.Plain, 0.5f)));
        AddEyes(shapes, 5 * detail);
        foreach (Vector3 position in shapes.Mesh.Positions)
        {
            // Splits a point between the two joints around it: z = 0.2 gives 2.4, so joints 2 and
            // 3 with a share of 0.4. The limit of 7.999 keeps the second joint at 8, the last one,
            // even for the tail fin, which ends at -0.69.
            float place = Math.Clamp((0.5f - position.Z) * (JointCount - 1), 0, JointCount - 1.001f);
            shapes.Mesh.Joints.Add(JointWeights.Between((int)place, (int)place + 1, place - (int)place));
        }

        return shapes.Mesh;
    }

    /// <summary>Paints the colours of the body, finer than its triangles could show them.</summary>
    public static Picture PaintSkin(string back, string flank, string belly)
    {
        Picture skin = new(512, 1024);
        Array.Fill(skin.Pixels, Color32.White);
        // Paints 983 of 1024 rows, about ten more than the body's share, and repeats the tail's
        // end there, so that blending at the edge meets no white.
        Parallel.For(0, (int)(skin.Height * (BodyShare + 0.01f)), y =>
        {
            for (int x = 0; x < skin.Width; x++)
            {
                skin[x, y] = BodyColor(BodyPlace((x + 0.5f) / skin.Width, MathF.Min((y + 0.5f) / skin.Height / BodyShare, 1)), back, flank, belly);
            }
        });
        return skin;
    }

    /// <summary>
    /// u goes around from the back (0) to the belly (0.5) and up again; v runs from nose to tail
    /// and is squared, so v = 0.1 lies at 0.01 of the length.
    /// </summary>
    private static Vector3 BodyPlace(float u, float v)
    {
        // Stations lie denser at the nose: so it becomes round.
        float station = v * v;
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        float height = cos > 0 ? At(Top, station) : At(Belly, station);
        return new Vector3(sin * At(HalfWidth, station), cos * height, 0.5f - station);
    }

    /// <summary>
    /// Interpolates over square roots, because station is a square, and so the profile changes
    /// evenly with v. Station 0.04 has the root 0.2, which is 0.24 of the way from 0.173 to 0.283,
    /// and Top gives 0.067. The loop stops at the last pair, so i + 1 stays inside the tables.
    /// </summary>
    private static float At(float[] profile, float station)
    {
        float root = MathF.Sqrt(station);
        int i = 0;
        while (i < Stations.Length - 2 && station > Stations[i + 1])
        {
            i++;
        }

        float from = MathF.Sqrt(Stations[i]);
        return float.Lerp(profile[i], profile[i + 1], Math.Clamp((root - from) / (MathF.Sqrt(Stations[i + 1]) - from), 0, 1));
    }

    /// <summary>
    /// The belly's colour ends at a wavy line around y = -0.02. Above it the flank turns into the
    /// back's colour, fully from y = 1/7 on; stripes darken it further, but fade out between y =
    /// 0.04 and 0.02.
    /// </summary>
    private static Color32 BodyColor(Vector3 place, string back, string flank, string belly)
    {
        float wave = 0.012f * MathF.Sin(place.Z * 22);
        float stripes = MathF.Sin((place.Z * 34) + (place.Y * 12) + (3 * MathF.Sin(place.Z * 9)));
        float stripe = Math.Clamp((stripes - 0.5f) * 8, 0, 1) * Math.Clamp((place.Y - 0.02f) * 50, 0, 1);
        float dark = Math.Clamp((place.Y * 7) + (stripe * 0.7f), 0, 1);
        float aboveLine = Math.Clamp(((place.Y + wave + 0.02f) * 90) + 0.5f, 0, 1);
        return Color32.FromVector(Vector3.Lerp(Color32.FromHex(belly).ToVector3(), Mix(flank, back, dark).ToVector3(), aboveLine));
    }

    private static void AddFins(ShapeBuilder shapes, Paint paint)
    {
        shapes.Foil((new(0, 0.1f, 0.18f), new(0, 0.1f, 0.01f)), (new(0, 0.33f, 0), new(0, 0.32f, -0.03f)), 0.012f, paint);
        shapes.Foil((new(0, 0, -0.46f), new(0, 0, -0.54f)), (new(0, 0.27f, -0.66f), new(0, 0.26f, -0.69f)), 0.01f, paint);
        shapes.Foil((new(0, 0, -0.46f), new(0, 0, -0.54f)), (new(0, -0.17f, -0.6f), new(0, -0.16f, -0.63f)), 0.01f, paint);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            shapes.Foil(
                (new(side * 0.09f, -0.06f, 0.24f), new(side * 0.09f, -0.06f, 0.08f)),
                (new(side * 0.33f, -0.23f, 0.02f), new(side * 0.32f, -0.23f, -0.02f)), 0.012f, paint);
        }
    }

    private static void AddEyes(ShapeBuilder shapes, int sides)
    {
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Each smaller ball is pushed outwards until it shows: sideways the three reach 0.026,
            // 0.030 and 0.032 from this point.
            Vector3 eye = new(side * 0.085f, 0.045f, 0.4f);
            AddBall(shapes, eye, 0.026f, "f2c230", sides);
            AddBall(shapes, eye + new Vector3(side * 0.013f, 0.002f, 0.004f), 0.017f, "0a1020", sides);
            AddBall(shapes, eye + new Vector3(side * 0.026f, 0.01f, 0.008f), 0.006f, "ffffff", sides);
        }
    }

    private static void AddBall(ShapeBuilder shapes, Vector3 place, float radius, string color, int sides)
    {
        shapes.Placement = Matrix4x4.CreateTranslation(place);
        shapes.Color = Color32.FromHex(color);
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 1);
        shapes.Ball(radius, sides);
        // Without this, the next shape would be moved to the eye as well.
        shapes.Placement = Matrix4x4.Identity;
    }

    private static Color32 Mix(string from, string to, float share) =>
        Color32.FromVector(Vector3.Lerp(Color32.FromHex(from).ToVector3(), Color32.FromHex(to).ToVector3(), share));
}
