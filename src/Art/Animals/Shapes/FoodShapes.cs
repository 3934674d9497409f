/*
 * Builds the animals that serve as food. Four fish hand body sections, a paint function and fin
 * sizes to Fish, which draws what they share; the cow fish and lion fish then go on drawing with
 * the returned sketch's pen. Lobster and Octopus build their own sketch and set the pen's detail
 * before the first shape, so that the whole animal is drawn under it. Small needs no sketch: it
 * uses a pen of its own and returns the finished mesh.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What sharks eat, one unit long; see <see cref="ShapePen.Detail"/>.</summary>
internal static class FoodShapes
{
    private static readonly Vector3 White = Tone.Hex("fff4e2");
    private static readonly Vector3 Ink = Tone.Hex("2a2040");

    /// <summary>Orange with three white bands.</summary>
    public static AnimalSketch ClownFish(float detail = 1) => Fish(
        [new(0, 0.03f, 0.04f), new(0.08f, 0.085f, 0.12f), new(0.35f, 0.13f, 0.21f), new(0.65f, 0.09f, 0.16f), new(0.86f, 0.035f, 0.075f), new(1, 0.02f, 0.08f)],
        (along, up, _) => Bands(
            along + (0.03f * up * up), Tone.Mix(Tone.Hex("ff9a2c"), Tone.Hex("f25a1e"), 0.5f + (up * 0.5f)), (0.26f, 0.05f), (0.54f, 0.055f), (0.84f, 0.035f)),
        Tone.Hex("ff8a24"), Ink, 0.16f, 0.05f, detail);

    /// <summary>A silver-blue torpedo.</summary>
    public static AnimalSketch Tuna(float detail = 1) => Fish(
        [new(0, 0.012f, 0.015f), new(0.1f, 0.075f, 0.095f), new(0.36f, 0.125f, 0.16f), new(0.7f, 0.065f, 0.085f), new(0.92f, 0.014f, 0.018f),
            new(1, 0.012f, 0.03f)],
        (_, up, _) => up > 0.25f ? Tone.Hex("2f5fa8") : up > 0.08f ? Tone.Hex("6fd0e8") : Tone.Mix(Tone.Hex("e8f4ff"), Tone.Hex("b8cfe8"), 0.5f + (up * 0.5f)),
        Tone.Hex("ffd45a"), Tone.Hex("f2b13c"), 0.13f, 0.12f, detail);

    /// <summary>A yellow box with blue spots and two horns.</summary>
    public static AnimalSketch CowFish(float detail = 1)
    {
        // Square 0.62 pushes the outline's sines towards 1: the corner at 45 degrees moves from
        // 0.707 to about 0.807, and the body turns boxy. The spots read their noise at up and
        // side, not at the turn itself, so the pattern meets without a seam where the outline
        // closes.
        AnimalSketch sketch = Fish(
            [new(0, 0.04f, 0.04f, -0.04f), new(0.1f, 0.12f, 0.13f), new(0.25f, 0.18f, 0.2f), new(0.6f, 0.18f, 0.19f), new(0.78f, 0.07f, 0.08f),
                new(0.9f, 0.035f, 0.05f), new(1, 0.015f, 0.07f)],
            (along, up, side) => Tone.Mix(Tone.Mix(Tone.Hex("fff0a0"), Tone.Hex("ffc62c"), 0.5f + (up * 0.7f)), Tone.Hex("4ab4e8"),
                Blend.Step(0.2f, 0.26f, SolidNoise.Soft(new Vector3(along * 16, up * 2.6f, side * 2.6f)))),
            Tone.Hex("ffd45a"), Tone.Hex("4ab4e8"), 0.06f, 0.04f, detail, square: 0.62f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            sketch.Pen.Tube([new(side * 0.1f, 0.14f, 0.3f), new(side * 0.12f, 0.21f, 0.38f), new(side * 0.12f, 0.24f, 0.47f)],
                share => 0.026f * (1 - (0.85f * share)), 6, share => Tone.Mix(Tone.Hex("ffc62c"), White, share));
        }

        return sketch;
    }

    /// <summary>Striped, with fans of poisonous rays.</summary>
    public static AnimalSketch LionFish(float detail = 1)
    {
        (Vector3 red, Vector3 rosy) = (Tone.Hex("c8322c"), Tone.Hex("ffc09a"));
        // The sine runs through 48 / 2π, about 7.6, stripes along the body, and up * 1.4 bends
        // them. The narrow step from -0.1 to 0.25 keeps their edges soft but clear.
        AnimalSketch sketch = Fish(
            [new(0, 0.02f, 0.03f), new(0.09f, 0.08f, 0.11f), new(0.32f, 0.11f, 0.16f), new(0.65f, 0.07f, 0.11f), new(0.88f, 0.025f, 0.055f),
                new(1, 0.015f, 0.07f)],
            (along, up, _) => Tone.Mix(Tone.Hex("c8322c"), White, Blend.Step(-0.1f, 0.25f, MathF.Sin((along * 48) + (up * 1.4f)))),
            Tone.Hex("d8543a"), White, 0.05f, 0.05f, detail);
        ShapePen pen = sketch.Pen;
        for (int i = 0; i < 9; i++)
        {
            // Nine rays stand from z 0.3 back to -0.1. The fourth, i = 3, is the tallest with its
            // tip at 0.36; the first reaches 0.276 and the last 0.22.
            float z = 0.3f - (i * 0.05f);

            // Broad enough to be seen from afar, where thin stripes would be nothing but specks.
            pen.Fin(new(0, 0.1f, z + 0.03f), new(0, 0.1f, z - 0.03f), new(0, 0.36f - (0.028f * MathF.Abs(i - 3)), z - 0.07f), 0.01f, red, rosy, 3);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 root = new(side * 0.09f, -0.02f, 0.18f);
            sketch.Limb(side < 0 ? "Left fan" : "Right fan", root, new LimbBeat(new Vector3(0, side * 9, side * 9)), 0.04f, () =>
            {
                for (int i = 0; i < 7; i++)
                {
                    // Subtracting 2.2 instead of the middle value 3 tilts the fan upwards: turns
                    // run from -0.75 to 1.29 radians, with three tips below the root and four
                    // above.
                    float turn = (i - 2.2f) * 0.34f;
                    Vector3 tip = root + new Vector3(side * 0.3f * MathF.Cos(turn * 0.6f), MathF.Sin(turn) * 0.26f, -0.1f - (0.02f * i));
                    Vector3 end = i % 2 == 0 ? rosy : Tone.Hex("ff8a5c");
                    pen.Fin(root + new Vector3(0, 0.02f, 0.035f), root - new Vector3(0, 0.02f, 0.045f), tip, 0.008f, red, end, 4);
                }
            });
        }

        return sketch;
    }

    /// <summary>Red, armoured, with two large claws.</summary>
    public static AnimalSketch Lobster(float detail = 1)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(6, 0), BeatTime = 0.9f };
        ShapePen pen = sketch.Pen;
        pen.Detail = detail;
        Vector3 shell = Tone.Hex("e23a2c");
        Vector3 pale = Tone.Hex("ff9a6a");
        pen.Gloss = 0.7f;
        // The belly wins over the dark joints. These start behind 0.46, just before 6 / 13 =
        // 0.4615, so the first one keeps its full width; each takes 0.22 / 13, about 1.7% of the
        // length.
        pen.Body(0.78f, [new(0, 0.02f, 0.025f), new(0.08f, 0.07f, 0.07f), new(0.28f, 0.11f, 0.1f), new(0.45f, 0.1f, 0.085f), new(0.5f, 0.09f, 0.08f),
            new(0.85f, 0.06f, 0.05f), new(1, 0.04f, 0.025f)], 16, 30,
            (along, up, _) => up < -0.4f ? pale : along > 0.46f && (along * 13) % 1 < 0.22f ? shell * 0.62f : shell * (1 + (0.18f * up)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Tube([new(side * 0.03f, 0.04f, 0.35f), new(side * 0.1f, 0.15f, 0.5f), new(side * 0.22f, 0.17f, 0.66f)], share => 0.009f * (1 - (0.6f * share)),
                4, _ => shell);
            using (pen.At(side * 0.045f, 0.085f, 0.33f))
            using (pen.With(Ink, gloss: 1))
            {
                pen.Ball(0.024f, 8, 6);
            }

            // The walking legs are drawn straight onto the pen, so unlike the claws they get no
            // beat of their own.
            for (int i = 0; i < 4; i++)
            {
                float z = 0.18f - (i * 0.06f);
                pen.Tube([new(side * 0.08f, -0.03f, z), new(side * 0.19f, 0.01f, z - 0.01f), new(side * 0.24f, -0.1f, z - 0.03f)],
                    share => 0.015f * (1 - (0.6f * share)), 5, _ => shell * 0.9f);
            }

            pen.Fin(new(side * 0.01f, 0, -0.36f), new(side * 0.01f, 0, -0.42f), new(side * 0.1f, 0, -0.52f), 0.012f, shell, pale, 4);
            Vector3 root = new(side * 0.09f, 0, 0.24f);
            sketch.Limb(side < 0 ? "Left claw" : "Right claw", root, new LimbBeat(new Vector3(6, side * 14, 0)), 0.04f, () =>
            {
                pen.Tube([root, root + new Vector3(side * 0.12f, 0.01f, 0.05f), root + new Vector3(side * 0.13f, 0.01f, 0.14f)], _ => 0.028f, 7, _ => shell);
                Vector3 hand = root + new Vector3(side * 0.13f, 0.01f, 0.15f);
                // The sine makes the claw swell and close again: its radius is 0.0375 at the
                // wrist, wide enough to cover the arm's 0.028, then 0.07 at about 41% and 0.009 at
                // the tip.
                pen.Tube([hand, hand + new Vector3(side * 0.035f, 0, 0.08f), hand + new Vector3(side * 0.01f, 0, 0.22f)],
                    share => 0.07f * MathF.Sin(MathF.PI * (0.18f + (0.78f * share))), 9, share => Tone.Mix(shell, pale, share), flat: 0.6f);
                pen.Tube([hand + new Vector3(-side * 0.03f, 0, 0.04f), hand + new Vector3(-side * 0.06f, 0, 0.11f),
                    hand + new Vector3(-side * 0.03f, 0, 0.19f)], share => 0.03f * (1 - (0.7f * share)), 7, share => Tone.Mix(shell, pale, share), flat: 0.7f);
            });
        }

        return sketch;
    }

    /// <summary>A violet head on eight curling arms.</summary>
    public static AnimalSketch Octopus(float detail = 1)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(5, 4), BeatTime = 1.7f };
        ShapePen pen = sketch.Pen;
        pen.Detail = detail;
        Vector3 skin = Tone.Hex("8f4fc8");
        Vector3 pale = Tone.Hex("f2a8e8");
        pen.Gloss = 0.6f;
        pen.Body(0.5f, [new(0, 0.05f, 0.06f, 0.03f), new(0.15f, 0.15f, 0.16f, 0.04f), new(0.45f, 0.185f, 0.195f, 0.04f), new(0.8f, 0.12f, 0.12f),
            new(1, 0.1f, 0.09f)], 18, 16,
            (along, up, side) =>
                Tone.Mix(skin * (1 + (0.15f * up)), pale, 0.7f * Blend.Step(0.18f, 0.28f, SolidNoise.Soft(new Vector3(along * 8, up * 2.4f, side * 2.4f)))));
        pen.Eyes(new Vector3(0.125f, 0.07f, -0.06f), 0.05f);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            // The extra half step puts the arms at 22.5 degrees, 67.5 and so on, so none points
            // straight up or down. The roots lie at z -0.19, inside a body that ends at -0.25.
            Vector3 root = new(sin * 0.075f, cos * 0.065f, -0.19f);
            // The swing axis (-cos, sin) is at right angles to the outward direction (sin, cos),
            // so each arm opens and closes around the middle. Odd arms get 0.25 as the second beat
            // value to fall out of step with their neighbours. The callback uses root, sin and
            // cos, which belong to one round of the loop, and not i, which changes.
            sketch.Limb($"Arm {i + 1}", root, new LimbBeat(new Vector3(-cos * 14, sin * 14, 0), i % 2 * 0.25f), 0.3f, () =>
                pen.Tube(
                    [root, root + new Vector3(sin * 0.1f, cos * 0.1f, -0.12f), root + new Vector3(sin * 0.13f, cos * 0.13f, -0.27f),
                        root + new Vector3(sin * 0.2f, cos * 0.2f, -0.38f), root + new Vector3(sin * 0.27f, cos * 0.27f, -0.36f)],
                    share => 0.045f * (1 - (0.8f * share)), 7, share => Tone.Mix(skin, pale, share)));
        }

        return sketch;
    }

    /// <summary>A fish of a few dozen triangles for shoals, one unit long; its tint comes from the shoal.</summary>
    public static Vantor.MeshData Small()
    {
        // Colours stay between 0.8 and 1, close to white, to leave the shoal's tint room to show.
        ShapePen pen = new() { Kind = Vantor.SurfaceKind.Coral, Gloss = 0.6f };
        pen.Body(0.82f, [new(0, 0.01f, 0.02f), new(0.25f, 0.09f, 0.21f), new(0.5f, 0.085f, 0.2f), new(1, 0.012f, 0.035f)], 6, 5,
            (along, up, _) => along is > 0.3f and < 0.5f ? Vector3.One : new Vector3(0.9f + (0.1f * up)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The tail has no thickness. Each side gets four points of its own, because a point
            // holds a single normal and the two sides face opposite ways along x. The root lies
            // inside the body, which ends at z -0.41.
            int root = pen.Point(new(0, 0, -0.32f), Vector3.UnitX * side, new Vector3(0.95f));
            int top = pen.Point(new(0, 0.23f, -0.6f), Vector3.UnitX * side, Vector3.One);
            int notch = pen.Point(new(0, 0, -0.5f), Vector3.UnitX * side, new Vector3(0.9f));
            int low = pen.Point(new(0, -0.23f, -0.6f), Vector3.UnitX * side, new Vector3(0.8f));
            pen.Triangle(root, top, notch);
            pen.Triangle(root, notch, low);
        }

        return pen.Done();
    }

    /// <summary>
    /// Draws what the four fish have in common and returns the sketch for callers to add to.
    /// sections needs at least two entries in rising Along from 0 to 1; with fewer, the clamp in
    /// Between throws. dorsal is how far the top fin rises above the deepest section, tailNotch
    /// moves the tail's cut forward, and edge is the colour the fins take towards their tips.
    /// </summary>
    private static AnimalSketch Fish(
        BodySection[] sections, Func<float, float, float, Vector3> paint, Vector3 fin, Vector3 edge, float dorsal, float tailNotch, float detail,
        float square = 1)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(0, 13), BeatTime = 0.7f };
        ShapePen pen = sketch.Pen;
        pen.Detail = detail;
        pen.Gloss = 0.7f;
        pen.Body(0.84f, sections, 16, 22, paint, square);
        // The deepest and widest sections place the fins and eyes, so a new body shape carries
        // them along. For the clown fish, back 0.21 and dorsal 0.16 put the top fin's tip at 0.37
        // and the lower one's at -0.338.
        float back = sections.Max(section => section.HalfHeight);
        float flank = sections.Max(section => section.HalfWidth);
        pen.Fin(new(0, back * 0.92f, 0.18f), new(0, back * 0.6f, -0.2f), new(0, back + dorsal, -0.08f), 0.014f, fin, edge);
        pen.Fin(new(0, -back * 0.9f, 0.02f), new(0, -back * 0.6f, -0.2f), new(0, -back - (dorsal * 0.8f), -0.14f), 0.014f, fin, edge);
        foreach (int up in (ReadOnlySpan<int>)[-1, 1])
        {
            // Both lobes share the back point, which sits at z -0.434 for the tuna with its notch
            // of 0.12 and at -0.455 for the clown fish with 0.05. They start inside the body,
            // which ends at -0.42.
            pen.Fin(new(0, up * 0.01f, -0.36f), new(0, 0, -0.47f + (tailNotch * 0.3f)), new(0, up * 0.2f, -0.56f), 0.012f, fin, edge);
        }

        pen.Eyes(new Vector3(flank * 0.72f, back * 0.3f, 0.29f), 0.042f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 root = new(side * flank * 0.9f, -back * 0.25f, 0.1f);
            sketch.Limb(side < 0 ? "Left fin" : "Right fin", root, new LimbBeat(new Vector3(0, side * 24, 0), 0.25f), 0.03f, () =>
                pen.Fin(root + new Vector3(0, 0.02f, 0.03f), root + new Vector3(0, -0.05f, 0), root + new Vector3(side * 0.11f, -0.06f, -0.12f), 0.008f, fin,
                    edge, 4));
        }

        return sketch;
    }

    /// <summary>
    /// Gives White inside a band, Ink in an outline 0.014 wide on either side of it, and ground
    /// elsewhere or when there are no bands. The first match wins, so the order matters if bands
    /// overlap. For (0.26, 0.05), a point at 0.3 is 0.04 away and white, 0.32 is 0.06 away and ink,
    /// and 0.33 is 0.07 away and ground.
    /// </summary>
    private static Vector3 Bands(float along, Vector3 ground, params ReadOnlySpan<(float Middle, float Half)> bands)
    {
        foreach ((float middle, float half) in bands)
        {
            float distance = MathF.Abs(along - middle);
            if (distance < half + 0.014f)
            {
                return distance < half ? White : Ink;
            }
        }

        return ground;
    }
}
