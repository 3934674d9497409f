using System.Numerics;

namespace Vantor;

/// <summary>Shows a mesh whose vertices follow joints: other scene objects that scripts and animations move.</summary>
public sealed class SkinnedMeshRenderer : Renderer, IAfterCopy
{
    /// <summary>The graphics card holds the pose of so many joints.</summary>
    public const int MaxJoints = 32;

    private readonly List<Transform> joints = [];
    private Matrix4x4[] bindPoses = [];
    private Bounds[] jointBounds = [];
    private (Mesh? Mesh, int Version) jointBoundsAre;

    public Mesh? Mesh { get; set; }

    public IReadOnlyList<Transform> Joints => joints;

    public override Bounds WorldBounds
    {
        get
        {
            RefreshJointBounds();
            Bounds all = Bounds.Empty;
            for (int i = 0; i < jointBounds.Length; i++)
            {
                if (!jointBounds[i].IsEmpty)
                {
                    all = all.Union(jointBounds[i].Transformed(bindPoses[i] * joints[i].LocalToWorld));
                }
            }

            return all;
        }
    }

    /// <summary>
    /// Ties the mesh to joints. They must stand now as they stood when the mesh was modelled around this renderer's object.
    /// </summary>
    public void Bind(IEnumerable<Transform> restingJoints)
    {
        Transform[] given = [.. restingJoints];
        Matrix4x4 meshToWorld = Transform.LocalToWorld;
        Bind(given, [.. given.Select(joint => Matrix4x4.Invert(joint.LocalToWorld, out Matrix4x4 toJoint)
            ? meshToWorld * toJoint
            : throw new InvalidOperationException($"The joint {joint.SceneObject} has no size: nothing can be tied to it."))]);
    }

    /// <summary>Ties the mesh to joints by matrices that lead from the mesh into each resting joint.</summary>
    public void Bind(IReadOnlyList<Transform> newJoints, Matrix4x4[] meshToJoints)
    {
        if (newJoints.Count > MaxJoints || newJoints.Count != meshToJoints.Length)
        {
            throw new ArgumentException($"{newJoints.Count} joints and {meshToJoints.Length} matrices: up to {MaxJoints} of both fit.");
        }

        joints.Clear();
        joints.AddRange(newJoints);
        bindPoses = meshToJoints;
        jointBoundsAre = default;
    }

    void IAfterCopy.AfterCopy(object original, CopyTwins twins)
    {
        var from = (SkinnedMeshRenderer)original;
        Bind([.. from.joints.Select(twins.Of)], from.bindPoses);
    }

    /// <summary>Writes for every joint the matrix that leads from the resting mesh into the world.</summary>
    public void ReadPose(Span<Matrix4x4> into)
    {
        for (int i = 0; i < joints.Count; i++)
        {
            into[i] = bindPoses[i] * joints[i].LocalToWorld;
        }
    }

    /// <summary>Shows another renderer's mesh where and as it stands now, and keeps it so. No vertex is copied.</summary>
    public void Freeze(SkinnedMeshRenderer other)
    {
        Matrix4x4[] pose = new Matrix4x4[other.joints.Count];
        other.ReadPose(pose);
        Matrix4x4.Invert(Transform.LocalToWorld, out Matrix4x4 toObject);
        Mesh = other.Mesh;
        Bind([.. pose.Select(_ => Transform)], [.. pose.Select(joint => joint * toObject)]);
        (jointBounds, jointBoundsAre) = (other.jointBounds, other.jointBoundsAre);
    }

    /// <summary>The mesh as it stands now, in the space of this renderer's object and without joints.</summary>
    public MeshData BakePose()
    {
        MeshData source = Mesh?.Data ?? new MeshData();
        Span<Matrix4x4> pose = stackalloc Matrix4x4[MaxJoints];
        ReadPose(pose);
        Matrix4x4.Invert(Transform.LocalToWorld, out Matrix4x4 toObject);
        MeshData baked = new();
        baked.Append(source, Matrix4x4.Identity);
        baked.Joints.Clear();
        for (int i = 0; i < source.Joints.Count; i++)
        {
            Matrix4x4 matrix = Blend(pose, source.Joints[i]) * toObject;
            baked.Positions[i] = Vector3.Transform(source.Positions[i], matrix);
            if (source.Normals.Count > 0)
            {
                baked.Normals[i] = Vector3.Normalize(Vector3.TransformNormal(source.Normals[i], matrix));
            }
        }

        return baked;
    }

    private protected override void DropContents()
    {
        base.DropContents();
        (Mesh, jointBounds, jointBoundsAre) = (null, [], default);
    }

    private static Matrix4x4 Blend(ReadOnlySpan<Matrix4x4> pose, in JointWeights vertex) =>
        (pose[vertex.Joint0] * vertex.Weights.X) + (pose[vertex.Joint1] * vertex.Weights.Y)
        + (pose[vertex.Joint2] * vertex.Weights.Z) + (pose[vertex.Joint3] * vertex.Weights.W);

    private void RefreshJointBounds()
    {
        if (jointBoundsAre == (Mesh, Mesh?.Version ?? 0) && jointBounds.Length == joints.Count)
        {
            return;
        }

        jointBoundsAre = (Mesh, Mesh?.Version ?? 0);
        jointBounds = new Bounds[joints.Count];
        Array.Fill(jointBounds, Bounds.Empty);
        if (Mesh is null)
        {
            return;
        }

        for (int i = 0; i < Mesh.Data.Joints.Count; i++)
        {
            Vector3 position = Mesh.Data.Positions[i];
            JointWeights vertex = Mesh.Data.Joints[i];
            Include(vertex.Joint0, vertex.Weights.X);
            Include(vertex.Joint1, vertex.Weights.Y);
            Include(vertex.Joint2, vertex.Weights.Z);
            Include(vertex.Joint3, vertex.Weights.W);

            void Include(int joint, float weight)
            {
                if (weight > 0)
                {
                    jointBounds[joint] = jointBounds[joint].Including(position);
                }
            }
        }
    }
}
