/*
 * Sets a bowed row of thorns along each gill slit, on both sides, using the same gill numbers that
 * shape the slits in the body's surface.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Red frills that stand out of the gill slits.</summary>
public sealed class GillFrills : SharkExtra
{
    public string Color { get; set; } = "ff4a5c";

    public float Length { get; set; } = 0.02f;

    internal override void Build(SharkClay clay)
    {
        GillForm gills = clay.Recipe.Gills;
        int steps = clay.Detail.IsFine ? 9 : 3;
        Finish finish = new(0.5f, 1, Color32.FromHex(Color));
        // The detail does not change in the loop: with no teeth in it, no frill is built at all.
        for (int gill = 0; gill < gills.Count && clay.Detail.Tooth > 0; gill++)
        {
            foreach (int side in SharkClay.Sides)
            {
                Vector3 mirror = new(side, 1, 1);
                for (int i = 0; i < steps; i++)
                {
                    float around = ((i + 0.5f) / steps) - 0.5f;
                    // The row stands in the middle of its gill's step, and its ends bend towards
                    // the tail: with 9 thorns around runs from -0.44 to 0.44, which adds about
                    // 0.01 there.
                    float station = gills.First + ((gill + 0.5f) * gills.Step) + (0.052f * around * around);
                    float angle = 1.56f + (around * gills.Height * MathF.PI);
                    Vector3 normal = clay.Surface.NormalAt(station, angle) * mirror;
                    // Each root sits 0.004 under the skin, and every second thorn is 1.3 times as
                    // long.
                    clay.Thorn(
                        (clay.Surface.At(station, angle) * mirror) - (normal * 0.004f), normal - new Vector3(0, 0, 1.1f),
                        Length * clay.Recipe.Growth * (1 + (0.3f * (i % 2))), 0.0065f, SkinLayout.White, clay.Rig.OnTrunk(station), finish, 4);
                }
            }
        }
    }
}
