/*
 * Hangs forked lobes of skin along both sides of the mouth. Build finds a root on the surface for
 * each, mirrors it to the current side and calls Lobe three times: once for the stem, twice for
 * its branches. All three share the same joints, so a fork moves as one.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Lobes of skin around the mouth that look like weed.</summary>
public sealed class SkinFringe : SharkExtra
{
    public int Count { get; set; } = 12;

    public float Length { get; set; } = 0.045f;

    internal override void Build(SharkClay clay)
    {
        int count = clay.Detail.IsFine ? Count : Count / 2;
        if (clay.Detail.Tooth == 0)
        {
            return;
        }

        foreach (int side in SharkClay.Sides)
        {
            Vector3 mirror = new(side, 1, 1);
            for (int i = 0; i < count; i++)
            {
                // The end is not reached: with 12 lobes the last sits at about 0.175.
                float station = float.Lerp(0.008f, 0.19f, i / (float)count);
                Vector3 normal = clay.Surface.NormalAt(station, 1.6f) * mirror;
                // Sunk slightly along the normal so that no gap shows at the root.
                Vector3 root = (clay.Surface.At(station, 1.72f) * mirror) - (normal * 0.006f);
                Vector3 outward = Shaping.Unit(normal + new Vector3(0, -0.5f, 0.2f));
                float length = Length * clay.Recipe.Growth * (0.7f + (0.6f * SteadyChance.At(i, side, 5)));
                JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(station), SharkJoint.Snout, BodyShell.SnoutShare(clay.Recipe.Mouth, station));
                Lobe(clay, root, outward, length, joints, 0.75f + (0.1f * i));
                // Both branches leave the stem at 45% of its length, one bent forward, the other
                // back.
                Lobe(clay, root + (outward * length * 0.45f), Shaping.Unit(outward + new Vector3(0, -0.7f, 0.7f)), length * 0.5f, joints, 0.9f);
                Lobe(clay, root + (outward * length * 0.45f), Shaping.Unit(outward + new Vector3(0, -0.7f, -0.7f)), length * 0.5f, joints, 0.9f);
            }
        }
    }

    private static void Lobe(SharkClay clay, Vector3 root, Vector3 outward, float length, JointWeights joints, float paint)
    {
        Span<Vector3> places = [root, root + (outward * length * 0.5f), root + (outward * length)];
        // Thickness falls slowly, then fast: 0.0066 at the root, 0.0051 halfway, 0.0006 at the
        // tip.
        clay.Rod(places, static way => 0.006f * (1.1f - (way * way)), 4, SkinLayout.Body(0.12f + (0.02f * paint), paint), _ => joints, Finish.Skin, 0.5f);
    }
}
