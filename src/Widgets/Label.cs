using System.Numerics;

namespace Vantor;

/// <summary>How a text looks in its surroundings.</summary>
public enum TextStyle
{
    /// <summary>Dark letters on sand and cards.</summary>
    Page,

    /// <summary>White letters with an outline, over the scene or dark panels.</summary>
    Scene,

    /// <summary>Golden letters for great moments.</summary>
    Display,
}

/// <summary>A text. It may carry colours, sizes and small pictures, see <see cref="TextMarkup"/>.</summary>
public sealed class Label : Widget, ISizedContent, ITextWidget
{
    private const float LineHeight = 1.3f;
    private const float ShrinkStep = .05f;

    private string text = "";
    private float size = 36;
    private TextStyle style;
    private Rgba? color;
    private bool bold = true;
    private bool wraps;
    private int lines;
    private float smallest = .7f;
    private bool evenDigits;
    private float slant;
    private Rgba? bottomColor;
    private Rgba? outlineColor;
    private TextBlock? block;
    private TextLimits blockLimits;

    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    /// <summary>Height of an em. 72 names, 63 titles, 42 to 48 headings, 36 to 39 words, 33 small, 30 the least.</summary>
    public float Size
    {
        get => size;
        set => Change(ref size, value);
    }

    public TextStyle Style
    {
        get => style;
        set => Change(ref style, value);
    }

    /// <summary>Replaces the colour of the style.</summary>
    public Rgba? Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>The colour that the letters run to at the baseline.</summary>
    public Rgba? BottomColor
    {
        get => bottomColor;
        set => Change(ref bottomColor, value);
    }

    public Rgba? OutlineColor
    {
        get => outlineColor;
        set => Change(ref outlineColor, value);
    }

    public bool Bold
    {
        get => bold;
        set => Change(ref bold, value);
    }

    /// <summary>0 left, 0.5 centred, 1 right.</summary>
    public float Align { get; set; }

    /// <summary>0 at the top, 0.5 in the middle, 1 at the bottom.</summary>
    public float AlignDown { get; set; } = .5f;

    /// <summary>Goes on in further lines; otherwise a text that is too long gets smaller and then ends in an ellipsis.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    /// <summary>At most so many lines; 0 for as many as it takes.</summary>
    public int Lines
    {
        get => lines;
        set => Change(ref lines, value);
    }

    /// <summary>A line that is too long may shrink to this share of its size.</summary>
    public float Smallest
    {
        get => smallest;
        set => Change(ref smallest, value);
    }

    /// <summary>For numbers that change: digits of one width keep the text still.</summary>
    public bool EvenDigits
    {
        get => evenDigits;
        set => Change(ref evenDigits, value);
    }

    /// <summary>Letters lean to the right by this share of their height.</summary>
    public float Slant
    {
        get => slant;
        set => Change(ref slant, value);
    }

    public TextLook Look
    {
        get
        {
            TextLook look = style switch
            {
                TextStyle.Scene => TextLook.Scene(size),
                TextStyle.Display => TextLook.Display(size),
                _ => TextLook.Page(size),
            };
            return look with
            {
                Color = color ?? look.Color,
                Bottom = bottomColor ?? look.Bottom,
                OutlineColor = outlineColor ?? look.OutlineColor,
                Bold = bold,
                EvenDigits = evenDigits,
                Slant = slant,
            };
        }
    }

    public Vector2 Measure(float widthLimit)
    {
        TextBlock laid = Laid(wraps ? widthLimit : 0);
        return new(MathF.Ceiling(laid.Width), laid.LineCount * laid.Look.Size * LineHeight);
    }

    protected override void Paint(Painter painter)
    {
        if (text.Length > 0)
        {
            Area bounds = Bounds;
            TextBlock laid = Laid(bounds.Width);
            painter.Text(laid, Baseline(laid, bounds));
        }
    }

    private Vector2 Baseline(TextBlock laid, Area bounds)
    {
        float capitals = laid.Look.Size * TypeFace.CapitalHeight;
        float margin = ((laid.Look.Size * LineHeight) - capitals) / 2;
        float top = (bounds.Height - laid.Height - (2 * margin)) * AlignDown;
        return new(wraps || blockLimits.Width > 0 ? 0 : (bounds.Width - laid.Width) * Align, top + margin + capitals);
    }

    private TextBlock Laid(float width)
    {
        var limits = new TextLimits(width, wraps, lines, Align);
        if (block is not null && limits == blockLimits)
        {
            return block;
        }

        blockLimits = limits;
        TextLook look = Look;
        if (wraps || width <= 0)
        {
            block = new TextBlock(text, look, limits);

            // A word that is longer than a line gets smaller letters rather than a break.
            for (float part = 1 - ShrinkStep; block.BreaksWord && part >= smallest; part -= ShrinkStep)
            {
                block = new TextBlock(text, look with { Size = size * part }, limits);
            }

            return block;
        }

        float own = new TextBlock(text, look).Width;
        float share = own > width ? MathF.Max(width / own, smallest) : 1;
        return block = new TextBlock(text, look with { Size = size * share }, limits with { Width = width + .1f });
    }

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            block = null;
            SizeChanged();
        }
    }
}
