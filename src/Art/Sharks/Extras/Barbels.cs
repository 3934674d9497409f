using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Soft feelers that hang from the snout.</summary>
public sealed class Barbels : SharkExtra
{
    /// <summary>Where they grow; below 0 on a saw.</summary>
    public float At { get; set; } = 0.025f;

    public float Length { get; set; } = 0.06f;

    internal override void Build(SharkClay clay)
    {
        if (clay.Detail.Tooth == 0)
        {
            return;
        }

        float length = Length * clay.Recipe.Growth;
        Vector3 root = At >= 0
            ? clay.Surface.At(At, 2.25f) * 0.97f + new Vector3(0, 0, clay.Surface.At(At, 2.25f).Z * 0.03f)
            : new Vector3(0.02f, clay.Surface.Middle(0.02f) - 0.002f, BodySurface.Origin - At);
        JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(0), SharkJoint.Snout, 1);
        Span<Vector3> places = stackalloc Vector3[clay.Detail.IsFine ? 8 : 4];
        foreach (int side in SharkClay.Sides)
        {
            for (int i = 0; i < places.Length; i++)
            {
                float way = i / (places.Length - 1f);
                places[i] = (root * new Vector3(side, 1, 1))
                    + (new Vector3(side * 0.4f * way * (1.3f - way), -way, (0.3f * way) - (0.5f * way * way)) * length);
            }

            clay.Rod(places, static way => 0.0045f * (1 - (way * 0.75f)), 5, SkinLayout.Body(0.06f, 1.1f), _ => joints, Finish.Skin);
        }
    }
}
