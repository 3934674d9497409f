namespace Vantor;

/// <summary>Shows sparkles: bubbles, motes, halos, particles. They add their light to what is behind them.</summary>
public abstract class SparkleRenderer : Renderer
{
    /// <summary>
    /// How far around the object's place sparkles can be; cameras that do not see any of this space skip the renderer.
    /// </summary>
    public float Reach { get; set; } = 10;

    public override Bounds WorldBounds => new Bounds(Transform.Position, Transform.Position).Grown(Reach);

    /// <summary>Adds the sparkles of this moment, in world space, far ones first where that matters.</summary>
    /// <param name="time">See <see cref="DrawingWorld.Time"/>.</param>
    public abstract void Collect(List<Sparkle> into, float time);
}
