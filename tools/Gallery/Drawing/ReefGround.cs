/*
 * Adds the reef's rock wall and its terraces to a ShapeBuilder as sheets, each with one function
 * for places and one for colours. AddTo lays the wall first, then one sheet per terrace. WallAt
 * gives the smooth wall without stones; the terraces are placed by it, and so are the sharks and
 * shoals of ReefScene, so a change to it moves them all. PaintWall also colours the parts of a
 * terrace that bear no sand.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>A flat-topped bracket of rock on the wall.</summary>
internal readonly record struct Terrace(float X, float Y, float HalfWidth, float HalfDepth, float Height);

/// <summary>A wall of rock that leans back, with terraces of sand.</summary>
internal sealed class ReefGround(IReadOnlyList<Terrace> terraces, float cell)
{
    private const float Lean = 0.34f;
    private const float HalfWidth = 10;
    private const float Bottom = -17;
    private const float Top = 9;

    private static readonly Vector3 RockLight = Hex("6a56a4");
    private static readonly Vector3 RockDark = Hex("4c4a98");
    private static readonly Vector3 RockBlue = Hex("3a5fa8");
    private static readonly Vector3 Growth = Hex("c2578a");
    private static readonly Vector3 GreenGrowth = Hex("2a9a98");
    private static readonly Vector3 SandDark = Hex("c4935a");
    private static readonly Vector3 SandLight = Hex("dbb274");

    /// <summary>The middle of a terrace's floor.</summary>
    public static Vector3 FloorOf(Terrace terrace) =>
        new(terrace.X, terrace.Y, WallAt(terrace.X, terrace.Y) - (terrace.HalfDepth * 0.42f));

    /// <summary>
    /// Each unit of height moves the wall back by 0.34, away from a camera at negative z; the noise
    /// adds broad swells.
    /// </summary>
    public static float WallAt(float x, float y) => (Lean * y) - (Soft(x * 0.16f, y * 0.13f) * 1.6f);

    public void AddTo(ShapeBuilder shapes)
    {
        // The cell size sets the counts: 0.32 gives 62 by 81, and half that size about four times
        // as many cells.
        shapes.Sheet((int)(HalfWidth * 2 / cell), (int)((Top - Bottom) / cell), WallPlace, new Vector3(0, -5, 200), PaintWall);
        foreach (Terrace terrace in terraces)
        {
            AddTerrace(shapes, terrace);
        }
    }

    private static Vector3 Hex(string color) => Color32.FromHex(color).ToVector3();

    private static float Soft(float x, float y) => TilingNoise.Soft(new Vector2(x, y) / 32, 32, 7);

    /// <summary>
    /// The distance to a cell's border, cut off at 0.55, makes stones with flat faces: this term is
    /// -0.209 at 0 and 0.3135 from 0.55 on. The other two vary it from stone to stone and place to
    /// place.
    /// </summary>
    private static float Stones(float x, float y)
    {
        (float toBorder, float cell) = TilingNoise.Cells(new Vector2(x, y) / 32, 18, 24, 5);
        return (0.95f * (MathF.Min(toBorder, 0.55f) - 0.22f)) + (0.25f * (cell - 0.5f)) + (0.4f * Soft(x * 0.9f, y * 0.9f));
    }

    private static Vector3 WallPlace(float u, float v)
    {
        float x = ((u * 2) - 1) * HalfWidth;
        float y = float.Lerp(Bottom, Top, v);

        // The crest bends away, so that open water shows above it.
        float behindCrest = MathF.Max(0, y - 5.5f - (1.5f * Soft(x * 0.3f, 2)));
        // Where the noise is 0, the top row at y = 9 lies 3.5 behind the crest: it sinks by 1.4 to
        // 7.6 and moves back by 18.4.
        return new Vector3(x, y - (behindCrest * 0.4f), WallAt(x, y) - Stones(x, y) + (behindCrest * behindCrest * 1.5f));
    }

    private static (Color32 Color, SurfaceFinish Finish) PaintWall(Vector3 place, Vector3 normal)
    {
        Vector3 color = Vector3.Lerp(RockDark, RockLight, Share(Soft(place.X * 0.4f, place.Y * 0.4f) * 2));
        color = Vector3.Lerp(color, RockBlue, 0.5f * Share(Soft((place.X * 0.35f) + 9, place.Y * 0.35f) * 3));
        Vector3 growth = Soft((place.X * 0.3f) + 3, place.Y * 0.3f) > 0 ? Growth : GreenGrowth;
        color = Vector3.Lerp(color, growth, 0.6f * Share((normal.Y - 0.55f) * 5));
        return (Color32.FromVector(color), new SurfaceFinish(SurfaceKind.Rock, 0.12f));
    }

    /// <summary>
    /// Turns a value around 0 into a share: -0.5 gives 0, 0 gives 0.5, and 0.5 gives 1.
    /// </summary>
    private static float Share(float value) => Math.Clamp(value + 0.5f, 0, 1);

    /// <summary>
    /// One sheet makes both floor and rock: v up to 0.4 runs from the floor's middle to its rim,
    /// the rest goes down the side, which narrows to 0.38 of the radius at the bottom.
    /// </summary>
    private void AddTerrace(ShapeBuilder shapes, Terrace terrace)
    {
        const float floorShare = 0.4f;
        Vector3 floor = FloorOf(terrace);
        int around = (int)(MathF.Tau * terrace.HalfWidth / cell);
        int down = (int)((terrace.HalfWidth + terrace.Height) * 1.3f / cell);
        shapes.Sheet(around, down, Place, floor - new Vector3(0, terrace.Height / 2, 0), PaintTerrace);

        Vector3 Place(float u, float v)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float depth = Math.Clamp((v - floorShare) / (1 - floorShare), 0, 1);
            float radius = v < floorShare ? v / floorShare : 1 - (0.62f * MathF.Pow(depth, 1.35f));
            float drop = terrace.Height * depth;
            Vector3 place = floor + new Vector3(sin * radius * terrace.HalfWidth, -drop, cos * radius * terrace.HalfDepth);
            // The stones grow from nothing at the rim to full size at a quarter of the drop, so
            // the floor stays free of them.
            float rough = MathF.Min(depth * 4, 1);
            float bulge = rough * Stones(place.X + (place.Z * 0.7f), place.Y);
            // The floor dips by 0.12 at its rim and the side starts with the same 0.12, so no step
            // shows where they meet.
            float rounding = 0.12f * MathF.Pow(Math.Clamp((radius - 0.9f) * 10, 0, 1), 2);
            return place + (new Vector3(sin, 0, cos) * bulge) - new Vector3(0, v < floorShare ? rounding : 0.12f * (1 - rough), 0);
        }

        (Color32 Color, SurfaceFinish Finish) PaintTerrace(Vector3 place, Vector3 normal)
        {
            // Sand must lie near the floor's height and face upwards; steep parts and the
            // underside become rock.
            bool isSand = place.Y > terrace.Y - 0.3f && normal.Y > 0.55f;
            if (!isSand)
            {
                return PaintWall(place, normal);
            }

            float ripple = 0.5f + (0.5f * MathF.Sin((place.Z * 7) + (MathF.Sin(place.X * 1.7f) * 1.8f)));
            return (Color32.FromVector(Vector3.Lerp(SandDark, SandLight, ripple)), new SurfaceFinish(SurfaceKind.Plain, 0.1f));
        }
    }
}
