using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shifts, turns and sizes copies of one thing by chance, so that no two look alike.</summary>
public sealed class RandomDeco : Script
{
    public Vector3 m_scaleMin { get; set; } = Vector3.One;

    public Vector3 m_scaleMax { get; set; } = Vector3.One;

    /// <summary>Degrees.</summary>
    public Vector3 m_rotationMin { get; set; }

    public Vector3 m_rotationMax { get; set; }

    public Vector3 m_offsetMin { get; set; }

    public Vector3 m_offsetMax { get; set; }

    /// <summary>Offset and rotation add to what the object has; the scale replaces its own.</summary>
    public void RandomTransform(SceneObject go)
    {
        SceneRandom random = Engine.Random;
        Transform moved = go.Transform;
        moved.Position += moved.DirectionToWorld(Vector3.Lerp(m_offsetMin, m_offsetMax, random.Value));
        moved.LocalRotation *= Angles.ToRotation(Vector3.Lerp(m_rotationMin, m_rotationMax, random.Value));
        moved.LocalScale = Vector3.Lerp(m_scaleMin, m_scaleMax, new Vector3(random.Value, random.Value, random.Value));
    }
}
