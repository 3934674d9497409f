/*
 * Draws two trading places, each with one static method that fills the BuildingSketch it is handed
 * and returns nothing. The still shapes go to sketch.Body, while the pans of the scales are parts
 * of the sketch with pens and motion of their own. Places and finishes are set in using scopes, so
 * the numbers given to a shape count from the scopes around it. The two methods share no state and
 * do not call each other.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Where the player trades: the fish market under its scales and the clan's tent.</summary>
internal static class Markets
{
    /// <summary>Two awnings in blue, fish on ice, and a pair of scales above the roof.</summary>
    public static void FishMarket(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        Vector3 blue = Tone.Hex("3a7fd8");
        using (pen.At(0, 0.06f, -0.1f))
        using (pen.With(Palette.Stone))
        {
            pen.Box(3.3f, 0.24f, 2.1f, 0.08f, 1.3f);
        }

        using (pen.At(0, 0.16f, -0.75f))
        {
            pen.Planks(3, 1.75f, 10, Tone.Hex("c2b49a"), 0.12f);
            using (pen.At(0, 0, 0.1f))
            {
                pen.LitArch(0.9f, 1.35f, Tone.Hex("ff9a48"), Tone.Hex("fff0b8"));
            }
        }

        pen.Light(new Vector3(0, 1.2f, 0.2f), Palette.WarmLight, 2);
        Func<float, AnimalSketch>[] fish = [FoodShapes.Tuna, FoodShapes.ClownFish, FoodShapes.Lobster, FoodShapes.CowFish];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.95f, 0.18f, 0.65f))
            {
                pen.Planks(1.15f, 0.55f, 4, Tone.Hex("5f8fb8"), 0.12f);
                using (pen.At(0, 0.62f, 0.02f, turnX: 14))
                {
                    pen.Color = Tone.Hex("e8fbff");
                    pen.Box(1.2f, 0.12f, 0.7f, 0.05f, 1.1f);
                    for (int i = 0; i < 3; i++)
                    {
                        using (pen.At(-0.38f + (i * 0.37f), 0.16f, 0, turnY: 62 - (8 * i), size: 0.62f))
                        {
                            // Adding 1 keeps the index from going negative: side -1 takes fish 0,
                            // 1, 2 and side 1 takes 2, 3, 0. A fish comes with a pen of its own,
                            // and its finished result is added at the current place.
                            pen.Add(fish[(i + side + 1) % fish.Length](0.4f).Pen.Done());
                        }
                    }
                }
            }

            // The left awning hangs at 1.93 and the right one at 2.17, and their two colours are
            // swapped.
            using (pen.At(side * 0.82f, 2.05f + (side * 0.12f), -0.5f))
            {
                pen.Awning(1.6f, 1.45f, 0.42f, side < 0 ? blue : Palette.Cream, side < 0 ? Palette.Cream : blue, 5);
            }

            using (pen.At(side * 1.52f, 0.16f, 0.75f))
            {
                pen.Post(1.65f, 0.07f, Palette.DarkWood);
            }

            // A pan of the scales.
            ShapePen pan = sketch.Part("Scale", PartMotion.Bob, new Vector3(side * 0.85f, 2.95f, 0), side * 1.4f);
            using ShapePen.Finished _ = pan.With(Palette.Brass, gloss: 0.8f);
            // The strings meet at 2.95 + 0.42 = 3.37, inside the end of the beam drawn after the
            // loop (3.4, radius 0.045), so pans and beam must be moved together.
            pan.Tube([new(0, 0.42f, 0), new(-0.13f, 0.2f, 0), new(-0.26f, 0, 0)], _ => 0.012f, 3);
            pan.Tube([new(0, 0.42f, 0), new(0.13f, 0.2f, 0), new(0.26f, 0, 0)], _ => 0.012f, 3);
            pan.Turned([new(0, -0.1f), new(0.2f, -0.07f), new(0.31f, 0.02f), new(0.27f, 0.02f)], 14);
        }

        using (pen.With(Palette.Brass, gloss: 0.8f))
        {
            pen.Tube([new(0, 1.9f, 0), new(0, 2.7f, 0), new(0, 3.5f, 0)], share => 0.07f - (0.02f * share), 8);
            pen.Tube([new(-0.88f, 3.4f, 0), new(0, 3.5f, 0), new(0.88f, 3.4f, 0)], _ => 0.045f, 6);
            using (pen.At(0, 3.6f, 0))
            {
                pen.Ball(0.13f, 10, 7);
            }
        }
    }

    /// <summary>A pointed tent in green and cream, with shields to buy.</summary>
    public static void ClanTent(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        Vector3 green = Tone.Hex("2f9a6a");
        for (int i = 0; i < 12; i++)
        {
            Vector3 stripe = i % 2 == 0 ? green : Palette.Cream;
            float from = i / 12f;
            // Panels 0 and 11 lie on either side of angle 0, which faces +z, so together they
            // leave a doorway 60 degrees wide.
            bool isDoor = i is 0 or 11;
            pen.Sheet(3, 9, (u, share) =>
            {
                // A door panel starts 0.42 of the way up, at a height of about 1.22, and fits its
                // rows into what remains.
                float v = isDoor ? 0.42f + (0.58f * share) : share;
                (float sin, float cos) = MathF.SinCos((from + (u / 12)) * MathF.Tau);
                // The bulge is zero at u 0 and 1, so neighbouring panels meet along their seams.
                float fold = 1 + (0.05f * MathF.Sin(u * MathF.PI));
                // Below 0.45 is the nearly upright wall. The roof starts wider, 1.62 against 1.54,
                // which gives the eaves, and closes to nothing at the tip.
                float width = v < 0.45f ? 1.5f + (0.08f * v) : 1.62f * MathF.Pow((1 - v) / 0.55f, 1.35f);
                // Both height formulas give about 1.3 at v 0.45, so wall and roof join. The tip
                // ends near 1.3 + (0.55 * 3.7) = 3.34, just above the foot of the flagpole. The
                // factor 0.85 makes the plan oval.
                return new Vector3(sin * width * fold, v < 0.45f ? v * 2.9f : 1.3f + ((v - 0.45f) * 3.7f), cos * width * fold * 0.85f);
            }, (_, v) => stripe * (0.88f + (0.15f * v)), both: true);
        }

        using (pen.At(0, 0, 0.85f))
        {
            pen.LitArch(1.35f, 1.4f, Tone.Hex("ff8f3a"), Tone.Hex("fff0b0"));
        }

        pen.Light(new Vector3(0, 1, 1.7f), Palette.WarmLight, 1.8f);
        using (pen.At(0, 3.3f, 0))
        {
            pen.Post(0.55f, 0.045f, Palette.DarkWood);
            using (pen.At(0.26f, 0.5f, 0))
            {
                pen.Banner(0.5f, 0.36f, Palette.Red, Palette.Gold);
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.2f, 0.44f, 1.45f, turnX: 76))
            using (pen.With(gloss: 0.7f))
            {
                pen.Turned([new(0.4f, -0.03f), new(0.42f, 0.03f), new(0.35f, 0.07f), new(0.31f, 0.06f), new(0, 0.12f)], 16,
                    i => i < 3 ? Palette.Brass : side < 0 ? Tone.Hex("d8434e") : Tone.Hex("7b4fc0"));
                using (pen.At(0, 0.1f, 0))
                {
                    pen.SeaStar(0.2f, Palette.Gold);
                }
            }
        }

        using (pen.At(-1.65f, 0, 1.1f))
        {
            pen.LampPost(1.5f, Palette.WarmLight);
        }
    }
}
