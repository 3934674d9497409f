/*
 * Builds each land mark by adding shapes and lights to the pen it is given, and leaves the result
 * there. Heights go up y and the front is at positive z. Places and materials are set in nested
 * using scopes, so a part belongs to whatever scope encloses it and moves along with it. Curved
 * parts get their points from small local functions, which other parts reuse to stay in line with
 * them. Crystal also serves land marks outside this class.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Land marks of the deeper seas.</summary>
internal static class DeepLandmarks
{
    /// <summary>A hall of ribs under a long spine, lit from within.</summary>
    public static void WhaleboneHall(ShapePen pen)
    {
        Vector3 shade = Tone.Hex("c9a67c");
        using (pen.With(gloss: 0.35f))
        {
            for (int i = 0; i < 6; i++)
            {
                float z = 1.35f - (i * 0.55f);
                // The sine makes the hall widest in the middle: the sizes run 0.90, 1.05, 1.13,
                // 1.13, 1.05, 0.90. Dividing by 7 and not 6 keeps the first and last ribs off the
                // sine's zero.
                float size = 0.72f + (0.42f * MathF.Sin(MathF.PI * (i + 1) / 7));
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    pen.Tube(
                        [.. Enumerable.Range(0, 10).Select(j => Rib(side, size, z, j / 9f))],
                        share => 0.07f + (0.08f * share), 7, share => Tone.Mix(Palette.Bone * 0.88f, shade * 0.8f, 1 - share));
                }

                // The ribs of both sides end at about 2.18 * size in height and 0.14 behind z, so
                // this ball covers the joint.
                using (pen.At(0, 2.2f * size, z - 0.12f, turnX: 18))
                using (pen.Stretched(1, 1.25f, 0.8f))
                {
                    pen.Color = Palette.Bone * 0.88f;
                    pen.Ball(0.23f, 9, 6);
                }
            }
        }

        for (int i = 0; i < 3; i++)
        {
            using (pen.At(0, 1.2f, 0.85f - (i * 0.85f)))
            {
                pen.Lantern(0.4f, i == 1 ? Palette.TealLight : Palette.WarmLight, 1.7f);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.85f, 0.1f, 0.5f, size: 0.8f))
            {
                pen.Fan(Tone.Hex("4a2f9c"), Tone.Hex("c4a2ff"));
            }
        }

        static Vector3 Rib(int side, float size, float z, float up)
        {
            (float sin, float cos) = MathF.SinCos((up * 1.95f) - 0.38f);
            // The angle runs from -0.38 to 1.57, almost a quarter turn. At the foot x is 1.32 and
            // y 0.12 times the size, the rib bulges out to 1.42 a little higher up, and at the top
            // the cosine is nearly 0, so left and right meet over the middle.
            return new Vector3(side * 1.42f * size * cos, (0.68f + (1.5f * sin)) * size, z - (0.14f * up));
        }
    }

    /// <summary>Black chimneys whose mouths glow; bubbles pour out of them.</summary>
    public static void SmokingChimneys(ShapePen pen)
    {
        foreach ((float x, float z, float height, float width) in (ReadOnlySpan<(float, float, float, float)>)
            [(-0.2f, -0.45f, 2.9f, 0.62f), (0.95f, -0.1f, 2.05f, 0.5f), (-1.15f, 0.2f, 1.6f, 0.46f), (0.3f, 0.85f, 1.1f, 0.4f), (1.45f, 0.75f, 0.75f, 0.3f)])
        {
            using ShapePen.Moved _ = pen.At(x, 0, z, turnZ: x * -4);
            using (pen.With(gloss: 0.15f))
            {
                // Points are radius and height, going up the outer wall to the lip at index 4 and
                // then back down inside the mouth. The colours go by that index, so an added point
                // shifts them. The noise is sampled on a circle, which lets the wall close without
                // a seam, and x is added so that the chimneys differ.
                pen.Turned(
                    [
                        new(width * 1.35f, -0.1f), new(width * 1.05f, height * 0.2f), new(width * 0.82f, height * 0.55f), new(width * 0.74f, height * 0.85f),
                        new(width * 0.86f, height), new(width * 0.62f, height * 1.03f), new(width * 0.5f, height * 0.93f),
                    ],
                    14, i => i switch { < 2 => Tone.Hex("3a3258"), < 4 => Tone.Hex("574a78"), 4 => Tone.Hex("c96a3c"), _ => Tone.Hex("ff9a3c") },
                    (angle, share) => 1 + (0.12f * SolidNoise.Soft(new Vector3(MathF.Sin(angle) * 1.6f, share * 5, (MathF.Cos(angle) * 1.6f) + x))));
            }

            using (pen.With(Tone.Hex("ffb04a"), glow: 1.5f))
            {
                // The glowing plug is a little wider than the inner end of the wall, 0.54 against
                // 0.5 of the width, so that its rim is buried in the stone.
                pen.Turned([new(width * 0.54f, height * 0.94f), new(0, height * 0.97f)], 12);
            }

            pen.Light(new Vector3(0, height + 0.25f, 0.1f), Palette.RedLight, 0.9f + (width * 0.9f), 1.3f);
        }
    }

    /// <summary>The bow of a wrecked ship with a torn sail and its treasure.</summary>
    public static void LostGalleon(ShapePen pen)
    {
        using (pen.At(0.1f, 0.55f, -0.1f, turnZ: 10, turnY: 34, turnX: -8))
        {
            using (pen.With(gloss: 0.2f))
            {
                // Truncating v * 8.9 numbers the planks 0 to 8. With a factor of 9 the top edge, v
                // = 1, would begin a tenth plank.
                pen.Sheet(16, 9, Hull, (u, v) => Tone.Mix(Palette.DarkWood, (int)(v * 8.9f) % 2 == 0 ? Tone.Hex("a8643a") : Palette.Wood, 0.35f + (0.65f * v)),
                    both: true);
                pen.Sheet(8, 3, (u, v) => new Vector3(-1.45f + (u * 2.6f), 0.62f, ((v * 2) - 1) * -0.62f * Beam(u)),
                    (u, _) => Palette.LightWood * (0.8f + (0.2f * MathF.Sin(u * 60))));
            }

            using (pen.With(Palette.Gold, gloss: 0.8f))
            {
                pen.Tube([.. Enumerable.Range(0, 9).Select(i => Hull(i / 8f, 1))], _ => 0.06f, 5);
            }

            pen.Tube([new(-0.1f, 0.5f, 0), new(-0.05f, 1.6f, 0), new(0.1f, 2.75f, 0)], share => 0.11f - (0.05f * share), 7, _ => Palette.DarkWood);
            using (pen.At(0.06f, 2.4f, 0.08f, turnY: -20))
            {
                pen.Banner(1.5f, 1.25f, Palette.Cream, Tone.Hex("d8434e"));
            }

            using (pen.With(Palette.DarkWood))
            {
                pen.Tube([new(-0.75f, 2.42f, 0.3f), new(0.05f, 2.45f, 0.05f), new(0.85f, 2.42f, -0.25f)], _ => 0.05f, 5);
                pen.Tube([new(1.3f, 0.7f, 0), new(1.8f, 1, 0), new(2.2f, 1.2f, 0)], share => 0.09f - (0.05f * share), 6);
            }

            foreach (float x in (ReadOnlySpan<float>)[-0.8f, -0.1f, 0.55f])
            {
                // Turns x back into a share of the ship's length, so that the windows follow the
                // curve of the side. At x = 0.55 the share is 0.71 and Beam gives 0.86, hence z =
                // 0.55.
                using (pen.At(x, 0.22f, 0.64f * Beam((x + 1.45f) / 2.8f)))
                {
                    pen.RoundWindow(0.13f, Palette.WarmLight, reach: 0.7f);
                }
            }
        }

        // The treasure is placed after the ship's scope has ended, so it does not share the
        // wreck's tilt.
        using (pen.At(1.25f, 0.1f, 1.1f, turnY: -24))
        {
            pen.Crate(0.62f, Tone.Hex("8a5434"));
            using (pen.At(0, 0.66f, 0.05f))
            using (pen.With(Palette.Gold, gloss: 1, glow: 0.4f))
            {
                for (int i = 0; i < 7; i++)
                {
                    using (pen.At(pen.Between(-0.2f, 0.2f), pen.Between(0, 0.1f), pen.Between(-0.2f, 0.2f)))
                    {
                        pen.Ball(0.12f, 7, 4);
                    }
                }
            }

            pen.Light(new Vector3(0, 0.9f, 0.1f), Palette.WarmLight, 0.9f, 0.8f);
        }

        // Width by share of the length: 0.8 at the stern, nearly 1 from a quarter onwards, 0 at
        // the bow. Clamp and Max keep the root from a negative number.
        static float Beam(float along) => MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(Math.Clamp(along, 0, 1), 4))) * (0.8f + (0.2f * MathF.Min(1, along * 4)));

        static Vector3 Hull(float u, float v)
        {
            // Once around the ship, from the stern on one side to the bow and back on the other.
            float along = 1 - MathF.Abs((u * 2) - 1);
            // The sign flips at the bow, where Beam is 0, so both sides meet there without a step.
            float side = u < 0.5f ? 1 : -1;
            // At v = 0 the root leaves about 0.35 of the full width, at v = 1 all of it. The terms
            // with both v and along push the top of the bow forward and up, to x = 1.55 and y =
            // 1.05.
            return new Vector3(-1.45f + (2.8f * along) + (0.2f * v * along), -0.65f + (1.4f * v) + (0.3f * along * along * v),
                side * 0.66f * Beam(along) * MathF.Sqrt(0.12f + (0.88f * v)));
        }
    }

    /// <summary>A cave between tall crystals that shine by themselves.</summary>
    public static void CrystalGrotto(ShapePen pen)
    {
        using (pen.At(0, 0.25f, -0.55f))
        using (pen.Stretched(1.35f, 1, 1))
        {
            pen.Boulder(1.15f, Tone.Hex("5a4fa8"), 2.4f);
        }

        using (pen.At(0, 0.08f, 0.62f))
        {
            pen.StoneArch(0.72f, 0.95f, 0.2f, 0.4f, Tone.Hex("7a6cc4"), 7);
            using (pen.At(0, 0, 0.05f))
            {
                pen.LitArch(0.72f, 0.95f, Tone.Hex("8a4fff"), Tone.Hex("e8d4ff"), 1.3f);
            }
        }

        // The tall crystals stand at the back and the short ones in front, so that none is hidden.
        // Each leans with the sign opposite to its x, which spreads them like a fan.
        ReadOnlySpan<(float X, float Z, float Height, float Width, float Lean, string Light)> crystals =
        [
            (-0.35f, -0.7f, 2.9f, 0.42f, 6, "b58cff"), (0.5f, -0.8f, 2.35f, 0.36f, -12, "7fe8ff"), (-1.15f, -0.35f, 1.9f, 0.32f, 22, "ff9ae0"),
            (1.3f, -0.2f, 1.7f, 0.3f, -25, "b58cff"), (-1.45f, 0.55f, 1.05f, 0.24f, 24, "7fe8ff"), (1.5f, 0.7f, 0.95f, 0.22f, -20, "ff9ae0"),
            (-0.85f, 1.15f, 0.6f, 0.17f, 14, "b58cff"), (0.9f, 1.2f, 0.7f, 0.18f, -14, "7fe8ff"),
        ];
        foreach ((float x, float z, float height, float width, float lean, string light) in crystals)
        {
            using ShapePen.Moved _ = pen.At(x, 0, z, turnZ: lean, turnX: -6);
            Crystal(pen, height, width, Tone.Hex(light));
        }

        pen.Light(new Vector3(0, 1.1f, 1.1f), Palette.VioletLight, 1.8f, 1.2f);
        pen.Light(new Vector3(0.3f, 2.3f, 0), Palette.TealLight, 1.5f, 1.3f);
    }

    /// <summary>A six-sided crystal that stands on the pen's place.</summary>
    public static void Crystal(ShapePen pen, float height, float width, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 1, glow: 0.75f);
        // The foot starts 0.2 below the ground, so a leaning crystal shows no gap: at 25 degrees
        // and width 0.3 the raised side of the foot still ends near -0.09.
        pen.Turned([new(width * 0.75f, -0.2f), new(width, height * 0.72f), new(0, height)], 6, i => Tone.Mix(light * 0.45f, light, i / 1.4f), edges: true);
    }
}
