/*
 * Draws four whales as animal sketches that differ in numbers and paint rather than in method.
 * Each public method passes Draw a row of body sections from head to tail, a paint function, a
 * callback for extra shapes and the fin sizes. The paint functions turn a place on the skin
 * (along, up, side) into a colour, mixing the AnimalColors with the masks from Spot, Speckled and
 * Blend.Step. Draw sets the gloss, lays the body, then adds dorsal fin, extras, eyes and limbs to
 * the one pen of the sketch.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Colours of one variant of a sea animal.</summary>
internal readonly record struct AnimalColors(Vector3 Back, Vector3 Flank, Vector3 Belly, Vector3 Mark)
{
    /// <summary>Dark above, light below, with a soft, wavy border.</summary>
    public Vector3 Shade(float along, float up)
    {
        // Moves the belly's border up and down by at most 0.12, in a little over two waves between
        // along 0 and 1. The border between flank and back stays straight, as the wave is left out
        // there.
        float wave = 0.12f * MathF.Sin(along * 14);
        Vector3 side = Tone.Mix(Flank, Back, Blend.Step(0.1f, 0.75f, up));
        return Tone.Mix(Belly, side, Blend.Step(-0.5f, -0.2f, up + wave));
    }
}

/// <summary>Whales of four kinds: one body plan with other measures.</summary>
internal static class WhaleShape
{
    public static AnimalSketch Narwhal(AnimalColors colors) => Draw(
        [new(0, 0.02f, 0.02f, 0.01f), new(0.04f, 0.07f, 0.08f, 0.01f), new(0.12f, 0.1f, 0.11f, 0.01f), new(0.4f, 0.13f, 0.135f), new(0.7f, 0.075f, 0.08f),
            new(0.93f, 0.02f, 0.025f, 0.01f), new(1, 0.01f, 0.012f, 0.01f)],
        (along, up, side) => Speckled(colors, along, up, side),
        sketch =>
        {
            // A twisted tusk, longer than the head.
            using ShapePen.Moved _ = sketch.Pen.At(0.015f, 0.01f, 0.47f, turnX: 84);
            using ShapePen.Finished finish = sketch.Pen.With(gloss: 0.6f);
            sketch.Pen.SpireShell(0.017f, 0.46f, 11, Tone.Hex("fff3d0"), Tone.Hex("c9a56a"));
        },
        colors, 0, 0.1f);

    public static AnimalSketch SpermWhale(AnimalColors colors) => Draw(
        [new(0, 0.05f, 0.07f, 0.05f), new(0.015f, 0.085f, 0.115f, 0.04f), new(0.1f, 0.1f, 0.135f, 0.03f), new(0.32f, 0.115f, 0.135f, 0.01f),
            new(0.5f, 0.105f, 0.12f), new(0.75f, 0.055f, 0.065f), new(0.94f, 0.018f, 0.022f), new(1, 0.008f, 0.01f)],
        (along, up, _) =>
        {
            // Raising up by 0.25 pushes the pale belly further down and lets the back colour begin
            // at 0.5 instead of 0.75. The sine wrinkles the skin by 10 percent, fading in behind
            // the head between 0.3 and 0.6.
            Vector3 color = colors.Shade(along, up + 0.25f) * (1 + (0.1f * MathF.Sin(along * 70) * Blend.Step(0.3f, 0.6f, along)));
            return along < 0.3f && up is > -0.62f and < -0.42f ? Tone.Mix(color, colors.Belly, 0.8f) : color;
        },
        sketch =>
        {
            // The narrow lower jaw.
            sketch.Pen.Color = colors.Belly;
            sketch.Pen.Tube([new(0, -0.07f, 0.24f), new(0, -0.085f, 0.34f), new(0, -0.08f, 0.45f)], share => 0.024f - (0.008f * share), 7);
        },
        colors, 0.035f, 0.08f, eyes: new Vector3(0.098f, -0.01f, 0.27f));

    public static AnimalSketch KillerWhale(AnimalColors colors) => Draw(
        [new(0, 0.015f, 0.015f, -0.01f), new(0.05f, 0.065f, 0.06f, -0.005f), new(0.16f, 0.105f, 0.11f), new(0.42f, 0.135f, 0.145f), new(0.7f, 0.075f, 0.085f),
            new(0.93f, 0.02f, 0.025f), new(1, 0.01f, 0.012f)],
        (along, up, side) =>
        {
            float x = MathF.Abs(side);
            // The limit on x keeps the patch to the sides; without it the two would run together
            // across the head.
            float patch = Spot(along, up, 0.155f, 0.34f, 0.06f, 0.16f) * Blend.Step(0.6f, 0.8f, x);
            float saddle = Spot(along, up, 0.56f, 0.75f, 0.09f, 0.28f);
            float flank = Spot(along, up, 0.68f, -0.35f, 0.12f, 0.35f);
            Vector3 color = Tone.Mix(colors.Belly, colors.Back, Blend.Step(-0.62f, -0.52f, up));
            color = Tone.Mix(color, colors.Belly, MathF.Max(patch, flank));
            // The saddle is mixed in last, so it lies over the white patches as well as the back.
            return Tone.Mix(color, colors.Mark, saddle * 0.8f);
        },
        _ => { }, colors, 0.24f, 0.13f, eyes: new Vector3(0.085f, 0.005f, 0.38f));

    public static AnimalSketch BlueWhale(AnimalColors colors) => Draw(
        [new(0, 0.03f, 0.012f, 0.01f), new(0.03f, 0.065f, 0.04f), new(0.14f, 0.095f, 0.085f, -0.01f), new(0.34f, 0.105f, 0.11f, -0.01f),
            new(0.6f, 0.08f, 0.08f), new(0.82f, 0.035f, 0.04f), new(0.95f, 0.015f, 0.02f), new(1, 0.008f, 0.01f)],
        (along, up, side) =>
        {
            Vector3 color = Speckled(colors, along, up, side);
            float grooves = Blend.Step(-0.15f, -0.3f, up) * Blend.Step(0.55f, 0.45f, along);
            // The sine runs over side, so its stripes stretch lengthwise; they vary the belly
            // colour between 0.48 and 1.08 of its brightness.
            return Tone.Mix(color, colors.Belly * (0.78f + (0.3f * MathF.Sin(side * 46))), grooves);
        },
        _ => { }, colors, 0.03f, 0.11f, eyes: new Vector3(0.088f, 0, 0.37f));

    /// <summary>
    /// Mask of a soft ellipse; length and width are half axes and must not be zero. The distance is
    /// 1 on the outline: the mask is full within 0.85 and gone beyond 1.15. With middle 0.155 and
    /// length 0.06, the outline is crossed at along 0.215.
    /// </summary>
    private static float Spot(float along, float up, float middle, float height, float length, float width)
    {
        float x = (along - middle) / length;
        float y = (up - height) / width;
        return Blend.Step(1.15f, 0.85f, MathF.Sqrt((x * x) + (y * y)));
    }

    private static Vector3 Speckled(AnimalColors colors, float along, float up, float side)
    {
        float spots = SolidNoise.Soft(new Vector3(along * 30, up * 5, side * 5));
        return Tone.Mix(colors.Shade(along, up), colors.Mark, 0.75f * Blend.Step(0.16f, 0.28f, spots) * Blend.Step(-0.3f, 0.2f, up));
    }

    private static AnimalSketch Draw(
        BodySection[] sections, Func<float, float, float, Vector3> paint, Action<AnimalSketch> extra, AnimalColors colors, float dorsal, float pectoral,
        Vector3? eyes = null)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(8, 0), BeatTime = 2.4f };
        ShapePen pen = sketch.Pen;
        pen.Gloss = 0.55f;
        pen.Body(1, sections, 22, 34, paint);
        // A dorsal of 0, as the narwhal has, leaves the fin out.
        if (dorsal > 0)
        {
            pen.Fin(new(0, 0.1f, 0.1f), new(0, 0.1f, -0.06f), new(0, 0.12f + dorsal, -0.06f), 0.014f, colors.Back, colors.Back * 0.9f, point: 0.9f);
        }

        extra(sketch);
        pen.Eyes(eyes ?? new Vector3(0.085f, 0.02f, 0.4f), 0.013f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 root = new(side * 0.085f, -0.05f, 0.22f);
            // Multiplying by side mirrors the root, the tip and the beat, so both fins move alike.
            // With pectoral 0.1 the tip lies 0.235 from the middle.
            sketch.Limb(side < 0 ? "Left fin" : "Right fin", root, new LimbBeat(new Vector3(0, 0, side * 12), 0.2f), 0.06f, () =>
                pen.Fin(root + new Vector3(0, 0, 0.035f), root - new Vector3(0, 0, 0.05f), root + new Vector3(side * (pectoral + 0.05f), -0.07f, -0.08f),
                    0.013f, colors.Back, colors.Flank));
            // The flukes are drawn outside Limb, so they belong to the body and not to a fin that
            // beats.
            pen.Fin(new(0, 0.005f, -0.45f), new(0, 0.005f, -0.51f), new(side * 0.16f, 0.01f, -0.57f), 0.012f, colors.Back, colors.Flank, point: 1.2f);
        }

        return sketch;
    }
}
