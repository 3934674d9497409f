/*
 * Draws the pens that stand on a fish farm's roof. The five public methods have the signature of
 * FishFarm's Pen delegate, which FishFarm.Draw calls with the body pen already scaled and moved to
 * the roof, so height 0 here is the roof's surface. A method shapes its container with the body
 * pen, asks the farm for swimmers or statues as separate moving parts, and ends with Crown. Those
 * parts read sketch.Body.Place when they are made, so the calls must come while no local scope is
 * open.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>The pens on the roofs of fish farms, one for each food.</summary>
internal static class FarmPens
{
    /// <summary>A giant anemone with fish among its arms.</summary>
    public static void Anemone(BuildingSketch sketch, FishFarm farm, int level)
    {
        ShapePen pen = sketch.Body;
        pen.Anemone(1.15f + (0.05f * level), Tone.Hex("d8407a"), Tone.Hex("ffd0a8"), 22 + (level * 3));
        // The ring of fish has the level plus one, so level 1 has two. It turns 1.15 above the
        // roof.
        farm.AddSwimmers(sketch, 1 + level, 1.15f, 1.15f, 0.62f);
        Crown(sketch, level, 1.75f);
    }

    /// <summary>A wicker trap with a lobster on guard.</summary>
    public static void Trap(BuildingSketch sketch, FishFarm farm, int level)
    {
        ShapePen pen = sketch.Body;
        float height = 1.1f + (0.06f * level);
        using (pen.With(Tone.Hex("c98f4a")))
        {
            // Fourteen staves rise nearly straight to half height, then bend in from radius 1.2 to
            // 0.26 at the top, which forms the dome.
            for (int i = 0; i < 14; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 14);
                // A unit direction on the floor, so multiplying it by a number gives a point at
                // that radius.
                Vector3 out1 = new(sin, 0, cos);
                pen.Tube([out1 * 1.22f, (out1 * 1.2f) + new Vector3(0, height * 0.5f, 0), (out1 * 0.78f) + new Vector3(0, height * 0.88f, 0),
                    (out1 * 0.26f) + new Vector3(0, height, 0)], _ => 0.04f, 5);
            }

            // Here y is a share of the height, not a height, so the hoops stay on the staves as
            // the trap grows with the level. Their radii lie just outside the staves, such as 1.24
            // against 1.2 halfway up.
            foreach ((float y, float r) in (ReadOnlySpan<(float, float)>)[(0.2f, 1.26f), (0.5f, 1.24f), (0.78f, 1.02f), (0.96f, 0.55f)])
            {
                // Twenty-five points make 24 steps: the last falls on the first and closes the
                // hoop.
                Vector3[] hoop = [
                    .. Enumerable.Range(0, 25).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 24) * r, y * height, MathF.Cos(i * MathF.Tau / 24) * r))];
                pen.Tube(hoop, _ => 0.035f, 4);
            }
        }

        pen.Light(new Vector3(0, 0.4f, 0), Palette.RedLight, 1.6f, 0.8f);
        // The catch stops at four animals, at x from -0.8 to 0.85. A fifth would stand at 1.4,
        // outside the staves.
        for (int i = 0; i < Math.Min(level, 4); i++)
        {
            farm.AddStatue(sketch, new Vector3((i * 0.55f) - 0.8f, 0.2f, 0.3f + (i % 2 * 0.3f)), 0.55f, turnY: (i * 80) - 60);
        }

        farm.AddStatue(sketch, new Vector3(0, height + 0.14f, 0.1f), 1.25f, turnX: 24, turnY: 24);
        Crown(sketch, level, height + 0.75f);
    }

    /// <summary>A square tank with brass edges.</summary>
    public static void Tank(BuildingSketch sketch, FishFarm farm, int level)
    {
        ShapePen pen = sketch.Body;
        // Posts, upper rails, back wall, statue and crown are all placed from this height, so they
        // rise together with the level.
        float height = 1.15f + (0.07f * level);
        const float half = 0.86f;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int z in (ReadOnlySpan<int>)[-1, 1])
            {
                // A box is centred on the pen's place, so half the height puts the post's foot on
                // the roof.
                using (pen.At(x * half, height / 2, z * half))
                using (pen.With(Palette.Brass, gloss: 0.8f))
                {
                    pen.Box(0.12f, height, 0.12f, 0.03f);
                }
            }
        }

        foreach (float y in (ReadOnlySpan<float>)[0.05f, height])
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                using (pen.With(Palette.Brass, gloss: 0.8f))
                {
                    using (pen.At(0, y, side * half))
                    {
                        // The extra 0.16 makes the rail 1.88 long, just past the posts' outer
                        // faces at 1.84, so the corners are covered.
                        pen.Box((half * 2) + 0.16f, 0.13f, 0.15f, 0.03f);
                    }

                    using (pen.At(side * half, y, 0))
                    {
                        pen.Box(0.15f, 0.13f, (half * 2) + 0.16f, 0.03f);
                    }
                }
            }
        }

        // The lit back wall makes the water in the tank.
        using (pen.At(0, height / 2, -half + 0.02f))
        using (pen.With(Tone.Hex("7fe0f0"), gloss: 1, glow: 0.7f))
        {
            pen.Box(half * 2, height - 0.1f, 0.04f, 0.01f, 1);
        }

        pen.Light(new Vector3(0, height / 2, 0), Palette.TealLight, 1.5f, 0.9f);
        // A radius of 0.5 keeps the ring of fish within the posts at 0.86.
        farm.AddSwimmers(sketch, 1 + level, 0.5f, 0.5f, 0.55f);
        farm.AddStatue(sketch, new Vector3(0, height + 0.36f, 0), 1.2f, turnY: 38);
        Crown(sketch, level, height + 0.85f);
    }

    /// <summary>A great jar; what lives in it looks out.</summary>
    public static void Jar(BuildingSketch sketch, FishFarm farm, int level)
    {
        ShapePen pen = sketch.Body;
        // The tilt is made 0.55 above the roof and the urn is then set 0.6 back down, so it leans
        // about its belly and not about its foot.
        using (pen.At(-0.1f, 0.55f, -0.15f, turnZ: -14))
        using (pen.At(0, -0.6f, 0))
        {
            pen.Urn(1.4f + (0.05f * level), Tone.Hex("c8683a"), Palette.Gold);
        }

        farm.AddStatue(sketch, new Vector3(0.2f, 2.02f + (0.06f * level), 0.05f), 1.3f, turnX: -70, turnY: 8);
        // Small jars start at 1, so level 1 has none and level 5 has four. Odd ones go to one side
        // and even ones to the other, each a little larger, further forward and nearer the middle:
        // x is -0.83, then 0.71.
        for (int i = 1; i < level; i++)
        {
            float x = i % 2 == 0 ? 1 : -1;
            using (pen.At(x * (0.95f - (0.12f * i)), 0, 0.55f + (0.1f * i)))
            {
                pen.Urn(0.38f + (0.03f * i), Tone.Hex(i % 2 == 0 ? "3f9fa0" : "8f5fc0"), Palette.Cream);
            }
        }

        Crown(sketch, level, 3);
    }

    /// <summary>A ring of masts with a net and fast fish in it.</summary>
    public static void Net(BuildingSketch sketch, FishFarm farm, int level)
    {
        ShapePen pen = sketch.Body;
        float height = 1.3f + (0.08f * level);
        const int masts = 8;
        // A pass draws mast i and the net from it to mast i + 1. For the last mast that is On(8),
        // a full turn and so the place of mast 0, which closes the ring with no special case.
        for (int i = 0; i < masts; i++)
        {
            Vector3 foot = On(i, 0);
            using (pen.At(foot))
            {
                pen.Post(height, 0.055f, Palette.LightWood);
                using (pen.At(0, height + 0.08f, 0))
                using (pen.With(i % 2 == 0 ? Palette.Red : Palette.Cream, gloss: 0.6f))
                {
                    pen.Ball(0.13f, 9, 6);
                }
            }

            using ShapePen.Finished _ = pen.With(Palette.Rope);
            for (int row = 0; row < 4; row++)
            {
                // Dividing by 4.2 and not 4 ends the fourth row at about 95% of the height, where
                // the top rope is tied.
                float low = height * row / 4.2f;
                float high = height * (row + 1) / 4.2f;
                // Two cords cross in a cell. Their middle point lies on the circle as well, so the
                // net bows outwards instead of cutting straight from mast to mast.
                pen.Tube([On(i, low), On(i + 0.5f, (low + high) / 2), On(i + 1, high)], _ => 0.014f, 3);
                pen.Tube([On(i, high), On(i + 0.5f, (low + high) / 2), On(i + 1, low)], _ => 0.014f, 3);
            }

            pen.Tube([On(i, height * 0.95f), On(i + 0.5f, height * 0.9f), On(i + 1, height * 0.95f)], _ => 0.03f, 4);
        }

        farm.AddSwimmers(sketch, 2 + level, 0.72f, 0.45f, 0.78f);
        farm.AddStatue(sketch, new Vector3(0, height + 0.45f, 0), 1.5f, turnX: -14, turnY: 68);
        Crown(sketch, level, height + 0.95f);

        // Turns a mast number into a point on a circle of radius 1.25. Fractions are allowed, so
        // 0.5 is halfway between two masts; On(2, y) is a quarter turn and gives (1.25, y, 0).
        static Vector3 On(float mast, float y)
        {
            (float sin, float cos) = MathF.SinCos(mast * MathF.Tau / masts);
            return new Vector3(sin * 1.25f, y, cos * 1.25f);
        }
    }

    /// <summary>The highest level wears a pearl.</summary>
    private static void Crown(BuildingSketch sketch, int level, float height)
    {
        // Callers call this at any level; below 5 it does nothing.
        if (level < 5)
        {
            return;
        }

        // The pearl is its own part and needs its place in the sketch's space, while the light
        // goes through the body pen and stays local.
        Vector3 place = Vector3.Transform(new Vector3(0, height, 0), sketch.Body.Place);
        sketch.Part("Pearl", PartMotion.Bob, place).Pearl(0.2f, 0.95f);
        sketch.Body.Light(new Vector3(0, height, 0.2f), Palette.VioletLight, 1.1f);
    }
}
