/*
 * Skins a shark's mesh on the processor. Bend has SharkBearing turn the stance into joint angles,
 * chains them along the rig's bones into one matrix per joint, then blends up to four of these for
 * each vertex. The mesh is only read, so PortraitStudio may overwrite the returned arrays.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A model bent into a stance without a scene: for pictures made beside the game.</summary>
internal static class PosedShark
{
    /// <summary>Moves copies of the model's places and normals as its joints would.</summary>
    public static (Vector3[] Places, Vector3[] Normals) Bend(SharkClay clay, in SharkStance stance)
    {
        Span<Vector3> angles = stackalloc Vector3[SkinnedMeshRenderer.MaxJoints];
        SharkBearing.Solve(clay.Recipe, stance, angles);
        // A joint without a bone keeps an all-zero matrix, which would pull vertices weighted to
        // it towards the origin.
        Matrix4x4[] joints = new Matrix4x4[angles.Length];
        Dictionary<string, Matrix4x4> known = [];
        foreach (SharkBone bone in clay.Rig.Bones)
        {
            // Parents must come before their children in Bones: an unknown parent path silently
            // counts as the identity.
            Matrix4x4 above = known.GetValueOrDefault(bone.Path[..bone.Path.LastIndexOf('/')], Matrix4x4.Identity);
            Matrix4x4 own = above;
            if (bone.Joint is { } joint)
            {
                // The leftmost matrix acts first: the joint moves to the origin, turns, moves
                // back, then follows its parent.
                own = Matrix4x4.CreateTranslation(-bone.Place) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(angles[(int)joint]))
                    * Matrix4x4.CreateTranslation(bone.Place) * above;
                joints[(int)joint] = own;
            }

            known[bone.Path] = own;
        }

        MeshData mesh = clay.Mesh;
        Vector3[] places = new Vector3[mesh.Positions.Count];
        Vector3[] normals = new Vector3[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            JointWeights vertex = mesh.Joints[i];
            Matrix4x4 matrix = (joints[vertex.Joint0] * vertex.Weights.X) + (joints[vertex.Joint1] * vertex.Weights.Y);
            if (vertex.Weights.Z > 0)
            {
                matrix += (joints[vertex.Joint2] * vertex.Weights.Z) + (joints[vertex.Joint3] * vertex.Weights.W);
            }

            places[i] = Vector3.Transform(mesh.Positions[i], matrix);
            // Blended matrices can change a normal's length; PortraitStudio normalizes after
            // turning the view.
            normals[i] = Vector3.TransformNormal(mesh.Normals[i], matrix);
        }

        return (places, normals);
    }
}
