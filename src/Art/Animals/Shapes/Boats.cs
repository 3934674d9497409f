/*
 * Builds a diver and two submarines, each call from a fresh AnimalSketch whose pen draws the
 * shapes. The nose points along positive z, and paired parts come from loops over side, -1 and 1,
 * which mirror x. Fixed parts are drawn straight onto the pen; moving ones go through sketch.Limb
 * with a pivot, a beat and a callback that draws the part in the same coordinates as the pivot.
 * The pen carries gloss, colour and position, so the using scopes must stay nested around the
 * shapes they are meant for. Both submarines finish with AddPropeller.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>People under water: a diver and two submarines.</summary>
internal static class Boats
{
    /// <summary>
    /// The 0.42 long body spans only z 0.21 to -0.21. The helmet, a ball of radius 0.115 around z
    /// 0.31, reaches back to 0.195 and so hides the neck end, while the legs start at -0.2, just
    /// inside the other end. Changing the length opens gaps unless these move too.
    /// </summary>
    public static AnimalSketch Diver(Vector3 suit, Vector3 stripe)
    {
        AnimalSketch sketch = new() { SpineBend = new Vector2(3, 0), BeatTime = 1.1f };
        ShapePen pen = sketch.Pen;
        Vector3 rubber = Tone.Hex("2a2d4a");
        pen.Gloss = 0.4f;

        // He lies in the water, head first: round helmet, broad shoulders, short legs with long fins.
        pen.Body(
            0.42f, [new(0, 0.045f, 0.045f), new(0.12f, 0.115f, 0.085f), new(0.35f, 0.125f, 0.095f), new(0.75f, 0.095f, 0.08f), new(1, 0.085f, 0.07f)], 14, 12,
            (along, up, side) => along is > 0.4f and < 0.52f ? stripe : MathF.Abs(side) > 0.93f ? stripe * 0.9f : suit * (0.9f + (0.15f * up)));
        using (pen.At(0, 0.03f, 0.31f))
        {
            using (pen.With(Palette.Brass, gloss: 0.9f))
            {
                pen.Ball(0.115f, 16, 10);
                using (pen.At(0, 0.005f, 0.05f, turnX: 70))
                {
                    pen.Turned([new(0.088f, 0.02f), new(0.098f, 0.05f), new(0.085f, 0.078f), new(0.07f, 0.07f)], 16);
                }
            }

            using (pen.At(0, 0.02f, 0.085f, turnX: 70))
            using (pen.With(gloss: 1, glow: 0.45f))
            {
                pen.Turned([new(0.078f, 0.01f), new(0.05f, 0.035f), new(0, 0.042f)], 14, i => Tone.Mix(Tone.Hex("5fb8e8"), Tone.Hex("d8f8ff"), i / 2f));
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.05f, 0.13f, 0.06f, turnX: -90))
            using (pen.With(Tone.Hex("f2b13c"), gloss: 0.7f))
            {
                pen.Turned([new(0, -0.13f), new(0.045f, -0.11f), new(0.05f, 0.1f), new(0.03f, 0.14f), new(0, 0.15f)], 10);
            }

            Vector3 shoulder = new(side * 0.11f, 0, 0.13f);
            // Side flips the swing about y and z to mirror it, and the second value, 0 against
            // 0.5, keeps the arms out of step. The legs below do the same with a plain kick about
            // x.
            sketch.Limb(side < 0 ? "Left arm" : "Right arm", shoulder, new LimbBeat(new Vector3(0, side * 12, side * 8), side < 0 ? 0 : 0.5f), 0.04f, () =>
            {
                pen.Tube([shoulder, shoulder + new Vector3(side * 0.1f, -0.05f, 0.05f), shoulder + new Vector3(side * 0.1f, -0.08f, 0.17f)],
                    share => 0.036f - (0.008f * share), 8, share => share > 0.45f && share < 0.6f ? stripe : suit);
                using (pen.At(shoulder + new Vector3(side * 0.1f, -0.08f, 0.19f)))
                using (pen.With(rubber))
                {
                    pen.Ball(0.034f, 8, 6);
                }
            });
            Vector3 hip = new(side * 0.05f, 0, -0.2f);
            sketch.Limb(side < 0 ? "Left leg" : "Right leg", hip, new LimbBeat(new Vector3(24, 0, 0), side < 0 ? 0 : 0.5f), 0.05f, () =>
            {
                pen.Tube([hip, hip + new Vector3(side * 0.015f, 0, -0.14f), hip + new Vector3(side * 0.02f, 0, -0.27f)], share => 0.048f - (0.018f * share), 8,
                    share => share > 0.8f ? rubber : suit);
                // This is 0.01 short of the leg's end at -0.27, so the fin's root sits inside the
                // boot.
                Vector3 foot = hip + new Vector3(side * 0.02f, 0, -0.26f);
                pen.Fin(foot + new Vector3(-0.02f, 0, 0), foot + new Vector3(0.09f, 0, -0.01f), foot + new Vector3(0.02f, 0, -0.2f), 0.009f, stripe,
                    stripe * 1.1f);
            });
        }

        return sketch;
    }

    /// <summary>Round and yellow, with a glass dome for one.</summary>
    public static AnimalSketch SmallSubmarine()
    {
        AnimalSketch sketch = new() { SpineBend = Vector2.Zero, BeatTime = 0.8f };
        ShapePen pen = sketch.Pen;
        Vector3 hull = Tone.Hex("f6b62c");
        Vector3 trim = Tone.Hex("d8434e");
        pen.Gloss = 0.8f;
        // The cream band is tested before the belly, so it runs right round the hull; from 0.44 to
        // 0.5 of 0.92 it covers z 0.055 to 0.
        pen.Body(0.92f, [new(0, 0.1f, 0.1f), new(0.06f, 0.19f, 0.19f), new(0.3f, 0.27f, 0.26f), new(0.65f, 0.22f, 0.21f), new(0.9f, 0.09f, 0.09f),
            new(1, 0.05f, 0.05f)], 24, 26,
            (along, up, _) => along is > 0.44f and < 0.5f ? Palette.Cream : up < -0.45f ? trim : hull);
        using (pen.At(0, 0.04f, 0.41f))
        {
            pen.RoundWindow(0.14f, Palette.WarmLight);
        }

        using (pen.At(0, 0.22f, 0.04f))
        {
            using (pen.With(trim))
            {
                pen.Turned([new(0.16f, 0), new(0.15f, 0.1f), new(0.17f, 0.13f), new(0.1f, 0.16f), new(0, 0.17f)], 16);
                pen.Tube([new(0.06f, 0.14f, 0), new(0.06f, 0.3f, 0), new(0.06f, 0.32f, 0.08f)], _ => 0.022f, 7);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.255f, 0.03f, 0.08f, turnY: side * 90))
            {
                pen.RoundWindow(0.085f, Palette.WarmLight);
            }

            pen.Fin(new(side * 0.1f, 0, -0.28f), new(side * 0.1f, 0, -0.42f), new(side * 0.29f, 0, -0.44f), 0.02f, trim, trim * 1.1f);
            // Here side picks up or down instead of left or right, so the two calls together make
            // a cross of four tail fins.
            pen.Fin(new(0, side * 0.08f, -0.28f), new(0, side * 0.08f, -0.42f), new(0, side * 0.25f, -0.44f), 0.02f, trim, trim * 1.1f);
        }

        AddPropeller(sketch, new Vector3(0, 0, -0.5f), 0.15f);
        return sketch;
    }

    /// <summary>Long, plated and armed with a saw of teeth: the one that sharks must bite often.</summary>
    public static AnimalSketch BigSubmarine()
    {
        AnimalSketch sketch = new() { SpineBend = Vector2.Zero, BeatTime = 1 };
        ShapePen pen = sketch.Pen;
        Vector3 plate = Tone.Hex("3f8f9a");
        Vector3 dark = Tone.Hex("245a72");
        pen.Gloss = 0.7f;
        // The belly is tested before the seams, so seams stop where up falls below -0.5. (along *
        // 8) % 1 restarts at each eighth of the length and stays under 0.08 for 1% of it, for
        // example from 0.25 to 0.26.
        pen.Body(0.95f, [new(0, 0.015f, 0.02f), new(0.05f, 0.07f, 0.07f), new(0.2f, 0.115f, 0.12f), new(0.6f, 0.12f, 0.125f), new(0.88f, 0.065f, 0.065f),
            new(1, 0.03f, 0.03f)], 22, 40,
            (along, up, _) => up < -0.5f ? Tone.Hex("b8434e") : (along * 8) % 1 < 0.08f ? dark : plate * (0.9f + (0.15f * up)));
        for (int i = 0; i < 8; i++)
        {
            // Teeth painted on by someone brave.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Each tooth sits 0.022 further back and 0.0068 further out, following the hull as
                // it widens: x goes from 0.052 at the first to about 0.1 at the eighth.
                float z = 0.43f - (i * 0.022f);
                float x = 0.052f + (i * 0.0068f);
                using (pen.At(side * x, -0.03f - (i * 0.003f), z, turnY: side * 62, turnX: 180))
                using (pen.Stretched(1, 1, 0.4f))
                using (pen.With(Palette.Cream))
                {
                    pen.Turned([new(0.012f, 0), new(0, 0.032f)], 4);
                }
            }
        }

        pen.Eyes(new Vector3(0.083f, 0.045f, 0.37f), 0.021f, Tone.Hex("ffd45a"));
        using (pen.At(0, 0.1f, 0.06f))
        {
            pen.Color = plate * 1.05f;
            pen.Box(0.1f, 0.16f, 0.24f, 0.035f);
            using (pen.At(0, 0.05f, 0.118f))
            {
                pen.RoundWindow(0.03f, Palette.WarmLight);
            }

            using (pen.With(Palette.Brass))
            {
                pen.Tube([new(0, 0.05f, 0.04f), new(0, 0.17f, 0.04f), new(0, 0.18f, 0.075f)], _ => 0.011f, 6);
                pen.Tube([new(0, 0.05f, -0.05f), new(0, 0.14f, -0.05f)], _ => 0.006f, 5);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 4; i++)
            {
                using (pen.At(side * 0.118f, 0.015f, 0.21f - (i * 0.11f), turnY: side * 90))
                {
                    pen.RoundWindow(0.026f, Palette.WarmLight);
                }
            }

            pen.Fin(new(side * 0.05f, 0, -0.32f), new(side * 0.05f, 0, -0.42f), new(side * 0.17f, 0, -0.45f), 0.012f, dark, plate);
            pen.Fin(new(0, side * 0.05f, -0.32f), new(0, side * 0.05f, -0.42f), new(0, side * 0.16f, -0.45f), 0.012f, dark, plate);
        }

        AddPropeller(sketch, new Vector3(0, 0, -0.5f), 0.09f);
        return sketch;
    }

    /// <summary>
    /// Adds three spinning blades and a ball. The hub serves both as the limb's pivot and as the
    /// centre of the drawing, so the blades turn in place; callers put it at z -0.5, just behind
    /// hulls that end at -0.46 and -0.475.
    /// </summary>
    private static void AddPropeller(AnimalSketch sketch, Vector3 hub, float radius)
    {
        ShapePen pen = sketch.Pen;
        sketch.Limb("Propeller", hub, new LimbBeat(new Vector3(0, 0, 360), Spins: true), 0, () =>
        {
            using (pen.At(hub))
            using (pen.With(Palette.Brass, gloss: 0.9f))
            {
                pen.Ball(radius * 0.28f, 8, 6);
            }

            for (int i = 0; i < 3; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 3);
                // Points along the blade, while aside lies at right angles to it in the plane of
                // the disc. Thirds of a turn give blades at 0, 120 and 240 degrees, the first
                // straight up.
                Vector3 out1 = new(sin, cos, 0);
                Vector3 aside = new Vector3(cos, -sin, 0) * (radius * 0.28f);
                // One edge is moved forward by 0.1 of the radius and the other as much backward,
                // which pitches the blade. The tip must stay off the line through these two
                // points, or Fin's cross product has no direction to normalise.
                pen.Fin(hub - aside + new Vector3(0, 0, radius * 0.1f), hub + aside - new Vector3(0, 0, radius * 0.1f), hub - (aside * 0.5f) + (out1 * radius),
                    radius * 0.05f, Palette.Brass, Palette.Brass * 1.1f, 4);
            }
        });
    }
}
