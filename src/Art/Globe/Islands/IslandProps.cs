/*
 * Builds palms, pines, bushes, huts, jetties and boats out of a pen's basic shapes: turned
 * profiles, tubes, sheets, balls and boxes. Places and materials are set in using scopes, so the
 * pen is back where it was when a method returns and the caller can go on with the next thing.
 * Parts overlap a little or reach below zero, which hides gaps between them and on uneven ground.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>The small things that make an island look lived on. Each stands on the pen's place, with its front towards z.</summary>
internal static class IslandProps
{
    public static void Palm(this ShapePen pen, float height)
    {
        // The trunk leans towards x, more steeply the higher it gets: with a height of 2 its top
        // is at x 0.56. Its thickness and the leaves don't grow with the height.
        Vector3 crown = new(height * 0.28f, height, 0);
        pen.Tube(
            [Vector3.Zero, crown * new Vector3(0.15f, 0.4f, 0), crown * new Vector3(0.5f, 0.75f, 0), crown], static share => 0.075f - (0.03f * share), 5,
            static share => Tone.Mix(Palette.Wood, Palette.LightWood, share));
        using ShapePen.Finished _ = pen.With(gloss: 0.3f, sway: 0.015f);
        // Opened after the trunk, the scope above lets only the leaves sway. Seven steps of 51.4
        // degrees make a full turn.
        for (int leaf = 0; leaf < 7; leaf++)
        {
            float rise = leaf % 2 == 0 ? 0.5f : 0.32f;
            using ShapePen.Moved at = pen.At(crown, turnY: leaf * 51.4f);
            pen.Sheet(2, 4, (u, v) => Frond(u - 0.5f, v, rise), static (_, v) => Tone.Mix(Tone.Hex("1f8a4c"), Tone.Hex("9ee04e"), v), both: true);
        }

        // The breadth ends in a point at the tip, where the sine is 0. With a rise of 0.5 the
        // middle line climbs to about 0.1 and ends at -0.12; with 0.32 it ends at -0.3.
        static Vector3 Frond(float across, float along, float rise) => new(
            across * 0.3f * MathF.Sin((0.1f + (0.9f * along)) * MathF.PI), (along * (rise - (0.62f * along))) - (0.1f * MathF.Abs(across)), along * 0.62f);
    }

    public static void Pine(this ShapePen pen, float height)
    {
        // Tiers start at 0.08, 0.34 and 0.6 of the height and are 0.42 tall, so each covers the
        // tip of the one below and the last ends at 1.02.
        for (int tier = 0; tier < 3; tier++)
        {
            using ShapePen.Moved _ = pen.At(0, height * (0.08f + (0.26f * tier)), 0, size: height);
            pen.Turned(
                [new(0.3f - (0.07f * tier), 0), new(0.15f - (0.04f * tier), 0.2f), new(0, 0.42f)], 7,
                static point => point == 0 ? Tone.Hex("1c6e6a") : point == 1 ? Tone.Hex("4fb09a") : Vector3.One);
        }
    }

    public static void Bush(this ShapePen pen, float size, Vector3 color)
    {
        // The smaller balls sit lower, as their centres rise with their share: 0.5, 0.35 and 0.3
        // for a size of 1.
        foreach ((float x, float z, float share) in (ReadOnlySpan<(float, float, float)>)[(0, 0, 1), (0.9f, 0.3f, 0.7f), (-0.8f, 0.4f, 0.6f)])
        {
            using ShapePen.Finished _ = pen.With(pen.Varied(color), gloss: 0.1f);
            using ShapePen.Moved at = pen.At(x * size, size * share * 0.5f, z * size);
            pen.Ball(size * share, 7, 4);
        }
    }

    /// <summary>Round, under a pointed roof, with light in its door.</summary>
    public static void Hut(this ShapePen pen, Vector3 roof)
    {
        pen.Turned([new(0.3f, -0.05f), new(0.28f, 0.42f)], 10, static _ => Palette.Cream);
        // Starts inside the wall and below its top, so no gap shows under the eaves. The colour
        // goes from 0.7 of the given one to 1.12 at the tip.
        pen.Turned([new(0.27f, 0.36f), new(0.42f, 0.34f), new(0.2f, 0.6f), new(0, 0.86f)], 10, point => roof * (0.7f + (0.14f * point)), edges: true);
        // Just before the wall, whose radius is a little under 0.3 at the ground.
        using (pen.At(0, 0, 0.305f))
        {
            pen.LitArch(0.2f, 0.28f, Tone.Hex("e08a2c"), Tone.Hex("fff0b0"));
        }

        pen.Light(new Vector3(0, 0.18f, 0.42f), Palette.WarmLight, 0.5f);
    }

    /// <summary>Planks that lead out into the water, with a lamp at their end.</summary>
    public static void Jetty(this ShapePen pen)
    {
        for (int plank = 0; plank < 6; plank++)
        {
            using ShapePen.Finished _ = pen.With(pen.Varied(Palette.LightWood, 0.16f));
            using ShapePen.Moved at = pen.At(0, 0.17f, plank * 0.16f, turnY: pen.Between(-4, 4));
            pen.Box(0.4f, 0.05f, 0.14f, 0.015f);
        }

        // Three posts only: the lamp below stands in the fourth corner.
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-0.2f, 0.82f), (-0.2f, 0.35f), (0.2f, 0.35f)])
        {
            pen.Tube([new(x, -0.05f, z), new(x, 0.3f, z)], static _ => 0.035f, 5, static _ => Palette.DarkWood);
        }

        using (pen.At(0.2f, 0, 0.82f, size: 0.6f))
        {
            pen.LampPost(1.2f, Palette.WarmLight);
        }
    }

    public static void Boat(this ShapePen pen, Vector3 sail)
    {
        // Squeezes a round bowl into a hull 0.76 long and about 0.32 wide.
        using (pen.Stretched(1, 1, 0.42f))
        {
            pen.Turned(
                [new(0.26f, -0.03f), new(0.38f, 0.15f), new(0.32f, 0.15f), new(0, 0.08f)], 10,
                static point => point < 2 ? Palette.Wood : Palette.LightWood, edges: true);
        }

        pen.Tube([new(0, 0.05f, 0), new(0, 0.85f, 0)], static _ => 0.018f, 4, static _ => Palette.DarkWood);
        // The sign of the width chooses the side of the mast.
        foreach ((float width, Vector3 color) in (ReadOnlySpan<(float, Vector3)>)[(0.38f, Palette.Cream), (-0.26f, sail)])
        {
            // 1.02 instead of 1 leaves the top a sliver of breadth, so its corners don't fall
            // together.
            pen.Sheet(2, 3, (u, v) => new Vector3(u * width * (1.02f - v), 0.22f + (0.6f * v), 0.06f * MathF.Sin(u * MathF.PI)), (_, _) => color, both: true);
        }
    }
}
