/*
 * Answers whether two shapes touch, whether a point lies inside and where a ray enters. A Radius
 * above 0 makes the shape a ball and leaves Half and Rotation unused; otherwise it is a box.
 * Touches rejects distant pairs by their enclosing balls, then picks a test by the kinds of the
 * two shapes. Box tests work in the box's own turned space, reached through ToLocal, where lengths
 * are still those of the world.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A turned box, or a ball when it has a radius, in the world.</summary>
internal readonly record struct ContactShape(Vector3 Center, Vector3 Half, Quaternion Rotation, float Radius)
{
    private float Reach => Radius > 0 ? Radius : Half.Length();

    /// <summary>
    /// Abs keeps the half sides from turning negative under a mirrored scale, which Contains and
    /// Nearest rely on: size (2, 4, 6) in scale (1, -1, 2) gives (1, 2, 6).
    /// </summary>
    public static ContactShape Box(Transform transform, Vector3 center, Vector3 size) =>
        new(transform.PointToWorld(center), Vector3.Abs(size * transform.WorldScale) / 2, transform.Rotation, 0);

    public static ContactShape Sphere(Transform transform, Vector3 center, float radius)
    {
        Vector3 scale = Vector3.Abs(transform.WorldScale);
        return new(transform.PointToWorld(center), Vector3.Zero, Quaternion.Identity, radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
    }

    public bool Contains(Vector3 point)
    {
        if (Radius > 0)
        {
            return Vector3.DistanceSquared(point, Center) <= Radius * Radius;
        }

        Vector3 inside = Vector3.Abs(ToLocal(point)) - Half;
        return inside is { X: <= 0, Y: <= 0, Z: <= 0 };
    }

    public float? Meet(in Ray ray) => Radius > 0 ? MeetBall(ray) : MeetBox(ray);

    public bool Touches(in ContactShape other)
    {
        float reach = Reach + other.Reach;
        if (Vector3.DistanceSquared(Center, other.Center) > reach * reach)
        {
            return false;
        }

        // For two balls the distance test above was already exact. A ball meets a box when the
        // box's point nearest to its centre lies within its radius.
        if (Radius > 0)
        {
            return other.Radius > 0 || other.Contains(other.Nearest(Center), this);
        }

        // Two boxes touch unless some axis separates them: three face axes of each and the nine
        // cross products of their edges are tried.
        return other.Radius > 0 ? Contains(Nearest(other.Center), other) : !IsApart(this, other) && !IsApart(other, this) && !IsApartAcross(other);
    }

    private static bool IsApart(in ContactShape a, in ContactShape b)
    {
        for (int i = 0; i < 3; i++)
        {
            if (IsApartAlong(a, b, a.Axis(i)))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// The axis need not have length one, since both sides of the comparison grow with it.
    /// </summary>
    private static bool IsApartAlong(in ContactShape a, in ContactShape b, Vector3 axis) =>
        MathF.Abs(Vector3.Dot(b.Center - a.Center, axis)) > a.HalfAlong(axis) + b.HalfAlong(axis);

    private bool IsApartAcross(in ContactShape other)
    {
        for (int i = 0; i < 9; i++)
        {
            Vector3 axis = Vector3.Cross(Axis(i / 3), other.Axis(i % 3));
            // Nearly parallel edges give a cross product close to zero, whose direction is mostly
            // rounding error, so it is passed over.
            if (axis.LengthSquared() > 1e-8f && IsApartAlong(this, other, axis))
            {
                return true;
            }
        }

        return false;
    }

    private bool Contains(Vector3 nearest, in ContactShape ball) =>
        Vector3.DistanceSquared(nearest, ball.Center) <= ball.Radius * ball.Radius;

    /// <summary>
    /// A point inside the box is its own nearest point, so a ball centred in there touches.
    /// </summary>
    private Vector3 Nearest(Vector3 point) =>
        Center + Vector3.Transform(Vector3.Clamp(ToLocal(point), -Half, Half), Rotation);

    private Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Center, Quaternion.Conjugate(Rotation));

    private Vector3 Axis(int index) =>
        Vector3.Transform(index == 0 ? Vector3.UnitX : index == 1 ? Vector3.UnitY : Vector3.UnitZ, Rotation);

    private float HalfAlong(Vector3 axis) =>
        (MathF.Abs(Vector3.Dot(Axis(0), axis)) * Half.X)
        + (MathF.Abs(Vector3.Dot(Axis(1), axis)) * Half.Y)
        + (MathF.Abs(Vector3.Dot(Axis(2), axis)) * Half.Z);

    private float? MeetBall(in Ray ray)
    {
        // Solves for the smaller root, given a direction of length one. From (0, 0, -5) along z
        // towards a ball of radius 1 at zero, along is -5, outside 24 and root 1, so the distance
        // is 4.
        Vector3 from = ray.Origin - Center;
        float along = Vector3.Dot(from, ray.Direction);
        float outside = from.LengthSquared() - (Radius * Radius);
        float root = (along * along) - outside;
        return outside <= 0 || along > 0 || root < 0 ? null : -along - MathF.Sqrt(root);
    }

    private float? MeetBox(in Ray ray)
    {
        Vector3 origin = ToLocal(ray.Origin);
        Vector3 direction = Vector3.Transform(ray.Direction, Quaternion.Conjugate(Rotation));
        float enter = float.NegativeInfinity;
        float leave = float.PositiveInfinity;
        for (int i = 0; i < 3; i++)
        {
            // A ray parallel to this pair of faces would divide by almost zero: it either misses
            // outright or is not limited by them.
            if (MathF.Abs(direction[i]) < 1e-9f)
            {
                if (MathF.Abs(origin[i]) > Half[i])
                {
                    return null;
                }

                continue;
            }

            float a = (-Half[i] - origin[i]) / direction[i];
            float b = (Half[i] - origin[i]) / direction[i];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }

        // The ray is inside only while it is between all three pairs of faces. A negative entry
        // means that the box surrounds the origin or lies behind it.
        return enter > leave || enter < 0 ? null : enter;
    }
}
