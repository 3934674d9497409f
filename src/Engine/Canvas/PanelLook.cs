namespace Vantor;

/// <summary>
/// What a panel is made of. From back to front: soft shadow, outline, lip (the whole shape), face (the shape shortened by
/// the lip), gloss, and either a light upper rim or, for a hollow, the shade of its walls. Lengths are canvas units.
/// </summary>
public record PanelLook
{
    public Rgba Top { get; init; } = Rgba.White;

    public Rgba Bottom { get; init; } = Rgba.White;

    public Rgba Outline { get; init; } = Rgba.Ink;

    public Rgba Lip { get; init; }

    public Rgba Shadow { get; init; }

    /// <summary>Light on upper edges, or the shade in a well; alpha is its strength.</summary>
    public Rgba Rim { get; init; }

    public float Radius { get; init; }

    public float LipHeight { get; init; }

    public float OutlineWidth { get; init; }

    public float ShadowBlur { get; init; }

    public float ShadowDrop { get; init; }

    public float Gloss { get; init; }

    public float RimWidth { get; init; }

    public float WellDepth { get; init; }
}
