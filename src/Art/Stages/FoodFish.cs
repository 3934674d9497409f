/*
 * Draws a small fish in code and makes it wag. The mesh is drawn when the first fish is created,
 * and all fish share it and one material. OnCreated hangs the body below the fish's own object,
 * and OnUpdate turns just that child, so the wag leaves the heading of the fish itself alone.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The small orange fish that sharks are fed with. It looks along its z axis, is one unit long and beats its tail.</summary>
public sealed class FoodFish : Script
{
    private const float Wag = 16;

    private static readonly Lazy<Mesh> Body = new(static () => new Mesh(Draw(), nameof(FoodFish)));

    private static readonly Material Skin = new(Shaders.Reef, nameof(FoodFish));

    private SceneObject? body;
    private float beat;

    /// <summary>Tail beats a second.</summary>
    public float Pace { get; set; } = 3.5f;

    protected override void OnCreated()
    {
        // Neighbours start 1.7 radians apart, so a shoal does not beat in step.
        beat = SceneObject.SiblingIndex * 1.7f;
        body = new SceneObject("Body", SceneObject) { Layer = SceneObject.Layer };
        body.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Body.Value, Skin));
    }

    protected override void OnUpdate()
    {
        // At 3.5 beats a second, a frame of 0.02 seconds adds 0.44 radians. The remainder keeps
        // the number small, as a float that only grew would lose its fine steps.
        beat = (beat + (Engine.Time.FrameTime * Pace * MathF.Tau)) % MathF.Tau;
        body!.Transform.LocalAngles = new Vector3(0, MathF.Sin(beat) * Wag, 0);
    }

    private static MeshData Draw()
    {
        ShapePen pen = new();
        Vector3 back = Tone.Hex("e0561f");
        Vector3 belly = Tone.Hex("ffe0a0");
        using (pen.With(gloss: 0.7f))
        {
            // From the nose to the root of the tail; flat on both sides, as reef fish are.
            (float Z, float Height)[] rings = [(0.5f, 0.01f), (0.44f, 0.1f), (0.3f, 0.19f), (0.1f, 0.23f), (-0.1f, 0.18f), (-0.25f, 0.08f), (-0.32f, 0.045f)];
            const int sides = 10;
            int first = pen.Mesh.Positions.Count;
            foreach ((float z, float height) in rings)
            {
                // Counts to sides inclusive: the eleventh point lies on the first and closes the
                // ring.
                for (int side = 0; side <= sides; side++)
                {
                    (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                    // Only the ring at 0.1 passes, so the stripe fades towards both neighbours.
                    bool isStriped = z is > -0.05f and < 0.2f;
                    Vector3 color = Tone.Mix(belly, isStriped ? Tone.Hex("fff4dc") : back, Tone.Step(-0.7f, 0.1f, cos));
                    pen.Point(new Vector3(sin * height * 0.5f, cos * height, z), new Vector3(sin * 1.6f, cos, 0.2f), color);
                }
            }

            pen.JoinRows(first, sides, rings.Length - 1);
        }

        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            using ShapePen.Moved _ = pen.At(side * 0.062f, 0.05f, 0.36f);
            using (pen.With(Vector3.One, gloss: 1))
            {
                pen.Ball(0.045f, 6, 4);
            }

            // The pupil reaches 0.022 + 0.03 = 0.052 outwards, just beyond the white's 0.045,
            // which would otherwise hide it.
            using (pen.At(side * 0.022f, 0, 0.008f))
            using (pen.With(Tone.Hex("0a1030"), gloss: 1))
            {
                pen.Ball(0.03f, 6, 4);
            }
        }

        // The tail's root at -0.29 lies inside the body, which ends at -0.32, so no gap shows.
        Fin(pen, back, new(0, 0, -0.29f), new(0, 0.22f, -0.5f), new(0, 0.02f, -0.42f));
        Fin(pen, back, new(0, 0, -0.29f), new(0, -0.22f, -0.5f), new(0, -0.02f, -0.42f));
        Fin(pen, back, new(0, 0.18f, 0.2f), new(0, 0.34f, -0.06f), new(0, 0.15f, -0.16f));
        return pen.Done();
    }

    private static void Fin(ShapePen pen, Vector3 color, Vector3 a, Vector3 b, Vector3 c)
    {
        // A point has one normal, so each side of the flat fin gets its own three.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 normal = new(side, 0.2f, 0);
            pen.Triangle(pen.Point(a, normal, color), pen.Point(b, normal, color * 1.25f), pen.Point(c, normal, color));
        }
    }
}
