/*
 * Builds five land marks out of simple shapes on a ShapePen. The methods hold no state and return
 * nothing: shapes and lamps gather in the caller's pen, and LandmarkModel, which knows four of
 * them by name, turns these into a lit mesh. There they are drawn 0.1 above the island's origin,
 * with y up and the front towards positive z. Places and finishes nest, so numbers inside a using
 * block count from that block's own place and end with it. Light is baked only within 3.2 to each
 * side and up to 4.6.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Land marks of the shallow seas, near home.</summary>
internal static class ShoreLandmarks
{
    /// <summary>A house in a sea snail's shell, with a garden of corals: where the player's first farm lies.</summary>
    public static void HomeReef(ShapePen pen)
    {
        using (pen.At(0, 0, -0.3f))
        {
            pen.Turned([new(1.02f, -0.1f), new(1.08f, 0.6f), new(0.98f, 1.25f)], 20, static _ => Palette.Cream);
            // The shell begins 0.2 below the wall's top at 1.25, so that no gap shows where they
            // meet.
            using (pen.At(0, 1.05f, 0))
            {
                pen.SpireShell(1.2f, 2.1f, 4, Tone.Hex("ffd9c0"), Tone.Hex("e8584e"));
            }

            // The wall is at most 1.08 wide from its middle, so 1.09 puts the doorway just in
            // front of it. Door and stone frame share 0.6 by 0.85 and must change together.
            using (pen.At(0, 0, 1.09f))
            {
                pen.LitArch(0.6f, 0.85f, Tone.Hex("e08a2c"), Tone.Hex("fff0b0"));
                pen.StoneArch(0.6f, 0.85f, 0.14f, 0.2f, Palette.Teal, 7);
            }

            pen.Light(new Vector3(0, 0.5f, 1.5f), Palette.WarmLight, 1.4f);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.6f, 0, 0.55f))
            {
                pen.Post(1.3f, 0.05f, Palette.Wood);
            }

            // The string starts at the post's top, 1.3 up. The post's block has ended, so its
            // place is written out again here: move both together.
            pen.Pennants(new Vector3(side * 1.6f, 1.3f, 0.55f), new Vector3(side * 0.6f, 1.9f, -0.1f), 0.15f, 4, [Palette.Red, Palette.Gold, Palette.Teal]);
            using (pen.At(side * 1.05f, 0, 1.2f))
            {
                pen.Barrel(0.24f, 0.5f);
            }
        }
    }

    /// <summary>A ring of round stones around a pool with a pearl in it.</summary>
    public static void PebbleCove(ShapePen pen)
    {
        ReadOnlySpan<string> tones = ["a79fc4", "d8c7b0", "8f8ab8", "c9a78c"];
        for (int i = 0; i < 11; i++)
        {
            // Eleven stones, 29 degrees apart, run from 35 to 325 degrees. The 70 degrees left
            // over lie around positive z, which keeps the front open to the pool.
            float angle = float.DegreesToRadians(35 + (i * 29));
            // Stones grow from the front to the back: the sine is near 0 for the first stone and 1
            // at about 214 degrees. The stone at 180 degrees gets 0.34 + 0.42 * 0.91, about 0.72,
            // before chance changes it a little.
            float size = 0.34f + (0.42f * MathF.Pow(MathF.Sin((angle - 0.6f) / 2), 2)) + pen.Between(-0.06f, 0.08f);
            using (pen.At(MathF.Sin(angle) * 1.42f, size * 0.5f, MathF.Cos(angle) * 1.42f))
            using (pen.Stretched(1.1f, 0.86f, 1))
            {
                pen.Boulder(size, Tone.Hex(tones[i % tones.Length]), i);
            }
        }

        using (pen.At(0, 1.2f, -1.35f))
        {
            pen.Boulder(0.78f, Tone.Hex("b3aad0"), 4.3f);
        }

        using (pen.With(Tone.Hex("4fd8d6"), gloss: 1, glow: 0.5f))
        {
            // Three points make i / 2 run 0, 0.5, 1, from the dark rim to the light middle.
            // Another point needs another divisor.
            pen.Turned([new(1.12f, 0.17f), new(0.6f, 0.2f), new(0, 0.21f)], 22, i => Tone.Mix(Tone.Hex("2aa5c4"), Tone.Hex("8ff4e0"), i / 2f));
        }

        using (pen.At(0, 0.24f, -0.35f, turnX: -16))
        {
            pen.Scallop(0.85f, 0.3f, Tone.Hex("c2578a"), Tone.Hex("ffd9e8"), 8, 76);
        }

        using (pen.At(0, 0.42f, 0))
        {
            pen.Pearl(0.24f, 0.6f);
        }

        pen.Light(new Vector3(0, 0.7f, 0.3f), Palette.TealLight, 1.2f, 0.9f);
    }

    /// <summary>A leaning arch of rock under weeds, hung with lanterns.</summary>
    public static void KelpArch(ShapePen pen)
    {
        Vector3[] arch =
        [
            new(-1.5f, -0.1f, 0), new(-1.45f, 0.9f, 0), new(-1.05f, 1.75f, 0), new(-0.2f, 2.25f, 0.1f), new(0.7f, 2.05f, 0.1f), new(1.3f, 1.25f, 0),
            new(1.45f, -0.1f, 0),
        ];
        using (pen.With(gloss: 0.1f))
        {
            // The arch is 0.5 thick at its feet and about 0.36 at its top, where the first sine is
            // 1. The second sine makes nearly five ripples of 0.05 along the way, so that it looks
            // like rock and not like a pipe.
            pen.Tube(arch, share => 0.5f - (0.14f * MathF.Sin(MathF.PI * share)) + (0.05f * MathF.Sin(share * 31)), 10,
                share => Tone.Mix(Tone.Hex("4c4a98"), Tone.Hex("8a78c8"), MathF.Sin(MathF.PI * share)));
        }

        for (int i = 0; i < arch.Length; i++)
        {
            // Weeds sit on each point of the arch, moved 0.22 to the front so that they show. The
            // 6 is the last of seven points: if points are added, it has to follow.
            using (pen.At(arch[i] + new Vector3(pen.Between(-0.1f, 0.1f), i is 0 or 6 ? 0.25f : 0.3f, 0.22f)))
            {
                pen.Boulder(0.3f, Tone.Hex("2f9c78"), i);
            }
        }

        for (int i = 0; i < 9; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            // Weeds take turns left and right and stay at least 1.35 from the middle, so the way
            // through the arch and its lanterns stay in sight.
            using (pen.At(side * pen.Between(1.35f, 2), 0.1f, pen.Between(-1, 0.9f), size: 0.9f))
            {
                pen.TallWeed(Tone.Hex("12605f"), Tone.Hex(i % 3 == 0 ? "d6c24a" : "8fe08a"), pen.Between(1.5f, 2.9f));
            }
        }

        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-0.62f, 1.4f), (0.05f, 1.55f), (0.68f, 1.3f)])
        {
            using (pen.At(x, y, 0.15f))
            {
                pen.Lantern(0.42f, Palette.WarmLight, 1.5f);
            }
        }
    }

    /// <summary>A lighthouse that leans, up to its door in sand, and still shines.</summary>
    public static void SunkenLighthouse(ShapePen pen)
    {
        using (pen.At(-0.1f, -0.25f, -0.1f, turnZ: -11))
        {
            for (int i = 0; i < 5; i++)
            {
                // Each band begins as wide as the one below ends: the first goes from 0.78 to
                // 0.705, the fifth from 0.48 to 0.405 at a height of 2.5. The slope of 0.075
                // stands in both lines and must stay the same.
                float low = 0.78f - (0.075f * i);
                Vector3 stripe = i % 2 == 0 ? Palette.Cream : Tone.Hex("d8434e");
                pen.Turned([new(low, i * 0.5f), new(low - 0.075f, (i + 1) * 0.5f)], 20, _ => stripe, edges: true);
            }

            using (pen.With(Palette.DarkWood))
            {
                // The gallery starts at 2.48, a little below and outside the tower's top, which
                // hides the joint. Its height, the lamp's and the roof's are fixed numbers, so
                // another count of bands means moving all three.
                pen.Turned([new(0.42f, 2.48f), new(0.68f, 2.56f), new(0.68f, 2.66f), new(0, 2.68f)], 18);
            }

            using (pen.At(0, 2.98f, 0))
            using (pen.With(Tone.Hex("fff0a8"), glow: 1.5f))
            {
                pen.Turned([new(0.32f, -0.32f), new(0.36f, 0), new(0.32f, 0.3f)], 14);
            }

            using (pen.At(0, 3.28f, 0))
            using (pen.With(Tone.Hex("2f6fa8"), gloss: 0.5f))
            {
                pen.Turned([new(0.48f, 0), new(0.5f, 0.06f), new(0.26f, 0.34f), new(0.05f, 0.46f), new(0, 0.62f)], 16);
            }

            // The glass is 0.36 wide from its middle; at 0.45 the light stands before it, on the
            // front side.
            pen.Light(new Vector3(0, 2.98f, 0.45f), Palette.WarmLight * 1.4f, 2.6f, 2.2f);
            // At 1.45 the tower measures 0.78 - 0.15 * 1.45, about 0.56, so the window stands out
            // by 0.06 and is not buried in the wall.
            using (pen.At(0, 1.45f, 0.62f))
            {
                pen.RoundWindow(0.16f, Palette.WarmLight, cross: true, reach: 0.8f);
            }
        }

        using (pen.At(1.15f, 0.15f, 0.6f, turnZ: 24, turnY: 30))
        {
            pen.Barrel(0.3f, 0.7f);
        }

        using (pen.At(-1.3f, 0.1f, 0.7f, turnY: 25, turnZ: 9))
        {
            pen.Crate(0.62f);
        }

        using (pen.At(-1.25f, 0.2f, -0.5f))
        {
            pen.Boulder(0.62f, Palette.Stone, 2);
        }
    }

    /// <summary>A stage under a giant shell, with steps for the audience and lamps on a string.</summary>
    public static void CoralTheatre(ShapePen pen)
    {
        using (pen.At(0, 0.05f, -0.75f, turnX: -8))
        {
            pen.Scallop(2.35f, 0.9f, Tone.Hex("a61f5f"), Tone.Hex("ffc2d8"), 11, 82, detail: 2);
        }

        using (pen.With(gloss: 0.25f))
        {
            // The first two points are the stage's side, the others its floor, nearly flat at 0.48
            // to 0.5. Steps and pearl below are placed by that height.
            pen.Turned([new(1.45f, 0.1f), new(1.42f, 0.42f), new(1.34f, 0.48f), new(0, 0.5f)], 26, i => i < 2 ? Palette.DarkWood : Palette.LightWood);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.95f, 1.95f, -0.15f))
            {
                pen.Banner(0.5f, 1.4f, Palette.Red, Palette.Gold);
            }

            // At 1.75 the corals stand clear of the stage, whose rim ends at 1.45.
            using (pen.At(side * 1.75f, 0.1f, 0.4f, size: 1.1f))
            {
                pen.Antlers(Tone.Hex("c2401f"), Tone.Hex("ffb067"));
            }
        }

        pen.LightString(
            new Vector3(-1.6f, 1.55f, 0.5f), new Vector3(1.6f, 1.55f, 0.5f), 0.4f, 9, [Palette.WarmLight, Palette.PinkLight, Palette.TealLight], 0.1f);
        using (pen.At(0, 0.5f, 1.2f))
        {
            pen.Steps(3, 1.1f, 0.14f, 0.2f, Palette.PaleStone);
        }

        using (pen.At(0, 0.62f, 0.1f))
        {
            pen.Pearl(0.22f, 0.7f);
        }

        pen.Light(new Vector3(0, 1.2f, 0.4f), Palette.PinkLight, 1.8f, 1.3f);
    }
}
