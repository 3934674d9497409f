using System.Numerics;

namespace Vantor;

/// <summary>
/// Matrices that lay what a camera sees onto the picture: left, right, bottom and top become -1 and 1, the near plane -1,
/// the far plane 1. Vectors stand on the left of a product.
/// </summary>
public static class Projections
{
    /// <param name="fieldOfView">Degrees from the lower to the upper edge.</param>
    /// <param name="aspect">Width by height.</param>
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        float height = 1 / MathF.Tan(float.DegreesToRadians(fieldOfView) / 2);
        return new Matrix4x4(
            height / aspect, 0, 0, 0,
            0, height, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    public static Matrix4x4 Orthographic(float left, float right, float bottom, float top, float near, float far) => new(
        2 / (right - left), 0, 0, 0,
        0, 2 / (top - bottom), 0, 0,
        0, 0, 2 / (far - near), 0,
        (left + right) / (left - right), (bottom + top) / (bottom - top), (near + far) / (near - far), 1);
}
