/*
 * Strews dented balls over the back and flanks, alternating right and left. Each lump is its own
 * small sheet of rings, placed on the surface and turned to its normal. Chance is drawn by the
 * lump's number, with a different second number for place, angle, size and shade.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Round growths on the skin: boulders, barnacles, blisters.</summary>
public sealed class Lumps : SharkExtra
{
    public float From { get; set; } = 0.12f;

    public float To { get; set; } = 0.85f;

    public int Count { get; set; } = 26;

    public float Radius { get; set; } = 0.03f;

    /// <summary>How low around the body they grow, in degrees.</summary>
    public float Reach { get; set; } = 85;

    public string Color { get; set; } = "8a8378";

    public float Glow { get; set; }

    public float Gloss { get; set; } = 0.2f;

    /// <summary>0 are balls, 1 has sharp facets.</summary>
    public float Roughness { get; set; } = 0.5f;

    internal override void Build(SharkClay clay)
    {
        // Coarser detail builds fewer lumps: 26 become 8, or 4 without teeth.
        int count = clay.Detail.IsFine ? Count : clay.Detail.Tooth > 0 ? Count / 3 : Count / 6;
        (int rings, int sides) = clay.Detail.IsFine ? (4, 8) : (2, 5);
        Color32 color = Color32.FromHex(Color);
        for (int i = 0; i < count; i++)
        {
            // Each lump has its own slot between From and To. Dividing by the reduced count keeps
            // even a few lumps spread over the whole stretch.
            float station = float.Lerp(From, To, (i + SteadyChance.At(i, 1, 3)) / count);
            float angle = float.DegreesToRadians(Reach) * SteadyChance.At(i, 2, 3);
            Vector3 mirror = new(i % 2 == 0 ? 1 : -1, 1, 1);
            Vector3 normal = Shaping.Unit(clay.Surface.NormalAt(station, angle) * mirror);
            Vector3 middle = clay.Surface.At(station, angle) * mirror;
            // Where the normal points straight along z the cross product is zero, and Unit gives
            // the y axis, which is still square to it.
            Vector3 across = Shaping.Unit(Vector3.Cross(normal, Vector3.UnitZ));
            Vector3 other = Vector3.Cross(normal, across);
            float radius = Radius * clay.Recipe.Growth * (0.5f + (0.8f * SteadyChance.At(i, 3, 3)));
            // Weights are taken once at the middle, so a lump does not bend with the skin.
            JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(station), SharkJoint.Snout, BodyShell.SnoutShare(clay.Recipe.Mouth, station));
            Finish finish = new(Gloss, 1, Color32.FromVector(color.ToVector3() * (0.75f + (0.35f * SteadyChance.At(i, 4, 3)))), Glow);
            int first = clay.Mesh.Positions.Count;
            // The rings go to 1.9 radians, past the ball's widest line at 1.57, so the open rim
            // turns down towards the skin.
            for (int ring = 0; ring <= rings; ring++)
            {
                (float away, float up) = MathF.SinCos(ring * 1.9f / rings);
                for (int side = 0; side <= sides; side++)
                {
                    (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                    Vector3 outward = (normal * up) + (((across * cos) + (other * sin)) * away);
                    // Ring 0 is a single point, and the last side repeats the first; both must
                    // draw the same chance or the lump would tear open. At Roughness 0.5 a draw of
                    // 1 pulls a point in to 0.8 of the radius.
                    float rough = 1 - (Roughness * 0.4f * SteadyChance.At(ring == 0 ? 0 : side % sides, ring, i));
                    clay.Add(middle + (outward * (radius * rough)), outward, SkinLayout.White, joints, finish);
                }
            }

            clay.Sheet(first, rings, sides);
        }
    }
}
