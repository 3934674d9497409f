/*
 * Draws the scenery around a shark and bakes its light into it. Make lets one ShapePen draw
 * scallop, dais, sand and plants, and Bake then turns what the pen holds, lamps included, into a
 * LitScenery, so all drawing must come before Bake. Instance keeps the result for everyone who
 * asks. ScallopStage.Prepare asks early on a worker thread, and a stage that asks meanwhile waits
 * for that same run.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A set before which one shark is shown close up. The usual one is a giant scallop, a dais with a golden star, coral on both sides.</summary>
internal static class SharkStageSet
{
    public const float Floor = -3.2f;

    private static readonly Lazy<LitScenery> Made = new(Make);

    /// <summary>Drawn and lit when first asked for, which takes about a second.</summary>
    public static LitScenery Instance => Made.Value;

    /// <summary>Lights what has been drawn.</summary>
    /// <param name="pen">Has drawn the set as it is seen.</param>
    /// <param name="turnsBy">Degrees by which the camera may turn.</param>
    public static LitScenery Bake(ShapePen pen, float turnsBy = 0)
    {
        MeshData seen = pen.Done();
        // The box takes in the whole width and depth of the sand, -8 to 8 in x and -7.5 to 4.5 in
        // z; a larger set needs a larger box.
        LightBaker baker = new(new Bounds(new Vector3(-8, -4.2f, -8), new Vector3(8, 5, 5)), new Vector3(-0.45f, 0.8f, 0.55f), 0.14f)
        {
            OcclusionReach = 2,
        };
        // Lamps and casters go in before the baking that uses them. The same mesh throws the
        // shadows and receives the light, and is then passed on with it.
        baker.Lamps.AddRange(pen.Lamps.Select(static lamp => lamp.Light));
        baker.AddCaster(seen);
        baker.Bake(seen);
        return LitScenery.Of(seen, baker.Lamps, spread: 40 + turnsBy, blockSize: 1);
    }

    private static LitScenery Make()
    {
        ShapePen pen = new(3);
        using (pen.At(0, -2.9f, -3.9f, turnX: -5))
        {
            pen.Scallop(6.2f, 1.3f, Tone.Hex("2a2f8c"), Tone.Hex("7a66cc"), 11, 76, detail: 3);
        }

        AddDais(pen);
        AddSand(pen);
        AddPlants(pen);
        return Bake(pen);
    }

    private static void AddDais(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(0, -2.78f, -0.1f);
        using ShapePen.Moved flat = pen.Stretched(0.74f, 0.9f, 0.74f);
        using ShapePen.Finished finish = pen.With(gloss: 0.3f);
        // Each pair is a radius and a height. The next band starts where this one ends, at (2.45,
        // -0.14), but in a darker colour, which gives a sharp edge. Stretched and moved, the foot
        // lies at -0.6 * 0.9 - 2.78 = -3.32, below Floor, so the dais does not float.
        pen.Turned([new(2.75f, -0.6f), new(2.8f, -0.25f), new(2.66f, -0.16f), new(2.45f, -0.14f)], 40, i => Tone.Hex(i > 1 ? "6a5fae" : "433c86"));
        pen.Turned([new(2.45f, -0.14f), new(2.42f, 0.06f), new(2.3f, 0.12f), new(1.9f, 0.13f)], 40, i => Tone.Hex(i == 2 ? "7d70bd" : "4d4592"));
        pen.Turned(
            [new(1.74f, 0.13f), new(1.45f, 0.132f), new(1.15f, 0.135f), new(0.85f, 0.14f), new(0.5f, 0.142f), new(0, 0.145f)], 40,
            i => Tone.Mix(Tone.Hex("473f8e"), Tone.Hex("5f55a8"), i / 5f));
        // The brass ring bridges the gap between the radii 1.9 and 1.74, where the surfaces around
        // it stop.
        using (pen.With(Palette.Brass, gloss: 0.9f))
        {
            pen.Turned([new(1.9f, 0.12f), new(1.88f, 0.17f), new(1.74f, 0.17f), new(1.72f, 0.12f)], 40);
            AddStar(pen, 1.45f, 0.16f);
        }

        const int pearls = 18;
        for (int i = 0; i < pearls; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / pearls);
            using ShapePen.Moved at = pen.At(sin * 2.62f, -0.08f, cos * 2.62f);
            pen.Pearl(0.075f, 0.5f);
            // Pearls stand 20 degrees apart, and those at the back stay dark: numbers 0, 2, 4, 14
            // and 16 pass, which makes five lamps.
            if (cos > -0.2f && i % 2 == 0)
            {
                pen.Light(new Vector3(0, 0.06f, 0), new Vector3(0.55f, 0.9f, 1.3f), 0.55f, 0.8f);
            }
        }
    }

    /// <summary>Five golden points, each of a lighter and a darker half, that rise towards the middle.</summary>
    public static void AddStar(ShapePen pen, float radius, float height)
    {
        const int corners = 10;
        Vector3 top = new(0, height + 0.14f, 0);
        for (int i = 0; i < corners; i++)
        {
            Vector3 a = Corner(i);
            // For the last triangle this is corner 10, a full turn, which falls on corner 0 and
            // closes the star.
            Vector3 b = Corner(i + 1);
            Vector3 normal = Vector3.Normalize(Vector3.Cross(b - top, a - top));
            // Turned upwards whichever way the cross product points, so the order of a and b does
            // not matter for the light.
            normal = normal.Y < 0 ? -normal : normal;
            Vector3 color = Tone.Hex(i % 2 == 0 ? "ffd06a" : "b8742a");
            pen.Triangle(pen.Point(top, normal, color), pen.Point(a, normal, color), pen.Point(b, normal, color));
        }

        Vector3 Corner(int number)
        {
            (float sin, float cos) = MathF.SinCos(number * MathF.Tau / corners);
            // Even corners are the tips and odd ones the notches: a radius of 1.45 gives 1.45 and
            // 0.61.
            float reach = number % 2 == 0 ? radius : radius * 0.42f;
            return new Vector3(sin * reach, height, -cos * reach);
        }
    }

    public static void AddSand(ShapePen pen)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.1f);
        pen.Sheet(
            26, 16,
            static (u, v) =>
            {
                float x = (u - 0.5f) * 16;
                float z = 4.5f - (v * 12);
                // The last term adds nothing within 2.5 of the middle and up to 0.22 from 6 on, so
                // the sand rises towards both sides.
                return new Vector3(x, -3.25f + (0.35f * SolidNoise.Soft(new Vector3(x * 0.4f, z * 0.4f, 1))) + (0.22f * Blend.Step(2.5f, 6, MathF.Abs(x))), z);
            },
            static (_, v) => Tone.Mix(Tone.Hex("a98f92"), Tone.Hex("6a5fa0"), v));
    }

    private static void AddPlants(ShapePen pen)
    {
        PlantNursery nursery = new();
        // The fixed seed gives the same numbers in each run. The plants take from it in turn, so a
        // new entry can change those after it.
        Random chance = new(3);
        foreach ((PlantKind kind, int color, float x, float z, float size, float turn) in ((PlantKind, int, float, float, float, float)[])
        [
            (PlantKind.Antlers, 0, -2.2f, -0.7f, 1.25f, 17), (PlantKind.Plates, 1, 2.25f, -0.8f, 1.25f, 29),
            (PlantKind.Pipes, 3, -2.75f, -1.7f, 1.7f, 0), (PlantKind.Fan, 4, 2.75f, -1.9f, 2.5f, 6),
            (PlantKind.Fan, 1, -1.75f, -2.4f, 1.9f, 6), (PlantKind.Antlers, 0, 1.75f, -2.2f, 1.3f, 57),
            (PlantKind.Cushion, 4, 2, 0.55f, 0.62f, 23), (PlantKind.Anemone, 1, -1.95f, 0.6f, 0.75f, 0),
            (PlantKind.Cushion, 3, -1.55f, 1.25f, 0.42f, 52), (PlantKind.Antlers, 3, 1.55f, 1.35f, 0.5f, 11),
            (PlantKind.Pipes, 0, 2.55f, -0.2f, 0.9f, 11), (PlantKind.Ruffles, 1, -2.5f, -0.1f, 0.7f, 11),
        ])
        {
            using ShapePen.Moved _ = pen.At(x, Floor, z, turnY: turn, size: size);
            pen.Add(nursery.Take(kind, color, chance));
        }

        for (int i = 0; i < 14; i++)
        {
            // Even numbers go to the right and odd ones to the left, at least 1.65 out, which
            // keeps the middle free. The number is also the grass's colour and goes up to 13,
            // while the table above stays within 0 to 4.
            float x = (i % 2 == 0 ? 1 : -1) * pen.Between(1.65f, 2.7f);
            using ShapePen.Moved _ = pen.At(x, Floor, pen.Between(-1.6f, 0.9f), turnY: pen.Between(0, 360), size: pen.Between(0.5f, 0.95f));
            pen.Add(nursery.Take(PlantKind.Grass, i, chance));
        }
    }
}
