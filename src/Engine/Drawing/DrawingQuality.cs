namespace Vantor;

/// <summary>What the drawing may cost. Every part can be chosen by itself; the three levels are good mixtures.</summary>
/// <param name="Scale">Share of the window's width and height that the world is drawn at, before it is enlarged.</param>
/// <param name="Grain">Painted relief and caustics on scenery.</param>
/// <param name="Glow">Halos around the brightest parts, and shafts of light.</param>
/// <param name="SmoothEdges">Softens the steps at outlines.</param>
public sealed record DrawingQuality(float Scale, bool Grain, bool Glow, bool SmoothEdges)
{
    public static readonly DrawingQuality Full = new(1, true, true, true);

    public static readonly DrawingQuality Medium = new(0.75f, true, true, true);

    /// <summary>For machines that draw without a graphics card and have few cores.</summary>
    public static readonly DrawingQuality Low = new(0.5f, false, false, false);

    /// <summary>Shaders' detail as one number, for tools: grain begins at 200, glow at 300.</summary>
    public DrawingQuality WithDetail(int level) => this with { Grain = level >= 200, Glow = level >= 300 };
}
