/*
 * Draws the large things that lie or stand behind the fight: columns, a whale's ribs, a wreck and
 * giant shells. Each record is one part whose Draw adds shapes and lights to the pen of the shared
 * sketch. Columns and shells are set around the middle by angle and radius, whereas ribs and wreck
 * use fixed places on the negative z side. Curved shapes come from small functions that map shares
 * from 0 to 1 to points, so neighbouring pieces fit when they ask for the same share.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Columns of a sunken temple, some of them broken.</summary>
public sealed record Columns : GroundPart
{
    public int Count { get; init; } = 9;

    public float Radius { get; init; } = 8;

    public float Height { get; init; } = 6;

    public Color32 Stone { get; init; } = new(0xb9, 0xb0, 0xc6);

    /// <summary>Share of them that has lost its upper part.</summary>
    public float Broken { get; init; } = 0.4f;

    /// <summary>Linear light of the fire bowls on the whole ones; none leaves them cold.</summary>
    public Vector3 Fire { get; init; }

    internal override void Draw(GroundSketch sketch)
    {
        ShapePen pen = sketch.Pen;
        Vector3 stone = Stone.ToVector3();
        for (int i = 0; i < Count; i++)
        {
            // Spreads the columns over 78 degrees to both sides, leaving out Clear. With nine of
            // them and Clear at 0 the first stands at about -69. The fifth has a share of exactly
            // one half and lands at Clear on the right.
            float degrees = GroundSketch.Aside((i + 0.5f) / Count, 78, Clear);
            bool isBroken = pen.Between(0, 1) < Broken;
            // With the default height a broken column keeps between 1.5 and 3.6.
            float height = Height * (isBroken ? pen.Between(0.25f, 0.6f) : 1);
            using ShapePen.Moved _ = sketch.At(degrees, Radius + pen.Between(-0.4f, 0.4f));
            using ShapePen.Moved leaning = pen.At(0, 0, 0, turnZ: isBroken ? pen.Between(-6, 6) : 0);
            using (pen.With(gloss: 0.2f))
            {
                pen.Turned([new(0.85f, 0), new(0.85f, 0.3f), new(0.7f, 0.4f), new(0.62f, 0.6f)], 12, k => stone * (0.8f + (0.1f * k)), edges: true);
                pen.Turned(
                    [new(0.56f, 0.5f), new(0.54f, height * 0.5f), new(0.48f, height)], 20, k => stone * (0.7f + (0.18f * k)),
                    static (angle, _) => 1 - (0.07f * MathF.Abs(MathF.Sin(angle * 5))));
                // Both tops start at the shaft's last radius, 0.48, and end at radius 0, so the
                // column is closed. The broken one dips in the middle; the whole one spreads into
                // a capital 0.7 high.
                pen.Turned(
                    isBroken ? [new(0.48f, height), new(0.2f, height + 0.18f), new(0, height + 0.05f)]
                        : [new(0.48f, height), new(0.85f, height + 0.45f), new(0.9f, height + 0.7f), new(0, height + 0.7f)],
                    12, k => stone * (1 + (0.08f * k)), edges: true);
            }

            // Fire burns on unbroken columns alone, 0.1 above the capital; a zero vector, the
            // default, means none.
            if (!isBroken && Fire != Vector3.Zero)
            {
                using (pen.At(0, height + 0.8f, 0))
                using (pen.With(Tone.Hex("ffc860"), glow: 1.3f))
                {
                    pen.Turned([new(0.45f, 0), new(0.3f, 0.55f), new(0, 1.1f)], 7);
                }

                pen.Light(new Vector3(0, height + 1.3f, 0.3f), Fire, 3, 1.3f);
            }
        }
    }
}

/// <summary>A whale's ribs, one behind the other like the arches of a hall, below its spine.</summary>
public sealed record Skeleton : GroundPart
{
    public int Ribs { get; init; } = 7;

    public Color32 Bone { get; init; } = new(0xf4, 0xe8, 0xcf);

    internal override void Draw(GroundSketch sketch)
    {
        ShapePen pen = sketch.Pen;
        Vector3 bone = Bone.ToVector3();
        using ShapePen.Finished _ = pen.With(gloss: 0.3f);
        for (int i = 0; i < Ribs; i++)
        {
            // Shrinks each rib behind the last, down to 0.7 for the seventh. It stays positive up
            // to 16 ribs; from the seventeenth on it would reach zero and turn over.
            float size = 1.12f - (0.07f * i);
            Vector3 top = new(1.1f * MathF.Sin(i * 0.45f), 9.4f * size, -3.6f - (i * 1.55f));
            Vector3 tone = bone * (1 - (0.06f * i));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Half an arch, from the spine outward and down. The angle ends at 2.75, short of
                // a half turn, so the ribs curve inwards again at the foot. That end hangs 9.14
                // sizes below a top at 9.4 sizes, so it stops just above the ground whatever the
                // size.
                Vector3[] arc = [.. Enumerable.Range(0, 15).Select(k =>
                {
                    (float sin, float cos) = MathF.SinCos(k / 14f * 2.75f);
                    return top + new Vector3(side * sin * 6.2f * size, (cos - 1) * 4.75f * size, 0.9f * sin);
                })];
                pen.Tube(arc, share => (0.42f - (0.26f * share)) * size, 8, share => Tone.Mix(tone, tone * 0.62f, share));
            }

            using (pen.At(top))
            {
                pen.Boulder(0.85f * size, tone, i);
                pen.Tube([new(0, 0.4f, 0), new(0, 1.3f, -0.2f), new(0, 2, -0.7f)], share => 0.34f * (1.1f - share), 6, _ => tone);
            }
        }
    }
}

/// <summary>A broken ship that lies on its side, with lanterns that still burn.</summary>
public sealed record Wreck : GroundPart
{
    public Color32 Wood { get; init; } = new(0x8a, 0x54, 0x34);

    public Vector3 Light { get; init; } = Palette.WarmLight;

    internal override void Draw(GroundSketch sketch)
    {
        ShapePen pen = sketch.Pen;
        Vector3 wood = Wood.ToVector3();
        using ShapePen.Moved at = pen.At(0.5f, -0.8f, -9.5f, turnY: -9, turnZ: 7);
        for (int plank = 0; plank < 11; plank++)
        {
            float low = plank / 11f;
            // Chosen once for each plank: the functions below run for many points, and a random
            // number inside them would tear the plank apart.
            Vector3 tone = pen.Varied(wood, 0.16f);

            // Every plank breaks off somewhere else.
            float from = -1 + (plank > 5 ? pen.Between(0, 0.25f) : 0), to = 1 - (plank > 4 ? pen.Between(0.05f, 0.55f) : 0);
            // A plank takes 0.082 of a spacing of about 0.091, which leaves a narrow gap to the
            // next.
            pen.Sheet(18, 1, (u, v) => Hull(float.Lerp(from, to, u), low + (v * 0.082f)), (u, v) => tone * (0.75f + (0.4f * v)), both: true);
        }

        for (int rib = -5; rib <= 5; rib++)
        {
            // The last share is 7/6, so the ribs stick out above the top plank. The shift of 0.22
            // exceeds their radius of 0.17 and keeps them clear of the planks.
            Vector3[] arc = [.. Enumerable.Range(0, 8).Select(k => Hull(rib / 5.5f, k / 6f) + new Vector3(0, 0, 0.22f))];
            pen.Tube(arc, _ => 0.17f, 5, share => wood * (0.6f + (0.3f * share)));
        }

        pen.Tube(
            [new(-1.5f, 2, -1), new(-1.2f, 7, -0.8f), new(-0.4f, 12.5f, -0.4f)], share => 0.34f - (0.16f * share), 8, share => wood * (0.7f + (0.3f * share)));
        pen.Tube([new(-5, 8.6f, -0.4f), new(-0.9f, 9, -0.5f), new(3, 8, -0.4f)], _ => 0.15f, 6, _ => wood * 0.8f);
        DrawSail(pen);
        foreach ((float x, float y) in ((float, float)[])[(-6, 4.4f), (-2.5f, 3.6f), (1.8f, 3.6f), (5.4f, 4.4f)])
        {
            using (pen.At(x, y, 2.6f))
            {
                pen.Lantern(0.75f, Light, 2.8f);
            }
        }

        // Maps a share of the length (-1 to 1) and of the height to the hull. Towards the ends it
        // rises by 2.2 and narrows to about 28 percent of its depth; Max guards the root for
        // values further out.
        static Vector3 Hull(float along, float up)
        {
            float belly = MathF.Sqrt(MathF.Max(0, 1 - (along * along * 0.92f)));
            return new Vector3(along * 10, (up * 5) + (along * along * 2.2f), (-1.2f + (3.2f * MathF.Sin(up * 1.5f))) * belly);
        }
    }

    /// <summary>Striped cloth with a torn hem, each stripe a sheet of its own: so their borders are sharp.</summary>
    private static void DrawSail(ShapePen pen)
    {
        const int stripes = 7;
        for (int i = 0; i < stripes; i++)
        {
            // A for loop has one i for all its turns, so the function below gets a copy that later
            // turns cannot change.
            int stripe = i;
            Vector3 cloth = Tone.Hex(i % 2 == 0 ? "c8473f" : "f0d9a8");
            pen.Sheet(3, 8, (u, v) => Cloth((stripe + u) / stripes, v), (_, v) => cloth * (1 - (0.35f * v)), both: true);
        }

        // The top edge stays straight at 8.4, as v is 0 there. At the hem the length varies with u
        // between 2.1 and 4.2, and neighbouring stripes share it at their borders.
        static Vector3 Cloth(float u, float v) => new(
            -4.6f + (u * 7), 8.4f - (v * 4.2f * (0.75f + (0.25f * MathF.Sin(u * 9)))), 0.5f * MathF.Sin((u * 5) + (v * 2)));
    }
}

/// <summary>Giant scallops that stand like screens.</summary>
public sealed record GiantShells : GroundPart
{
    public int Count { get; init; } = 3;

    public float Size { get; init; } = 4.5f;

    public Color32 Root { get; init; } = new(0x8c, 0x3a, 0x7c);

    public Color32 Rim { get; init; } = new(0xff, 0xb8, 0xcc);

    internal override void Draw(GroundSketch sketch)
    {
        for (int i = 0; i < Count; i++)
        {
            // Three shells stand at -52, 0 and 52 degrees. A single one is put in the middle,
            // where the formula would divide by zero.
            float degrees = Count == 1 ? 0 : ((i / (float)(Count - 1) * 2) - 1) * 52;
            // The outermost shells have 70 percent of the size: 3.15 beside 4.5 in the middle.
            float size = Size * (1 - (0.3f * MathF.Abs(degrees) / 52));
            using ShapePen.Moved _ = sketch.At(degrees, GroundSketch.Edge - 0.6f, -0.1f);
            using (sketch.Pen.At(0, 0, 0, turnX: -6))
            {
                sketch.Pen.Scallop(size, size * 0.2f, Root.ToVector3(), Rim.ToVector3(), 11, 76, detail: 2);
            }

            using (sketch.Pen.At(0, 0.45f, 1.3f))
            {
                sketch.Pen.Pearl(0.5f, 0.6f);
            }

            sketch.Pen.Light(new Vector3(0, 1, 1.7f), new Vector3(0.9f, 0.8f, 1.2f), 2.4f, 0.8f);
        }
    }
}
