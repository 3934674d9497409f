/*
 * Grows two curved, toothed rods from the middle of the lip, one per jaw. Each pass of the outer
 * loop samples the curve At, draws the rod through those points and plants teeth on the same
 * curve. The sign of up picks the jaw and mirrors the shape.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Two curved blades of teeth that grow out of the mouth, one from each jaw.</summary>
public sealed class ScissorTeeth : SharkExtra
{
    public float Length { get; set; } = 0.15f;

    public int Teeth { get; set; } = 9;

    internal override void Build(SharkClay clay)
    {
        MouthForm mouth = clay.Recipe.Mouth;
        float station = mouth.From + ((mouth.To - mouth.From) * 0.12f);
        Vector3 lip = clay.Surface.At(station, clay.Surface.LipAngle(station)) with { X = 0 };
        float length = Length * clay.Recipe.Growth;
        int steps = clay.Detail.IsFine ? 12 : 4;
        Span<Vector3> places = stackalloc Vector3[steps + 1];
        foreach (int up in SharkClay.Sides)
        {
            // The upper blade follows the snout and the lower one the jaw, so they part when the
            // mouth opens.
            JointWeights joints = JointWeights.Single((int)(up > 0 ? SharkJoint.Snout : SharkJoint.Jaw));
            for (int i = 0; i <= steps; i++)
            {
                places[i] = At(i / (float)steps);
            }

            clay.Rod(places, way => length * (0.13f - (0.07f * way)), clay.Detail.IsFine ? 8 : 4, SkinLayout.Flesh(0.04f), _ => joints, Finish.Wet, 0.8f);
            int teeth = clay.Detail.IsFine ? Teeth : Teeth / 2;
            for (int i = 0; i < teeth; i++)
            {
                float way = (i + 0.6f) / teeth;
                float size = length * float.Lerp(0.2f, 0.3f, way);
                // The negated sign points each tooth at the opposite blade.
                clay.Thorn(At(way), new Vector3(0, -up, 0.45f), size, size * 0.36f, SkinLayout.Tooth(0.9f), joints, Finish.Wet, 6);
            }

            // The height grows with the square of the way: 0.12 lengths at the root, 0.215
            // halfway, 0.62 at the tip.
            Vector3 At(float way) => lip + new Vector3(
                0, up * length * ((0.12f * (1 - way)) + (0.62f * way * way)), length * ((way * 1.05f) - 0.22f));
        }
    }
}
