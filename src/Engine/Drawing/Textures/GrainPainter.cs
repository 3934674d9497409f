using System.Numerics;

namespace Vantor;

/// <summary>
/// Paints the one tiling picture that gives scenery and water their detail. Red holds caustic lines, green stone
/// relief, blue soft noise, alpha the winding ridges of brain coral. Reliefs are painted as if lit from the upper left; later
/// rows lie higher in the world.
/// </summary>
public static class GrainPainter
{
    public static Picture Paint(int size = 512)
    {
        float[] stones = Map(size, StoneHeight);
        float[] ridges = Map(size, RidgeHeight);
        Picture picture = new(size, size);
        Parallel.For(0, size, PatientThreads.Shared, y =>
        {
            for (int x = 0; x < size; x++)
            {
                Vector2 place = new Vector2(x, y) / size;
                (float stoneAcross, float stoneUp) = Slope(stones, size, x, y);
                (float _, float ridgeUp) = Slope(ridges, size, x, y);
                float stone = 0.5f - (stoneUp * 1.9f) + (stoneAcross * 0.6f);
                float ridge = 0.5f - (ridgeUp * 0.9f);
                picture[x, y] = Color32.FromVector(new Vector4(
                    CausticLine(place),
                    (stone * 0.72f) + (stones[(y * size) + x] * 0.3f),
                    0.5f + (TilingNoise.Soft(place, 9, 21) * 0.9f) + (TilingNoise.Soft(place, 23, 22) * 0.35f),
                    (ridge + ridges[(y * size) + x]) * 0.5f));
            }
        });
        return picture;
    }

    private static float[] Map(int size, Func<Vector2, float> height)
    {
        float[] map = new float[size * size];
        Parallel.For(0, size, PatientThreads.Shared, y =>
        {
            for (int x = 0; x < size; x++)
            {
                map[(y * size) + x] = height(new Vector2(x, y) / size);
            }
        });
        return map;
    }

    /// <summary>How much the height grows to the right and with the row, over a few pixels.</summary>
    private static (float Across, float Up) Slope(float[] map, int size, int x, int y)
    {
        int reach = Math.Max(1, size / 200);
        return (At(x + reach, y) - At(x - reach, y), At(x, y + reach) - At(x, y - reach));

        float At(int i, int j) => map[((j + size) % size * size) + ((i + size) % size)];
    }

    /// <summary>Bright where waves above would gather the light: along the borders of drifting cells.</summary>
    private static float CausticLine(Vector2 place)
    {
        Vector2 turn = place * MathF.Tau;
        Vector2 bent = place + (new Vector2(
            MathF.Sin((turn.Y * 2) + (0.3f * MathF.Tau * MathF.Sin(turn.X))),
            MathF.Cos((turn.X * 2) + (0.2f * MathF.Tau * MathF.Sin(turn.Y)))) * (0.22f / 6));
        float toBorder = TilingNoise.Cells(bent, 6, 6, 3).ToBorder;
        return MathF.Pow(Math.Clamp(1 - (toBorder * 1.15f), 0, 1), 5);
    }

    /// <summary>Large flat stones, each broken into small ones.</summary>
    private static float StoneHeight(Vector2 place)
    {
        Vector2 bent = place + (new Vector2(TilingNoise.Soft(place, 5, 31), TilingNoise.Soft(place, 5, 32)) * 0.05f);
        (float largeBorder, float large) = TilingNoise.Cells(bent, 5, 8, 40);
        (float smallBorder, float small) = TilingNoise.Cells(bent, 12, 19, 50);
        float height = (Blend.Step(0, 0.13f, largeBorder) * 0.55f) + ((large - 0.5f) * 0.34f)
            + (Blend.Step(0, 0.16f, smallBorder) * 0.14f * (0.3f + large)) + ((small - 0.5f) * 0.14f)
            + (TilingNoise.Soft(place, 60, 33) * 0.1f);
        return Math.Clamp(height, 0, 1);
    }

    private static float RidgeHeight(Vector2 place)
    {
        float hills = (TilingNoise.Soft(place, 7, 60) * 2.2f) + (TilingNoise.Soft(place, 15, 61) * 0.8f);
        return 0.5f + (0.5f * MathF.Sin(hills * 11));
    }
}
