/*
 * Models the stage once as geometry, lamps and moving parts; nothing here runs per frame. Make
 * hands one BuildingSketch through the drawing methods, and PartyScenery.Light turns the result
 * into the scenery that PartyStage keeps in a Lazy. What stands still goes to the sketch's Body
 * pen, while tiles, drum lids and the mirror ball get parts of their own, each with the motion by
 * which PartyStage moves or tints it. Floor, footlights and near corals are all measured from
 * FloorRadius and placed by Around.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Draws the party's stage, in cells, with the middle of its floor at the origin.</summary>
internal static class PartyStageSketch
{
    /// <summary>
    /// Also the length of the bar in PartyStage, which takes its beats modulo this number. Tiles
    /// needs at least as many colours, since DrawFloor uses the same index for both.
    /// </summary>
    public const int TileColors = 4;

    private const float FloorRadius = 4.1f;

    private static readonly Vector3[] Flags = [Palette.Gold, Palette.Rose, Palette.Teal, Palette.Cream, Tone.Hex("a07cf0")];
    private static readonly Vector3[] Bulbs = [Palette.WarmLight, Palette.PinkLight, Palette.TealLight, Palette.VioletLight];
    private static readonly Vector3[] Tiles = [Tone.Hex("ff5fa8"), Tone.Hex("3fe0e0"), Tone.Hex("ffb85a"), Tone.Hex("a070ff")];

    /// <summary>
    /// Runs once, on the first read of the Lazy in PartyStage, which may be on a worker through
    /// Prepare.
    /// </summary>
    public static PartyScenery Make()
    {
        BuildingSketch sketch = new();
        DrawFloor(sketch);
        DrawShell(sketch.Body);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawSpeakers(sketch, side);
        }

        DrawRigging(sketch);
        DrawGround(sketch.Body);
        return PartyScenery.Light(sketch, new Bounds(new Vector3(-9, -1.5f, -8), new Vector3(9, 7, 7)));
    }

    /// <summary>Rings of glass tiles in a brass rim with pearls for footlights.</summary>
    private static void DrawFloor(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using ShapePen.Finished finish = pen.With(gloss: 0.4f);
        // The profile runs from the outer foot over the rim to the middle. The base ends at -0.04
        // while the tiles lie at height 0, so the joints between them show this darker ground.
        pen.Turned(
            [new(FloorRadius + 0.62f, -0.8f), new(FloorRadius + 0.66f, -0.3f), new(FloorRadius + 0.5f, -0.12f), new(FloorRadius, -0.04f), new(0, -0.04f)], 56,
            static i => Tone.Hex(i is 1 or 2 ? "6a58b4" : "2c2468"));
        using (pen.With(Palette.Brass, gloss: 0.9f))
        {
            pen.Turned([new(FloorRadius + 0.18f, -0.08f), new(FloorRadius + 0.15f, 0.07f), new(FloorRadius + 0.02f, 0.07f), new(FloorRadius, -0.04f)], 56);
        }

        const int pearls = 28;
        // 28 pearls divide evenly by the four bulb colours, so the order also closes between the
        // last pearl and the first. Another count should stay a multiple of four.
        for (int i = 0; i < pearls; i++)
        {
            using ShapePen.Moved _ = pen.At(Around(i / (float)pearls, FloorRadius + 0.42f));
            pen.Pearl(0.12f, 1.6f);
            pen.Light(new Vector3(0, 0.15f, 0), Bulbs[i % Bulbs.Length] * 0.7f, 0.9f, 0.55f);
        }

        // One part for each colour, because PartyStage tints a whole renderer at a time. The
        // colour's number goes along to set its beat apart from the others.
        ShapePen[] glass = [.. Enumerable.Range(0, TileColors).Select(color => sketch.Part($"Tiles {color}", PartMotion.Flicker, Vector3.Zero, color))];
        const int rings = 4;
        for (int ring = 0; ring < rings; ring++)
        {
            // The rings get 4, 8, 16 and 24 tiles, which keeps outer tiles from growing too long.
            // All are multiples of four, so no colour meets itself where a ring closes.
            int count = ring == 0 ? 4 : ring * 8;
            for (int tile = 0; tile < count; tile++)
            {
                // Adding the ring shifts the pattern by one colour from ring to ring: tile 2 of
                // ring 3 gets (2 + 3) % 4 = 1.
                int color = (tile + ring) % TileColors;
                DrawTile(glass[color], Tiles[color], tile / (float)count, 1f / count, FloorRadius * ring / rings, FloorRadius / rings);
            }
        }
    }

    /// <summary>
    /// Start and span are shares of a full turn, inner and depth are lengths. Ring 2, for example,
    /// begins at 2.05 and is 1.025 deep.
    /// </summary>
    private static void DrawTile(ShapePen pen, Vector3 color, float start, float span, float inner, float depth)
    {
        const float joint = 0.045f;
        using ShapePen.Finished _ = pen.With(gloss: 0.8f, glow: 0.9f);
        pen.Sheet(
            4,
            2,
            (u, v) =>
            {
                // From v = 0 to 1 the radius runs from the outer edge, one joint inside the ring,
                // to two joints beyond its inner edge. In ring 0 it therefore ends at 0.09 and not
                // at zero, which the division in the next step needs.
                float radius = inner + depth - joint - (v * (depth - (3 * joint)));
                // Turns the joint's width into a share of the turn at this radius, so that the gap
                // stays equally wide along the tile. At the innermost 0.09 it is about 0.08 on
                // each side, which still fits into ring 0's span of 0.25.
                float gap = joint / (radius * MathF.Tau);
                return Around(start + gap + (u * (span - (2 * gap))), radius);
            },
            (u, v) => Tone.Mix(color * 0.8f, Tone.Mix(color, Vector3.One, 0.35f), MathF.Sin(u * MathF.PI) * MathF.Sin(v * MathF.PI)));
    }

    /// <summary>A giant scallop with a bulb on every rib, and a pearl on its hinge.</summary>
    private static void DrawShell(ShapePen pen)
    {
        const float radius = 4.2f;
        const int ribs = 11;
        // Degrees to each side of upright, so the bulbs cover 148 in all.
        const float spread = 74;
        using ShapePen.Moved _ = pen.At(0, -0.2f, -5.3f, turnX: -4);
        pen.Scallop(radius, 0.7f, Tone.Hex("3f2288"), Tone.Hex("d868a8"), ribs, spread, detail: 2);
        // Both ends are included: eleven ribs give twelve bulbs, with aside running from -1 to 1.
        for (int i = 0; i <= ribs; i++)
        {
            float aside = (2f * i / ribs) - 1;
            (float sin, float cos) = MathF.SinCos(aside * float.DegreesToRadians(spread));
            // The cube keeps the middle bulbs at nearly full length, about 4.37, and draws in only
            // the outer ones, by a tenth at the ends.
            float length = radius * 1.04f * (1 - (0.1f * MathF.Pow(MathF.Abs(aside), 3)));
            using ShapePen.Moved at = pen.At(sin * length, cos * length, 0.85f);
            using ShapePen.Finished finish = pen.With(Tone.Hex("fff0c0"), glow: 1.5f);
            pen.Ball(0.13f, 8, 5);
            pen.Light(Vector3.Zero, Palette.WarmLight * 0.7f, 1.1f, 0.6f);
        }

        using (pen.At(0, 0.85f, 1.1f))
        {
            pen.Pearl(0.62f, 0.15f);
            pen.Light(new Vector3(0, 1.3f, 0.5f), Palette.PinkLight * 0.7f, 3.2f, 0);
        }
    }

    /// <summary>Barrels lying on one another, whose lids beat like drums.</summary>
    private static void DrawSpeakers(BuildingSketch sketch, int side)
    {
        ShapePen pen = sketch.Body;
        foreach ((float x, float y, float radius, int color) in (ReadOnlySpan<(float, float, float, int)>)[(4.25f, 0.55f, 0.95f, 0), (4.15f, 2.1f, 0.68f, 1),
            (4.3f, 3.17f, 0.45f, 2)])
        {
            Vector3 place = new(side * x, y, -2.9f);
            using (pen.At(place, turnX: -90, turnY: side * -14))
            {
                pen.Barrel(radius, radius * 1.9f, Tone.Hex("8a4a52"));
            }

            // The lid is drawn around zero and its place is given to the part. PartyStage scales
            // the part by up to 1.16 on the beat, so a lid drawn away from zero would also wander.
            ShapePen lid = sketch.Part("Drum", PartMotion.Breathe, place + new Vector3(0, 0, 0.03f));
            using ShapePen.Moved _ = lid.At(Vector3.Zero, turnX: 90, turnY: side * -14, size: radius * 0.8f);
            // The profiles below are in units of the lid's own radius; the size given to the pen
            // above fits them to each barrel.
            using (lid.With(gloss: 0.7f))
            {
                lid.Turned([new(1, 0), new(0.95f, 0.2f), new(0.82f, 0.2f)], 20, static _ => Palette.Brass);
                lid.Turned([new(0.82f, 0.2f), new(0.6f, 0.06f), new(0.34f, 0.03f)], 20, static i => Tone.Hex(i == 0 ? "4a4090" : "1f1a4a"));
            }

            using (lid.With(Tiles[color], gloss: 1, glow: 1.2f))
            {
                lid.Turned([new(0.36f, 0.03f), new(0.26f, 0.2f), new(0, 0.28f)], 14);
            }

            pen.Light(place + new Vector3(0, 0, 0.5f), Tiles[color], radius * 1.6f, 0.5f);
        }
    }

    /// <summary>Two masts with all that hangs between them, and from them to both sides.</summary>
    private static void DrawRigging(BuildingSketch sketch)
    {
        const float height = 15.6f;
        ShapePen pen = sketch.Body;
        Vector3 hook = new(0, height - 0.9f, -2);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 foot = new(side * 5.7f, -0.8f, -4.4f);
            Vector3 top = foot with { Y = height };
            using (pen.With(Palette.Wood))
            {
                // The 25 points share the stripes' rhythm, two steps rose and two cream. The
                // factor 24.5 instead of 24 keeps rounding from dropping a point into the step
                // before: 5/24 gives 5.1 and so 5.
                pen.Tube([.. Enumerable.Range(0, 25).Select(i => Vector3.Lerp(foot, top, i / 24f))], static share => 0.2f - (0.08f * share), 8,
                    static share => (int)(share * 24.5f) % 4 < 2 ? Palette.Rose : Palette.Cream);
            }

            pen.LightString(top, hook, 0.7f, 10, Bulbs, 0.12f);
            pen.Pennants(top with { Y = height - 2.2f }, hook, 1.3f, 9, Flags, 0.55f);
            pen.LightString(top with { Y = height - 5 }, hook, 1.7f, 12, Bulbs, 0.12f);
            Vector3 far = new(side * 22, 9, -5);
            pen.LightString(top, far, 2.4f, 22, Bulbs, 0.12f);
            pen.Pennants(top with { Y = height - 3 }, far with { Y = 6 }, 2.2f, 24, Flags, 0.55f);
        }

        Vector3 ball = hook - new Vector3(0, 2.5f, 0);
        using (pen.With(Palette.Brass, gloss: 0.8f))
        {
            // The cord starts above the masts, at 21.6, and runs straight down through the hook to
            // the ball at 12.2.
            pen.Tube([hook with { Y = height + 6 }, ball], static _ => 0.035f, 5);
        }

        PartyShip.MirrorBall(sketch.Part("Mirror ball", PartMotion.Spin, ball), 0.95f, sides: 24, rings: 14);
        pen.Light(ball, new Vector3(0.8f, 0.7f, 1.3f), 3.2f, 1);
    }

    /// <summary>Sand with coral around the floor, wide enough for any window.</summary>
    private static void DrawGround(ShapePen pen)
    {
        using (pen.With(gloss: 0.1f))
        {
            // Covers x from -26 to 26 and z from 9 in front to -9 behind, where Sand has sunk.
            pen.Sheet(
                64, 22, static (u, v) => Sand((u - 0.5f) * 52, 9 - (v * 18)), static (_, v) => Tone.Mix(Tone.Hex("b08f8c"), Tone.Hex("54489a"), v * 1.2f));
        }

        PlantNursery nursery = new();
        // A fixed seed, so the nursery's choice of variants repeats on each run as long as the
        // order of the Plant calls stays.
        Random chance = new(7);
        PlantKind[] kinds = [PlantKind.Antlers, PlantKind.Cushion, PlantKind.Fan, PlantKind.Anemone, PlantKind.Pipes, PlantKind.Plates, PlantKind.Ruffles];
        const int clusters = 14;
        for (int i = 0; i < clusters; i++)
        {
            // Low ones before the floor, tall ones behind it.
            Vector3 place = Around((i + 0.5f) / clusters, FloorRadius + 1.35f);
            // Seven kinds over fourteen clusters bring each kind twice, and i % 5 gives the two
            // different colours: clusters 0 and 7 get 0 and 2.
            Plant(kinds[i % kinds.Length], i % 5, place.X, place.Z < -3 ? place.Z - 1.6f : place.Z, place.Z > 2 ? 0.95f : 1.8f);
            // CopySign moves the grass away from the floor on either side, and still by 0.5 where
            // Z is next to zero.
            Plant(PlantKind.Grass, i, place.X + pen.Between(-0.9f, 0.9f), place.Z + MathF.CopySign(0.5f, place.Z), 0.9f);
        }

        for (int i = 0; i < clusters; i++)
        {
            // Even ones go right and odd ones left, ever farther out: 6.6, -7.55, 8.5 and so on to
            // -18.95.
            float x = (i % 2 == 0 ? 1 : -1) * (6.6f + (i * 0.95f));
            Plant(kinds[i % kinds.Length], i % 5, x, pen.Between(-5, 3), pen.Between(1.4f, 2.6f));
            using ShapePen.Moved _ = pen.At(Sand(x - MathF.CopySign(1.2f, x), pen.Between(-8, -6)));
            // The weed stands 1.2 nearer the middle than its coral and behind it, at z from -8 to
            // -6.
            pen.TallWeed(Tone.Hex("12605f"), Tone.Hex("6fd6a0"), pen.Between(5, 9));
        }

        void Plant(PlantKind kind, int color, float x, float z, float size)
        {
            using ShapePen.Moved _ = pen.At(Sand(x, z), turnY: pen.Between(-25, 25), size: size);
            pen.Add(nursery.Take(kind, color, chance));
        }
    }

    /// <summary>The ground sinks away at the back, so that it ends in the deep and not in an edge.</summary>
    private static Vector3 Sand(float x, float z) =>
        new(x, -0.65f + (0.4f * SolidNoise.Soft(new Vector3(x * 0.4f, z * 0.4f, 1))) - (1.6f * Blend.Step(-7, -9, z)), z);

    /// <param name="turn">0 is in front, 1 once around.</param>
    private static Vector3 Around(float turn, float radius) => new(MathF.Sin(turn * MathF.Tau) * radius, 0, MathF.Cos(turn * MathF.Tau) * radius);
}
