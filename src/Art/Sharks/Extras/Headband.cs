/*
 * Wraps a closed strip around the body at one station, then adds two waving ends and a knot. The
 * strip's points are laid row by row and joined by Sheet afterwards, so their order and number
 * must match what Sheet is told.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A cloth around the head, knotted behind, with two ends that flutter.</summary>
public sealed class Headband : SharkExtra
{
    public float At { get; set; } = 0.17f;

    public float Width { get; set; } = 0.035f;

    public float Ends { get; set; } = 0.26f;

    public string Color { get; set; } = "e8263c";

    internal override void Build(SharkClay clay)
    {
        const float Above = 1.012f;
        int steps = clay.Detail.IsFine ? 24 : 8;
        Finish finish = new(0.25f, 1, Color32.FromHex(Color));
        // One set of weights serves the whole strip and the knot, so they move as one piece.
        JointWeights joints = clay.Rig.OnTrunk(At);
        int first = clay.Mesh.Positions.Count;
        // Four rows make three strips. The outer rows are pulled 0.004 inwards and the inner ones
        // lifted 0.006, which gives the cloth rounded edges.
        foreach (float edge in (ReadOnlySpan<float>)[-0.5f, -0.4f, 0.4f, 0.5f])
        {
            for (int i = 0; i <= steps; i++)
            {
                // Turn runs from -1 to 1, from the belly over the left side, the back at 0 and the
                // right side to the belly again. First and last point share a place, which closes
                // the ring.
                float turn = (i * 2f / steps) - 1;
                float station = At + (edge * Width);
                float angle = MathF.Abs(turn) * MathF.PI;
                Vector3 mirror = new(turn < 0 ? -1 : 1, 1, 1);
                Vector3 normal = clay.Surface.NormalAt(station, angle) * mirror;
                float lift = MathF.Abs(edge) > 0.45f ? -0.004f : 0.006f;
                clay.Add((clay.Surface.At(station, angle) * mirror * new Vector3(Above, Above, 1)) + (normal * lift), normal, SkinLayout.White, joints, finish);
            }
        }

        clay.Sheet(first, 3, steps);
        // The knot sits on the left, about 32 degrees from the back.
        Vector3 knot = clay.Surface.At(At, 0.55f) * new Vector3(-1, 1, 1);
        Span<Vector3> places = stackalloc Vector3[clay.Detail.IsFine ? 10 : 4];
        for (int end = 0; end < 2; end++)
        {
            for (int i = 0; i < places.Length; i++)
            {
                float way = i / (places.Length - 1f);
                places[i] = knot + (new Vector3(-0.25f * way, (0.28f + (0.2f * end) - (0.1f * way)) * way + (0.07f * MathF.Sin((way * 7) + end)), -way)
                    * (Ends * clay.Recipe.Growth));
            }

            // The ends follow the dorsal fin's joint more and more, up to 0.6 at the tip, while
            // their roots stay with the knot.
            clay.Rod(places, static way => 0.0035f, 6, SkinLayout.White, way => SharkRig.With(joints, SharkJoint.DorsalFin, way * 0.6f), finish, 6);
        }

        // The sine makes the knot thick in the middle, 0.02, and about 0.005 at both ends.
        clay.Rod([knot + new Vector3(-0.004f, -0.02f, 0), knot + new Vector3(-0.012f, 0, 0), knot + new Vector3(-0.004f, 0.02f, 0)],
            static way => 0.02f * MathF.Sin((way * 2.6f) + 0.25f), 8, SkinLayout.White, _ => joints, finish);
    }
}
