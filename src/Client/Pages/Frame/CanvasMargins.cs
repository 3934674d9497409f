namespace ZOLT;

/// <summary>What a notch or rounded corners take from the canvas, in canvas units.</summary>
public readonly record struct CanvasMargins(float Top, float Bottom, float Left, float Right);
