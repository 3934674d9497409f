/*
 * Builds each land mark out of turned profiles, tubes, boxes and arches on the pen it is given,
 * and adds lights that match the glowing parts. Profiles list radius and height from the foot
 * upwards, and their colour functions go by the index of the point, so both must change together.
 * Many parts are sunk slightly into their neighbours to hide the joints, which ties their heights
 * to each other.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Land marks of the last seas, which few have seen.</summary>
internal static class FarLandmarks
{
    /// <summary>A gate of ice between two towers, with a cold light behind it.</summary>
    public static void FrozenGate(ShapePen pen)
    {
        Vector3 ice = Tone.Hex("9fe4ff");
        using (pen.At(0, 0.05f, 0))
        {
            pen.StoneArch(1.25f, 1.95f, 0.34f, 0.62f, Tone.Hex("bfeaff"), 9);
            using (pen.At(0, 0, -0.05f))
            {
                pen.LitArch(1.25f, 1.95f, Tone.Hex("2f8cff"), Tone.Hex("e8fbff"), 1.25f);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.45f, 0, -0.1f))
            using (pen.With(gloss: 0.8f))
            {
                pen.Turned([new(0.62f, -0.1f), new(0.5f, 1.2f), new(0.44f, 2), new(0.58f, 2.12f), new(0.54f, 2.32f), new(0, 2.36f)], 8,
                    i => Tone.Mix(Tone.Hex("5a9fd8"), Tone.Hex("f2fcff"), i / 4f), edges: true);
                using (pen.At(0, 2.3f, 0))
                {
                    // The crystal's foot reaches 0.2 below its place, to 2.1, and so sits inside
                    // the tower, whose top closes at 2.36.
                    DeepLandmarks.Crystal(pen, 0.95f, 0.3f, ice);
                }
            }

            for (int i = 0; i < 3; i++)
            {
                // Both x and the lean carry the side's sign, which mirrors the two groups. Going
                // outwards the crystals lean by 8, 17 and 26 degrees and shrink from 0.9 to 0.5.
                using (pen.At(side * (1.2f + (0.4f * i)), 0, 1.1f - (0.35f * i), turnZ: -side * (8 + (9 * i))))
                {
                    DeepLandmarks.Crystal(pen, 0.9f - (0.2f * i), 0.2f, ice);
                }
            }
        }

        for (int i = 0; i < 6; i++)
        {
            // The half turn makes a shape that is built upwards hang down. The height follows the
            // arch: 1.5 for the outer two icicles and 1.78 for the middle two.
            using (pen.At(-0.5f + (i * 0.2f), 1.85f - (0.14f * MathF.Abs(i - 2.5f)), 0.3f, turnZ: 180))
            using (pen.With(Tone.Hex("e2f8ff"), gloss: 1))
            {
                pen.Turned([new(0.06f, 0), new(0, 0.3f + (i % 2 * 0.16f))], 5);
            }
        }

        pen.Light(new Vector3(0, 1, 0.7f), new Vector3(0.4f, 0.95f, 1.6f), 1.9f, 1.4f);
    }

    /// <summary>A cone with fire in its mouth; it runs down on three sides.</summary>
    public static void VolcanoRim(ShapePen pen)
    {
        using (pen.With(gloss: 0.1f))
        {
            // The first five points climb the slope to the rim at 2.3, the last two go down into
            // the mouth. The ridges come from the sine of a whole multiple of the angle; with a
            // fraction such as 4.5 the cone would not close after a full turn.
            pen.Turned(
                [new(2.05f, -0.1f), new(1.6f, 0.55f), new(1.12f, 1.35f), new(0.78f, 2.05f), new(0.66f, 2.3f), new(0.52f, 2.22f), new(0.44f, 1.95f)],
                26, i => i < 4 ? Tone.Mix(Tone.Hex("3a2c52"), Tone.Hex("7a5a78"), i / 4f) : Tone.Hex("d8583c"),
                (angle, share) =>
                    1 + (0.13f * MathF.Sin(angle * 5)) + (0.2f * SolidNoise.Soft(new Vector3(MathF.Sin(angle) * 2, share * 4, MathF.Cos(angle) * 2))));
        }

        using (pen.With(Tone.Hex("ffb83c"), glow: 1.7f))
        {
            // The lava's edge, 0.6 wide at 2.02, lies between the inner and the outer wall, and
            // its middle stays 0.1 below the rim.
            pen.Turned([new(0.6f, 2.02f), new(0.25f, 2.12f), new(0, 2.2f)], 16);
        }

        foreach ((float angle, float length) in (ReadOnlySpan<(float, float)>)[(0.15f, 1), (1.25f, 0.66f), (-1.1f, 0.78f)])
        {
            (float sin, float cos) = MathF.SinCos(angle);
            Vector3[] stream = [.. Enumerable.Range(0, 8).Select(i =>
            {
                float down = i / 7f * length;
                // The power lets the stream flare out as the cone does. A stream of length 0.66
                // ends at a reach of 1.45 and a height of 0.88, where the slope is about 1.4 wide;
                // the full one ends at 2.02 and 0.15.
                float reach = 0.6f + (1.42f * MathF.Pow(down, 1.25f));
                // Sways at right angles to the way down. The angle shifts the wave, so the three
                // streams do not bend alike.
                float aside = 0.12f * MathF.Sin((down * 9) + (angle * 5));
                return new Vector3((sin * reach) + (cos * aside), 2.3f - (2.15f * down), (cos * reach) - (sin * aside) + 0.06f);
            })];
            using (pen.With(glow: 1.5f))
            {
                pen.Tube(stream, share => 0.13f + (0.07f * share), 6, share => Tone.Mix(Tone.Hex("ffd04a"), Tone.Hex("f2492f"), share));
            }
        }

        pen.Light(new Vector3(0, 2.7f, 0.2f), Palette.RedLight * 1.3f, 2.6f, 2.1f);
        pen.Light(new Vector3(0.3f, 0.6f, 2), Palette.RedLight, 1.2f, 0.6f);
    }

    /// <summary>Columns on steps under a golden roof; the sea shines through the door.</summary>
    public static void TempleOfTides(ShapePen pen)
    {
        Vector3 stone = Tone.Hex("e2d4c8");
        for (int i = 0; i < 3; i++)
        {
            pen.Color = Tone.Mix(Tone.Hex("8f8aa8"), stone, i / 2f);
            // Steps are 0.22 high but only 0.2 apart, so each sinks into the one below. The
            // topmost ends at 0.63, and the hall and the columns start at 0.62.
            using (pen.At(0, 0.12f + (i * 0.2f), 0))
            {
                pen.Box(3.1f - (i * 0.35f), 0.22f, 2.5f - (i * 0.35f), 0.04f);
            }
        }

        using (pen.At(0, 0.62f, -0.35f))
        {
            pen.Color = Tone.Hex("a89cc0");
            using (pen.At(0, 0.65f, 0))
            {
                pen.Box(1.9f, 1.3f, 1, 0.04f);
            }

            // The hall is 1 deep around its middle, so its front wall is at 0.5 and the lit door
            // stands 0.03 before it.
            using (pen.At(0, 0, 0.53f))
            {
                pen.LitArch(0.7f, 1.1f, Tone.Hex("1f9ad0"), Tone.Hex("d8fff4"), 1.35f);
            }
        }

        foreach (float x in (ReadOnlySpan<float>)[-1.05f, -0.55f, 0.55f, 1.05f])
        {
            using (pen.At(x, 0.62f, 0.62f))
            using (pen.With(gloss: 0.3f))
            {
                pen.Turned([new(0.2f, 0), new(0.2f, 0.08f), new(0.145f, 0.12f), new(0.125f, 1.16f), new(0.2f, 1.22f), new(0.2f, 1.32f)], 12,
                    i => i is 3 or 2 ? stone : Palette.Gold);
            }
        }

        using (pen.At(0, 2.02f, 0.1f))
        {
            // The slab's underside is at 1.92 and the columns end at 1.94, which leaves no slit
            // between them.
            pen.Color = stone;
            pen.Box(2.7f, 0.2f, 1.75f, 0.05f);
            using (pen.At(0, 0.1f, -0.05f))
            using (pen.With(gloss: 0.9f))
            {
                pen.Turned([new(0.92f, 0), new(0.9f, 0.2f), new(0.72f, 0.58f), new(0.36f, 0.86f), new(0.08f, 0.98f), new(0.06f, 1.2f), new(0, 1.24f)], 22,
                    i => i == 0 ? Tone.Hex("b8742a") : Palette.Gold);
            }
        }

        // The dome's tip ends at 3.36, at the same z, so the pearl sits right on it.
        using (pen.At(0, 3.42f, 0.05f))
        {
            pen.Pearl(0.18f, 0.8f);
        }

        pen.Light(new Vector3(0, 1.2f, 1.1f), Palette.TealLight, 1.8f, 1.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.55f, 0.1f, 1.3f))
            {
                pen.Urn(0.5f, Tone.Hex("2f7fb8"), Palette.Gold);
            }
        }
    }

    /// <summary>Black teeth of rock around a hole from which something looks back.</summary>
    public static void GreatTrench(ShapePen pen)
    {
        using (pen.With(gloss: 0.9f, glow: 0.6f))
        {
            pen.Turned([new(1.25f, 0.2f), new(0.8f, 0.17f), new(0, 0.15f)], 24, i => Tone.Mix(Tone.Hex("3a1f8c"), Tone.Hex("060418"), i / 1.6f));
        }

        for (int i = 0; i < 13; i++)
        {
            float angle = i * MathF.Tau / 13;
            (float sin, float cos) = MathF.SinCos(angle);
            // Low in front and high behind, so that the hole and the eyes can be seen: the front
            // tooth is 0.5 high, the two at the back 1.98 and 2.33. Odd teeth get 0.35 more.
            float height = 1.25f - (0.75f * cos) + (i % 2 * 0.35f);
            Vector3 root = new(sin * 1.5f, -0.1f, cos * 1.4f);
            Vector3 tip = new(sin * 0.85f, height, cos * 0.8f);
            // Pushes the middle outwards from the straight line, which bends each tooth into a
            // claw over the hole.
            Vector3 middle = ((root + tip) / 2) + (new Vector3(sin, 0.1f, cos) * 0.3f);
            using (pen.With(gloss: 0.4f))
            {
                pen.Tube(
                    [root, middle, tip], share => 0.34f * (1 - (0.93f * share)), 7, share => Tone.Mix(Tone.Hex("2a2450"), Tone.Hex("8a78c8"), share * share));
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The tilt takes the side's sign, so the eyes slant as mirror images. Their lights are
            // set 0.25 further forward, in front of the glowing balls.
            using (pen.At(side * 0.36f, 0.42f, 0.1f, turnZ: side * -18))
            using (pen.Stretched(1, 0.62f, 0.7f))
            using (pen.With(Tone.Hex("ff5a3c"), glow: 2))
            {
                pen.Ball(0.2f, 10, 6);
            }

            pen.Light(new Vector3(side * 0.36f, 0.5f, 0.35f), Palette.RedLight, 0.8f, 1);
        }

        pen.Light(new Vector3(0, 1, -0.3f), Palette.VioletLight, 1.9f, 1.5f);
    }
}
