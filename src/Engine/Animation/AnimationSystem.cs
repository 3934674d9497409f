/*
 * Advances the registered animators in the animation phase, then poses those not yet posed just
 * before layout. Add and Remove may be called while either loop runs.
 */
namespace Vantor;

/// <summary>Lets all animators play, once a frame.</summary>
internal sealed class AnimationSystem
{
    private readonly GameEngine engine;
    private readonly List<Animator> animators = [];

    public AnimationSystem(GameEngine engine)
    {
        this.engine = engine;
        engine.Phases.Add(FramePhase.Animation, Play);

        // What came into being after that must not be drawn in its resting pose.
        engine.Phases.Add(FramePhase.Layout, PoseNewcomers, order: -1);
    }

    public void Add(Animator animator) => animators.Add(animator);

    public void Remove(Animator animator)
    {
        int index = animators.IndexOf(animator);
        if (index >= 0)
        {
            // Leaves a hole instead of shifting the list, since a clip's event may hide an object
            // during the loop. Play clears the holes when it is done.
            animators[index] = null!;
        }
    }

    private void Play()
    {
        // Animators added during the loop wait for PoseNewcomers, which reads the count anew at
        // each step.
        int count = animators.Count;
        for (int i = 0; i < count; i++)
        {
            if (animators[i] is { } animator)
            {
                engine.Guard.Run(animator, static a => a.Advance(a.UsesRealTime ? a.Engine.Time.RealFrameTime : a.Engine.Time.FrameTime));
            }
        }

        animators.RemoveAll(static a => a is null);
    }

    private void PoseNewcomers()
    {
        for (int i = 0; i < animators.Count; i++)
        {
            if (animators[i] is { IsPosed: false } animator)
            {
                engine.Guard.Run(animator, static a => a.Advance(0));
            }
        }
    }
}
