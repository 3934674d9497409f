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
        (this.width, this.height, this.scale, this.left, this.top) = (width, height, scale, left, top);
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
        Each(part, within, (x, y) =>
        {
            Rgba color = Rgba.Mix(top, bottom, Math.Clamp((y - from) / (to - from), 0, 1));
            if (shade > 0)
            {
                float dark = 1 - Cover(part.Distance(x + (edge * .9f), y + (edge * 1.5f)));
                color = Rgba.Mix(color, Shade with { A = color.A }, shade * dark);
            }

            if (light > 0)
            {
                float lit = 1 - Cover(part.Distance(x - (edge * .55f), y - (edge * .95f)));
                color = color.Lighter(light * lit);
            }

            return color;
        });
        return this;
    }

    public IconPainter Fill(Shape part, uint color, float alpha = 1, Shape? within = null) =>
        Fill(part, Rgba.Hex(color), alpha, within);

    public IconPainter Fill(Shape part, Rgba color, float alpha = 1, Shape? within = null) =>
        Fill(part, (_, _) => color, alpha, within);

    public IconPainter Fill(Shape part, Paint paint, float alpha = 1, Shape? within = null)
    {
        Each(part, within, (x, y) => paint(x, y).Fade(alpha));
        return this;
    }

    /// <summary>The same with an edge that fades over the given width to both sides.</summary>
    public IconPainter Soft(Shape part, uint color, float blur, float alpha = 1, Shape? within = null)
    {
        Rgba paint = Rgba.Hex(color);
        Each(part.Grow(blur), within, (x, y) =>
        {
            float t = Math.Clamp(.5f - (part.Distance(x, y) / (2 * blur)), 0, 1);
            return paint.Fade(alpha * t * t * (3 - (2 * t)));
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
        Rows((x, y, at) =>
        {
            float share = Cover(shape.Distance(x, y));
            for (int i = 0; i < 4; i++)
            {
                pixels[at + i] *= share;
            }
        });
        return this;
    }

    /// <summary>The finished picture; pixels are averaged in squares of the given side.</summary>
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

    private float Cover(float distance) => Math.Clamp(.5f - (distance * scale), 0, 1);

    private void Each(Shape part, Shape? within, Paint paint) => Rows((x, y, at) =>
    {
        float share = Cover(part.Distance(x, y));
        if (share <= 0)
        {
            return;
        }

        share *= within is null ? 1 : Cover(within.Distance(x, y));
        if (share <= 0)
        {
            return;
        }

        Rgba color = paint(x, y);
        float alpha = Math.Clamp(color.A * share, 0, 1);
        float rest = 1 - alpha;
        pixels[at] = (color.R * alpha) + (pixels[at] * rest);
        pixels[at + 1] = (color.G * alpha) + (pixels[at + 1] * rest);
        pixels[at + 2] = (color.B * alpha) + (pixels[at + 2] * rest);
        pixels[at + 3] = alpha + (pixels[at + 3] * rest);
    });

    private void Rows(Action<float, float, int> pixel) => Parallel.For(0, height, row =>
    {
        float y = ((row + .5f) / scale) + top;
        for (int column = 0; column < width; column++)
        {
            pixel(((column + .5f) / scale) + left, y, 4 * ((row * width) + column));
        }
    });
}
