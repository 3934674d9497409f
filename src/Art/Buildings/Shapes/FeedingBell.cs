/*
 * Builds a galley that has one fixed form and no levels. Draw stacks stove, fire, kettle and brew
 * in the body pen, and DrawBell adds a post with an arm at the side. The fish and the bell are
 * separate parts, so they can move. Their places are plain numbers that match the body's shapes
 * only while Draw runs with the pen at rest; inside a moved or scaled scope they would need
 * pen.Place, as in the other buildings.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A galley: a great copper kettle on a stove of stones, a spoon as tall as the chimney, and the bell that calls to eat.</summary>
internal static class FeedingBell
{
    private static readonly Vector3 Copper = Tone.Hex("e8803f");

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        for (int i = 0; i < 15; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 15);
            using (pen.At(sin * 1.25f, 0.24f, cos * 1.05f))
            {
                // Leaves a gap in the ring for the fire's arch. Only the stone at i = 0 (cos 1,
                // sin 0) is skipped; its neighbours at 24 degrees have a sin of about 0.41 and
                // stay.
                if (cos < 0.9f || MathF.Abs(sin) > 0.3f)
                {
                    pen.Boulder(0.37f, Palette.Stone, i);
                }
            }
        }

        using (pen.At(0, 0, 1.02f))
        {
            pen.StoneArch(0.85f, 0.78f, 0.18f, 0.4f, Palette.PaleStone, 7);
            using (pen.At(0, 0, 0.06f))
            {
                pen.LitArch(0.85f, 0.78f, Tone.Hex("ff5a1e"), Tone.Hex("ffd87a"), 1.25f);
            }
        }

        pen.Light(new Vector3(0, 0.5f, 1.6f), Palette.RedLight, 1.9f);
        using (pen.At(0, 0.62f, 0))
        using (pen.With(Copper, gloss: 0.9f))
        {
            // The outline turns back inwards at the end, which gives the kettle an open lip. The
            // colour changes to brass at index 5, where the lip begins.
            pen.Turned([new(0, 0), new(0.8f, 0.08f), new(1.25f, 0.5f), new(1.34f, 0.95f), new(1.18f, 1.35f), new(1.3f, 1.45f), new(1.2f, 1.52f),
                new(1.08f, 1.4f)], 26, i => i >= 5 ? Palette.Brass : Copper);
        }

        // The brew lies at the kettle's neck (0.62 + 1.35 = 1.97), and its radius of 1.12 fits
        // inside the neck's 1.18.
        using (pen.At(0, 1.98f, 0))
        using (pen.With(gloss: 1, glow: 0.6f))
        {
            pen.Turned([new(1.12f, 0), new(0.6f, 0.04f), new(0, 0.05f)], 20, i => Tone.Mix(Tone.Hex("46b86a"), Tone.Hex("d8ff9a"), i / 2f));
        }

        pen.Light(new Vector3(0, 2.3f, 0.2f), new Vector3(0.5f, 1.4f, 0.5f), 1.5f, 0.8f);
        ShapePen fish = sketch.Part("Fish", PartMotion.Bob, new Vector3(0.15f, 2.2f, 0.35f));
        using (fish.At(Vector3.Zero, turnX: -50, turnY: -30, size: 0.95f))
        {
            fish.Add(FoodShapes.ClownFish(0.75f).Pen.Done());
        }

        using (pen.With(Palette.LightWood))
        {
            // The spoon starts at the brew's surface and thins from 0.075 to 0.06 along its
            // length.
            pen.Tube([new(-0.3f, 2, 0.1f), new(-0.75f, 2.8f, 0), new(-1.12f, 3.5f, -0.1f)], share => 0.075f - (0.015f * share), 7);
        }

        DrawBell(sketch);
        sketch.Vents.Add(new Vector3(0, 2.1f, 0.2f));
        using (pen.At(-1.45f, 0, 1.2f))
        {
            pen.Crate(0.45f);
        }
    }

    private static void DrawBell(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using ShapePen.Moved _ = pen.At(1.5f, 0, 0.75f);
        pen.Post(2.5f, 0.07f, Palette.DarkWood);
        using (pen.With(Palette.DarkWood))
        {
            pen.Tube([new(0, 2.44f, 0), new(-0.25f, 2.52f, 0.1f), new(-0.5f, 2.46f, 0.2f)], _ => 0.05f, 6);
        }

        // The pivot is the arm's tip written in the sketch's space: 1.5 - 0.5, 2.46 and 0.75 +
        // 0.2, give or take a few hundredths. Move the post and this must be moved by hand.
        ShapePen bell = sketch.Part("Bell", PartMotion.Swing, new Vector3(1.02f, 2.42f, 0.94f));
        // Shifting the bell down puts its top at -0.08, just below the pivot, so it hangs from the
        // point it swings about.
        using (bell.At(0, -0.52f, 0))
        using (bell.With(Palette.Brass, gloss: 0.9f))
        {
            bell.Turned([new(0.24f, 0), new(0.27f, 0.02f), new(0.2f, 0.14f), new(0.15f, 0.34f), new(0.06f, 0.42f), new(0, 0.44f)], 14);
            bell.Ball(0.07f, 8, 6);
        }
    }
}
