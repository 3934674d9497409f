/*
 * Draws the sights that IslandLook names for the first islands of the enum, apart from three that
 * borrow landmarks. IslandModel calls a drawing through IslandLook.Draw, with the pen already
 * moved and scaled, then bakes light over the sight together with the ground, so the shapes and
 * lamps left on the pen also shade and light the island. Moves and materials end with their using
 * scopes; an inner scope adds to or replaces what an outer one set. Bones and Maw share Arch, and
 * Market recolours its tents through Paint.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Draws what the islands of the arena's globe are known by. Everything stands on the pen's place and is about two units high.</summary>
internal static class IslandSights
{
    /// <summary>
    /// Market picks from these by index, so their order matters.
    /// </summary>
    private static readonly Vector3[] Cloth = [Palette.Red, Palette.Cream, Palette.Teal, Palette.Gold];

    /// <summary>
    /// Points of a bow from -reach to reach across x, with both feet 0.1 under the ground and the
    /// top at height less 0.1: a height of 1.7 peaks at 1.6. The power of 0.8 makes the shoulders
    /// fuller than a sine would.
    /// </summary>
    private static Vector3[] Arch(float reach, float height, float z)
    {
        const int parts = 14;
        Vector3[] way = new Vector3[parts + 1];
        for (int i = 0; i <= parts; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / parts);
            // At the last point MathF.PI gives a sine just below 0, and a power of 0.8 of that
            // would be NaN; Max prevents it.
            way[i] = new Vector3(-cos * reach, (height * MathF.Pow(MathF.Max(sin, 0), 0.8f)) - 0.1f, z);
        }

        return way;
    }

    public static void LampPost(ShapePen pen)
    {
        pen.Turned([new(0.56f, -0.1f), new(0.52f, 0.18f), new(0.3f, 0.2f)], 14, static _ => Palette.PaleStone, edges: true);
        // Each stripe begins with the radius at which the one below ends, 0.42, 0.385, 0.35 and
        // 0.315, so the tower tapers without steps. The last ends at 1.4 with 0.28, inside the
        // gallery that starts at 1.36.
        for (int stripe = 0; stripe < 4; stripe++)
        {
            (float foot, Vector3 color) = (0.2f + (0.3f * stripe), stripe % 2 == 0 ? Palette.Cream : Palette.Red);
            pen.Turned([new(0.42f - (0.035f * stripe), foot), new(0.385f - (0.035f * stripe), foot + 0.3f)], 14, _ => color);
        }

        pen.Turned([new(0.28f, 1.36f), new(0.44f, 1.44f), new(0.44f, 1.52f), new(0, 1.52f)], 14, static _ => Palette.DarkWood, edges: true);
        using (pen.At(0, 0.18f, 0.43f))
        {
            pen.LitArch(0.22f, 0.3f, Tone.Hex("e08a2c"), Tone.Hex("fff0b0"));
        }

        using (pen.With(Tone.Hex("fff0a0"), glow: 1.2f))
        {
            // Begins under the gallery's top at 1.52 and ends above the roof's lower edge at 1.99,
            // so no slit is left at either end.
            pen.Turned([new(0.25f, 1.5f), new(0.27f, 2), new(0, 2.03f)], 12);
        }

        using (pen.With(Palette.Red))
        {
            pen.Turned([new(0.33f, 1.99f), new(0.16f, 2.18f), new(0, 2.3f)], 12);
        }

        pen.Light(new Vector3(0, 1.7f, 0), Palette.WarmLight, 1.3f);
    }

    public static void Corals(ShapePen pen)
    {
        PlantNursery nursery = new();
        // A fixed seed, made anew at each call, so the garden doesn't depend on what was drawn
        // before and no state is shared between threads.
        Random chance = new(8);
        foreach ((PlantKind kind, int color, float x, float z, float size) in (ReadOnlySpan<(PlantKind, int, float, float, float)>)
            [
                (PlantKind.Fan, 1, -0.1f, -0.5f, 1.5f), (PlantKind.Antlers, 3, -0.72f, -0.05f, 0.95f), (PlantKind.Pipes, 4, 0.7f, -0.1f, 0.85f),
                (PlantKind.Ruffles, 2, -0.5f, 0.6f, 0.5f), (PlantKind.Anemone, 3, 0.55f, 0.6f, 0.6f),
            ])
        {
            using ShapePen.Moved _ = pen.At(x, -0.05f, z, size: size);
            pen.Add(nursery.Take(kind, color, chance));
        }

        using (pen.At(0, 0, 0.15f))
        using (pen.With(Tone.Hex("ffd2a8"), kind: SurfaceKind.RidgedCoral))
        {
            pen.Turned([new(0.52f, -0.05f), new(0.56f, 0.3f), new(0.44f, 0.62f), new(0.22f, 0.8f), new(0, 0.84f)], 18);
        }

        // The mound is 0.56 wide from its middle at z 0.15 and so reaches z 0.71; the door has to
        // stand just before that.
        using (pen.At(0, 0, 0.72f))
        {
            pen.LitArch(0.34f, 0.42f, Tone.Hex("e0508c"), Tone.Hex("fff0b0"));
        }

        pen.Light(new Vector3(0, 0.25f, 0.95f), Palette.WarmLight, 0.8f);
    }

    public static void Pearl(ShapePen pen)
    {
        // Two shells make one open one: this leans back by 28 degrees, the next is tipped forward
        // by 74 and lies almost flat before it, with the pearl between them.
        using (pen.At(0, 0.05f, -0.25f, turnX: -28))
        {
            pen.Scallop(1.35f, 0.4f, Tone.Hex("8a5fc8"), Tone.Hex("ffc8e0"), 9, 78);
        }

        using (pen.At(0, 0.05f, 0.1f, turnX: 74))
        {
            pen.Scallop(1.05f, 0.25f, Tone.Hex("8a5fc8"), Tone.Hex("ffd8e8"), 9, 78);
        }

        using (pen.At(0, 0.62f, 0.2f))
        using (pen.With(Tone.Hex("fff4ff"), gloss: 1, glow: 0.5f))
        {
            pen.Ball(0.44f, 18, 12);
        }

        pen.Light(new Vector3(0, 0.7f, 0.5f), Palette.PinkLight, 0.9f);
    }

    public static void Stars(ShapePen pen)
    {
        // A larger star is lifted further because it stands tilted on its rim: 0.95 gives a height
        // of about 0.45, 0.5 gives 0.3.
        foreach ((float x, float z, float size, float turn, string color) in (ReadOnlySpan<(float, float, float, float, string)>)
            [(0, 0.1f, 0.95f, 0, "ff7a4a"), (-0.75f, -0.4f, 0.5f, 25, "ffc23f"), (0.75f, -0.45f, 0.55f, 60, "ff8fb4")])
        {
            using ShapePen.Moved _ = pen.At(x, 0.12f + (0.35f * size), z, turnX: 38, turnY: turn);
            pen.SeaStar(size, Tone.Hex(color));
        }

        using ShapePen.Moved shell = pen.At(0.1f, 0, -0.85f);
        pen.SpireShell(0.42f, 1.5f, 5, Palette.Cream, Tone.Hex("d8785a"));
    }

    public static void Spikes(ShapePen pen, Vector3 root, Vector3 tip, int count, float glow)
    {
        using ShapePen.Finished _ = pen.With(gloss: 1, glow: glow);
        // Makes count + 1 spikes: a ring of count, then one in the middle. A count of 5 puts the
        // ring's spikes 72 degrees apart.
        for (int i = 0; i <= count; i++)
        {
            bool middle = i == count;
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / count);
            float height = middle ? 2 : pen.Between(0.8f, 1.35f);
            // Breadth follows height, so the middle spike of 2 gets 0.4 and those around it 0.16
            // to 0.27.
            float width = height * 0.2f;
            using ShapePen.Moved at = pen.At(
                middle ? 0 : sin * 0.55f, -0.1f, middle ? 0 : cos * 0.55f, middle ? 0 : cos * 22, pen.Between(0, 60), middle ? 0 : -sin * 22);
            // Turns about x and z by the cosine and the negative sine tip each outer spike 22
            // degrees away from the middle. The three profile points have stages 0, 1 and 2, hence
            // the division by 2.
            pen.Turned([new(width * 0.8f, 0), new(width, height * 0.66f), new(0, height)], 6, stage => Tone.Mix(root, tip, stage / 2f), edges: true);
        }

        pen.Light(new Vector3(0, 1, 0.4f), tip, 0.8f);
    }

    public static void Temple(ShapePen pen)
    {
        using (pen.With(Palette.PaleStone))
        {
            using (pen.At(0, 0.08f, 0))
            {
                pen.Box(1.9f, 0.2f, 1.3f);
            }

            // Four columns in front but only two at the back, which leaves the middle of the rear
            // open. They rise from 0.15 to 1.1.
            foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-0.75f, 0.45f), (-0.25f, 0.45f), (0.25f, 0.45f), (0.75f, 0.45f), (-0.75f, -0.45f),
                (0.75f, -0.45f)])
            {
                using ShapePen.Moved _ = pen.At(x, 0.15f, z);
                pen.Turned([new(0.15f, 0), new(0.11f, 0.08f), new(0.1f, 0.85f), new(0.16f, 0.95f)], 9);
            }

            using (pen.At(0, 1.15f, 0))
            {
                pen.Box(1.95f, 0.14f, 1.35f);
            }
        }

        using (pen.At(0, 1.2f, 0))
        using (pen.With(Palette.Teal))
        {
            // Two columns are enough for a gabled roof: the middle one, at u 0.5, is the ridge at
            // 0.55, and the outer ones are the eaves at 0.
            pen.Sheet(2, 1, static (u, v) => new Vector3(((u * 2) - 1) * 1.02f, 0.55f * (1 - MathF.Abs((u * 2) - 1)), 0.7f - (v * 1.4f)), both: true);
            // The gable is set 0.1 behind the roof's front edge and stays a little smaller, so it
            // doesn't poke through.
            pen.Sheet(2, 1, static (u, v) => new Vector3(((u * 2) - 1) * 0.95f, 0.5f * v * (1 - MathF.Abs((u * 2) - 1)), 0.6f), static (_, _) => Palette.Gold);
        }

        pen.Light(new Vector3(0, 0.6f, 0), Palette.WarmLight, 1);
    }

    public static void Jellyfish(ShapePen pen)
    {
        foreach ((float x, float y, float z, float size, string color) in (ReadOnlySpan<(float, float, float, float, string)>)
            [(0, 1.25f, 0, 0.75f, "ff8ae0"), (-0.75f, 0.75f, 0.25f, 0.4f, "7ad0ff"), (0.7f, 0.85f, -0.2f, 0.45f, "b49aff")])
        {
            using ShapePen.Moved _ = pen.At(x, y, z, size: size);
            Vector3 tone = Tone.Hex(color);
            using ShapePen.Finished light = pen.With(tone, gloss: 0.8f, glow: 0.55f, sway: 0.05f);
            // Eight waves run around the rim and fade out towards the top; 16 sides give each wave
            // just two, so fewer would lose them. The profile has points 0 to 4, so the colour
            // goes only halfway to white.
            pen.Turned([new(0.8f, -0.05f), new(0.86f, 0.1f), new(0.66f, 0.48f), new(0.32f, 0.68f), new(0, 0.74f)], 16,
                i => Tone.Mix(tone * 0.8f, Vector3.One, i / 8f), static (angle, share) => 1 + (0.07f * (1 - share) * MathF.Cos(angle * 8)));
            for (int i = 0; i < 6; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
                // Lengths shrink with the bell's size: the large one's arms end 1.25 - 1.15 *
                // 0.75, about 0.39, above the ground, so it floats.
                pen.Tube([new(sin * 0.5f, 0, cos * 0.5f), new(sin * 0.6f, -0.55f, cos * 0.5f), new(sin * 0.42f, -1.15f, cos * 0.55f)],
                    static share => 0.07f - (0.05f * share), 5);
            }
        }

        pen.Light(new Vector3(0, 1.2f, 0.2f), Palette.PinkLight, 1.1f);
    }

    public static void Bones(ShapePen pen)
    {
        using ShapePen.Finished _ = pen.With(Palette.Bone, gloss: 0.3f);
        for (int i = 0; i < 5; i++)
        {
            float z = (i - 2) * 0.42f;
            // Ribs 1 and 2 are the highest with 1.37; towards the skull they fall to 1.05, as the
            // spine does.
            float height = 1.45f - (0.16f * MathF.Abs(i - 1.5f));
            pen.Tube(Arch(0.75f, height, z), static share => 0.05f + (0.06f * MathF.Sin(share * MathF.PI)), 7);
        }

        pen.Tube([new(0, 1.1f, -1), new(0, 1.45f, -0.4f), new(0, 1.42f, 0.4f), new(0, 0.9f, 1.1f)], static _ => 0.12f, 7);
        using (pen.At(0, 0.78f, 1.2f))
        using (pen.Stretched(1, 0.85f, 1.2f))
        {
            pen.Ball(0.4f);
        }
    }

    public static void Market(ShapePen pen)
    {
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * MathF.Tau / 3) + 0.5f);
            using ShapePen.Moved _ = pen.At(sin * 0.62f, 0, cos * 0.62f, size: i == 0 ? 1.15f : 0.9f);
            using (pen.With(Palette.LightWood))
            {
                pen.Turned([new(0.36f, -0.1f), new(0.36f, 0.55f)], 10);
            }

            Vector3 first = Cloth[i == 1 ? 2 : 0];
            // 16 sides and 3 profile points yield 3 * 17 corners, since the first column is
            // repeated to close the ring. Paint below counts on this, so a change to either number
            // must reach it too.
            pen.Turned([new(0.6f, 0.5f), new(0.34f, 0.88f), new(0, 1.3f)], 16, null, static (angle, share) => 1 + (0.05f * (1 - share) * MathF.Cos(angle * 8)));
            Paint(pen, 3 * 17, first);
        }

        pen.Light(new Vector3(0, 0.6f, 0), Palette.WarmLight, 1.1f);
    }

    /// <summary>Stripes of two colours on a tent that was just turned.</summary>
    private static void Paint(ShapePen pen, int points, Vector3 color)
    {
        // Takes the newest corners of the mesh, so nothing may be drawn between the tent and this
        // call.
        int first = pen.Mesh.Positions.Count - points;
        for (int i = 0; i < points; i++)
        {
            // The remainder is the column around the tent, and halving it makes stripes two
            // columns wide: 0 and 1 coloured, 2 and 3 cream. Column 16 is coloured again and so
            // matches column 0, with which it shares its place.
            pen.Mesh.Colors[first + i] = Color32.FromVector(new Vector4(i % 17 / 2 % 2 == 0 ? color : Palette.Cream, 1));
        }
    }

    public static void Spires(ShapePen pen)
    {
        using ShapePen.Finished _ = pen.With(kind: SurfaceKind.Rock);
        foreach ((float x, float z, float height) in (ReadOnlySpan<(float, float, float)>)[(0, 0, 2.2f), (-0.7f, 0.25f, 1.3f), (0.65f, -0.15f, 1.6f),
            (0.15f, 0.75f, 0.9f)])
        {
            using ShapePen.Moved at = pen.At(x, -0.1f, z);
            // The profile narrows at 0.35 of the height and swells at 0.45. Three lobes around it
            // shift with the share of the height, which twists the rock.
            pen.Turned(
                [new(height * 0.26f, 0), new(height * 0.17f, height * 0.35f), new(height * 0.2f, height * 0.45f), new(height * 0.1f, height * 0.75f),
                    new(0, height)], 10,
                static i =>
                    Tone.Mix(Tone.Hex("42548c"), Tone.Hex("d0e4ff"), i / 4f), static (angle, share) => 1 + (0.15f * MathF.Sin((angle * 3) + (share * 9))));
        }

        using ShapePen.Finished bolt = pen.With(Tone.Hex("fff7a0"), glow: 1.3f, kind: SurfaceKind.Plain);
        // Starts at the tip of the tallest spire, 2.2 high from -0.1. The scope above goes back to
        // a plain surface, since the rock of the outer scope still holds here.
        pen.Tube([new(0.02f, 2.1f, 0), new(0.35f, 1.75f, 0.1f), new(0.18f, 1.65f, 0.15f), new(0.62f, 1.45f, 0)], static share => 0.05f, 5);
        pen.Light(new Vector3(0.3f, 1.8f, 0.2f), Palette.TealLight, 1);
    }

    public static void Maw(ShapePen pen)
    {
        using (pen.With(Palette.Bone, gloss: 0.4f))
        {
            pen.Tube(Arch(0.95f, 1.7f, 0), static share => 0.14f + (0.1f * MathF.Sin(share * MathF.PI)), 9);
            for (int i = 0; i < 9; i++)
            {
                // Teeth spread over 1.32 radians to each side of the top. The turn of 180 degrees
                // less the angle points them inwards: the middle one straight down, the outermost
                // almost sideways.
                float angle = (i - 4) * 0.33f;
                (float sin, float cos) = MathF.SinCos(angle);
                using ShapePen.Moved _ = pen.At(sin * 0.86f, 0.55f + (cos * 0.82f), 0.08f, turnZ: 180 - float.RadiansToDegrees(angle));
                // The root reaches 0.1 back into the jaw, so no gap shows where it joins.
                pen.Turned([new(0.11f, -0.1f), new(0, 0.42f)], 6);
            }
        }

        using (pen.At(0, 0, -0.1f))
        {
            pen.LitArch(1.35f, 1.3f, Tone.Hex("a0203c"), Tone.Hex("ff8a3a"));
        }

        pen.Light(new Vector3(0, 0.7f, 0.5f), Palette.RedLight, 1.2f);
    }
}
