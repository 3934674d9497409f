namespace Vantor;

/// <summary>A shape that rays and touches meet, and that tells when a moving body touches it.</summary>
public abstract class Collider : Script
{
    /// <summary>Triggers report contacts; rays meet them like all others.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The nearest distance at which a ray enters the shape, or null. A shape around the ray's origin is not met.</summary>
    public abstract float? Meet(in Ray ray);

    /// <summary>The shape in the world, as contacts see it.</summary>
    internal abstract ContactShape Shape { get; }

    protected override void OnEnabled() => Engine.Part<ColliderWorld>().Add(this);

    protected override void OnDisabled() => Engine.Part<ColliderWorld>().Remove(this);
}
