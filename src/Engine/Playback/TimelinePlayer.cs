/*
 * Poses the object's tree from one clip at the place Playback reaches, and calls the clip's
 * operations as their times are passed.
 */
namespace Vantor;

/// <summary>Plays one long clip over the tree of its object: the sequences of intros and cutscenes.</summary>
public sealed class TimelinePlayer : Playback
{
    private AnimatedTree? tree;

    public AnimationClip? Timeline
    {
        get;
        set
        {
            field = value;
            // The tree is built for one clip, so the next Show must build another.
            tree = null;
        }
    }

    public override float Seconds => Timeline.OrNull()?.Length ?? 0;

    /// <summary>Plays another timeline from its beginning.</summary>
    public void Play(AnimationClip timeline, bool loops = false)
    {
        Timeline = timeline;
        Loops = loops;
        // Play goes on from the current place, so the rewind comes first.
        Seek(0);
        Play();
    }

    protected override void Show(float place)
    {
        if (Timeline.Alive())
        {
            tree ??= new AnimatedTree(SceneObject, [Timeline]);
            tree.Begin();
            tree.Read(Timeline, place, tree.Pose);
            tree.Apply();
        }
    }

    protected override void Pass(float from, float to, bool withStart)
    {
        foreach (ClipEvent call in Timeline?.Events ?? [])
        {
            // Event times are divided into fractions: 3 in a clip of 12 is passed at 0.25.
            if (IsPassed(call.Time / Seconds, from, to, withStart))
            {
                SceneObject.Call(call.Operation, call.Argument);
            }
        }
    }
}
