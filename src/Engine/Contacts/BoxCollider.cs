/*
 * Builds its world box anew from the transform at each read, for rays and contacts alike.
 */
using System.Numerics;

namespace Vantor;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    internal override ContactShape Shape => ContactShape.Box(Transform, Center, Size);

    public override float? Meet(in Ray ray) => Shape.Meet(ray);
}
