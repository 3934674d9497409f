/*
 * Builds a ray, a seal and a turtle in the colours the caller passes in. Each method makes a new
 * sketch, draws the fixed parts with its pen and registers wings, flippers, legs or head through
 * sketch.Limb, whose callback draws the part around the given pivot. Where Body and Fin do not
 * fit, as for the ray's wings and the turtle's shell, Sheet takes two functions of u and v, one
 * for the position and one for the colour. These two must agree on what u and v mean, or paint and
 * form drift apart.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Ray, seal and turtle.</summary>
internal static class OtherSwimmers
{
    public static AnimalSketch MantaRay(AnimalColors colors)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(3, 0), BeatTime = 2.6f };
        ShapePen pen = sketch.Pen;
        pen.Gloss = 0.5f;
        pen.Body(0.62f, [new(0, 0.09f, 0.01f), new(0.08f, 0.13f, 0.045f), new(0.4f, 0.14f, 0.07f), new(0.8f, 0.05f, 0.035f), new(1, 0.012f, 0.012f)], 16, 14,
            (along, up, _) => colors.Shade(along, up));
        pen.Tube([new(0, 0.01f, -0.27f), new(0, 0.02f, -0.5f), new(0, 0.01f, -0.8f)], share => 0.012f * (1 - (0.8f * share)), 5, _ => colors.Back);
        pen.Eyes(new Vector3(0.125f, 0.025f, 0.25f), 0.014f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Lobes that lead water to the mouth.
            pen.Fin(new(side * 0.08f, 0, 0.3f), new(side * 0.12f, -0.01f, 0.25f), new(side * 0.07f, -0.03f, 0.42f), 0.012f, colors.Back, colors.Flank, 4);
            Vector3 root = new(side * 0.06f, 0, 0.04f);
            // The wing is one closed sheet: u runs round its section and v from the body to the
            // tip. Mirroring x turns a sheet's faces over; -side reverses u on one wing to undo
            // that, and the paint uses the same sign so that the belly colour stays below.
            sketch.Limb(side < 0 ? "Left wing" : "Right wing", root, new LimbBeat(new Vector3(0, 0, side * 26), 0), 0.5f, () => pen.Sheet(16, 12, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(-side * u * MathF.Tau);
                float front = 0.27f - (0.34f * MathF.Pow(v, 1.6f));
                float back = -0.2f - (0.02f * v) + (0.05f * MathF.Sin(MathF.PI * v));
                // Runs from 0 at the front edge to 1 at the back edge and returns. The square root
                // is still 0.89 at v = 0.8, then drops to 0 at v = 1, which draws the tip together
                // at z -0.07. Max keeps a rounding error from putting a negative number under the
                // root.
                float share = (1 - cos) / 2 * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(v, 7)));
                float thickness = 0.052f * (1 - (0.93f * MathF.Pow(v, 0.6f)));
                return new Vector3(side * (0.05f + (0.56f * v)), (sin * thickness) - (0.02f * v), float.Lerp(front, back, share));
            }, (u, v) =>
            {
                float up = MathF.Sin(-side * u * MathF.Tau);
                float mark = SolidNoise.Soft(new Vector3(u * 9, v * 7, 3));
                // Marks are held back near the body, with none up to v = 0.1 and full strength
                // from 0.4.
                Vector3 top = Tone.Mix(colors.Back, colors.Mark, Blend.Step(0.16f, 0.24f, mark) * Blend.Step(0.1f, 0.4f, v));
                return Tone.Mix(colors.Belly, Tone.Mix(top, colors.Flank, v * v), Blend.Step(-0.2f, 0.1f, up));
            }));
        }

        return sketch;
    }

    public static AnimalSketch Seal(AnimalColors colors)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(7, 3), BeatTime = 1.5f };
        ShapePen pen = sketch.Pen;
        pen.Gloss = 0.7f;
        pen.Body(1,
            [new(0, 0.02f, 0.02f, 0.045f), new(0.03f, 0.06f, 0.05f, 0.045f), new(0.1f, 0.085f, 0.085f, 0.055f), new(0.17f, 0.08f, 0.08f, 0.04f),
                new(0.25f, 0.085f, 0.09f, 0.015f), new(0.5f, 0.135f, 0.135f), new(0.78f, 0.07f, 0.07f), new(0.92f, 0.03f, 0.03f), new(1, 0.015f, 0.012f)],
            20, 30, (along, up, side) =>
            {
                float spots = SolidNoise.Soft(new Vector3(along * 22, up * 4, side * 4));
                // The last step keeps spots off the face: it is 0 up to 0.2 of the length and full
                // from 0.3.
                return Tone.Mix(colors.Shade(along, up), colors.Mark, 0.8f * Blend.Step(0.14f, 0.22f, spots) * Blend.Step(0.2f, 0.3f, along));
            });
        using (pen.At(0, 0.06f, 0.495f))
        using (pen.With(Tone.Hex("1c1a2e"), gloss: 1))
        {
            pen.Ball(0.018f, 8, 6);
        }

        pen.Eyes(new Vector3(0.058f, 0.083f, 0.435f), 0.019f, Tone.Hex("3a2a20"));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 3; i++)
            {
                pen.Color = Tone.Hex("fff6e0");
                pen.Tube([new(side * 0.03f, 0.035f, 0.475f), new(side * 0.075f, 0.035f - (i * 0.014f), 0.475f),
                    new(side * 0.11f, 0.03f - (i * 0.026f), 0.455f)], _ => 0.0022f, 3);
            }

            Vector3 root = new(side * 0.1f, -0.05f, 0.14f);
            sketch.Limb(side < 0 ? "Left flipper" : "Right flipper", root, new LimbBeat(new Vector3(8, 0, side * 22), 0.1f), 0.06f, () =>
                pen.Fin(root + new Vector3(0, 0, 0.04f), root - new Vector3(0, 0, 0.04f), root + new Vector3(side * 0.15f, -0.1f, -0.1f), 0.014f, colors.Back,
                    colors.Flank));
            // The hind flippers are drawn outside Limb, so they have no beat of their own and go
            // with the body.
            pen.Fin(new(side * 0.005f, 0, -0.45f), new(side * 0.005f, 0, -0.5f), new(side * 0.075f, 0, -0.62f), 0.012f, colors.Back, colors.Flank);
        }

        return sketch;
    }

    /// <param name="colors">The back is the shell, the flank its plates, the belly the skin, the mark its spots.</param>
    public static AnimalSketch SeaTurtle(AnimalColors colors)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(1, 0), BeatTime = 2.2f };
        ShapePen pen = sketch.Pen;
        pen.Gloss = 0.5f;
        // The shell's dome, with v from 0 at the rim to 1 at the crown. point narrows the rear
        // half by up to 16%. Plate raises the plates by up to 0.012, scaled by up so that the rim
        // stays level, and the same value darkens the grooves in the paint, which keeps relief and
        // colour in line.
        pen.Sheet(36, 12, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float up, float flat) = MathF.SinCos(v * MathF.PI / 2);
            float point = 1 - (0.16f * MathF.Max(0, -cos));
            return new Vector3(sin * flat * 0.26f * point, (up * (0.14f + (0.012f * Plate(u, v)))) + 0.005f, cos * flat * 0.33f);
        }, (u, v) => v < 0.09f ? colors.Flank * 1.15f : Tone.Mix(colors.Back * 0.55f, Tone.Mix(colors.Back, colors.Flank, v), Plate(u, v)));
        // The underside's rim, 0.25 by 0.32, lies just within the shell's 0.26 by 0.33 at the same
        // height. Bulging down instead of up turns the faces over, which goes with back: true.
        pen.Sheet(24, 5, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float down, float flat) = MathF.SinCos(v * MathF.PI / 2);
            return new Vector3(sin * flat * 0.25f, (-down * 0.06f) + 0.005f, cos * flat * 0.32f);
        }, (_, _) => Tone.Hex("ffe9b0"), back: true);
        sketch.Limb("Head", new Vector3(0, 0.01f, 0.3f), new LimbBeat(new Vector3(6, 5, 0), 0.3f), 0.05f, () =>
        {
            using ShapePen.Moved _ = pen.At(0, 0.02f, 0.4f);
            // The offset above lasts to the end of the callback, so the eyes are also placed from
            // the head's centre, while the limb's pivot is not. Around z 0.4 a length of 0.26
            // reaches back to 0.27, inside the shell's rim at 0.33.
            pen.Body(0.26f, [new(0, 0.015f, 0.02f, -0.01f), new(0.1f, 0.045f, 0.045f), new(0.35f, 0.065f, 0.062f), new(0.7f, 0.045f, 0.045f, -0.01f),
                new(1, 0.04f, 0.04f, -0.02f)], 14, 12, (along, up, side) => Skin(along, up, side));
            pen.Eyes(new Vector3(0.053f, 0.02f, 0.06f), 0.016f);
        });
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 shoulder = new(side * 0.19f, 0, 0.2f);
            sketch.Limb(side < 0 ? "Left arm" : "Right arm", shoulder, new LimbBeat(new Vector3(10, 0, side * 30)), 0.07f, () =>
                pen.Fin(shoulder + new Vector3(0, 0, 0.06f), shoulder - new Vector3(0, 0, 0.05f), shoulder + new Vector3(side * 0.32f, -0.02f, -0.1f), 0.018f,
                    colors.Belly, colors.Mark, 8));
            Vector3 hip = new(side * 0.13f, 0, -0.26f);
            sketch.Limb(side < 0 ? "Left leg" : "Right leg", hip, new LimbBeat(new Vector3(0, 0, side * 14), 0.4f), 0.05f, () =>
                pen.Fin(hip + new Vector3(0, 0, 0.03f), hip - new Vector3(0, 0, 0.05f), hip + new Vector3(side * 0.11f, -0.01f, -0.14f), 0.015f, colors.Belly,
                    colors.Mark));
        }

        return sketch;

        // Spots are absent below up = -0.2, which leaves the throat in the plain skin colour.
        Vector3 Skin(float along, float up, float side) =>
            Tone.Mix(colors.Belly, colors.Mark,
                0.8f * Blend.Step(0.05f, 0.16f, SolidNoise.Soft(new Vector3(along * 9, up * 3, side * 3))) * Blend.Step(-0.2f, 0.2f, up));

        // Goes from 0 in a groove to 1 on a plate, by the distance to the nearest plate edge. For
        // u = 0.26 and v = 0.6 the row has six plates: across is 0.56 and up is 0.47, so the
        // nearest edge is 0.44 away, well past 0.16, and the result is 1.
        static float Plate(float u, float v)
        {
            int plates = v < 0.42f ? 10 : v < 0.8f ? 6 : 1;
            (float from, float to) = v < 0.42f ? (0.09f, 0.42f) : v < 0.8f ? (0.42f, 0.8f) : (0.8f, 1.3f);
            float across = plates == 1 ? 0.5f : (u * plates) - MathF.Floor(u * plates);
            float up = (v - from) / (to - from);
            // The crown is a single plate: its fixed across of 0.5 gives no side seams, and only
            // its lower edge makes a groove, because its row runs on to 1.3 while v stops at 1.
            return Blend.Step(0.02f, 0.16f, MathF.Min(MathF.Min(across, 1 - across), plates == 1 ? up : MathF.Min(up, 1 - up)));
        }
    }
}
