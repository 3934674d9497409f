using System.Numerics;

namespace Vantor;

/// <summary>A ball. In an uneven scale its largest side counts.</summary>
public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    internal override ContactShape Shape => ContactShape.Sphere(Transform, Center, Radius);

    public override float? Meet(in Ray ray) => Shape.Meet(ray);
}
