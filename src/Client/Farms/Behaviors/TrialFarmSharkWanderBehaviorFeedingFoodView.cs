/*
 * Eases a food object towards Target; Feed in the feeding behaviour sets both properties, and each
 * update covers a part of the way that is left.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets food swim to where it will be eaten, slower and slower.</summary>
public sealed class TrialFarmSharkWanderBehaviorFeedingFoodView : Script
{
    [NotAuthored]
    public Vector3 Target { get; set; }

    [NotAuthored]
    public float Speed { get; set; } = 1;

    public void UpdateFood()
    {
        Vector3 way = Target - Transform.LocalPosition;
        // Too short a way gives no usable direction to turn to.
        if (way.LengthSquared() > 0.0001f)
        {
            Transform.LocalRotation = Angles.LookRotation(way);
        }

        Transform.LocalPosition += way * (Speed * Engine.Time.FrameTime);
    }

    protected override void OnUpdate() => UpdateFood();
}
