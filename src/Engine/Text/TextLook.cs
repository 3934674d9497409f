namespace Vantor;

/// <summary>How the letters of a text are drawn.</summary>
public sealed record TextLook
{
    private const float WidestOutline = 8;
    private const float DeepestDrop = 6;

    /// <summary>Height of an em in canvas units.</summary>
    public float Size { get; init; } = 36;

    public bool Bold { get; init; } = true;

    public Rgba Color { get; init; } = HouseColors.Text;

    /// <summary>The colour at the baseline, where the letters run from one colour to another.</summary>
    public Rgba? Bottom { get; init; }

    public Rgba OutlineColor { get; init; } = Rgba.Ink;

    /// <summary>In em, like all measures below.</summary>
    public float Outline { get; init; }

    /// <summary>How far below the outline stands a second time, as a shadow.</summary>
    public float Drop { get; init; }

    public float Fat { get; init; }

    public float Spacing { get; init; }

    /// <summary>How far letters lean to the right for each unit of height.</summary>
    public float Slant { get; init; }

    /// <summary>For numbers that change: all digits take the same width.</summary>
    public bool EvenDigits { get; init; }

    public float IconSize { get; init; } = 1.12f;

    public TypeFace Face => Bold ? TypeFace.Bold : TypeFace.SemiBold;

    internal float OutlineWidth => Outline == 0 ? 0 : MathF.Min(Size * Outline, WidestOutline);

    internal float DropDepth => MathF.Min(Size * Drop, DeepestDrop);

    /// <summary>Dark letters on a sand page.</summary>
    public static TextLook Page(float size, Rgba? color = null, bool bold = true) =>
        new() { Size = size, Color = color ?? HouseColors.Text, Bold = bold };

    /// <summary>White letters with an ink outline, readable over any scene.</summary>
    public static TextLook Scene(float size, Rgba? color = null) => new()
    {
        Size = size, Color = color ?? Rgba.White, Outline = .1f, Drop = .075f, Fat = .01f, Spacing = .012f,
    };

    /// <summary>White letters whose outline takes the colour of the button below them.</summary>
    public static TextLook Button(float size, Skin button) =>
        Scene(size) with { Outline = .085f, OutlineColor = Rgba.Mix(button.Lip, Rgba.Ink, .35f) };

    /// <summary>Golden letters for great moments.</summary>
    public static TextLook Display(float size) => Scene(size) with
    {
        Bottom = Rgba.Hex(0xFFD04A),
        Outline = .08f,
        Fat = .012f,
        OutlineColor = Rgba.Hex(0x6E3208),
    };
}
