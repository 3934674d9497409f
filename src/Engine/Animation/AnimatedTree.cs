/*
 * Gathers the transforms and fields that a set of clips can move, and mixes their values in a
 * buffer before the scene is touched. The constructor gives each target a place in the buffers and
 * stores the resting values. Each frame Animator calls Begin, lets its layers put clips into the
 * pose through Read, and then calls Apply. The places are fixed at construction, so a changed tree
 * of objects needs a new instance.
 */
namespace Vantor;

/// <summary>The objects and fields that clips move below one object, and the pose that is being put together for them.</summary>
internal sealed class AnimatedTree
{
    private readonly Dictionary<AnimationClip, ClipTargets> targets = [];
    private readonly List<Transform> parts = [];
    private readonly List<AnimatedField> fields = [];
    private readonly List<(string Path, string Script, string Field)> fieldNames = [];
    private readonly PoseBuffer rest = new();

    public AnimatedTree(SceneObject top, IEnumerable<AnimationClip?> clips)
    {
        foreach (AnimationClip? clip in clips)
        {
            // Several states may share a clip, and adding its key twice would throw.
            if (clip.Alive() && !targets.ContainsKey(clip))
            {
                // Both arrays run parallel to the clip's Poses and Values. A track without a
                // target keeps its slot as -1, so that the numbering still fits.
                targets.Add(clip, new ClipTargets(
                    [.. clip.Poses.Select(track => PartOf(top, track.Path))],
                    [.. clip.Values.Select(track => FieldOf(top, track))]));
            }
        }

        // Has to wait until all clips are through, since each may add parts and fields.
        rest.Resize(parts.Count, fields.Count);
        for (int i = 0; i < parts.Count; i++)
        {
            rest.Poses[i] = parts[i].LocalPose;
        }

        for (int i = 0; i < fields.Count; i++)
        {
            rest.Values[i] = fields[i].Rest;
        }

        Pose.CopyFrom(rest);
    }

    public PoseBuffer Pose { get; } = new();

    /// <summary>
    /// Starting from rest keeps the last frame's values out of whatever no clip moves now.
    /// </summary>
    public void Begin() => Pose.CopyFrom(rest);

    /// <summary>Puts a moment of a clip over a pose.</summary>
    public void Read(AnimationClip clip, float fraction, PoseBuffer into)
    {
        if (!targets.TryGetValue(clip, out ClipTargets? target))
        {
            return;
        }

        BakedTrack[] tracks = clip.Baked;
        for (int i = 0; i < target.Parts.Length; i++)
        {
            if (target.Parts[i] >= 0)
            {
                // Passed by reference, because a track without keys for position, rotation or
                // scale leaves that part as it was.
                tracks[i].Read(fraction, ref into.Poses[target.Parts[i]]);
            }
        }

        for (int i = 0; i < target.Fields.Length; i++)
        {
            if (target.Fields[i] >= 0)
            {
                // Curves are asked in seconds: a fraction of 0.25 in a clip of 4 seconds reads at
                // 1.
                into.Values[target.Fields[i]] = clip.Values[i].Curve.At(fraction * clip.Length);
            }
        }
    }

    /// <summary>Moves the objects and writes the fields.</summary>
    public void Apply()
    {
        for (int i = 0; i < parts.Count; i++)
        {
            // Compared with the transform's present pose, so a move made elsewhere is overwritten.
            if (!parts[i].SceneObject.IsDead && parts[i].LocalPose != Pose.Poses[i])
            {
                parts[i].LocalPose = Pose.Poses[i];
            }
        }

        for (int i = 0; i < fields.Count; i++)
        {
            fields[i].Write(Pose.Values[i]);
        }
    }

    private int PartOf(SceneObject top, string path)
    {
        Transform? part = (path.Length == 0 ? top : top.FindChild(path))?.Transform;
        return part is null ? -1 : Index(parts, part);
    }

    private int FieldOf(SceneObject top, ValueTrack track)
    {
        // Clips that change the same field have to share its place.
        int known = fieldNames.IndexOf((track.Path, track.Script, track.Field));
        // Find returns a new object each time, so the list of names, not of fields, must reveal
        // duplicates. Both lists grow together and share their indices.
        if (known >= 0 || AnimatedField.Find(top, track) is not { } field)
        {
            return known;
        }

        fieldNames.Add((track.Path, track.Script, track.Field));
        return Index(fields, field);
    }

    private static int Index<T>(List<T> list, T item)
    {
        int index = list.IndexOf(item);
        if (index < 0)
        {
            index = list.Count;
            list.Add(item);
        }

        return index;
    }

    private sealed record ClipTargets(int[] Parts, int[] Fields);
}
