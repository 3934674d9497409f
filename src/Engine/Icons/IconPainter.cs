using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>Gives each point of the sheet its colour.</summary>
public delegate Rgba Paint(float x, float y);

/// <summary>
/// Paints one icon out of shapes on a sheet of 100 x 100; keep the drawing within 4 to 96. Later parts cover earlier ones.
/// Start with <see cref="Body"/>, then give each part its colours with <see cref="Enamel"/>.
/// </summary>
public sealed class IconPainter
{
    /// <summary>Icons reach this far beyond their sheet, for outline and shadow.</summary>
    public const float Margin = 12;

    private const int TileSize = 8;
    private const int Stride = 8;

    private static readonly Rgba Shade = new(.05f, .03f, .25f);

    private readonly int width;
    private readonly int height;
    private readonly float scale;
    private readonly float left;
    private readonly float top;
    private readonly float[] pixels;

    /// <param name="width">Pixels of the picture.</param>
    /// <param name="scale">Pixels a unit of the sheet.</param>
    /// <param name="left">The sheet's units at the picture's left edge.</param>
    /// <param name="line">Share of the usual thickness that outlines have at this size.</param>
    public IconPainter(int width, int height, float scale, float left, float top, float line = 1)
    {
        this.width = width;
        this.height = height;
        this.scale = scale;
        this.left = left;
        this.top = top;
        pixels = new float[width * height * 4];
        Line = line;
    }

    /// <summary>
    /// Large icons need relatively thinner lines to look alike; recipes that draw lines of their own may follow it.
    /// </summary>
    public float Line { get; }

    public static Paint Down(Rgba top, Rgba bottom, float from, float to) =>
        (_, y) => Rgba.Mix(top, bottom, Math.Clamp((y - from) / (to - from), 0, 1));

    public static Paint Across(Rgba left, Rgba right, float from, float to) =>
        (x, _) => Rgba.Mix(left, right, Math.Clamp((x - from) / (to - from), 0, 1));

    public static Paint Around(Rgba middle, Rgba edge, float x, float y, float radius) => (px, py) =>
        Rgba.Mix(middle, edge, Math.Clamp(MathF.Sqrt(((px - x) * (px - x)) + ((py - y) * (py - y))) / radius, 0, 1));

    /// <summary>Shadow and ink outline of the whole icon: give it the union of all parts.</summary>
    public IconPainter Body(Shape all, float outline = 4.5f)
    {
        Soft(all.Move(1, 5), 0x0A1C3B, 6, .45f);
        return Fill(all.Grow(outline * Line), 0x0A1C3B);
    }

    /// <summary>The house style of a part: light to deep, crisp light from the upper left, crisp shade at the lower right.</summary>
    public IconPainter Enamel(
        Shape part, uint top, uint bottom, float from, float to, float light = .55f, float shade = .3f, float edge = 3.2f, Shape? within = null) =>
        Enamel(part, Rgba.Hex(top), Rgba.Hex(bottom), from, to, light, shade, edge, within);

    public IconPainter Enamel(
        Shape part, Rgba top, Rgba bottom, float from, float to, float light = .55f, float shade = .3f, float edge = 3.2f, Shape? within = null)
    {
        edge *= MathF.Min(1, Line * 1.1f);
        Shape? dark = shade > 0 ? part.Move(-edge * .9f, -edge * 1.5f) : null;
        Shape? lit = light > 0 ? part.Move(edge * .55f, edge * .95f) : null;
        Tiles(part, within, 0, tile =>
        {
            Span<float> inShade = stackalloc float[TileSize * TileSize];
            Span<float> inLight = stackalloc float[TileSize * TileSize];
            tile.Cover(dark, inShade);
            tile.Cover(lit, inLight);
            for (int i = 0; i < inShade.Length; i++)
            {
                if (tile.Share[i] > 0)
                {
                    Rgba color = Rgba.Mix(top, bottom, Math.Clamp((tile.Y(i) - from) / (to - from), 0, 1));
                    color = Rgba.Mix(color, Shade with { A = color.A }, shade * (1 - inShade[i]));
                    tile.Blend(i, color.Lighter(light * (1 - inLight[i])));
                }
            }
        });
        return this;
    }

    public IconPainter Fill(Shape part, uint color, float alpha = 1, Shape? within = null) =>
        Fill(part, Rgba.Hex(color), alpha, within);

    public IconPainter Fill(Shape part, Rgba color, float alpha = 1, Shape? within = null) =>
        Fill(part, (_, _) => color, alpha, within);

    public IconPainter Fill(Shape part, Paint paint, float alpha = 1, Shape? within = null)
    {
        Tiles(part, within, 0, tile =>
        {
            for (int i = 0; i < tile.Share.Length; i++)
            {
                if (tile.Share[i] > 0)
                {
                    tile.Blend(i, paint(tile.X(i), tile.Y(i)).Fade(alpha));
                }
            }
        });
        return this;
    }

    /// <summary>The same with an edge that fades over the given width to both sides.</summary>
    public IconPainter Soft(Shape part, uint color, float blur, float alpha = 1, Shape? within = null)
    {
        Rgba paint = Rgba.Hex(color, alpha);
        Tiles(part, within, blur, tile =>
        {
            for (int i = 0; i < tile.Share.Length; i++)
            {
                if (tile.Share[i] > 0)
                {
                    tile.Blend(i, paint);
                }
            }
        });
        return this;
    }

