using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A strong curved spine that stands on the body, as before the back fins of ancient sharks.</summary>
public sealed class FinSpine : SharkExtra
{
    public float At { get; set; } = 0.32f;

    /// <summary>Around the body: 0 on the back, 180 below.</summary>
    public float Around { get; set; }

    public float Length { get; set; } = 0.14f;

    public float Radius { get; set; } = 0.011f;

    /// <summary>How far the tip lies behind the root; below 0 it bends forward over the head.</summary>
    public float Sweep { get; set; } = 0.6f;

    /// <summary>Curls the tip on.</summary>
    public float Curl { get; set; }

    public string Color { get; set; } = "f2e6cc";

    public float Glow { get; set; }

    internal override void Build(SharkClay clay)
    {
        float angle = float.DegreesToRadians(Around) + 0.001f;
        bool isMiddle = Around is < 1 or > 179;
        JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(At), SharkJoint.Snout, BodyShell.SnoutShare(clay.Recipe.Mouth, At));
        Finish finish = new(0.7f, 1, Color32.FromHex(Color), Glow);
        float length = Length * clay.Recipe.Growth;
        float radius = Radius * (clay.Recipe.Growth + 1) / 2;
        Span<Vector3> places = stackalloc Vector3[clay.Detail.IsFine ? 10 : 4];
        foreach (int side in SharkClay.Sides)
        {
            if (isMiddle && side < 0)
            {
                continue;
            }

            Vector3 mirror = new(isMiddle ? 0 : side, 1, 1);
            Vector3 normal = Shaping.Unit(clay.Surface.NormalAt(At, angle) * mirror);
            Vector3 root = (clay.Surface.At(At, angle) * mirror) - (normal * 0.015f);
            for (int i = 0; i < places.Length; i++)
            {
                float way = i / (places.Length - 1f);
                Vector3 back = new(0, 0, -Sweep * MathF.Pow(way, 1.5f));
                places[i] = root + (((normal * (way - (Curl * way * way * way))) + back) * (length + 0.015f));
            }

            clay.Rod(places, way => radius * (1 - (way * 0.94f)), clay.Detail.IsFine ? 8 : 4, SkinLayout.White, _ => joints, finish, 0.7f);
        }
    }
}
