using System.Numerics;

namespace Vantor;

/// <summary>Up to four joints that move a vertex; the weights add up to one.</summary>
public readonly record struct JointWeights(byte Joint0, byte Joint1, byte Joint2, byte Joint3, Vector4 Weights)
{
    /// <summary>Follows one joint alone.</summary>
    public static JointWeights Single(int joint) => new((byte)joint, 0, 0, 0, Vector4.UnitX);

    /// <summary>Lies between two joints; 0 follows the first, 1 the second.</summary>
    public static JointWeights Between(int first, int second, float blend) =>
        new((byte)first, (byte)second, 0, 0, new Vector4(1 - blend, blend, 0, 0));
}
