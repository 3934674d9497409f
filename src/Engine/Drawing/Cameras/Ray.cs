/*
 * Yields points along a line; distances are true lengths because Direction has length one.
 */
using System.Numerics;

namespace Vantor;

/// <param name="Direction">Of length one.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + (Direction * distance);
}
