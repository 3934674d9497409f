/*
 * Lays out one square cell for each shape in a single row, ordered by enum value, so a sparkle's
 * cell number picks its shape. Colour is white everywhere and Strength's alpha alone draws the
 * picture, which leaves the tint to the sparkle.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Paints the built-in pictures of <see cref="SparkleShape"/>, side by side.</summary>
public static class SparklePainter
{
    public static Picture Paint(int cellSize = 64)
    {
        SparkleShape[] shapes = Enum.GetValues<SparkleShape>();
        Picture picture = new(cellSize * shapes.Length, cellSize);
        for (int y = 0; y < cellSize; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                // From -1 to 1 within the cell, y down.
                Vector2 place = ((new Vector2(x % cellSize, y) + new Vector2(0.5f)) * (2f / cellSize)) - Vector2.One;
                // With cells of 64, x = 130 falls in cell 2, the mote, at its column 2, where
                // place.X is about -0.92.
                float alpha = Strength(shapes[x / cellSize], place);
                picture[x, y] = Color32.FromVector(new Vector4(1, 1, 1, alpha));
            }
        }

        return picture;
    }

    /// <summary>
    /// Corners lie further than 1 from the middle, so the glow is cut at 0 first: a negative number
    /// to a fractional power is not a number. The streak needs no cut, as pixel middles stay within
    /// -1 and 1.
    /// </summary>
    private static float Strength(SparkleShape shape, Vector2 place)
    {
        float radius = place.Length();
        return shape switch
        {
            SparkleShape.Glow => MathF.Pow(MathF.Max(1 - radius, 0), 2.2f),
            SparkleShape.Bubble => Bubble(place, radius),
            SparkleShape.Mote => Blend.Step(1, 0.2f, radius),
            SparkleShape.Streak => MathF.Pow(1 - MathF.Abs(place.Y), 3) * MathF.Pow(1 - MathF.Abs(place.X), 0.8f),
            _ => throw new ArgumentOutOfRangeException(nameof(shape)),
        };
    }

    /// <summary>A bright rim, a glint at the upper left, light gathered at the bottom.</summary>
    private static float Bubble(Vector2 place, float radius)
    {
        // Two steps multiplied make a ring: one fades it outwards, the other inwards.
        float rim = Blend.Step(0.95f, 0.86f, radius) * Blend.Step(0.55f, 0.9f, radius);
        float glint = Blend.Step(0.3f, 0.12f, Vector2.Distance(place, new Vector2(-0.38f, -0.42f)));
        float bottom = Blend.Step(0.5f, 0.75f, radius) * Blend.Step(0.92f, 0.8f, radius) * Blend.Step(0.1f, 0.7f, place.Y);
        return (rim * 0.55f) + glint + (bottom * 0.5f) + (Blend.Step(0.95f, 0.9f, radius) * 0.06f);
    }
}
