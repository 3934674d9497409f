/*
 * Tests boxes against six planes taken from a combined view and projection matrix. Vectors stand
 * on the left of the product, so each picture coordinate comes from a matrix column, which the
 * transpose turns into a row. A point is inside while x, y and z lie between -w and w, hence the
 * sums and differences with w.
 */
using System.Numerics;

namespace Vantor;

/// <summary>The space that a camera sees, between six planes.</summary>
public readonly struct Frustum
{
    private readonly Vector4 left;
    private readonly Vector4 right;
    private readonly Vector4 bottom;
    private readonly Vector4 top;
    private readonly Vector4 near;
    private readonly Vector4 far;

    /// <param name="worldToPicture">View and projection in one matrix.</param>
    public Frustum(in Matrix4x4 worldToPicture)
    {
        Matrix4x4 columns = Matrix4x4.Transpose(worldToPicture);
        Vector4 x = Row(columns.M11, columns.M12, columns.M13, columns.M14);
        Vector4 y = Row(columns.M21, columns.M22, columns.M23, columns.M24);
        Vector4 z = Row(columns.M31, columns.M32, columns.M33, columns.M34);
        Vector4 w = Row(columns.M41, columns.M42, columns.M43, columns.M44);
        left = w + x;
        right = w - x;
        bottom = w + y;
        top = w - y;
        near = w + z;
        far = w - z;

        static Vector4 Row(float a, float b, float c, float d) => new(a, b, c, d);
    }

    /// <summary>True when any part of the box may be seen.</summary>
    public bool Touches(in Bounds box)
    {
        if (box.IsEmpty)
        {
            return false;
        }

        Vector3 center = box.Center;
        Vector3 half = box.Size * 0.5f;
        return Reaches(left) && Reaches(right) && Reaches(bottom) && Reaches(top) && Reaches(near) && Reaches(far);

        bool Reaches(Vector4 plane)
        {
            Vector3 normal = new(plane.X, plane.Y, plane.Z);
            // Tests the corner farthest along the normal; only the sign matters, so planes stay
            // unnormalized. A box near an edge of the frustum may pass though it is outside.
            return Vector3.Dot(normal, center) + plane.W + Vector3.Dot(Vector3.Abs(normal), half) >= 0;
        }
    }
}
