/*
 * Lays out the vertices of skinned meshes for the card and fills them from a MeshData. Pack makes
 * one vertex for each position, puts defaults where a list is empty, and squeezes gloss, joints
 * and weights into bytes. The field order and the Attributes table describe the same memory, so
 * they must change together and with the shader.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>A vertex that follows joints; "skin.vert" reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SkinVertex
{
    /// <summary>
    /// Each float pair shares one entry: Position with Occlusion, then Normal with Glow. The sizes
    /// 16 + 16 + 4 + 8 + 4 + 4 give a stride of 52 bytes.
    /// </summary>
    public static readonly VertexAttribute[] Attributes =
        [new(4), new(4), new(4, AreBytes: true), new(2), new(4, AreBytes: true), new(4, AreBytes: true)];

    public Vector3 Position;
    public float Occlusion;
    public Vector3 Normal;
    public float Glow;

    /// <summary>Alpha holds the gloss.</summary>
    public Color32 Color;
    public Vector2 Uv;
    public Color32 Joints;
    public Color32 Weights;

    public static SkinVertex[] Pack(MeshData mesh)
    {
        SkinVertex[] vertices = new SkinVertex[mesh.Positions.Count];
        for (int i = 0; i < vertices.Length; i++)
        {
            // An empty list means the default; a filled one needs an entry for each position.
            // Joints have no default.
            Color32 color = mesh.Colors.Count > 0 ? mesh.Colors[i] : Color32.White;
            SurfaceFinish finish = mesh.Finishes.Count > 0 ? mesh.Finishes[i] : SurfaceFinish.Plain;
            JointWeights joints = mesh.Joints[i];
            vertices[i] = new SkinVertex
            {
                Position = mesh.Positions[i],
                Occlusion = mesh.Light.Count > 0 ? mesh.Light[i].Occlusion : 1,
                Normal = mesh.Normals.Count > 0 ? mesh.Normals[i] : -Vector3.UnitZ,
                Glow = finish.Glow,
                Color = color with { A = Color32.FromVector(new Vector3(finish.Gloss)).R },
                Uv = mesh.Uvs.Count > 0 ? mesh.Uvs[i] : Vector2.Zero,
                Joints = new Color32(joints.Joint0, joints.Joint1, joints.Joint2, joints.Joint3),
                Weights = Whole(Color32.FromVector(joints.Weights)),
            };
        }

        return vertices;
    }

    /// <summary>Rounding must not change the sum, or the skin would shrink.</summary>
    private static Color32 Whole(Color32 weights) =>
        weights with { R = (byte)Math.Clamp(255 - weights.G - weights.B - weights.A, 0, 255) };
}
