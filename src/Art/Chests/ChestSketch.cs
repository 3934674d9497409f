using System.Numerics;

namespace ZOLT.Art;

/// <summary>A chest while it is drawn: the box on the ground, the lid as it lies on the box, and what the box holds.</summary>
/// <param name="width">Of the mouth.</param>
/// <param name="depth">From its middle to its edge.</param>
/// <param name="seam">How high lid and box meet.</param>
internal sealed class ChestSketch(float width, float depth, float seam)
{
    private static readonly Vector3 Velvet = Tone.Hex("d8533f");
    private static readonly Vector3 DeepVelvet = Tone.Hex("4a1430");
    private static readonly Vector3 Shine = new(1.6f, 1.02f, 0.4f);

    public float Width => width;

    public float Depth => depth;

    public float Seam => seam;

    /// <summary>Of the treasure over the mouth.</summary>
    public float Heap { get; init; } = 0.24f;

    /// <summary>Strength of the ink line around it. Thin shells go without.</summary>
    public float Line { get; init; } = 0.028f;

    public ShapePen Box { get; } = new(5);

    /// <summary>Its ground is the seam, above the middle of the box.</summary>
    public ShapePen Lid { get; } = new(6);

    /// <summary>A box with leaning or upright walls.</summary>
    /// <param name="foot">Width and depth at the ground, as a share of the mouth's.</param>
    public Vector2[] Case(Vector3 board, Vector3 metal, float foot = 1, int boards = 3)
    {
        List<Vector2> outline = [];
        for (int i = boards; i > 0; i--)
        {
            outline.Add(Wall(i, -1));
        }

        outline.AddRange([Wall(0, -1), Wall(0, 1)]);
        for (int i = 1; i <= boards; i++)
        {
            outline.Add(Wall(i, 1));
        }

        Vector2[] walls = [.. outline];
        using (Box.With(gloss: 0.35f))
        {
            Box.Extrude(walls, y => width * float.Lerp(foot, 1, y / seam), (i, upper) => Rounded(board * (i % 2 == 0 ? 0.88f : 1), upper));
        }

        using (Box.At(0, seam - 0.05f, 0))
        {
            Box.Rim(width, depth, metal);
        }

        Fill(width - 0.1f, depth - 0.05f);
        return walls;

        Vector2 Wall(int row, int side) => new(side * depth * float.Lerp(foot, 1, row / (float)boards), seam * row / boards);
    }

    /// <summary>A lid of boards over an outline, hollow below.</summary>
    public void Cover(Vector2[] outline, Vector3 board, Vector3 metal, Func<float, float>? across = null)
    {
        across ??= _ => width;
        using (Lid.With(gloss: 0.45f))
        {
            Lid.Extrude(outline, across, (i, upper) => Rounded(board * (i % 2 == 0 ? 1.06f : 0.94f), upper));
        }

        Lining(outline, across);
        using (Lid.At(0, 0.055f, 0))
        {
            Lid.Rim(width, depth, metal);
        }
    }

    /// <summary>What one sees under an open lid, in the shine of the gold.</summary>
    public void Lining(Vector2[] outline, Func<float, float> across)
    {
        using ShapePen.Finished _ = Lid.With(glow: 0.3f);
        Vector2[] hollow = ChestPen.Grown(outline, -0.06f);
        float deepest = hollow.Max(static point => point.Y);
        Lid.Extrude(hollow, y => across(y) - 0.12f, VelvetAt, inside: true);
        Lid.Light(new Vector3(0, 0.05f, 0), Shine, depth * 1.4f, halo: 0);

        Vector3 VelvetAt(int face, int upper)
        {
            (float one, float other) = (hollow[face].Y, hollow[face + 1].Y);
            return Tone.Mix(Velvet, DeepVelvet, (upper == 1 ? MathF.Max(one, other) : MathF.Min(one, other)) / deepest);
        }
    }

    /// <summary>A clasp that hangs from the lid over the box, with a keyhole.</summary>
    public void Lock(Vector3 metal, float radius = 0.2f)
    {
        using ShapePen.Moved _ = Lid.At(0, -0.04f, depth + 0.05f);
        Lid.Plate(radius, metal, 0.08f);
        using ShapePen.Moved hole = Lid.At(0, radius * 0.12f, 0.075f);
        Lid.Plate(radius * 0.24f, Palette.Cable, 0.02f, 10);
        using ShapePen.Moved slot = Lid.At(0, -radius * 0.3f, 0.01f);
        using ShapePen.Finished dark = Lid.With(Palette.Cable);
        Lid.Box(radius * 0.2f, radius * 0.5f, 0.02f, 0);
    }

    public void Feet(Vector3 color, float radius = 0.17f)
    {
        using ShapePen.Finished _ = Box.With(color, gloss: 0.9f);
        foreach ((int x, int z) in ((int, int)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
        {
            using (Box.At(x * ((width / 2) - 0.1f), 0, z * (depth - 0.08f)))
            {
                Box.Ball(radius, 14, 9);
            }
        }
    }

    /// <summary>A heap of coins and stones up to the mouth.</summary>
    public void Fill(float breadth, float reach)
    {
        using ShapePen.Moved mouth = Box.At(0, seam - 0.08f, 0);
        using (Box.With(Palette.Gold, gloss: 1, glow: 0.3f))
        {
            Box.Sheet(12, 8, (u, v) => new Vector3(
                (u - 0.5f) * breadth, Heap * MathF.Sin(u * MathF.PI) * MathF.Sin(v * MathF.PI), (0.5f - v) * 2 * reach));
            for (int i = 0; i < 42; i++)
            {
                float u = Box.Between(0.1f, 0.9f);
                float v = Box.Between(0.08f, 0.9f);
                float height = 0.02f + (Heap * MathF.Sin(u * MathF.PI) * MathF.Sin(v * MathF.PI));
                using ShapePen.Moved _ = Box.At(
                    (u - 0.5f) * (breadth - 0.1f), height, (0.5f - v) * 2 * (reach - 0.05f), Box.Between(-50, 50), Box.Between(0, 360), Box.Between(-35, 35));
                Box.Color = Box.Varied(Palette.Gold, 0.15f);
                Box.Turned([new(0, -0.015f), new(0.1f, -0.015f), new(0.1f, 0.015f), new(0.07f, 0.015f), new(0.07f, 0.008f), new(0, 0.008f)], 12, edges: true);
            }
        }

        ReadOnlySpan<string> stones = ["ff4f6d", "4fd8ff", "8ef06a", "c06cff", "ffffff"];
        for (int i = 0; i < stones.Length; i++)
        {
            using ShapePen.Moved _ = Box.At(
                (i - 2) * breadth * 0.18f, Heap * 0.65f, Box.Between(0.1f, 0.5f) * reach, Box.Between(10, 50), 0, Box.Between(-40, 40));
            Box.Gem(0.09f, 0.16f, Tone.Hex(stones[i]));
        }
    }

    /// <summary>A board catches the light with its upper edge.</summary>
    private static Vector3 Rounded(Vector3 board, int upper) => board * (upper == 1 ? 1.12f : 0.74f);
}
