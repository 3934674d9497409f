using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Turns its object without end, also while game time stands.</summary>
public sealed class Rotate : Script
{
    /// <summary>Degrees a second.</summary>
    public float speed { get; set; } = 20;

    /// <summary>The object spins about its own z axis; else it circles its parent's, the other way round.</summary>
    public bool isParent { get; set; } = true;

    protected override void OnUpdate()
    {
        float degrees = Engine.Time.RealFrameTime * speed;
        if (isParent)
        {
            Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Angles.ToRotation(0, 0, -degrees));
            return;
        }

        Quaternion turn = Angles.ToRotation(0, 0, degrees);
        Transform.LocalPosition = Vector3.Transform(Transform.LocalPosition, turn);
        Transform.LocalRotation = Quaternion.Normalize(turn * Transform.LocalRotation);
    }
}
