namespace Vantor;

/// <summary>How the letters of a text are drawn.</summary>
public sealed record TextLook
{
    private const float WidestOutline = 8;
    private const float DeepestDrop = 6;

    /// <summary>Height of an em in canvas units.</summary>
    public float Size { get; init; } = 36;

    public bool Bold { get; init; } = true;

    public Rgba Color { get; init; } = Rgba.Ink;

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
}
