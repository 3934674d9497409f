/*
 * Builds a flat, tapering blade ahead of the body and sets teeth along both edges. Build lays ring
 * after ring of points from root to tip, joins them into one sheet, then adds the teeth. Both
 * passes take their positions from PlaceAt and WidthAt, so a change to the blade's shape moves its
 * teeth too.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A long flat snout with teeth on both edges.</summary>
public sealed class SawBlade : SharkExtra
{
    public float Length { get; set; } = 0.3f;

    /// <summary>
    /// A half-width before tapering: 0.02 gives 0.034 at the root and 0.015 at the tip. Growth does
    /// not scale it.
    /// </summary>
    public float Width { get; set; } = 0.02f;

    /// <summary>On each edge.</summary>
    public int Teeth { get; set; } = 14;

    internal override float Ahead => Length;

    internal override void Build(SharkClay clay)
    {
        const float Root = 0.035f;
        const int Sides = 8;
        int steps = clay.Detail.IsFine ? 16 : 6;
        float length = Length * clay.Recipe.Growth;
        float middle = clay.Surface.Middle(0.02f);
        JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(0), SharkJoint.Snout, 1);
        // Must be read before the first point is added, because the sheet starts from this index.
        int first = clay.Mesh.Positions.Count;
        for (int step = 0; step <= steps; step++)
        {
            float way = step / (float)steps;
            // The last 7% rounds off like a quarter ellipse: factor 0.87 at 0.965, 0 at the tip.
            float width = WidthAt(way) * (way > 0.93f ? MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((way - 0.93f) / 0.07f, 2))) : 1);
            for (int side = 0; side <= Sides; side++)
            {
                (float up, float across) = MathF.SinCos(side * MathF.Tau / Sides);
                clay.Add(
                    PlaceAt(way) + new Vector3(across * width, up * 0.0085f * (1 - (0.5f * way)), 0), new Vector3(across * 0.35f, up, way > 0.95f ? 1 : 0),
                    SkinLayout.Body(0.05f + (0.04f * way), 0.2f + (1.2f * MathF.Abs(side - (Sides / 2f)) / Sides)), joints, Finish.Skin);
            }
        }

        clay.Sheet(first, steps, Sides);
        // With 0 teeth the loop is skipped, so nothing divides by zero.
        int teeth = clay.Detail.IsFine ? Teeth : clay.Detail.Tooth > 0 ? Teeth / 2 : 0;
        for (int i = 0; i < teeth; i++)
        {
            float way = (i + 0.7f) / teeth;
            foreach (int side in SharkClay.Sides)
            {
                clay.Thorn(
                    PlaceAt(way) + new Vector3(side * WidthAt(way) * 0.93f, 0, 0), new Vector3(side, 0, 0.25f),
                    (i % 2 == 0 ? 0.026f : 0.016f) * clay.Recipe.Growth, 0.006f, SkinLayout.Tooth(0.6f), joints, Finish.Wet);
            }
        }

        float WidthAt(float way) => float.Lerp(Width * 1.7f, Width * 0.75f, MathF.Sqrt(way));

        // Starts 0.035 behind the body's origin, so the root overlaps the body.
        Vector3 PlaceAt(float way) => new(0, middle + (way * 0.012f), BodySurface.Origin - Root + (way * (length + Root)));
    }
}
