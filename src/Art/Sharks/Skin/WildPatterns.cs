/*
 * Paints one pattern per skin over colours that are already laid. Paint picks the method by the
 * skin's pattern, and that method changes the caller's paint in place. Most of the work is order:
 * a later Lay covers an earlier one, and Light also raises the glow that ends up in the picture's
 * alpha. Several patterns take the distances to the nearest and second nearest cell point, whose
 * difference shrinks to 0 on the border between two cells. Nothing changes after construction, so
 * rows can be painted side by side.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Markings that no living shark has: plates, lights and the elements.</summary>
internal sealed class WildPatterns(SharkRecipe recipe, SkinPalette palette)
{
    private readonly SkinForm skin = recipe.Skin;
    private readonly float density = recipe.Skin.Density;
    private readonly int seed = recipe.Skin.Seed * 37;

    public void Paint(in SkinSpot spot, ref SkinPaint paint)
    {
        switch (skin.Pattern)
        {
            case SkinPattern.Plates:
                Plates(spot, ref paint);
                break;
            case SkinPattern.Lights:
                Lights(spot, ref paint);
                break;
            case SkinPattern.Cracks:
                Cracks(spot, ref paint);
                break;
            case SkinPattern.Lightning:
                Lightning(spot, ref paint);
                break;
            case SkinPattern.Crystal:
                Crystal(spot, ref paint);
                break;
            case SkinPattern.Slime:
                Slime(spot, ref paint);
                break;
            case SkinPattern.Boulders:
                Boulders(spot, ref paint);
                break;
            default:
                // Reached when the living painter declines a pattern that has no case above, so a
                // new pattern needs a home in one of the two.
                throw new NotSupportedException($"Nobody paints {skin.Pattern}.");
        }
    }

    private void Plates(in SkinSpot spot, ref SkinPaint paint)
    {
        float end = recipe.Body.ArmourEnd;
        if (spot.IsFin || spot.Along > end)
        {
            // One ring takes 2π / 70, about 0.09 body lengths; the inner sine bends it on its way
            // around.
            float rings = MathF.Sin((spot.Along * 70) + (MathF.Sin(spot.Arc * 90) * 0.6f));
            paint.Lay(palette.Marks, 0.14f * Blend.Step(0.2f, 0.9f, rings));
        }
        else
        {
            (float away, float second, float cell) = CellNoise.At(new Vector2(spot.Along * 10 * density, spot.Height * 4.2f), 0.75f, seed);
            float border = second - away;
            paint.Color *= 0.84f + (0.34f * cell);
            // Lightens a wide strip along the border first. The narrower seam laid at the end
            // covers its middle, leaving a bright rim on each plate.
            paint.Lay(paint.Color * 1.4f, 0.8f * Blend.Step(0.22f, 0.13f, border));
            (float grain, _, _) = CellNoise.At(new Vector2(spot.Along * 120, spot.Arc * 120), 0.9f, seed);
            paint.Color *= 1 - (0.16f * Blend.Step(0.35f, 0.2f, grain));
            paint.Lay(palette.Marks, Blend.Step(0.11f, 0.04f, border) * skin.Strength);
        }

        // Closes the armour with a band 0.014 body lengths wide, over both the last plates and the
        // first rings.
        if (!spot.IsFin && MathF.Abs(spot.Along - end) < 0.007f)
        {
            paint.Lay(palette.Marks, 0.9f);
        }
    }

    /// <summary>A row of lamps along the flank, and small ones scattered below.</summary>
    private void Lights(in SkinSpot spot, ref SkinPaint paint)
    {
        if (spot.IsFin)
        {
            return;
        }

        // With a density of 1 the lamps stand 0.025 body lengths apart.
        float place = spot.Along * 40 * density;
        // Measures from the middle of each lamp's stretch, on a row at height 0.56. The factor 9
        // keeps lamps small: a height of 0.6 is already 0.36 away, beyond the outer edge of 0.34.
        float lamp = new Vector2(place - MathF.Floor(place) - 0.5f, (spot.Height - 0.56f) * 9).Length();
        (float away, _, _) = CellNoise.At(new Vector2(spot.Along * 46, spot.Height * 14), 0.6f, seed);
        float small = Blend.Step(0.25f, 0.12f, away) * Blend.Step(0.6f, 0.75f, spot.Height) * 0.8f;
        // The larger value wins instead of the sum, so a small light over a lamp does not brighten
        // it further. The head in front of 0.14 gets no lamps.
        paint.Light(palette.Accent, MathF.Max(spot.Along > 0.14f ? Blend.Step(0.34f, 0.18f, lamp) : 0, small));
    }

    private void Cracks(in SkinSpot spot, ref SkinPaint paint)
    {
        float bent = spot.Noise * 0.12f;
        (float away, float second, float cell) = CellNoise.At(new Vector2((spot.Along + bent) * 11 * density, (spot.Arc - bent) * 11 * density), 0.9f, seed);
        float border = second - away;
        // Broad noise decides where the cracks run hot. Heat widens them from 0.06 to 0.16 below
        // and also brings out the pale core.
        float hot = Blend.Step(-0.25f, 0.25f, SkinNoise.Soft(spot.Along * 5, spot.Arc * 5, seed + 9));
        paint.Color *= 0.8f + (0.4f * cell);
        paint.Lay(palette.Marks, Blend.Step(0.3f, 0.16f, border) * 0.7f);
        float width = 0.06f + (0.1f * hot);
        paint.Light(palette.Accent, Blend.Step(width + 0.05f, width * 0.5f, border));
        // The core comes after the glow and uses Lay, so it changes the colour and leaves the
        // shine as it was.
        paint.Lay(new Vector3(1, 0.95f, 0.6f), Blend.Step(width * 0.6f, 0.01f, border) * hot);
    }

    private void Lightning(in SkinSpot spot, ref SkinPaint paint)
    {
        // Starts farther off than any bolt can be, so that the first comparison replaces it.
        float bolt = 9;
        for (int i = 0; i < 4; i++)
        {
            float jag = SkinNoise.Soft(spot.Along * 26, i * 7.3f, seed + i);
            float fine = SkinNoise.Soft(spot.Along * 70, i * 3.1f, seed + 20 + i);
            // The bolts start from heights 0.1, 0.25, 0.4 and 0.55. Their shifts depend on Along
            // but not on Arc, so each stays one connected line down the body.
            float height = 0.1f + (0.15f * i) + (jag * 0.2f) + (fine * 0.07f);
            bolt = MathF.Min(bolt, MathF.Abs(spot.Height - height));
        }

        // Noise crosses 0 along thin winding lines, so a small absolute value marks a branch.
        float branch = MathF.Abs(SkinNoise.Soft(spot.Along * 14 * density, spot.Arc * 14, seed + 40));
        float there = Blend.Step(0.05f, 0.16f, spot.Along);
        // A wide halo goes down before the narrow bolt, which would otherwise be dulled by it. The
        // last factor keeps the snout free.
        paint.Lay(palette.Marks, Blend.Step(0.09f, 0.02f, bolt) * 0.6f * there);
        paint.Light(palette.Accent, MathF.Max(Blend.Step(0.022f, 0.008f, bolt), Blend.Step(0.02f, 0.006f, branch) * 0.8f) * there);
    }

    private void Crystal(in SkinSpot spot, ref SkinPaint paint)
    {
        (float away, float second, float cell) = CellNoise.At(new Vector2(spot.Along * 9 * density, spot.Arc * 8 * density), 1, seed);
        (float fineAway, float fineSecond, float fineCell) = CellNoise.At(new Vector2(spot.Along * 23 * density, spot.Arc * 21 * density), 1, seed + 5);
        // Large and small facets shade together: with both cell values at 0.5 the factor is 0.78 +
        // 0.18 + 0.07 = 1.03.
        paint.Color *= 0.78f + (0.36f * cell) + (0.14f * fineCell);
        paint.Lay(palette.Accent, Blend.Step(0.12f, 0.02f, second - away) * 0.85f);
        paint.Lay(palette.Accent, Blend.Step(0.08f, 0.01f, fineSecond - fineAway) * 0.35f);
        paint.Light(palette.Accent, cell > 0.82f ? 0.35f * Blend.Step(0.5f, 0, away) : 0);
    }

    private void Slime(in SkinSpot spot, ref SkinPaint paint)
    {
        // Drops run down from the back, each to its own length.
        float place = (spot.Along * 17 * density) + (spot.Noise * 0.5f);
        float column = place - MathF.Floor(place) - 0.5f;
        // The chance hangs on the drop's whole number, so all places within one drop agree on its
        // length; a chance of 0.5 gives 0.39.
        float length = 0.2f + (0.38f * SteadyChance.At((int)MathF.Floor(place), 0, seed));
        // Half the drop's width, rounded off at its end: 0.42 at the back, about 0.39 halfway
        // down, and 0 at its length.
        float width = 0.42f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(Math.Clamp(spot.Height / length, 0, 1), 3)));
        float run = MathF.Max(Blend.Step(0.17f, 0.12f, spot.Height), Blend.Step(width, width - 0.08f, MathF.Abs(column)) * (spot.Height < length ? 1 : 0));
        paint.Lay(palette.Accent * 0.55f, Blend.Step(0, 0.5f, run) * 0.5f);
        paint.Light(palette.Accent, run * 0.62f);
        paint.Lay(Vector3.One, run * Blend.Step(0.1f, 0.04f, MathF.Abs(column + 0.16f)) * 0.35f);
        (float away, _, float cell) = CellNoise.At(new Vector2(spot.Along * 20, spot.Arc * 20), 0.8f, seed);
        float bubble = 0.1f + (0.2f * cell);
        // Subtracting the inner disc from the outer leaves only a rim. With a cell value of 0.5
        // the bubble is 0.2, and the rim is full from 0.16 to 0.2.
        paint.Light(
            palette.Accent, (Blend.Step(bubble + 0.05f, bubble, away) - Blend.Step(bubble - 0.04f, bubble - 0.09f, away)) * (spot.Height < 0.8f ? 0.7f : 0));
    }

    private void Boulders(in SkinSpot spot, ref SkinPaint paint)
    {
        (float away, float second, float cell) = CellNoise.At(new Vector2(spot.Along * 10 * density, spot.Arc * 11 * density), 0.8f, seed);
        float border = second - away;
        paint.Color *= (0.72f + (0.46f * cell)) * (1 + (0.2f * SkinNoise.Rough(spot.Along * 40, spot.Arc * 40, seed)));
        paint.Lay(paint.Color * 1.35f, Blend.Step(0.3f, 0.16f, border) * 0.5f);
        paint.Lay(palette.Marks, Blend.Step(0.13f, 0.05f, border) * skin.Strength);
        // Moss favours the back: height 0 adds about 0.12 and height 1 takes about 0.2 away, so
        // low on the body only strong noise lets it grow. Laid last, it covers the seams too.
        float moss = SkinNoise.Rough(spot.Along * 9, spot.Arc * 9, seed + 3) + (0.32f * (0.36f - spot.Height));
        paint.Lay(
            palette.Accent * (0.8f + (0.4f * SteadyChance.At((int)(spot.Along * 400), (int)(spot.Arc * 400), seed))), Blend.Step(0.02f, 0.12f, moss) * 0.9f);
    }
}
