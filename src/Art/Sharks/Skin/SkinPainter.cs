/*
 * Builds one square picture by asking, for the centre of each pixel, what lies there. Paint sends
 * rows of the upper half to PaintBody and those of the lower half to PaintField, which picks the
 * eye, the mouth or a fin. Body and fins share PaintSkin, so colours and patterns carry over from
 * one to the other. PaintBody then adds scales and details, PaintFin adds rays, edges and tips.
 * The fields are set once in the constructor, and SkinLayout must keep matching the places the
 * painters assume.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Paints the skin of a species: colours, pattern, gills, lips, fins and eyes in one picture.</summary>
/// <remarks>The picture's alpha tells how much a place is skin: 0 shines by itself.</remarks>
internal sealed class SkinPainter
{
    /// <summary>Smaller skins are seen from afar: they do without scales and brush strokes.</summary>
    private const int FineSize = 600;

    private readonly SharkRecipe recipe;
    private readonly SkinForm skin;
    private readonly BodySurface surface;
    private readonly SkinPalette palette;
    private readonly LivingPatterns living;
    private readonly WildPatterns wild;
    private readonly BodyDetails details;
    private readonly int seed;

    public SkinPainter(SharkRecipe recipe, BodySurface surface)
    {
        this.recipe = recipe;
        this.surface = surface;
        skin = recipe.Skin;
        seed = skin.Seed * 13;
        palette = new SkinPalette(skin);
        living = new LivingPatterns(skin, palette);
        wild = new WildPatterns(recipe, palette);
        details = new BodyDetails(recipe, surface, palette);
    }

    public Picture Paint(int size)
    {
        // Without an audience no skin is computed, so callers get a 2 by 2 picture whatever size
        // they asked for.
        if (Audience.IsAbsent)
        {
            return new Picture(2, 2);
        }

        Picture picture = new(size, size);
        // The body's measures depend only on x, so they are taken once per column and then read by
        // every row of the upper half.
        BodyColumn[] columns = [.. Enumerable.Range(0, size).Select(x => new BodyColumn(surface, SkinLayout.StationAt((x + 0.5f) / size)))];
        EyePainter eye = new(recipe.Eyes);
        if (size > FineSize)
        {
            // Rows may run in any order, because each one writes only the pixels of its own y.
            Parallel.For(0, size, PatientThreads.Shared, PaintRow);
        }
        else
        {
            // Small ones come by the dozen: each stays on its own thread.
            for (int y = 0; y < size; y++)
            {
                PaintRow(y);
            }
        }

        return picture;

        void PaintRow(int y)
        {
            float v = (y + 0.5f) / size;
            for (int x = 0; x < size; x++)
            {
                SkinPaint paint = v < 0.5f
                    ? PaintBody(columns[x], SkinLayout.AngleAt(v), isFine: size > FineSize)
                    : PaintField(eye, (x + 0.5f) / size, v);
                picture[x, y] = Color32.FromVector(new Vector4(paint.Color, 1 - paint.Glow));
            }
        }
    }

    private SkinPaint PaintBody(in BodyColumn column, float angle, bool isFine)
    {
        // Half by angle, half by true height: flat bellies stay pale up to their edge.
        float cos = MathF.Cos(angle);
        // The two branches meet at Middle, where cos is 0. A cos of 1 gives Top and -1 gives
        // Belly, even when Middle is not halfway between them.
        float y = cos >= 0
            ? column.Middle + ((column.Top - column.Middle) * cos)
            : column.Middle + ((column.Middle - column.Belly) * cos);
        // The lower bound of 1e-4 keeps the division finite where the body narrows to nothing.
        // Example: at a quarter turn with Middle a third of the way down, the height is (0.5 +
        // 0.33) / 2, about 0.42.
        float height = float.Lerp(angle / MathF.PI, (column.Top - y) / MathF.Max(column.Top - column.Belly, 1e-4f), 0.5f);
        float arc = angle * column.Girth * 0.5f;
        float noise = SkinNoise.Rough(column.Station * 9, arc * 14, seed);
        SkinPaint paint = PaintSkin(new SkinSpot(column.Station, arc, height, false, noise), isFine);
        if (isFine)
        {
            float scale = CellNoise.At(new Vector2(column.Station * 210, arc * 210), 0.7f, 2).Nearest;
            paint.Color *= 0.95f + (0.1f * Blend.Step(0.55f, 0.15f, scale));
        }

        // Details come last so that they lie over the pattern, the belly and the scales.
        details.Paint(column, angle, height, ref paint);
        return paint;
    }

    private SkinPaint PaintSkin(in SkinSpot spot, bool isFine)
    {
        // Noise of 0.5 moves the shade by 0.06, which makes the border between back and flank
        // waver.
        float shade = spot.Height + (spot.Noise * 0.12f);
        SkinPaint paint = new() { Color = Tone.Mix(palette.Back, palette.Flank, Blend.Step(0.05f, skin.BellyLine - 0.05f, shade)) };
        paint.Lay(palette.Back * 1.12f, 0.25f * Blend.Step(0.25f, 0, spot.Height));

        float line = skin.BellyLine + (0.03f * MathF.Sin((spot.Along * 9) + 1)) + (spot.Noise * 0.05f);
        // Around the mouth the colour reaches lower, down to the lips.
        line = float.Lerp(line, MathF.Max(line, 0.66f), 0.5f * Blend.Step(recipe.Mouth.To + 0.16f, recipe.Mouth.To, spot.Along));
        float belly = spot.IsFin ? 0 : Blend.Step(line - skin.BellySoftness, line + skin.BellySoftness, spot.Height) * Blend.Step(1, 0.9f, spot.Along);
        // A pattern that the living painter handles goes under the belly colour. If it returns
        // false, the wild painter runs after the belly and so marks it too. That painter throws on
        // a pattern it has no case for, so the living one must return true for those.
        bool coversBelly = !living.Paint(spot, ref paint);
        if (!spot.IsFin)
        {
            // Darkens a band just above the belly line by up to 16 percent; the last factor takes
            // the shadow back where the belly colour will cover it.
            paint.Color *= 1 - (0.16f * Blend.Step(line - 0.13f, line - 0.02f, spot.Height) * (1 - belly));
            Vector3 pale = Tone.Mix(palette.Belly, palette.Belly * new Vector3(0.8f, 0.86f, 0.95f), Blend.Step(0.85f, 1, spot.Height) * 0.5f);
            paint.Lay(pale, belly);
        }

        if (coversBelly)
        {
            wild.Paint(spot, ref paint);
        }

        float brush = isFine ? SkinNoise.Rough(spot.Along * 16, spot.Arc * 60, seed + 3) : 0;
        paint.Color *= 1 + (brush * 0.16f) + (spot.Noise * 0.12f);
        return paint;
    }

    /// <summary>
    /// FieldAt undoes the border that Field adds, so across and along run from 0 to 1 here. The eye
    /// wants a centred place instead: across becomes -1 to 1, and along runs downwards from 1.1 to
    /// -0.9. A shark without a second dorsal fin has its anal fin painted in that field.
    /// </summary>
    private SkinPaint PaintField(EyePainter eye, float u, float v)
    {
        (SkinField field, float across, float along) = SkinLayout.FieldAt(u, v);
        return field switch
        {
            SkinField.Eye => eye.Paint((across * 2) - 1, 1.1f - (along * 2)),
            SkinField.Mouth => PaintMouth(across, along),
            SkinField.Dorsal => PaintFin(recipe.Dorsal, across, along, 0),
            SkinField.SecondDorsal => PaintFin(recipe.SecondDorsal.Height > 0 ? recipe.SecondDorsal : recipe.Anal, across, along, 0),
            SkinField.Pectoral => PaintFin(recipe.Pectoral, across, along, 0.5f),
            SkinField.Pelvic => PaintFin(recipe.Pelvic, across, along, 0.5f),
            _ => PaintFin(
                TailField(field == SkinField.TailUpper ? recipe.Tail.Up : recipe.Tail.Down), across, along, field == SkinField.TailUpper ? 0.05f : 0.25f),
        };
    }

    /// <summary>
    /// Dresses a tail lobe as a fin so that PaintFin can serve both; only its length differs
    /// between the upper and the lower lobe.
    /// </summary>
    private FinForm TailField(float length) => new() { At = 0.95f, Base = recipe.Tail.Chord * 1.2f, Height = length };

    private SkinPaint PaintFin(FinForm fin, float across, float along, float rootHeight)
    {
        // Continues the body's measure from the fin's root, so a pattern does not restart there.
        // Sweep moves the place backwards towards the tip.
        float place = fin.At + (across * fin.Base) + (along * fin.Height * fin.Sweep);
        // Only the pectoral and pelvic fins pass a root above 0.3: they start at a flank height of
        // 0.52 and reach 0.22 about a third of the way out. The others halve towards the tip, such
        // as 0.25 to 0.125.
        float height = rootHeight > 0.3f ? float.Lerp(0.52f, 0.22f, Blend.Step(0, 0.35f, along)) : rootHeight * (1 - (along * 0.5f));
        float arc = -along * fin.Height;
        float noise = SkinNoise.Rough(place * 9, arc * 14, seed);
        SkinPaint paint = PaintSkin(new SkinSpot(place, arc, height, true, noise), isFine: true);

        float ray = SkinNoise.Soft((across * 26) + (along * 4), along * 1.5f, seed);
        paint.Color *= 1 + (0.14f * ray * along);
        paint.Lay(paint.Color * 0.72f, Blend.Step(0.55f, 1, across) * 0.45f);
        paint.Lay((paint.Color * 1.18f) + new Vector3(0.02f), Blend.Step(0.1f, 0.02f, across) * 0.6f);
        // The ray noise frays the edge of the tip colour, and the across term lets it start nearer
        // the root at the rear.
        float tip = skin.TipAmount > 0 ? Blend.Step(0.62f, 0.7f, along + (0.08f * ray) + (across * 0.1f)) * skin.TipAmount : 0;
        paint.Lay(palette.Tips, tip);
        paint.Glow *= 1 - tip;
        return paint;
    }

    /// <summary>Left the teeth, with a white corner for parts that bring their colour; right the flesh, from gum to throat.</summary>
    private static SkinPaint PaintMouth(float across, float along)
    {
        // These bounds belong to SkinLayout: White lies at 0.02, Tooth at 0.25, and Flesh runs
        // from 0.55 to 0.98, which becomes a depth of 0.1 to 0.96.
        if (across < 0.5f)
        {
            return new() { Color = across < 0.08f ? Vector3.One : Tone.Mix(new(0.66f, 0.56f, 0.42f), new(0.96f, 0.93f, 0.85f), Blend.Step(0, 0.5f, along)) };
        }

        float depth = (across - 0.5f) * 2;
        Vector3 flesh = Tone.Mix(new(0.92f, 0.5f, 0.55f), new(0.63f, 0.2f, 0.31f), Blend.Step(0.05f, 0.45f, depth));
        return new() { Color = Tone.Mix(flesh, new(0.11f, 0.03f, 0.08f), Blend.Step(0.4f, 1, depth)) };
    }
}

/// <summary>The body's measures at one station.</summary>
internal readonly struct BodyColumn(BodySurface surface, float station)
{
    /// <summary>
    /// Only the stored station is held above 0; the surface is measured at the station as given.
    /// </summary>
    public float Station { get; } = MathF.Max(station, 0.0005f);

    public float Top { get; } = surface.Top(station);

    public float Belly { get; } = surface.Belly(station);

    public float Middle { get; } = surface.Middle(station);

    public float Girth { get; } = surface.Girth(station);

    public float Lip { get; } = surface.LipAngle(station);
}
