/*
 * Builds a lighthouse upward on two boulders, then a notice board beside it. The tower, lamp,
 * bars, roof, door and window share one scope that shifts them by (0.1, 0.35, 0), so their heights
 * count from the tower's foot. The pieces are joined only by matching numbers: a change in the
 * height of one means moving those above it. DrawBoard works in its own coordinates, with the
 * ground at zero, and Draw chooses where the board stands and how it is turned.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A striped lighthouse with a board full of notes at its foot.</summary>
internal static class QuestLighthouse
{
    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        pen.Boulder(0.9f, Palette.Stone, 3);
        using (pen.At(-0.75f, 0.1f, 0.2f))
        {
            pen.Boulder(0.7f, Palette.Stone, 5);
        }

        using (pen.At(0.1f, 0.35f, 0))
        {
            using (pen.With(gloss: 0.3f))
            {
                for (int i = 0; i < 5; i++)
                {
                    // A band ends at the radius where the next begins, so the tower tapers without
                    // steps: 0.84 to 0.77, then 0.77 to 0.70, down to 0.49 at a height of 2.2.
                    float low = 0.84f - (0.07f * i);
                    Vector3 stripe = i % 2 == 0 ? Palette.Cream : Tone.Hex("3a6fd0");
                    pen.Turned([new(low, i * 0.44f), new(low - 0.07f, (i + 1) * 0.44f)], 20, _ => stripe, edges: true);
                }

                pen.Turned([new(0.5f, 2.18f), new(0.76f, 2.26f), new(0.76f, 2.36f), new(0, 2.38f)], 18, _ => Palette.DarkWood);
            }

            using (pen.At(0, 2.72f, 0))
            using (pen.With(Tone.Hex("fff0a8"), gloss: 0.4f, glow: 1.4f))
            {
                // The lamp fills the gap exactly: 2.72 - 0.34 = 2.38 is the top of the gallery and
                // 2.72 + 0.32 = 3.04 the foot of the roof.
                pen.Turned([new(0.34f, -0.34f), new(0.36f, 0), new(0.34f, 0.32f)], 14);
            }

            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
                using (pen.With(Palette.Brass, gloss: 0.7f))
                {
                    // The bars stand just outside the lamp, 0.42 against its 0.36, and run 0.02
                    // into gallery and roof so that no gap shows.
                    pen.Tube([new(sin * 0.42f, 2.36f, cos * 0.42f), new(sin * 0.43f, 2.7f, cos * 0.43f), new(sin * 0.42f, 3.06f, cos * 0.42f)], _ => 0.025f, 4);
                }
            }

            using (pen.At(0, 3.04f, 0))
            using (pen.With(Palette.Red, gloss: 0.5f))
            {
                pen.Turned([new(0.5f, 0), new(0.54f, 0.05f), new(0.3f, 0.32f), new(0.06f, 0.46f), new(0.05f, 0.6f), new(0, 0.64f)], 16);
            }

            pen.Light(new Vector3(0, 2.72f, 0.3f), Palette.WarmLight * 1.3f, 2.6f, 1.8f);
            using (pen.At(0, 0.02f, 0.83f))
            {
                pen.StoneArch(0.56f, 0.85f, 0.14f, 0.26f, Palette.PaleStone, 7);
                using (pen.At(0, 0, 0.1f))
                {
                    pen.LitArch(0.56f, 0.85f, Tone.Hex("ff9a48"), Tone.Hex("fff0b8"));
                }
            }

            // At this height the tower's radius is about 0.60, so the window sits slightly proud
            // of the wall.
            using (pen.At(0, 1.5f, 0.66f))
            {
                pen.RoundWindow(0.14f, Palette.WarmLight, cross: true, reach: 0.7f);
            }
        }

        pen.Light(new Vector3(0.1f, 0.85f, 1.5f), Palette.WarmLight, 1.4f);
        using (pen.At(1.2f, 0, 1.1f, turnY: -14))
        {
            DrawBoard(pen);
        }
    }

    private static void DrawBoard(ShapePen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.5f, 0, 0))
            {
                pen.Post(1.4f, 0.05f, Palette.DarkWood);
            }
        }

        using (pen.At(0, 0.9f, 0.05f))
        {
            pen.Color = Palette.LightWood;
            pen.Box(1.1f, 0.75f, 0.08f, 0.03f);
            ReadOnlySpan<string> notes = ["fff4d8", "ffd45a", "ffb0a0", "a8e8d8", "fff4d8"];
            // Three notes go in the upper row and the rest below. There is room for six: a seventh
            // would have i % 3 = 0 again and cover the fourth.
            for (int i = 0; i < notes.Length; i++)
            {
                pen.Color = Tone.Hex(notes[i]);
                // The depth of 0.055 puts the back of a note at 0.0475, just clear of the board's
                // face at 0.04, so the surfaces do not fight. The small random turn makes the
                // notes look pinned by hand.
                using (pen.At(-0.34f + (i % 3 * 0.33f), i < 3 ? 0.16f : -0.17f, 0.055f, turnZ: pen.Between(-9, 9)))
                {
                    pen.Box(0.25f, 0.27f, 0.015f, 0.004f, 1);
                }
            }
        }

        using (pen.At(0, 1.4f, 0.08f, turnX: 8))
        using (pen.With(Palette.Red))
        {
            pen.Box(1.3f, 0.07f, 0.4f, 0.02f);
        }
    }
}
