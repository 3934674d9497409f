/*
 * Bundles position, rotation and scale into one immutable value and blends two such values
 * component by component.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Place, rotation and scale.</summary>
public readonly record struct TransformPose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    /// <summary>
    /// Differs from default, whose scale and quaternion are all zeros.
    /// </summary>
    public static readonly TransformPose Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static TransformPose Lerp(in TransformPose from, in TransformPose to, float part) => new(
        Blend.Lerp(from.Position, to.Position, part),
        Blend.Lerp(from.Rotation, to.Rotation, part),
        Blend.Lerp(from.Scale, to.Scale, part));
}
