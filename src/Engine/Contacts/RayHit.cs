using System.Numerics;

namespace Vantor;

/// <summary>A place where a ray meets a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
