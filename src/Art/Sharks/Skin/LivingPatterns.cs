/*
 * Lays a species' markings over the skin, one spot at a time. Paint picks the pattern; simple ones
 * return a share from 0 to 1 that is laid with the marks or accent colour, while those of several
 * colours lay their own layers, the wider first. Shapes come from waves, a grid or cell noise, all
 * steered by density and, where random, by the seed. Height runs from the back to the belly, where
 * most patterns fade.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Markings of real sharks.</summary>
internal sealed class LivingPatterns(SkinForm skin, SkinPalette palette)
{
    private readonly float density = skin.Density;
    private readonly int seed = skin.Seed * 31;

    /// <summary>Paints over the skin's own colours; false when the pattern is none of these.</summary>
    public bool Paint(in SkinSpot spot, ref SkinPaint paint)
    {
        switch (skin.Pattern)
        {
            case SkinPattern.Plain:
                // Still counts as handled, so the caller gets true though nothing is laid.
                break;
            case SkinPattern.Stripes:
                paint.Lay(palette.Marks, Stripes(spot) * skin.Strength);
                break;
            case SkinPattern.DotRows:
                paint.Lay(palette.Marks, DotRows(spot) * skin.Strength);
                break;
            case SkinPattern.Rosettes:
                Rosettes(spot, ref paint);
                break;
            case SkinPattern.Chain:
                Chain(spot, ref paint);
                break;
            case SkinPattern.Carpet:
                Carpet(spot, ref paint);
                break;
            case SkinPattern.Clouds:
                float clouds = SkinNoise.Rough(spot.Along * 8 * density, spot.Arc * 8 * density, seed);
                paint.Lay(palette.Marks, Blend.Step(0.04f, 0.2f, clouds) * Blend.Step(0.64f, 0.46f, spot.Height) * skin.Strength);
                break;
            case SkinPattern.Saddles:
                Saddles(spot, ref paint);
                break;
            case SkinPattern.Bands:
                Bands(spot, ref paint);
                break;
            case SkinPattern.Spots:
                paint.Lay(palette.Marks, Spots(spot, 22 * density, 0.3f) * skin.Strength);
                break;
            case SkinPattern.SaddlesAndSpots:
                Saddles(spot, ref paint);
                // Spots start below the ridge of the back, which leaves the saddles' widest part
                // clear.
                paint.Lay(palette.Marks, Spots(spot, 20 * density, 0.26f) * Blend.Step(0.1f, 0.2f, spot.Height) * skin.Strength);
                break;
            case SkinPattern.Speckles:
                paint.Lay(palette.Accent, Spots(spot, 40 * density, 0.24f) * skin.Strength);
                break;
            case SkinPattern.LongStripes:
                // The wave runs over the height, so the stripes lie lengthwise. At a density of 1
                // they are about 0.24 of the height apart, and the noise makes them waver.
                float wave = MathF.Sin((spot.Height * 26 * density) + (spot.Noise * 1.5f));
                paint.Lay(palette.Marks, Blend.Step(0.2f, 0.6f, wave) * Blend.Step(0.08f, 0.2f, spot.Along) * Upper(spot) * skin.Strength);
                break;
            case SkinPattern.Patches:
                Patches(spot, ref paint);
                break;
            default:
                return false;
        }

        return true;
    }

    /// <summary>1 above the belly's edge.</summary>
    private static float Upper(in SkinSpot spot) => spot.IsFin ? 1 : Blend.Step(0.68f, 0.54f, spot.Height);

    private float Stripes(in SkinSpot spot)
    {
        // Shifts the wave's phase from place to place, so the stripes bend and fork instead of
        // standing as straight bars.
        float bend = SkinNoise.Rough(spot.Along * 7, spot.Arc * 9, seed) * 3.4f;
        float wave = MathF.Sin(((spot.Along * 21 * density) + bend) * 2);
        // The threshold climbs from the back down, so each stripe narrows to a point. From a
        // height of 0.62 it is 0.95, which the wave barely passes.
        float thin = float.Lerp(-0.15f, 0.95f, Math.Clamp(spot.Height / 0.62f, 0, 1));
        // Keeps the head free of stripes and halves them towards the end of the tail.
        return Blend.Step(thin, thin + 0.28f, wave) * Blend.Step(0.12f, 0.24f, spot.Along) * (1 - (0.5f * Blend.Step(0.9f, 1.05f, spot.Along)));
    }

    private float DotRows(in SkinSpot spot)
    {
        float column = spot.Along * 26 * density;
        // Every second column is moved by half a row, so the dots stand in a staggered pattern.
        float row = (spot.Arc * 27 * density) + (((int)MathF.Floor(column) & 1) * 0.5f);
        float across = column - MathF.Floor(column) - 0.5f;
        float down = row - MathF.Floor(row) - 0.5f;
        // With chances from 0 to 1 the radius is 0.195 to 0.325. With the soft edge of 0.08 that
        // stays below 0.5, which matters because neighbouring cells are not looked at and a larger
        // dot would be cut off.
        float radius = 0.26f * (0.75f + (0.5f * SteadyChance.At((int)MathF.Floor(column), (int)MathF.Floor(row), seed)));
        radius *= spot.Along < 0.22f ? 0.7f : 1;
        float dot = Blend.Step(radius + 0.08f, radius, MathF.Sqrt((across * across) + (down * down)));
        // A faint line between the columns, from the distance to the nearest whole number.
        float line = Blend.Step(0.08f, 0.035f, MathF.Abs(column - MathF.Round(column))) * (spot.Along > 0.2f ? 0.4f : 0);
        // Takes the stronger of the two, so a dot does not darken where it meets a line.
        return MathF.Max(dot, line) * Blend.Step(0.68f, 0.55f, spot.Height);
    }

    private void Rosettes(in SkinSpot spot, ref SkinPaint paint)
    {
        (float away, _, float cell) = CellNoise.At(new Vector2(spot.Along * 15 * density, spot.Arc * 15 * density), 0.7f, seed);
        // The cell's own value varies the size, so no even grid of equal rosettes shows.
        float size = 0.36f + (0.1f * cell);
        float there = Upper(spot) * skin.Strength;
        paint.Lay(palette.Accent, Blend.Step(size, size - 0.07f, away) * there);
        // The dark core ends 0.12 inside the accent's edge, which leaves a ring of accent around
        // it.
        paint.Lay(palette.Marks, Blend.Step(size - 0.12f, size - 0.2f, away) * there);
    }

    private void Chain(in SkinSpot spot, ref SkinPaint paint)
    {
        float bent = spot.Along + (spot.Noise * 0.03f);
        (float away, float second, _) = CellNoise.At(new Vector2(bent * 9 * density, spot.Arc * 11 * density), 0.55f, seed);
        // Nearest and second nearest point are equally far on the border between two cells, so
        // this is 0 there and grows inwards.
        float border = second - away;
        float there = Blend.Step(0.78f, 0.62f, spot.Height) * skin.Strength;
        // The accent goes down first and wider, so it edges the dark chain on both sides.
        paint.Lay(palette.Accent, Blend.Step(0.34f, 0.2f, border) * there * 0.6f);
        paint.Lay(palette.Marks, Blend.Step(0.2f, 0.11f, border) * there);
    }

    private void Carpet(in SkinSpot spot, ref SkinPaint paint)
    {
        float bars = Blend.Step(-0.1f, 0.35f, MathF.Sin((spot.Along * 24 * density) + (spot.Noise * 7)));
        (float away, float second, float cell) = CellNoise.At(new Vector2(spot.Along * 32 * density, spot.Arc * 32 * density), 0.9f, seed);
        float there = Blend.Step(0.8f, 0.66f, spot.Height) * skin.Strength;
        // Bars and the fine net between cells are not added up; the stronger one counts, which
        // keeps the net from showing inside full bars.
        paint.Lay(palette.Marks, MathF.Max(bars * 0.75f, Blend.Step(0.12f, 0.03f, second - away) * 0.35f) * there);
        // Cells with a value of 0.4 or less get no light fleck, so the flecks are scattered
        // unevenly.
        paint.Lay(palette.Accent, Blend.Step(0.32f, 0.23f, away) * (cell > 0.4f ? there : 0));
    }

    private void Saddles(in SkinSpot spot, ref SkinPaint paint)
    {
        float place = spot.Along * 8.5f * density;
        // 0 in the middle of a saddle and 0.5 halfway to the next, with noise to roughen the edge.
        float away = MathF.Abs(place - MathF.Floor(place) - 0.5f) + (spot.Noise * 0.3f);
        // Saddles taper down the flank: 0.33 at the back, 0.19 at a height of 0.25, and 0.05 from
        // 0.5 on.
        float width = float.Lerp(0.33f, 0.05f, Math.Clamp(spot.Height / 0.5f, 0, 1));
        float there = Upper(spot);
        // A pale rim slightly wider than the saddle, laid first so that the dark marks cover its
        // inside.
        paint.Lay(palette.Belly, 0.35f * Blend.Step(width + 0.16f, width + 0.06f, away) * there);
        paint.Lay(palette.Marks, Blend.Step(width + 0.05f, width - 0.02f, away) * there * skin.Strength);
    }

    private void Bands(in SkinSpot spot, ref SkinPaint paint)
    {
        float place = (spot.Along * 11 * density) + (spot.Noise * 0.5f);
        float away = place - MathF.Floor(place) - 0.5f;
        // The inner step lightens the band's middle, which leaves two dark edges: the share is 0.2
        // at the centre, 1 at 0.15 and 0 beyond 0.3.
        float line = MathF.Max(Blend.Step(0.3f, 0.22f, MathF.Abs(away)) * (1 - (0.8f * Blend.Step(0.1f, 0.04f, MathF.Abs(away)))), 0);
        paint.Lay(palette.Marks, line * Blend.Step(0.9f, 0.74f, spot.Height) * skin.Strength);
    }

    /// <summary>
    /// The count is cells per unit of length, not a number of spots, and the size is a part of a
    /// cell. With a cell value from 0 to 1, a size of 0.3 gives radii from 0.18 to 0.42.
    /// </summary>
    private float Spots(in SkinSpot spot, float count, float size)
    {
        (float away, _, float cell) = CellNoise.At(new Vector2(spot.Along * count, spot.Arc * count), 0.85f, seed);
        float radius = size * (0.6f + (0.8f * cell));
        return Blend.Step(radius + 0.07f, radius - 0.03f, away) * Upper(spot);
    }

    /// <summary>As whales wear them: behind the eye, and a sweep on the flank.</summary>
    private void Patches(in SkinSpot spot, ref SkinPaint paint)
    {
        // The ovals are placed by the body's own measures, so a fin would get stray pieces of
        // them.
        if (spot.IsFin)
        {
            return;
        }

        float eye = Oval(0.17f, 0.36f, 0.045f, 0.075f, spot) + (spot.Noise * 0.25f);
        // The flank's oval sinks towards the tail: its middle is at a height of 0.52 at 0.68 along
        // and 0.57 at 0.78. A distance of 1 is its edge, shaken by the noise.
        float flank = Oval(0.68f, 0.52f + (0.5f * (spot.Along - 0.68f)), 0.14f, 0.1f, spot) + (spot.Noise * 0.25f);
        paint.Lay(palette.Accent, MathF.Max(Blend.Step(1.1f, 0.9f, eye), Blend.Step(1.1f, 0.9f, flank)) * skin.Strength);

        static float Oval(float along, float height, float length, float depth, in SkinSpot at) =>
            new Vector2((at.Along - along) / length, (at.Height - height) / depth).Length();
    }
}
