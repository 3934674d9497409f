/*
 * Builds a diving bell into a BuildingSketch, working up from the deck. Draw lays the planks, then
 * opens a scaled frame around DrawBell, so the bell grows with the level while the deck and the
 * finds keep their size. The helpers share the body pen, whose place and finish hold for the
 * length of a using scope, so a shape depends on the scopes open when it is drawn. The lamp is a
 * separate moving part, and DrawBell must work out its place while the scaled frame is still open.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A copper diving bell on a deck of planks, with a lantern on its crown. Each level shows off one more kind of find.</summary>
internal static class DivingBell
{
    private static readonly Vector3 Copper = Tone.Hex("d2703a");

    public static void Draw(BuildingSketch sketch, int level)
    {
        ShapePen pen = sketch.Body;
        // Nine planks are centred on x = 0, from -1.64 to 1.64. The step of 0.41 against a width
        // of 0.39 leaves a gap of 0.02 between neighbours.
        for (int i = 0; i < 9; i++)
        {
            using (pen.At((i - 4) * 0.41f, 0.08f, 0.1f))
            using (pen.With(pen.Varied(Palette.LightWood)))
            {
                pen.Box(0.39f, 0.18f, 2.7f, 0.03f);
            }
        }

        // The bell stands at 0.17, the top of the planks (0.08 plus half of 0.18). Its scale is
        // 0.95 at level 1 and 1.15 at level 5.
        using (pen.At(0, 0.17f, -0.1f, size: 0.9f + (0.05f * level)))
        {
            DrawBell(sketch);
        }

        DrawFinds(pen, level);
    }

    private static void DrawBell(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.With(Copper, gloss: 0.7f))
        {
            // The points are radius and height, from the foot up. The last radius is 0, which
            // closes the crown.
            pen.Turned([new(1.22f, 0), new(1.12f, 0.3f), new(1.08f, 1.2f), new(1, 1.7f), new(0.78f, 2.12f), new(0.42f, 2.38f), new(0, 2.45f)], 24);
        }

        // Each band's radius is slightly more than the shell's at that height, such as 1.11
        // against about 1.06 at 1.3, so the brass stands proud of the copper. Change the shell's
        // outline and these must follow.
        foreach ((float height, float radius) in (ReadOnlySpan<(float, float)>)[(0.1f, 1.25f), (1.3f, 1.11f), (2.15f, 0.8f)])
        {
            using ShapePen.Finished _ = pen.With(Palette.Brass, gloss: 0.85f);
            pen.Turned([new(radius - 0.08f, height - 0.1f), new(radius, height - 0.07f), new(radius - 0.02f, height + 0.07f),
                new(radius - 0.14f, height + 0.1f)], 24, edges: true);
            // Nine rivets at steps of 0.36 radians reach about 82 degrees to either side of the
            // front, so the back has none.
            for (int i = -4; i <= 4; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 0.36f);
                using (pen.At(sin * radius, height, cos * radius))
                {
                    pen.Ball(0.045f, 6, 4);
                }
            }
        }

        using (pen.At(0, 0.02f, 1.2f))
        {
            pen.StoneArch(0.66f, 1, 0.13f, 0.3f, Palette.Brass, 7);
            using (pen.At(0, 0, 0.07f))
            {
                pen.LitArch(0.66f, 1, Tone.Hex("1fa8b8"), Tone.Hex("d8fff4"));
            }
        }

        pen.Light(new Vector3(0, 0.6f, 1.7f), Palette.TealLight, 1.6f);
        // The outer turn comes before the step out to the wall, which carries the windows around
        // the bell. In the other order they would spin on one spot.
        foreach (int turn in (ReadOnlySpan<int>)[-42, 0, 42])
        {
            using (pen.At(Vector3.Zero, turnY: turn))
            using (pen.At(0, 1.72f, 1, turnX: -18))
            {
                pen.RoundWindow(0.19f, Palette.WarmLight, cross: turn == 0, reach: 0.6f);
            }
        }

        using (pen.With(Palette.Cable, gloss: 0.5f))
        {
            // OnHose starts at height 2.25, rises to about 2.52 a quarter of the way along, and
            // ends at 2.25 + 2.2 - 4.45 = 0, while x swings out to the side.
            pen.Tube([.. Enumerable.Range(0, 17).Select(static i => OnHose(i / 16f))], _ => 0.07f, 7);
        }

        // A part takes its place in the sketch's space, so the local point goes through pen.Place
        // first. The light below is given in local space, because the pen applies its own place.
        Vector3 crown = Vector3.Transform(new Vector3(0, 2.72f, 0), pen.Place);
        sketch.Part("Lamp", PartMotion.Breathe, crown).Lantern(0.55f, Palette.WarmLight);
        pen.Light(new Vector3(0, 2.72f, 0.2f), Palette.WarmLight, 1.5f);
        sketch.Vents.Add(crown);
    }

    /// <summary>The air hose leaves the crown, and falls to the deck in a bow.</summary>
    private static Vector3 OnHose(float along) =>
        new(-0.45f - (1.15f * MathF.Sin(along * 1.9f)), 2.25f + (2.2f * along) - (4.45f * along * along), 0);

    /// <summary>
    /// The finds add up: crate and pearl from the start, crystals from level 2, bottles from level
    /// 3. They are drawn outside the bell's scaled frame, so their places are fixed on the deck.
    /// </summary>
    private static void DrawFinds(ShapePen pen, int level)
    {
        using (pen.At(1.4f, 0.17f, 0.95f, turnY: -15))
        {
            pen.Crate(0.55f);
            using (pen.At(0, 0.74f, 0))
            {
                pen.Pearl(0.2f, 0.8f);
            }
        }

        if (level >= 2)
        {
            using ShapePen.Finished _ = pen.With(Tone.Hex("8f6cf0"), gloss: 0.9f, glow: 0.6f);
            // The three crystals share one foot and differ in lean and size, which makes them fan
            // out as a cluster.
            foreach ((float lean, float size) in (ReadOnlySpan<(float, float)>)[(24, 0.7f), (0, 1), (-26, 0.6f)])
            {
                using (pen.At(-1.3f, 0.12f, 1, turnZ: lean, size: size))
                {
                    pen.Turned([new(0.11f, 0), new(0.16f, 0.62f), new(0, 0.88f)], 6, edges: true);
                }
            }
        }

        if (level >= 3)
        {
            foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.78f])
            {
                using (pen.At(x, 0.17f, 1.3f))
                {
                    pen.Bottle(Palette.Rose, 0.8f);
                }
            }
        }
    }
}