    /// <summary>A flat white sign for coloured buttons, with its ink copy below.</summary>
    public IconPainter Sign(Shape sign)
    {
        Fill(sign.Move(0, 5), 0x0A1C3B, .45f);
        return Fill(sign, Down(Rgba.White, Rgba.Hex(0xEAF3FA), 10, 90));
    }

    /// <summary>Takes away what lies outside of a shape.</summary>
    public IconPainter Crop(Shape shape)
    {
        Parallel.For(0, height, PatientThreads.Shared, row =>
        {
            for (int column = 0; column < width; column++)
            {
                float share = Math.Clamp(
                    .5f - (shape.Distance(((column + .5f) / scale) + left, ((row + .5f) / scale) + top) * scale), 0, 1);
                foreach (ref float value in pixels.AsSpan(4 * ((row * width) + column), 4))
                {
                    value *= share;
                }
            }
        });
        return this;
    }

    /// <summary>The finished picture; pixels are averaged in squares of the given side.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Picture Finish(int shrink = 1)
    {
        var picture = new Picture(width / shrink, height / shrink);
        float weight = 255f / (shrink * shrink);
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                var sum = System.Numerics.Vector4.Zero;
                for (int i = 0; i < shrink * shrink; i++)
                {
                    int at = 4 * ((((y * shrink) + (i / shrink)) * width) + (x * shrink) + (i % shrink));
                    sum += new System.Numerics.Vector4(pixels.AsSpan(at, 4));
                }

                sum = (sum * weight) + new System.Numerics.Vector4(.5f);
                picture[x, y] = new((byte)sum.X, (byte)sum.Y, (byte)sum.Z, (byte)sum.W);
            }
        }

        return picture;
    }

    /// <summary>
    /// Goes through the picture in small squares. A distance tells about all points around: most squares lie wholly inside or
    /// outside of a shape, and one look at their middle is enough.
    /// </summary>
    private void Tiles(Shape part, Shape? within, float blur, TileAction action)
    {
        int columns = (width + TileSize - 1) / TileSize;
        int rows = (height + TileSize - 1) / TileSize;
        Parallel.For(0, rows, PatientThreads.Shared, row =>
        {
            Span<float> share = stackalloc float[TileSize * TileSize];
            Span<float> limit = stackalloc float[TileSize * TileSize];
            for (int column = 0; column < columns; column++)
            {
                if (column % Stride == 0 && IsFarFrom(part, column, row, blur))
                {
                    column += Stride - 1;
                    continue;
                }

                var tile = new Tile(this, column * TileSize, row * TileSize, share);
                if (!tile.Cover(part, share, blur) || !tile.Cover(within, limit))
                {
                    continue;
                }

                for (int i = 0; within is not null && i < share.Length; i++)
                {
                    share[i] *= limit[i];
                }

                action(tile);
            }
        });
    }

    /// <summary>Whether a shape touches none of the next tiles in a row: most parts of an icon are small.</summary>
    private bool IsFarFrom(Shape part, int column, int row, float blur)
    {
        const float half = Stride * TileSize / 2f;
        float middle = part.Distance((((column * TileSize) + half) / scale) + left, (((row + .5f) * TileSize) / scale) + top);
        return middle > (((half + TileSize) * 1.3f) / scale) + (blur * 1.3f);
    }

    private delegate void TileAction(Tile tile);

    /// <summary>A square of pixels, and how much of each a shape covers.</summary>
    private readonly ref struct Tile(IconPainter painter, int column, int row, Span<float> share)
    {
        public Span<float> Share { get; } = share;

        public float X(int i) => ((column + (i % TileSize) + .5f) / painter.scale) + painter.left;

        public float Y(int i) => ((row + (i / TileSize) + .5f) / painter.scale) + painter.top;

        /// <summary>Fills in how much of each pixel lies in the shape (all of it without one); false when nothing does.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public bool Cover(Shape? shape, Span<float> into, float blur = 0)
        {
            if (shape is null)
            {
                into.Fill(1);
                return true;
            }

            float scale = painter.scale;
            float half = TileSize / 2f;
            float middle = shape.Distance(((column + half) / scale) + painter.left, ((row + half) / scale) + painter.top);

            // Half the diagonal and the pixel's own edge; some shapes tell distances that are a little too large.
            float reach = ((half * 1.5f * 1.3f) + 1) / scale;
            if (MathF.Abs(middle) > reach + (blur * 1.3f))
            {
                into.Fill(middle < 0 ? 1 : 0);
                return middle < 0;
            }

            for (int i = 0; i < into.Length; i++)
            {
                float distance = shape.Distance(X(i), Y(i));
                if (blur > 0)
                {
                    into[i] = Vantor.Blend.Step(blur, -blur, distance);
                }
                else
                {
                    into[i] = Math.Clamp(.5f - (distance * scale), 0, 1);
                }
            }

            return true;
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Blend(int i, Rgba color)
        {
            int x = column + (i % TileSize);
            int y = row + (i / TileSize);
            if (x >= painter.width || y >= painter.height)
            {
                return;
            }

            float alpha = Math.Clamp(color.A * Share[i], 0, 1);
            float rest = 1 - alpha;
            Span<float> pixel = painter.pixels.AsSpan(4 * ((y * painter.width) + x), 4);
            pixel[0] = (color.R * alpha) + (pixel[0] * rest);
            pixel[1] = (color.G * alpha) + (pixel[1] * rest);
            pixel[2] = (color.B * alpha) + (pixel[2] * rest);
            pixel[3] = alpha + (pixel[3] * rest);
        }
    }
}
