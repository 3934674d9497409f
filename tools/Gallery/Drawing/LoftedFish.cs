using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>A shark's body of about 2,000 triangles, nose forward, one unit long, on a spine of nine joints.</summary>
internal static class LoftedFish
{
    public const int JointCount = 9;

    private static readonly float[] Stations = [0, 0.03f, 0.08f, 0.16f, 0.26f, 0.38f, 0.54f, 0.72f, 0.88f, 1];
    private static readonly float[] Top = [0.005f, 0.058f, 0.094f, 0.132f, 0.16f, 0.163f, 0.13f, 0.074f, 0.039f, 0.034f];
    private static readonly float[] Belly = [0.005f, 0.038f, 0.069f, 0.109f, 0.14f, 0.145f, 0.112f, 0.058f, 0.029f, 0.027f];
    private static readonly float[] HalfWidth = [0, 0.064f, 0.099f, 0.13f, 0.145f, 0.142f, 0.107f, 0.058f, 0.028f, 0.018f];

    /// <summary>Where a joint stands along the body.</summary>
    public static float JointAt(int joint) => 0.5f - (joint / (float)(JointCount - 1));

    public static MeshData Build(string back, string flank, string belly)
    {
        ShapeBuilder shapes = new();
        shapes.Sheet(20, 25, BodyPlace, Vector3.Zero, (place, _) => (BodyColor(place, back, flank, belly), new SurfaceFinish(SurfaceKind.Plain, 0.8f)));
        AddFins(shapes, (at, _) => (Mix(flank, back, Math.Clamp(0.4f + (at.Y * 5), 0, 1)), new SurfaceFinish(SurfaceKind.Plain, 0.5f)));
        AddEyes(shapes);
        foreach (Vector3 position in shapes.Mesh.Positions)
        {
            float place = Math.Clamp((0.5f - position.Z) * (JointCount - 1), 0, JointCount - 1.001f);
            shapes.Mesh.Joints.Add(JointWeights.Between((int)place, (int)place + 1, place - (int)place));
        }

        return shapes.Mesh;
    }

    private static Vector3 BodyPlace(float u, float v)
    {
        // Stations lie denser at the nose: so it becomes round.
        float station = v * v;
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        float height = cos > 0 ? At(Top, station) : At(Belly, station);
        return new Vector3(sin * At(HalfWidth, station), cos * height, 0.5f - station);
    }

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

    private static Color32 BodyColor(Vector3 place, string back, string flank, string belly)
    {
        float wave = 0.012f * MathF.Sin(place.Z * 22);
        if (place.Y + wave < -0.02f)
        {
            return Color32.FromHex(belly);
        }

        float stripes = MathF.Sin((place.Z * 34) + (place.Y * 12) + (3 * MathF.Sin(place.Z * 9)));
        float dark = Math.Clamp((place.Y * 9) + (stripes > 0.55f && place.Y > 0.03f ? 0.6f : 0), 0, 1);
        return Mix(flank, back, dark);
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

    private static void AddEyes(ShapeBuilder shapes)
    {
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 eye = new(side * 0.085f, 0.045f, 0.4f);
            AddBall(shapes, eye, 0.026f, "f2c230");
            AddBall(shapes, eye + new Vector3(side * 0.013f, 0.002f, 0.004f), 0.017f, "0a1020");
            AddBall(shapes, eye + new Vector3(side * 0.026f, 0.01f, 0.008f), 0.006f, "ffffff");
        }
    }

    private static void AddBall(ShapeBuilder shapes, Vector3 place, float radius, string color)
    {
        shapes.Placement = Matrix4x4.CreateTranslation(place);
        shapes.Color = Color32.FromHex(color);
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 1);
        shapes.Ball(radius, 5);
        shapes.Placement = Matrix4x4.Identity;
    }

    private static Color32 Mix(string from, string to, float share) =>
        Color32.FromVector(Vector3.Lerp(Color32.FromHex(from).ToVector3(), Color32.FromHex(to).ToVector3(), share));
}
