namespace Vantor;

/// <summary>A copy of the window's picture that somebody asked for, see <see cref="DrawingWorld.GrabScreen"/>.</summary>
public sealed record ScreenCopy(RenderTexture Into, IReadOnlyList<float> BlurSteps);
