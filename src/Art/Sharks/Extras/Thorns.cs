/*
 * Scatters spikes over the body in rows that run lengthwise. Build works out station, angle and
 * size for each spike, varied by Wildness, and Grow places it on the surface and ties it to the
 * joints there. Coarser detail plants fewer but larger spikes.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Spikes that grow out of the skin: thorns, crystals, plates of lava.</summary>
public class Thorns : SharkExtra
{
    public float From { get; set; } = 0.15f;

    public float To { get; set; } = 0.9f;

    /// <summary>Along the body.</summary>
    public int Count { get; set; } = 12;

    /// <summary>Rows on each side; the first one runs along the middle of the back.</summary>
    public int Rows { get; set; } = 1;

    /// <summary>Degrees from row to row.</summary>
    public float RowStep { get; set; } = 24;

    public float Length { get; set; } = 0.05f;

    public float Radius { get; set; } = 0.014f;

    /// <summary>How far they lean towards the tail.</summary>
    public float Lean { get; set; } = 0.6f;

    public string Color { get; set; } = "f2e6cc";

    /// <summary>0 none, 1 shines by itself.</summary>
    public float Glow { get; set; }

    public float Gloss { get; set; } = 0.6f;

    /// <summary>How irregular size and place are.</summary>
    public float Wildness { get; set; } = 0.4f;

    internal override void Build(SharkClay clay)
    {
        int step = clay.Detail.IsFine ? 1 : clay.Detail.Tooth > 0 ? 2 : 4;
        Finish finish = new(Gloss, 1, Color32.FromHex(Color), Glow);
        for (int row = 0; row < Rows; row++)
        {
            // Thinned rows start at different spikes: with a step of 2, row 0 takes 0, 2, 4 and
            // row 1 takes 1, 3, 5.
            for (int i = row % step; i < Count; i += step)
            {
                float chance = SteadyChance.At(i, row, 77);
                // Odd rows shift by half a gap, so neighbouring rows interlock. Together with
                // Wildness this can carry the last spike slightly past To.
                float station = float.Lerp(From, To, (i + 0.5f + ((chance - 0.5f) * Wildness) + (row % 2 * 0.5f)) / Count);
                float angle = float.DegreesToRadians((row * RowStep) + ((SteadyChance.At(i, row, 78) - 0.5f) * Wildness * RowStep)) + 0.001f;
                float size = (1 - (Wildness * 0.7f * SteadyChance.At(i, row, 79))) * clay.Recipe.Growth * (step > 1 ? 1.25f : 1);
                // Spikes shrink towards both ends: about 0.47 of full size at From, full near the
                // middle, 0.31 at To.
                float fade = MathF.Sqrt(MathF.Sin(MathF.PI * Math.Clamp(((station - From) / (To - From) * 0.9f) + 0.07f, 0, 1)));
                foreach (int side in SharkClay.Sides)
                {
                    // Row 0 runs along the middle of the back, where a mirrored copy would land
                    // almost on the first.
                    if (row > 0 || side > 0)
                    {
                        Grow(clay, station, angle, side, size * fade, finish);
                    }
                }
            }
        }
    }

    private void Grow(SharkClay clay, float station, float angle, int side, float size, Finish finish)
    {
        Vector3 mirror = new(side, 1, 1);
        Vector3 normal = clay.Surface.NormalAt(station, angle) * mirror;
        JointWeights joints = SharkRig.With(
            clay.Rig.OnTrunk(station), SharkJoint.Snout, BodyShell.SnoutShare(clay.Recipe.Mouth, station));
        // The root is sunk by 0.006 and the length gains as much, so what shows keeps its intended
        // length. Lean tips the spike tailwards: 0.6 is about 31 degrees where the normal stands
        // square to the body.
        clay.Thorn(
            (clay.Surface.At(station, angle) * mirror) - (normal * 0.006f), normal - new Vector3(0, 0, Lean),
            (Length * size) + 0.006f, Radius * size, SkinLayout.White, joints, finish);
    }
}
