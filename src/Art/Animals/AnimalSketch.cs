using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>How a limb moves while its animal swims: it turns to and fro around its root.</summary>
/// <param name="Turn">Degrees around each axis at the end of a beat.</param>
/// <param name="Phase">Share of a beat that it lags behind the body.</param>
/// <param name="Spins">Turns round and round instead, like a propeller.</param>
internal readonly record struct LimbBeat(Vector3 Turn, float Phase = 0, bool Spins = false);

/// <summary>
/// An animal while it is drawn, one unit long: its nose points along z towards the viewer, its middle is the origin. The body bends along a
/// spine, limbs turn around their roots.
/// </summary>
internal sealed class AnimalSketch
{
    public const int SpineJoints = 6;

    private readonly List<JointWeights> weights = [];

    public ShapePen Pen { get; } = new(3);

    public List<(string Name, Vector3 Root, int Spine, LimbBeat Beat)> Limbs { get; } = [];

    /// <summary>Degrees that the tail end bends up and down, as whales swim, or to the sides, as fish do.</summary>
    public Vector2 SpineBend { get; init; } = new(9, 0);

    /// <summary>Seconds for one beat.</summary>
    public float BeatTime { get; init; } = 1.6f;

    /// <summary>Where along z a joint of the spine lies; the first is the head.</summary>
    public float SpineAt(int joint) => 0.3f - (joint * 0.76f / SpineJoints);

    /// <summary>Draws something that follows a joint of its own, and nearer to its root the spine.</summary>
    /// <param name="softness">Distance from the root over which it begins to follow.</param>
    public void Limb(string name, Vector3 root, LimbBeat beat, float softness, Action draw)
    {
        FollowSpine();
        int spine = NearestSpine(root.Z);
        int joint = SpineJoints + Limbs.Count;
        Limbs.Add((name, root, spine, beat));
        draw();
        for (int i = weights.Count; i < Pen.Mesh.Positions.Count; i++)
        {
            float share = softness <= 0 ? 1 : Math.Clamp(Vector3.Distance(Pen.Mesh.Positions[i], root) / softness, 0, 1);
            weights.Add(JointWeights.Between(spine, joint, Blend.Soft(share)));
        }
    }

    /// <summary>The drawn mesh with its joints.</summary>
    public MeshData Done()
    {
        FollowSpine();
        MeshData mesh = Pen.Done();
        mesh.Joints.AddRange(weights);
        return mesh;
    }

    private int NearestSpine(float z) => Enumerable.Range(0, SpineJoints).MinBy(joint => MathF.Abs(SpineAt(joint) - z));

    private void FollowSpine()
    {
        float step = SpineAt(0) - SpineAt(1);
        for (int i = weights.Count; i < Pen.Mesh.Positions.Count; i++)
        {
            float along = Math.Clamp((SpineAt(0) - Pen.Mesh.Positions[i].Z) / step, 0, SpineJoints - 1.001f);
            weights.Add(JointWeights.Between((int)along, (int)along + 1, along - (int)along));
        }
    }
}
