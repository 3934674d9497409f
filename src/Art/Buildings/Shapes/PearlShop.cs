/*
 * Draws the pearl shop from back to front: floor, rear wall, shelves, counter, posts, awning and
 * shell, then the goods around it. Draw does most of it with sketch.Body and hands the counter and
 * the sign to helpers. The pearl and the hanging fish are parts of the sketch, because they move
 * apart from the building. HeapOfFruit serves both the counter and the crate, and piles fruit from
 * a point given in the caller's current place.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A counter under a striped awning, shelves of glowing bottles, and an upright scallop that holds a pearl.</summary>
internal static class PearlShop
{
    private static readonly Vector3[] Potions = [Tone.Hex("6dffd0"), Tone.Hex("ffd45a"), Tone.Hex("ff7fb8"), Tone.Hex("8ab8ff"), Tone.Hex("ffa05a")];

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.At(0, 0.06f, -0.1f))
        using (pen.With(Palette.Stone))
        {
            pen.Box(2.95f, 0.24f, 2.1f, 0.08f, 1.3f);
        }

        using (pen.At(0, 0.16f, -0.7f))
        {
            pen.Planks(2.55f, 1.95f, 9, Tone.Hex("2f7f8c"), 0.12f);
        }

        for (int shelf = 0; shelf < 2; shelf++)
        {
            using ShapePen.Moved _ = pen.At(0, 1.14f + (shelf * 0.45f), -0.48f);
            pen.Color = Palette.LightWood;
            pen.Box(2.3f, 0.06f, 0.3f, 0.02f, 1.3f);
            for (int i = 0; i < 7; i++)
            {
                using (pen.At(-1 + (i * 0.333f), 0.03f, 0.02f))
                {
                    // Steps of 2 through five colours keep neighbours different: the lower shelf
                    // runs 0, 2, 4, 1, 3, 0, 2. The shift of 3 makes the upper one start at 3, so
                    // no bottle stands over its own colour.
                    pen.Bottle(Potions[((i * 2) + (shelf * 3)) % Potions.Length]);
                }
            }
        }

        pen.Light(new Vector3(0, 1.45f, 0.15f), Palette.WarmLight * 1.1f, 1.8f);
        DrawCounter(pen);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.28f, 0.16f, 0.7f))
            {
                pen.Post(1.95f, 0.08f, Palette.DarkWood);
            }
        }

        using (pen.At(0, 2.46f, -0.58f))
        {
            pen.Awning(2.95f, 1.62f, 0.52f, Palette.Red, Palette.Cream);
        }

        using (pen.At(0, 2.24f, -0.5f, turnX: -8))
        {
            pen.Scallop(1.4f, 0.33f, Tone.Hex("ff8f6b"), Tone.Hex("ffe0bd"), 9, 76);
        }

        // The pearl is placed in sketch space, not inside the scallop's scope, so moving the shell
        // does not carry it along; the light on the next line repeats its position too.
        sketch.Part("Pearl", PartMotion.Bob, new Vector3(0, 2.72f, 0.02f)).Pearl(0.24f, 0.9f);
        pen.Light(new Vector3(0, 2.72f, 0.3f), Palette.WarmLight * 0.8f, 1.1f);
        DrawSign(sketch);
        using (pen.At(-1.38f, 1.72f, 1.12f))
        {
            pen.Lantern(0.38f, Palette.WarmLight, 1.3f);
        }

        using (pen.At(-1.4f, 0.02f, 1.05f))
        {
            pen.Barrel(0.26f, 0.58f);
        }

        using (pen.At(1.38f, 0.02f, 1.15f))
        {
            pen.Crate(0.44f);
            // The crate is 0.44 high, so fruit of radius 0.08 centred at 0.49 is sunk a little
            // into its top.
            HeapOfFruit(pen, new Vector3(-0.12f, 0.49f, -0.08f), 5, Tone.Hex("b8f05a"), Tone.Hex("9fe04a"));
        }
    }

    private static void DrawCounter(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(0, 0.18f, 0.58f);
        pen.Planks(2.4f, 0.68f, 8, Tone.Hex("c27a42"), 0.14f);
        using (pen.At(0, 0.72f, 0.02f))
        {
            pen.Color = Palette.LightWood;
            pen.Box(2.6f, 0.11f, 0.54f, 0.04f, 1.25f);
            HeapOfFruit(pen, new Vector3(-0.8f, 0.13f, 0), 6, Tone.Hex("ffcf4a"), Tone.Hex("ff8a5a"));
            using (pen.At(0.62f, 0.06f, 0))
            {
                pen.Urn(0.3f, Tone.Hex("7b4fc0"), Palette.Brass);
            }

            using (pen.At(-0.1f, 0.08f, 0.05f))
            {
                pen.SeaStar(0.2f, Tone.Hex("ff6f4e"));
            }
        }
    }

    /// <summary>
    /// Piles fruit in rows of three, with place as the centre of the first. A count of zero draws
    /// nothing.
    /// </summary>
    private static void HeapOfFruit(ShapePen pen, Vector3 place, int count, Vector3 first, Vector3 second)
    {
        for (int i = 0; i < count; i++)
        {
            // The division i / 3 is a whole-number one and gives the row. Fruit 4, for example, is
            // at (0.15, 0.11, 0) from the start: second column, second row. Odd fruit come forward
            // by 0.09 and take the second colour.
            using (pen.At(place + new Vector3(i % 3 * 0.15f, i / 3 * 0.11f, i % 2 * 0.09f)))
            using (pen.With(i % 2 == 0 ? first : second, gloss: 0.5f))
            {
                pen.Ball(0.08f, 7, 5);
            }
        }
    }

    /// <summary>
    /// Needs the sketch and not just a pen, since the bracket stays still on the body while the
    /// fish swings as a part.
    /// </summary>
    private static void DrawSign(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.At(1.3f, 1.98f, 0.85f))
        using (pen.With(Palette.DarkWood))
        {
            pen.Tube([Vector3.Zero, new(0.25f, 0.04f, 0), new(0.5f, 0, 0)], _ => 0.035f, 5);
        }

        // The part's origin lies along the bracket, 0.32 from its start, and is where the strings
        // begin, so the fish hangs from the point it swings about.
        ShapePen fish = sketch.Part("Sign", PartMotion.Swing, new Vector3(1.62f, 1.98f, 0.85f));
        using ShapePen.Finished _ = fish.With(Palette.Brass, gloss: 0.7f);
        fish.Tube([new(-0.1f, 0, 0), new(-0.1f, -0.2f, 0)], _ => 0.012f, 3);
        fish.Tube([new(0.1f, 0, 0), new(0.1f, -0.2f, 0)], _ => 0.012f, 3);
        using (fish.At(0, -0.34f, 0))
        {
            // The flattened ball reaches up to about -0.34 + 0.17 = -0.17, so the strings, which
            // end at -0.2, run into it. This scope closes before the tail, which would otherwise
            // be squashed twice.
            using (fish.Stretched(1, 0.62f, 0.22f))
            {
                fish.Ball(0.27f, 12, 8);
            }

            // The move comes before the stretch, so 0.28 is not scaled. With only 4 by 4 divisions
            // the ball comes out angular and serves as the tail.
            using (fish.At(0.28f, 0, 0))
            using (fish.Stretched(0.5f, 0.8f, 0.16f))
            {
                fish.Ball(0.22f, 4, 4);
            }
        }
    }
}
