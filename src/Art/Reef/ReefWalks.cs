/*
 * Draws what crosses the middle of a row, from the data of one area alone. A wide area gets lamp
 * posts on its side ledges and nothing else; any other gets a post and the bridge from its own
 * edge to the middle. Two calls share no state: their halves meet because each takes X = 0 as the
 * middle, which holds only for areas that mirror each other.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>What joins the two terraces of a row: a rope bridge and a string of lights between posts.</summary>
internal static class ReefWalks
{
    /// <summary>The half of the way that belongs to an area, so that it opens with it.</summary>
    public static void Draw(ShapePen pen, ReefArea area)
    {
        if (area.IsWide)
        {
            foreach (Ledge ledge in area.SideLedges)
            {
                using (pen.At(ledge.Floor))
                {
                    pen.LampPost(1.45f, Palette.WarmLight);
                }
            }

            return;
        }

        // Both halves know the whole way and draw their part of it.
        float inner = area.HalfWidth * 0.86f;
        // The start lies near the edge that faces the middle: a floor at X = -4 with a half width
        // of 3 gives -4 + 2.58 = -1.42, and the end is at 1.42.
        Vector3 start = area.Floor + new Vector3(area.Floor.X < 0 ? inner : -inner, 0.02f, 0.55f);
        Vector3 end = start with { X = -start.X };
        Bridge(pen, start, end, 0.2f);
        Vector3 post = start + new Vector3(area.Floor.X < 0 ? -0.25f : 0.25f, 0, -0.45f);
        using (pen.At(post))
        {
            pen.Post(1.8f, 0.05f, Palette.DarkWood);
        }

        if (area.Floor.X < 0)
        {
            // Unlike the bridge, the string is drawn whole by the left area, or its bulbs and
            // lamps would be there twice.
            pen.LightString(post + new Vector3(0, 1.72f, 0), new Vector3(-post.X, post.Y + 1.72f, post.Z), 0.34f, 8,
                [Palette.WarmLight, Palette.PinkLight, Palette.TealLight]);
        }
    }

    private static void Bridge(ShapePen pen, Vector3 from, Vector3 to, float sag)
    {
        Vector3 across = new(0, 0, 0.32f);
        // Half the length in steps of less than 0.24: a way of 2.84 gives 5 + 1 = 6 planks. Their
        // shares run from 0.042 to 0.458, so the gap at the middle equals the others.
        int planks = (int)(Vector3.Distance(from, to) / 0.24f / 2) + 1;
        for (int i = 0; i < planks; i++)
        {
            float share = (i + 0.5f) / planks / 2;
            Vector3 place = Lamps.Hanging(from, to, sag, share);
            Vector3 next = Lamps.Hanging(from, to, sag, share + 0.02f) - place;
            pen.Color = pen.Varied(Palette.LightWood, 0.16f);
            // Atan of the quotient, not Atan2, keeps the tilt within 90 degrees for the right half
            // too, where X falls along the way.
            using (pen.At(place, turnZ: float.RadiansToDegrees(MathF.Atan(next.Y / next.X)) + pen.Between(-3, 3)))
            {
                pen.Box(0.2f, 0.06f, 0.78f * pen.Between(0.92f, 1.06f), 0.02f, 1.3f);
            }
        }

        using ShapePen.Finished _ = pen.With(Palette.Rope, gloss: 0.1f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3[] rail = new Vector3[6];
            for (int i = 0; i < rail.Length; i++)
            {
                float share = i / 10f;
                // Shares 0 to 0.5 end the rail at the middle. It sags less than the planks, so it
                // is 0.5 above them at the post and 0.54 at the middle.
                rail[i] = Lamps.Hanging(from, to, sag * 0.8f, share) + (across * side) + new Vector3(0, 0.5f, 0);
                if (i % 2 == 1)
                {
                    pen.Tube([Lamps.Hanging(from, to, sag, share) + (across * side), rail[i]], _ => 0.016f, 3);
                }
            }

            pen.Tube(rail, _ => 0.028f, 4);
            using (pen.At(from + (across * side) - new Vector3(0, 0.15f, 0)))
            {
                pen.Post(0.82f, 0.06f, Palette.DarkWood);
                using (pen.At(0, 0.86f, 0))
                using (pen.With(Palette.Brass, gloss: 0.6f))
                {
                    pen.Ball(0.085f, 7, 5);
                }
            }
        }
    }
}
