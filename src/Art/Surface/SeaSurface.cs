using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What lies above the village: a sea with waves, an island with palms, and clouds. World units, the surface at height 0.</summary>
public static class SeaSurface
{
    private const float HalfWidth = 900;
    private const float Near = 260;
    private const float Far = -1500;

    private static readonly Vector3 Shallow = Tone.Hex("3fc6cf");
    private static readonly Vector3 Deep = Tone.Hex("1c7fc0");
    private static readonly Vector3 Foam = Tone.Hex("e8fbff");
    private static readonly Lazy<MeshData> Known = new(Draw);

    /// <summary>All of it as one mesh; drawn when first asked for, on any thread.</summary>
    public static MeshData Mesh => Known.Value;

    private static MeshData Draw()
    {
        ShapePen pen = new(41);
        DrawSea(pen);
        using (pen.At(62, -3, -420, size: 1.25f))
        {
            DrawIsland(pen);
        }

        using (pen.At(-330, -8, -900, turnY: 1.2f, size: 2.1f))
        {
            DrawIsland(pen);
        }

        DrawClouds(pen);
        MeshData mesh = new();
        mesh.Append(pen.Done(), Matrix4x4.CreateScale(1, 1, -1));
        return mesh;
    }

    private static void DrawSea(ShapePen pen)
    {
        using (pen.With(gloss: 0.85f, sway: 0.7f, kind: SurfaceKind.Coral))
        {
            // Rows stand closer together near the viewer.
            pen.Sheet(70, 130, (u, v) => At(u, v), (u, v) =>
            {
                Vector3 place = At(u, v);
                float nearIsland = Tone.Step(150, 40, Vector2.Distance(new(place.X, place.Z), new(62, -420)));
                Vector3 water = Tone.Mix(Tone.Mix(Deep, Shallow, 0.4f + (place.Y * 0.28f)), Shallow, nearIsland);
                return Tone.Mix(water, Foam, Tone.Step(1.55f, 2.3f, place.Y) * 0.8f);
            });
        }

        static Vector3 At(float u, float v)
        {
            float z = Near + ((Far - Near) * v * v);
            float x = ((u * 2) - 1) * HalfWidth * (0.35f + (0.65f * v));
            float wave = MathF.Sin((x * 0.055f) + (z * 0.09f)) + (0.7f * MathF.Sin((x * 0.13f) - (z * 0.17f) + 1))
                + (0.5f * MathF.Sin((x * 0.31f) + (z * 0.23f) + 2));
            return new Vector3(x, wave, z);
        }
    }

    private static void DrawIsland(ShapePen pen)
    {
        using (pen.With(Tone.Hex("f6dfa0")))
        {
            pen.Turned([new(62, -4), new(52, 1.5f), new(34, 5), new(0, 8)], 26, bulge: (angle, _) => 1 + (0.14f * MathF.Sin(angle * 3)));
        }

        using (pen.With(Tone.Hex("5fae4a")))
        using (pen.At(-9, 3, -9))
        {
            pen.Turned([new(30, 0), new(26, 9), new(15, 19), new(5, 24), new(0, 25)], 18, i => Tone.Mix(Tone.Hex("3f8f46"), Tone.Hex("a6d65a"), i / 4f),
                (angle, _) => 1 + (0.16f * MathF.Sin((angle * 4) + 1)));
        }

        DrawPalm(pen, new Vector3(22, 5, 14), 25, 0.3f);
        DrawPalm(pen, new Vector3(33, 4, 4), 19, -0.5f);
        DrawPalm(pen, new Vector3(-34, 4, 16), 22, 0.8f);
    }

    private static void DrawPalm(ShapePen pen, Vector3 foot, float height, float lean)
    {
        Vector3 top = foot + new Vector3(lean * height * 0.5f, height, 0);
        using (pen.With(Tone.Hex("9a6b43")))
        {
            pen.Tube([foot, foot + new Vector3(lean * height * 0.1f, height * 0.5f, 0), top], share => 1.3f - (0.6f * share), 6);
        }

        using (pen.With(Tone.Hex("4fa845"), sway: 0.5f))
        {
            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
                Vector3 out1 = new Vector3(cos, 0.35f, sin) * height * 0.28f;
                Vector3 out2 = new Vector3(cos * 1.9f, -0.35f, sin * 1.9f) * height * 0.28f;
                pen.Tube([top, top + out1, top + out2], share => 0.15f + (1.9f * MathF.Sin(MathF.PI * MathF.Min(share + 0.08f, 1))), 5,
                    share => Tone.Mix(Tone.Hex("3f9645"), Tone.Hex("b4dc5c"), share), flat: 0.2f);
            }
        }
    }

    private static void DrawClouds(ShapePen pen)
    {
        using (pen.With(Tone.Hex("ffffff"), gloss: 0, glow: 0.55f))
        {
            foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-330, 300, 1.2f), (190, 390, 1), (-60, 235, 0.7f),
                (420, 250, 1.3f)])
            {
                for (int i = 0; i < 7; i++)
                {
                    float along = (i - 3) * 26 * size;
                    float radius = (34 - (MathF.Abs(i - 3) * 6) + pen.Between(-5, 5)) * size;
                    using (pen.At(x + along, y + pen.Between(0, 9), -1350 + pen.Between(-20, 20)))
                    using (pen.Stretched(1, 0.62f, 1))
                    {
                        pen.Ball(radius, 12, 7);
                    }
                }
            }
        }
    }
}
