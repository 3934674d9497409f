using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>A vertex of everything that stands in the world without joints; "world.vert" and "shoal.vert" read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct WorldVertex
{
    public static readonly VertexAttribute[] Attributes = [new(4), new(4), new(4, AreBytes: true), new(4), new(4)];

    public Vector3 Position;
    public float Sway;
    public Vector3 Normal;
    public float Occlusion;

    /// <summary>Alpha holds the gloss.</summary>
    public Color32 Color;

    /// <summary>Lamp light; for shoals the middle of the fish's round.</summary>
    public Vector3 Lamps;

    /// <summary>How much a plain surface glows, or the negative number of another kind of surface; for shoals the round's radius.</summary>
    public float Glow;

    /// <summary>Place in the material's picture; for shoals phase and speed.</summary>
    public Vector2 Uv;
    public float Sun;
    public float Alpha;

    public static WorldVertex[] Pack(MeshData mesh)
    {
        WorldVertex[] vertices = new WorldVertex[mesh.Positions.Count];
        for (int i = 0; i < vertices.Length; i++)
        {
            Color32 color = mesh.Colors.Count > 0 ? mesh.Colors[i] : Color32.White;
            SurfaceFinish finish = mesh.Finishes.Count > 0 ? mesh.Finishes[i] : SurfaceFinish.Plain;
            BakedLight light = mesh.Light.Count > 0 ? mesh.Light[i] : BakedLight.Open;
            ref WorldVertex vertex = ref vertices[i];
            vertex = new WorldVertex
            {
                Position = mesh.Positions[i],
                Sway = finish.Sway,
                Normal = mesh.Normals.Count > 0 ? mesh.Normals[i] : -Vector3.UnitZ,
                Occlusion = light.Occlusion,
                Color = color with { A = Color32.FromVector(new Vector3(finish.Gloss)).R },
                Lamps = light.Lamps,
                Glow = finish.Kind == SurfaceKind.Plain ? finish.Glow : -(int)finish.Kind,
                Uv = mesh.Uvs.Count > 0 ? mesh.Uvs[i] : Vector2.Zero,
                Sun = light.Sun,
                Alpha = color.A / 255f,
            };
            if (mesh.Rounds.Count > 0)
            {
                SwimRound round = mesh.Rounds[i];
                vertex.Lamps = round.Center;
                vertex.Glow = round.Radius;
                vertex.Uv = new Vector2(round.Phase, round.Speed);
            }
        }

        return vertices;
    }
}
