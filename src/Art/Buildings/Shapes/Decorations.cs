/*
 * Draws small ornaments, one method for each, straight into the pen it is given. Unlike the
 * buildings they get no sketch, so they have no moving parts or vents. A method nests placements
 * and finishes in using scopes, where an inner one builds on the outer and is undone when its
 * scope ends; a using without braces lasts to the end of its block. Foot, StackStones and Ring at
 * the end are the pieces that several ornaments share.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What the player plants on single cells of the sand.</summary>
/// <remarks>There may be hundreds of them, so each has some hundred faces, and none hides what stands behind it.</remarks>
internal static class Decorations
{
    public static void FireCoral(ShapePen pen)
    {
        Foot(pen);
        foreach ((float lean, float size) in (ReadOnlySpan<(float, float)>)[(26, 0.8f), (0, 1.1f), (-24, 0.85f)])
        {
            // One number drives the whole branch. A lean of 26 degrees starts it at x = -0.16, the
            // side it leans to, and 0.13 forward, so the outer branches spread away from the
            // upright one.
            using (pen.At(lean / -160, 0.08f, MathF.Abs(lean) / 200, turnY: lean * 4, turnZ: lean, size: size))
            using (pen.With(glow: 0.25f))
            {
                pen.Antlers(Tone.Hex("e8402a"), Tone.Hex("ffb05a"));
            }
        }
    }

    public static void Anemones(ShapePen pen)
    {
        Foot(pen);
        using (pen.At(-0.15f, 0.12f, -0.1f))
        {
            pen.Anemone(0.75f, Tone.Hex("8a2f96"), Tone.Hex("ffb3e8"), 13);
        }

        using (pen.At(0.28f, 0.05f, 0.25f))
        {
            pen.Anemone(0.45f, Tone.Hex("14797a"), Tone.Hex("b8f5d0"));
        }
    }

    public static void SeaWeed(ShapePen pen)
    {
        Foot(pen);
        foreach ((float x, float height) in (ReadOnlySpan<(float, float)>)[(-0.22f, 1.3f), (0.05f, 1.9f), (0.28f, 1)])
        {
            // Depth follows x, so the three weeds stand on a slanting line and not in a flat row.
            using (pen.At(x, 0.05f, x * 0.5f))
            {
                pen.TallWeed(Tone.Hex("1f7a4a"), Tone.Hex("a6ee58"), height);
            }
        }
    }

    /// <summary>An open clam with a pearl on its tongue.</summary>
    public static void PearlClam(ShapePen pen)
    {
        const int ribs = 10;
        Vector3 root = Tone.Hex("0f5a8a");
        Vector3 rim = Tone.Hex("5fe0d0");
        using ShapePen.Moved small = pen.At(Vector3.Zero, size: 0.62f);
        using (pen.Stretched(1.05f, 1, 0.72f))
        using (pen.With(gloss: 0.45f))
        {
            // Remembers where the shell's vertices begin, since the pen may already hold others.
            // It must be read right before the shell is turned, as StripeStaves works from this
            // index.
            int first = pen.Mesh.Positions.Count;
            // Twice as many staves as ribs puts each stave on a crest or in a trough: the cosine
            // is 1, -1, 1 and so on. At the rim the radius therefore alternates between 1.12 and
            // 0.88 of the profile, while the bottom stays round.
            pen.Turned(
                [new(0.3f, -0.06f), new(0.56f, 0.08f), new(0.74f, 0.32f), new(0.62f, 0.3f)], ribs * 2, i => Tone.Mix(root, rim, i / 2f),
                (angle, share) => 1 + (0.12f * share * MathF.Cos(angle * ribs)));
            pen.StripeStaves(first, ribs * 2, 1.2f, 0.6f);
        }

        using (pen.At(0, 0.2f, -0.36f, turnX: -10))
        using (pen.Stretched(1.1f, 1, 1))
        {
            pen.Scallop(0.88f, -0.2f, root, rim, ribs / 2, 58);
        }

        using (pen.At(0, 0.3f, 0))
        {
            using (pen.Stretched(1.5f, 0.36f, 1))
            using (pen.With(Tone.Hex("ff6fa8"), gloss: 0.8f, glow: 0.3f))
            {
                pen.Ball(0.4f, 12, 6);
            }

            // Placed beside the tongue's stretch and not within it, or the pearl would be
            // flattened to 0.36 of its height too.
            using (pen.At(0, 0.26f, 0.06f))
            {
                pen.Pearl(0.21f, 0.8f);
            }
        }
    }

    /// <summary>A jug that lies in the sand and has lost its gold, and one that still stands.</summary>
    public static void OldJugs(ShapePen pen)
    {
        using (pen.At(0.5f, 0.14f, 0.12f, turnY: 8, turnZ: 74))
        {
            pen.Urn(0.74f, Tone.Hex("d8622f"), Palette.Cream);
            // Still in the jug's own placement, so the gold stays at the mouth however the jug
            // lies.
            using (pen.At(0, 0.76f, 0))
            using (pen.With(Palette.Gold, gloss: 0.9f, glow: 0.3f))
            {
                pen.Ball(0.13f, 7, 4);
            }
        }

        using (pen.At(0.2f, -0.02f, -0.42f, turnZ: -9))
        {
            pen.Urn(0.8f, Tone.Hex("1f8fa0"), Palette.Gold);
        }

        using (pen.At(-0.5f, 0, 0.3f))
        {
            GoldMine.Nuggets(pen, 0.19f);
        }
    }

    /// <summary>A large lantern on a pillar of stones.</summary>
    public static void SeaLantern(ShapePen pen)
    {
        StackStones(pen, 0.6f, 0.44f);
        using (pen.At(0, 0.76f, 0))
        {
            pen.Lantern(0.82f, Palette.WarmLight, 1.4f);
        }
    }

    /// <summary>An anchor that leans in the sand, with a rope around it.</summary>
    public static void Anchor(ShapePen pen)
    {
        using ShapePen.Finished _ = pen.With(Palette.Red, gloss: 0.5f);
        using (pen.At(0.08f, 0.02f, 0, turnX: -6, turnZ: 14))
        {
            pen.Tube([Vector3.Zero, new(0, 0.55f, 0), new(0, 1.02f, 0)], share => 0.095f - (0.025f * share), 6);
            // The sine makes the arms 0.1 thick in the middle and 0.05 at both ends.
            pen.Tube(
                [new(-0.52f, 0.4f, 0), new(-0.42f, 0.15f, 0), new(-0.22f, 0, 0), new(0, -0.04f, 0), new(0.22f, 0, 0), new(0.42f, 0.15f, 0),
                    new(0.52f, 0.4f, 0)],
                share => 0.05f + (0.05f * MathF.Sin(share * MathF.PI)), 6);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                using (pen.At(side * 0.49f, 0.36f, 0, turnZ: side * 24))
                using (pen.Stretched(1, 1, 0.6f))
                {
                    pen.Turned([new(0, -0.1f), new(0.17f, -0.06f), new(0, 0.26f)], 4, edges: true);
                }
            }

            using (pen.With(Palette.Brass))
            {
                using (pen.At(0, 0.84f, 0))
                {
                    pen.Box(0.62f, 0.1f, 0.1f, 0.03f);
                }

                using (pen.At(0, 1.13f, 0))
                {
                    Ring(pen, 0.12f, 0.035f, 10);
                }
            }

            // The rope shares the anchor's tilt, so its points wind round the shaft by changing z
            // from front to back. At z = 0.16 it clears the shaft: 0.16 - 0.055 is more than the
            // shaft's 0.095. The last point lies below the ground, so the rope's end vanishes in
            // the sand.
            using (pen.With(Palette.Rope, gloss: 0.1f))
            {
                pen.Tube(
                    [new(0.02f, 1.02f, -0.04f), new(-0.16f, 0.92f, 0.08f), new(-0.06f, 0.74f, 0.16f), new(0.13f, 0.62f, 0.08f), new(0.06f, 0.5f, -0.14f),
                        new(-0.13f, 0.42f, 0), new(0, 0.3f, 0.16f), new(0.2f, 0.16f, 0.2f), new(0.36f, -0.04f, 0.32f), new(0.58f, -0.3f, 0.4f)],
                    _ => 0.055f, 5);
            }
        }
    }

    /// <summary>The copper helmet of a diver, with a light in it.</summary>
    public static void DiverHelmet(ShapePen pen)
    {
        using (pen.With(Tone.Hex("c8602f"), gloss: 0.5f))
        {
            pen.Turned(
                [new(0.56f, -0.04f), new(0.54f, 0.1f), new(0.36f, 0.2f), new(0.45f, 0.36f), new(0.48f, 0.56f), new(0.4f, 0.8f), new(0.22f, 0.94f),
                    new(0, 0.98f)],
                14);
        }

        using (pen.With(Palette.Brass, gloss: 0.8f))
        {
            pen.Turned([new(0.36f, 0.16f), new(0.44f, 0.2f), new(0.44f, 0.27f), new(0.38f, 0.3f)], 14);
        }

        // Detail is a plain property that no scope puts back. Without the reset after the loop,
        // whatever the same pen draws next would inherit 0.75.
        pen.Detail = 0.75f;
        foreach (int turn in (ReadOnlySpan<int>)[-58, 0, 58])
        {
            // Turn first, then move: the window travels round the helmet and faces outwards. A
            // turn of 58 degrees takes it to about x = 0.4, z = 0.25. The distance of 0.47 matches
            // the helmet's radius of 0.48 near that height.
            using (pen.At(Vector3.Zero, turnY: turn))
            using (pen.At(0, 0.58f, 0.47f))
            {
                pen.RoundWindow(turn == 0 ? 0.22f : 0.12f, Palette.WarmLight, cross: turn == 0, reach: 0);
            }
        }

        pen.Detail = 1;
    }

    /// <summary>A ship's wheel on what is left of its stand.</summary>
    public static void ShipWheel(ShapePen pen)
    {
        foreach ((float y, float width, float height) in (ReadOnlySpan<(float, float, float)>)[(0.04f, 0.62f, 0.16f), (0.36f, 0.26f, 0.6f)])
        {
            using (pen.At(0, y, -0.14f, turnZ: -4))
            using (pen.With(Palette.DarkWood))
            {
                pen.Box(width, height, 0.24f, 0.04f);
            }
        }

        using (pen.At(0, 0.7f, 0.06f, turnX: -8, turnZ: 9))
        {
            using (pen.With(Tone.Hex("c2703a"), gloss: 0.4f))
            {
                Ring(pen, 0.37f, 0.075f, 16);
                for (int i = 0; i < 8; i++)
                {
                    using (pen.At(0, 0, 0, turnZ: i * 45))
                    {
                        // Each spoke starts inside the hub, whose radius is 0.14, crosses the ring
                        // at 0.37 and ends as a handle at 0.62, thickening from 0.034 to 0.054 on
                        // the way.
                        pen.Tube([new(0, 0.08f, 0), new(0, 0.46f, 0), new(0, 0.62f, 0)], share => 0.034f + (0.02f * share), 4);
                    }
                }
            }

            using (pen.With(Palette.Brass, gloss: 0.8f))
            {
                pen.Ball(0.14f, 8, 5);
                // The brass ring is thinner than the wooden one but lies further forward. It
                // reaches z = 0.07 + 0.036 = 0.106, past the wood's 0.075, and so shows as an
                // inlay.
                using (pen.At(0, 0, 0.07f))
                {
                    Ring(pen, 0.37f, 0.036f, 16, 4);
                }
            }
        }
    }

    /// <summary>A golden shark that swims over a stack of stones.</summary>
    public static void SharkStatue(ShapePen pen)
    {
        using ShapePen.Moved small = pen.At(Vector3.Zero, size: 0.7f);
        // The stones come before the turns below, which last to the end of the method and would
        // tip the stack as well.
        StackStones(pen, 0.8f, 0.54f, 0.3f);
        Vector3 back = Tone.Hex("e8921a");
        Vector3 belly = Tone.Hex("ffe88a");
        using ShapePen.Finished _ = pen.With(gloss: 0.9f, glow: 0.12f);
        using ShapePen.Moved aside = pen.At(0, 0.74f, 0, turnY: -90);
        using ShapePen.Moved up = pen.At(Vector3.Zero, turnX: -16);
        // The shark is modelled with its nose towards +z and its middle at the origin. The
        // placements above then show it from the side and lift its nose, so fins, eyes and mouth
        // can use these plain axes.
        pen.Body(
            1.3f,
            [new(0, 0.02f, 0.02f, 0.03f), new(0.1f, 0.1f, 0.1f, 0.01f), new(0.36f, 0.17f, 0.2f), new(0.72f, 0.07f, 0.08f, 0.02f), new(1, 0.02f, 0.03f, 0.07f)],
            10, 9, (_, height, _) => Tone.Mix(belly, back, Blend.Step(-0.5f, 0, height)));
        // A fin on the back, then the upper and lower lobes of the tail. Their roots lie within
        // the body's outline, so no gap opens at the joint.
        Blade(new(0, 0.15f, 0.22f), new(0, 0.13f, -0.14f), new(0, 0.52f, -0.12f));
        Blade(new(0, 0.05f, -0.5f), new(0, 0.06f, -0.68f), new(0, 0.46f, -0.84f));
        Blade(new(0, 0.08f, -0.5f), new(0, 0.06f, -0.68f), new(0, -0.22f, -0.74f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Blade(new(side * 0.13f, -0.08f, 0.24f), new(side * 0.13f, -0.08f, 0.02f), new(side * 0.3f, -0.36f, -0.1f));
            using ShapePen.Finished dark = pen.With(Tone.Hex("4a2418"));
            using (pen.At(side * 0.105f, 0.05f, 0.47f))
            {
                pen.Ball(0.035f, 5, 4);
            }

            pen.Tube([new(side * 0.03f, -0.02f, 0.62f), new(side * 0.09f, -0.04f, 0.52f), new(side * 0.125f, -0.02f, 0.4f)], _ => 0.014f, 3);
        }

        void Blade(Vector3 front, Vector3 end, Vector3 tip) => pen.Fin(front, end, tip, 0.03f, back, back, point: 0.8f);
    }

    /// <summary>Blocks on one another, the lowest half in the sand.</summary>
    private static void StackStones(ShapePen pen, params ReadOnlySpan<float> widths)
    {
        // Widths are given from the bottom up. Blocks 0.22 high stand 0.2 apart, so each sinks
        // 0.02 into the one below and no slit shows; the odd ones are turned by 12 degrees to look
        // piled by hand.
        for (int i = 0; i < widths.Length; i++)
        {
            using (pen.At(0, 0.06f + (0.2f * i), 0, turnY: i % 2 * -12))
            using (pen.With(pen.Varied(Palette.PaleStone, 0.06f)))
            {
                pen.Box(widths[i], 0.22f, widths[i] * 0.8f, 0.05f);
            }
        }
    }

    /// <summary>A ring that faces the viewer.</summary>
    private static void Ring(ShapePen pen, float radius, float thickness, int parts, int sides = 6)
    {
        // One point more than parts, because the last repeats the first and closes the tube. The
        // circle starts at the top. The points live on the stack and parts is a divisor, so it
        // must stay small and above zero.
        Span<Vector3> circle = stackalloc Vector3[parts + 1];
        for (int i = 0; i <= parts; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / parts);
            circle[i] = new Vector3(sin, cos, 0) * radius;
        }

        pen.Tube(circle, _ => thickness, sides);
    }

    private static void Foot(ShapePen pen)
    {
        // Flattens the boulder to under half its height, a low base for the coral, the anemones
        // and the weed.
        using (pen.Stretched(1, 0.45f, 0.9f))
        {
            pen.Boulder(0.42f, Palette.PaleStone);
        }
    }
}
