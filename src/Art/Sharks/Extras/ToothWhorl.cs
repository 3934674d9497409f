/*
 * Winds a shrinking spiral rod at the lower jaw and studs its outer side with teeth. At gives the
 * spiral's centre line; Build samples it for the rod, then again for the place and direction of
 * each tooth. Everything hangs on the jaw joint alone and moves with it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Teeth that never fall out: they wind into a spiral saw in the lower jaw.</summary>
public sealed class ToothWhorl : SharkExtra
{
    public float Radius { get; set; } = 0.075f;

    public float Turns { get; set; } = 2.2f;

    public int Teeth { get; set; } = 34;

    internal override void Build(SharkClay clay)
    {
        MouthForm mouth = clay.Recipe.Mouth;
        float station = float.Lerp(mouth.From, mouth.To, 0.22f);
        float radius = Radius * clay.Recipe.Growth;
        // The centre lies below the lip, so the outer end of the coil rises about 0.36 radii above
        // it.
        Vector3 middle = clay.Surface.At(station, clay.Surface.LipAngle(station)) with { X = 0 } + new Vector3(0, -radius * 0.42f, -radius * 0.1f);
        JointWeights joints = JointWeights.Single((int)SharkJoint.Jaw);
        int steps = clay.Detail.IsFine ? 44 : 14;
        Span<Vector3> places = stackalloc Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            places[i] = At(i / (float)steps);
        }

        clay.Rod(places, way => radius * (0.2f - (0.13f * way)), clay.Detail.IsFine ? 7 : 4, SkinLayout.Flesh(0.02f), _ => joints, Finish.Wet);
        int teeth = clay.Detail.IsFine ? Teeth : Teeth / 3;
        for (int i = 0; i < teeth; i++)
        {
            float way = i / (float)teeth;
            Vector3 outward = Shaping.Unit(At(way) - middle);
            // The direction of the curve, taken from a point slightly further on. Subtracting part
            // of it below tilts teeth back towards the coil's outer end.
            Vector3 along = Shaping.Unit(At(way + 0.01f) - At(way));
            float size = radius * float.Lerp(0.62f, 0.16f, way);
            clay.Thorn(At(way) + (outward * radius * 0.06f), outward - (along * 0.35f), size, size * 0.34f, SkinLayout.Tooth(0.85f), joints, Finish.Wet);
        }

        // From the upper front over the top and down into the coil.
        Vector3 At(float way)
        {
            // Shrinks from the full radius to about 0.13 of it. The falling angle leads first
            // through the front, then underneath.
            float size = radius * MathF.Pow(1 - (way * 0.86f), 1.05f);
            (float sin, float cos) = MathF.SinCos(0.9f - (way * Turns * MathF.Tau));
            return middle + new Vector3(0, sin * size, cos * size);
        }
    }
}
