using System.Numerics;

namespace Vantor;

/// <summary>The front sides of a mesh's triangles. Contacts see the box around them.</summary>
public sealed class MeshCollider : Collider
{
    public Mesh? Mesh { get; set; }

    internal override ContactShape Shape
    {
        get
        {
            Bounds bounds = Mesh?.Bounds ?? new Bounds(Vector3.Zero, Vector3.Zero);
            return ContactShape.Box(Transform, bounds.Center, bounds.Size);
        }
    }

    public override float? Meet(in Ray ray)
    {
        if (Mesh is null || !Matrix4x4.Invert(Transform.LocalToWorld, out Matrix4x4 toMesh) || !MayMeet(ray))
        {
            return null;
        }

        // The direction keeps its length in the mesh's own scale, so distances come out in the world's.
        Vector3 origin = Vector3.Transform(ray.Origin, toMesh);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, toMesh);
        List<int> indices = Mesh.Data.Indices;
        List<Vector3> positions = Mesh.Data.Positions;
        float nearest = float.PositiveInfinity;
        for (int i = 0; i + 2 < indices.Count; i += 3)
        {
            float distance = MeetTriangle(
                origin, direction, positions[indices[i]], positions[indices[i + 1]], positions[indices[i + 2]]);
            nearest = MathF.Min(nearest, distance);
        }

        return float.IsPositiveInfinity(nearest) ? null : nearest;
    }

    private static float MeetTriangle(Vector3 origin, Vector3 direction, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a;
        Vector3 ac = c - a;
        Vector3 across = Vector3.Cross(direction, ac);
        float facing = Vector3.Dot(ab, across);

        // Clockwise triangles face the viewer: others are seen from behind or from the side.
        if (facing <= 1e-12f)
        {
            return float.PositiveInfinity;
        }

        Vector3 from = origin - a;
        float u = Vector3.Dot(from, across) / facing;
        Vector3 normal = Vector3.Cross(from, ab);
        float v = Vector3.Dot(direction, normal) / facing;
        float distance = Vector3.Dot(ac, normal) / facing;
        return u >= 0 && v >= 0 && u + v <= 1 && distance >= 0 ? distance : float.PositiveInfinity;
    }

    private bool MayMeet(in Ray ray)
    {
        ContactShape box = Shape;
        return box.Contains(ray.Origin) || box.Meet(ray) is not null;
    }
}
