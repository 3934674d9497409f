/*
 * Draws the wild surroundings of a battle ground: a curved rock wall, stones, coral, tall weed,
 * crystals and black chimneys. Each record holds only settings, and its Draw puts shapes and lamps
 * into the pen of the GroundSketch it is handed. The wall is computed as one sheet over a wide
 * arc, while the others hand count, radii and sizes to sketch.Spread together with a callback that
 * draws a single piece around its own origin. Gloss, glow, turns and stretches hold until their
 * using scope ends, so a shape has to be drawn inside the scope that is meant for it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A wall of bulging rock behind the ring.</summary>
public sealed record Cliff : GroundPart
{
    public Color32 Rock { get; init; } = new(0x4c, 0x4a, 0x98);

    public Color32 Top { get; init; } = new(0x7a, 0x66, 0xb4);

    public float Height { get; init; } = 9;

    /// <summary>How much lower it is in the middle: a gap that shows open water.</summary>
    public float Gap { get; init; } = 0.45f;

    /// <summary>
    /// The front sheet follows Place, with bulges; the plain sheet behind it follows Flat and
    /// closes the view where the bulges turn away. Both cover the same arc, so a change to Flat
    /// moves them together.
    /// </summary>
    internal override void Draw(GroundSketch sketch)
    {
        (Vector3 rock, Vector3 top) = (Rock.ToVector3(), Top.ToVector3());
        using ShapePen.Finished _ = sketch.Pen.With(gloss: 0.12f);
        sketch.Pen.Sheet(106, 16, Place, (u, v) =>
        {
            (float toBorder, float cell) = SolidNoise.Boulders(Place(u, v) * 0.55f);
            return Tone.Mix(rock, top, v) * (0.7f + (0.5f * Blend.Step(0, 0.35f, toBorder)) + (0.14f * cell));
        });

        // Bulges turn their far sides away from the viewer, who would look through the wall there.
        sketch.Pen.Sheet(106, 2, (u, v) => Flat(u, v, 0.9f), (_, v) => Tone.Mix(rock, top, v) * 0.72f);

        // The wall before bulging. u runs from -120 to 120 degrees with 0 in the middle, v from
        // the foot to the skyline, and behind shifts it outward.
        Vector3 Flat(float u, float v, float behind)
        {
            float degrees = ((u * 2) - 1) * 120;
            // The dip is a bell curve around 0 degrees. With the defaults the middle reaches 9 *
            // 0.55 = 4.95 before the noise factor; at 30 degrees only 0.45 * 0.37, about 0.17 of
            // the height, is still missing.
            float skyline = Height * (1 - (Gap * MathF.Exp(-degrees * degrees / 900))) * (0.85f + (0.3f * SolidNoise.Soft(new Vector3(degrees * 0.09f, 3, 0))));
            // The radius grows by 2.6 from foot to top, so the wall leans away from the ring.
            return GroundSketch.Around(degrees, GroundSketch.Edge + 1.2f + behind + (v * 2.6f), v * skyline);
        }

        Vector3 Place(float u, float v)
        {
            float degrees = ((u * 2) - 1) * 120;
            Vector3 at = Flat(u, v, 0);
            float bulge = Blend.Step(0, 0.4f, SolidNoise.Boulders(at * 0.55f).ToBorder) + (0.5f * SolidNoise.Soft(at * 0.9f));
            // Subtracting the outward direction moves the rock towards the ring, by 0.75 for each
            // unit of bulge.
            return at - (GroundSketch.Around(degrees, 1) * (bulge * 0.75f));
        }
    }
}

/// <summary>Stones, singly or as needles.</summary>
public sealed record Rocks : GroundPart
{
    public int Count { get; init; } = 12;

    public Vector2 Radii { get; init; } = new(5, 8.6f);

    public Vector2 Sizes { get; init; } = new(0.3f, 0.9f);

    public Color32 Color { get; init; } = new(0x6a, 0x5c, 0x9c);

    /// <summary>Times as high as wide.</summary>
    public float Height { get; init; } = 1;

    internal override void Draw(GroundSketch sketch) => sketch.Spread(Count, Radii, Sizes, 80, Clear, i =>
    {
        // Only the upright axis is stretched, so Height turns a stone into a needle without
        // widening it; the index passed to Boulder tells the stones apart.
        using (sketch.Pen.Stretched(1, Height, 1))
        {
            sketch.Pen.Boulder(1, Color.ToVector3(), i);
        }
    });
}

/// <summary>Coral and weed in clusters.</summary>
public sealed record Growth : GroundPart
{
    /// <summary>Antlers, Plates, Cushion, Pipes, Fan, Ruffles, Anemone or Grass, one after the other.</summary>
    public List<string> Kinds { get; init; } = [];

    /// <summary>Numbers of the coral colours: rose, orange, gold, teal, violet, red.</summary>
    public List<int> Colors { get; init; } = [0];

    public int Count { get; init; } = 14;

    public Vector2 Radii { get; init; } = new(5.5f, 8.8f);

    public Vector2 Sizes { get; init; } = new(0.9f, 2);

    /// <summary>
    /// Kinds and colours advance side by side, each wrapping at the end of its own list: with three
    /// kinds and two colours, piece 4 gets kind 1 and colour 0, and the pairs repeat after six.
    /// Both lists need an entry as soon as a piece is drawn, and a kind must match a PlantKind name
    /// exactly in case, or Enum.Parse throws.
    /// </summary>
    internal override void Draw(GroundSketch sketch) => sketch.Spread(Count, Radii, Sizes, 85, Clear, i =>
        sketch.Pen.Add(sketch.Plants.Take(Enum.Parse<PlantKind>(Kinds[i % Kinds.Count]), Colors[i % Colors.Count], sketch.Chance)));
}

/// <summary>Weed as high as trees.</summary>
public sealed record KelpForest : GroundPart
{
    public int Count { get; init; } = 26;

    public float Height { get; init; } = 10;

    public Vector2 Radii { get; init; } = new(6.5f, 12);

    public Color32 Dark { get; init; } = new(0x12, 0x50, 0x4f);

    public Color32 Light { get; init; } = new(0x8f, 0xd0, 0x5a);

    /// <summary>
    /// Height varies by 0.7 to 1.1, so the default 10 gives 7 to 11, in addition to the size range
    /// handed to Spread.
    /// </summary>
    internal override void Draw(GroundSketch sketch) => sketch.Spread(
        Count, Radii, new Vector2(0.8f, 1.2f), 88, Clear, _ =>
            sketch.Pen.TallWeed(Dark.ToVector3(), Light.ToVector3(), Height * sketch.Pen.Between(0.7f, 1.1f)));
}

/// <summary>Clusters of crystal or ice. With a light of their own they are lamps.</summary>
public sealed record Crystals : GroundPart
{
    public int Count { get; init; } = 9;

    public Vector2 Radii { get; init; } = new(6, 9);

    public Vector2 Sizes { get; init; } = new(0.8f, 1.8f);

    public Color32 Color { get; init; } = new(0xb0, 0x8c, 0xff);

    /// <summary>Linear light; none lets them only reflect.</summary>
    public Vector3 Light { get; init; }

    internal override void Draw(GroundSketch sketch)
    {
        ShapePen pen = sketch.Pen;
        Vector3 color = Color.ToVector3();
        // A Light left at zero gives faint glow and no lamp; any other value switches on both.
        bool shines = Light != Vector3.Zero;
        sketch.Spread(Count, Radii, Sizes, 82, Clear, _ =>
        {
            // Crystal 0 stands upright and tallest; the other six lean outward, turned 57 degrees
            // apart, from 57 to 342.
            for (int i = 0; i < 7; i++)
            {
                float lean = i == 0 ? 0 : pen.Between(14, 44);
                float height = i == 0 ? 2.2f : pen.Between(0.7f, 1.6f);
                using (pen.At(0, -0.1f, 0, turnY: i * 57, size: 1))
                using (pen.At(0, 0, 0, turnX: lean))
                using (pen.With(gloss: 0.95f, glow: shines ? 0.65f : 0.06f))
                {
                    // Taller crystals are thicker: the middle one, 2.2 high, is 0.16 + 0.154 =
                    // 0.314 wide at its shoulder.
                    float width = 0.16f + (height * 0.07f);
                    pen.Turned([new(width * 0.8f, 0), new(width, height * 0.7f), new(0, height)], 5, k => color * (k == 0 ? 0.45f : k == 1 ? 0.95f : 1.3f),
                        edges: true);
                }
            }

            if (shines)
            {
                pen.Light(new Vector3(0, 0.9f, 0.3f), Light, 2.2f, 1.1f);
            }
        });
    }
}

/// <summary>Black chimneys with glowing throats.</summary>
public sealed record Vents : GroundPart
{
    public int Count { get; init; } = 7;

    public Vector2 Radii { get; init; } = new(6, 9);

    public Vector2 Sizes { get; init; } = new(1, 2);

    public Color32 Rock { get; init; } = new(0x45, 0x30, 0x50);

    public Vector3 Fire { get; init; } = Palette.RedLight;

    internal override void Draw(GroundSketch sketch)
    {
        ShapePen pen = sketch.Pen;
        Vector3 rock = Rock.ToVector3();
        sketch.Spread(Count, Radii, Sizes, 80, Clear, i =>
        {
            using (pen.With(gloss: 0.1f))
            {
                // The outline climbs to a lip at 2.2, then turns inward and down to 1.8 to form
                // the throat. Points from 4 on, the lip and throat, are brighter. The index i
                // enters the noise, which gives each chimney its own dents.
                pen.Turned(
                    [new(1, -0.1f), new(0.7f, 0.5f), new(0.46f, 1.3f), new(0.38f, 2), new(0.42f, 2.2f), new(0.28f, 2.2f), new(0.24f, 1.8f)], 11,
                    k => rock * (k >= 4 ? 1.7f : 0.8f + (0.12f * k)), (angle, share) => 1 + (0.16f * SolidNoise.Soft(new Vector3(angle * 1.4f, share * 4, i))));
            }

            using (pen.At(0, 1.95f, 0))
            using (pen.With(glow: 1.3f))
            {
                // The glowing disc is 0.3 wide where the throat measures about 0.255, so its rim
                // sinks into the rock and leaves no gap.
                pen.Turned([new(0.3f, 0), new(0, 0.05f)], 9, k => k == 0 ? Tone.Hex("ff5a1e") : Tone.Hex("ffe08a"));
            }

            for (int crack = 0; crack < 3; crack++)
            {
                using (pen.At(0, 0, 0, turnY: crack * 70 - 70))
                using (pen.With(Tone.Hex("ff7a2a"), glow: 1.1f))
                {
                    // The z values trace the chimney's outline, for instance 0.56 at height 1
                    // where the rock's radius is 0.55, so a new outline needs new cracks. Each
                    // thins to nothing at its upper end.
                    pen.Tube([new(0.05f, 0.1f, 0.9f), new(-0.06f, 0.5f, 0.72f), new(0.07f, 1, 0.56f), new(0, 1.4f, 0.45f)], share => 0.05f * (1 - share), 4);
                }
            }

            pen.Light(new Vector3(0, 2.4f, 0.2f), Fire, 2.6f, 1.2f);
        });
    }
}
