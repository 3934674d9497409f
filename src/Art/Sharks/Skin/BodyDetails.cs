/*
 * Paints the features that sit at fixed places of the body over the colours already there. Paint
 * handles one spot, given by its station from nose to tail and its angle from back to belly. It
 * works in layers: gills, lips, then mask, eye socket and nostril, then shoulder spot and scars.
 * Many layers darken or brighten the colour they find, so changing their order changes the result.
 */
using System.Numerics;
using Vantor;
using static ZOLT.Art.Sharks.Shaping;

namespace ZOLT.Art.Sharks;

/// <summary>What every body wears over its pattern: gills, lips, eye sockets, nostrils, scars.</summary>
internal sealed class BodyDetails(SharkRecipe recipe, BodySurface surface, SkinPalette palette)
{
    private const int ScarCount = 5;

    private readonly MouthForm mouth = recipe.Mouth;
    private readonly GillForm gills = recipe.Gills;
    private readonly SkinForm skin = recipe.Skin;
    private readonly float cornerLip = surface.LipAngle(recipe.Mouth.To);

    public void Paint(in BodyColumn column, float angle, float height, ref SkinPaint paint)
    {
        float station = column.Station;
        PaintGills(station, angle, ref paint);
        if (station > mouth.From - 0.01f && station < mouth.To + 0.02f)
        {
            // Behind the corner the lip's angle is held at its last value, so the crease runs
            // straight on while it fades out over 0.016.
            float lip = station > mouth.To ? cornerLip : column.Lip;
            float there = Blend.Step(mouth.To + 0.016f, mouth.To, station);
            paint.Lay(paint.Color * 0.45f, there * Bump(lip, 0.05f, angle) * 0.8f);
            // Brightens a band just above the lip, so the dark crease stands out.
            paint.Color *= 1 + (angle < lip ? there * 0.12f * Bump(lip - 0.13f, 0.07f, angle) : 0);
        }

        if (recipe.Body.Wing <= 0)
        {
            // Turns angles into lengths by the body's depth here, so the socket is round rather
            // than stretched on a tall body.
            float tall = (column.Top - column.Belly) * 0.55f;
            // Measured in eye radii: the shade is full up to 1 and gone at 2.1.
            float eye = new Vector2(station - recipe.Eyes.At, (angle - float.DegreesToRadians(recipe.Eyes.Angle)) * tall).Length() / recipe.Eyes.Radius;
            if (skin.Mask > 0)
            {
                float band = MathF.Abs(angle - float.DegreesToRadians(recipe.Eyes.Angle)) / skin.Mask;
                paint.Lay(palette.Accent, Blend.Step(1.05f, 0.92f, band) * Blend.Step(recipe.Eyes.At + 0.13f, recipe.Eyes.At + 0.12f, station));
            }

            paint.Lay(paint.Color * 0.55f, Blend.Step(2.1f, 1, eye) * 0.75f);
            // A mouth at the very front leaves no room for nostrils before it.
            if (mouth.From > 0.03f)
            {
                float nostril = new Vector2((station - (mouth.From * 0.55f)) / 0.006f, (angle - 2.1f) / 0.1f).LengthSquared();
                paint.Lay(paint.Color * 0.25f, MathF.Exp(-nostril * 1.2f));
            }
        }

        PaintShoulderSpot(column, angle, ref paint);
        PaintScars(station, height, ref paint);
    }

    private void PaintGills(float station, float angle, ref SkinPaint paint)
    {
        for (int i = 0; i < gills.Count; i++)
        {
            // Runs from -0.5 to 0.5 along a slit. Slits near index 1.5 are the tallest; the first
            // has 0.895 of the full height.
            float around = (angle - 1.56f - (0.03f * i)) / (gills.Height * MathF.PI * (1 - (0.07f * MathF.Abs(i - 1.5f))));
            // Bows the slit: its middle lies 0.004 forward, while its ends lie 0.002 and 0.016
            // back.
            float middle = gills.First + ((i + 0.5f) * gills.Step) + (0.052f * around * around) + (0.014f * around) - 0.004f;
            if (MathF.Abs(around) < 0.5f && MathF.Abs(station - middle) < 0.02f)
            {
                float there = Blend.Step(0.5f, 0.42f, MathF.Abs(around));
                paint.Lay((paint.Color * 0.22f) + (palette.Marks * 0.06f), there * Bump(middle, 0.0022f, station));
                // A light edge behind the slit and a shadow before it make the gill look like a
                // raised flap.
                paint.Lay((paint.Color * 1.3f) + new Vector3(0.04f), there * 0.6f * Bump(middle + 0.0045f, 0.0022f, station));
                paint.Color *= 1 - (there * 0.22f * Bump(middle - 0.006f, 0.004f, station));
            }
        }
    }

    private void PaintShoulderSpot(in BodyColumn column, float angle, ref SkinPaint paint)
    {
        if (skin.ShoulderSpot <= 0)
        {
            return;
        }

        float away = new Vector2(column.Station - 0.33f, (angle - 1.15f) * column.Girth * 0.62f).Length() / skin.ShoulderSpot;
        // The accent reaches further than the dark spot laid over it, which leaves a ring around
        // it.
        paint.Lay(palette.Accent, Blend.Step(1.5f, 1.36f, away));
        paint.Lay(palette.Marks * 0.55f, Blend.Step(1.06f, 0.94f, away));
    }

    private void PaintScars(float station, float height, ref SkinPaint paint)
    {
        // Each scar's place, slant and length come from the seed and its index, so every painted
        // spot sees the same scars without any being stored.
        for (int i = 0; skin.Scars > 0 && i < ScarCount; i++)
        {
            float x = station - 0.2f - (0.6f * SteadyChance.At(i, skin.Seed, 7));
            float y = (height - 0.12f - (0.4f * SteadyChance.At(i, skin.Seed, 8))) * 0.2f;
            (float sin, float cos) = MathF.SinCos((SteadyChance.At(i, skin.Seed, 9) - 0.5f) * 2.2f);
            // Turns the offset into the scar's own directions, along the cut and beside it.
            float along = (x * cos) + (y * sin);
            float beside = (y * cos) - (x * sin);
            float length = 0.035f + (0.03f * SteadyChance.At(i, skin.Seed, 10));
            // The squared term bends the cut: 0.02 from its middle it has moved aside by 0.0012.
            // The second step tapers the ends.
            float cut = Blend.Step(0.0035f, 0.0012f, MathF.Abs(beside + (along * along * 3))) * Blend.Step(length, length * 0.6f, MathF.Abs(along));
            paint.Lay(palette.Belly * 0.92f, cut * skin.Scars);
        }
    }
}
