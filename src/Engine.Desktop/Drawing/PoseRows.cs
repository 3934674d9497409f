using System.Numerics;

namespace Vantor.Desktop;

/// <summary>Brings the pose of a skin into the form that "skin.vert" reads: three rows for each joint.</summary>
internal static class PoseRows
{
    public static int Read(SkinnedMeshRenderer renderer, Span<Vector4> into)
    {
        Span<Matrix4x4> pose = stackalloc Matrix4x4[SkinnedMeshRenderer.MaxJoints];
        renderer.ReadPose(pose);
        int count = renderer.Joints.Count;
        for (int i = 0; i < count; i++)
        {
            ref readonly Matrix4x4 joint = ref pose[i];
            into[i * 3] = new Vector4(joint.M11, joint.M21, joint.M31, joint.M41);
            into[(i * 3) + 1] = new Vector4(joint.M12, joint.M22, joint.M32, joint.M42);
            into[(i * 3) + 2] = new Vector4(joint.M13, joint.M23, joint.M33, joint.M43);
        }

        return count * 3;
    }
}
