/*
 * Runs the states of one layer and mixes their poses into the tree. Enter puts a state on top of
 * those still playing, and DropCovered removes the lower ones once it has faded in. Animator calls
 * Advance, which moves time, tells events and scripts and then looks for a transition, and
 * afterwards Apply, which writes the layer over the pose left by the layers below.
 */
namespace Vantor;

/// <summary>Plays one layer of a controller: one state, over those that it still fades out of.</summary>
internal sealed class LayerPlayer
{
    private readonly Animator animator;
    private readonly AnimationLayer layer;
    private readonly int index;
    /// <summary>
    /// Oldest first; the last one is the current state, and those before it are fading out.
    /// </summary>
    private readonly List<PlayingState> playing = [];
    private readonly Dictionary<AnimationState, StateScript[]> scripts = [];
    /// <summary>
    /// The pose of the layers below, kept while the states are mixed over it.
    /// </summary>
    private readonly PoseBuffer before = new();
    private readonly PoseBuffer single = new();

    public LayerPlayer(Animator animator, AnimationLayer layer, int index)
    {
        this.animator = animator;
        this.layer = layer;
        this.index = index;
        Weight = layer.Weight;
    }

    public string Name => layer.Name;

    public float Weight { get; set; }

    public AnimationStateInfo Info => playing.Count == 0
        ? new("", 0, 0, false)
        : new(Now.State.Name, Now.Fraction, Now.Length, playing.Count > 1);

    private PlayingState Now => playing[^1];

    public AnimationState? Find(string name) => layer.Find(name);

    public void Start()
    {
        if (layer.States.Count > 0)
        {
            Enter(layer.States[0], 0, 0);
        }
    }

    public void Enter(AnimationState state, float fraction, float fadeIn)
    {
        if (playing.Count > 0)
        {
            // Told before the new state is added, because Now still has to be the one being left.
            Tell(Now.State, static (s, a, i) => s.OnExit(a, i));
        }

        playing.Add(new PlayingState(state, fraction, fadeIn));
        DropCovered();
        Tell(state, static (s, a, i) => s.OnEnter(a, i));
    }

    public void Stop()
    {
        if (playing.Count > 0)
        {
            Tell(Now.State, static (s, a, i) => s.OnExit(a, i));
            playing.Clear();
        }
    }

    public void Advance(float seconds, AnimationParameters parameters)
    {
        if (playing.Count == 0)
        {
            return;
        }

        for (int i = 0; i < playing.Count; i++)
        {
            playing[i].Advance(seconds);
        }

        DropCovered();
        // With zero seconds no event or OnUpdate is told, but transitions are still tried.
        // PoseNewcomers relies on this.
        if (seconds > 0)
        {
            // Those who are called may change what is played.
            PlayingState now = Now;
            for (int i = 0; i < playing.Count; i++)
            {
                playing[i].TellEvents(animator.SceneObject, Weight > 0);
            }

            // An event may have stopped the layer or entered another state, and then the old one
            // must get no update.
            if (playing.Count > 0 && Now == now)
            {
                Tell(now.State, static (s, a, i) => s.OnUpdate(a, i));
            }
        }

        // Looks for a way once per call, so a chain of open transitions takes several frames.
        TakeWay(parameters);
    }

    public void Apply(AnimatedTree tree)
    {
        if (Weight <= 0 || playing.Count == 0)
        {
            return;
        }

        // A single state at full weight needs no mixing and goes straight into the tree's pose.
        if (playing.Count == 1 && Weight >= 1)
        {
            Read(playing[0], tree, tree.Pose);
            return;
        }

        // What a state does not move shows the layers below, also while it covers another state.
        before.CopyFrom(tree.Pose);
        PoseBuffer result = tree.Pose;
        for (int i = 0; i < playing.Count; i++)
        {
            single.CopyFrom(before);
            Read(playing[i], tree, single);
            // The lowest state goes in whole and later ones by their Fade: with 0.25 on top, the
            // amounts are 1 and 0.25. A lone state uses the layer's weight instead.
            result.Blend(single, (i == 0 ? 1 : playing[i].Fade) * (playing.Count == 1 ? Weight : 1));
        }

        if (playing.Count > 1 && Weight < 1)
        {
            // Here the states are already mixed among themselves, so the weight is applied once to
            // the whole. The result is the tree's own pose and must be copied back.
            before.Blend(result, Weight);
            result.CopyFrom(before);
        }
    }

    private static void Read(PlayingState state, AnimatedTree tree, PoseBuffer into)
    {
        if (state.State.Clip.OrNull() is { } clip)
        {
            tree.Read(clip, state.Place, into);
        }
    }

    private void TakeWay(AnimationParameters parameters)
    {
        if (playing.Count == 0)
        {
            return;
        }

        AnimationState now = Now.State;
        // The state's own ways come first and may lead back to it. The layer's common ways skip
        // the current state, which would otherwise be entered again and again.
        AnimationTransition? way = FindWay(now.Ways, null, parameters) ?? FindWay(layer.Always, now.Name, parameters);
        if (way is not null && layer.Find(way.To) is { } next)
        {
            Enter(next, 0, way.Duration);
        }
    }

    private AnimationTransition? FindWay(List<AnimationTransition> ways, string? except, AnimationParameters parameters)
    {
        foreach (AnimationTransition way in ways)
        {
            // TryTake stands last because it uses up triggers: a way whose time has not come must
            // leave them set. An After of 0.9 waits for 90 percent of the clip.
            if (way.To != except && Now.Fraction >= way.After && parameters.TryTake(way))
            {
                return way;
            }
        }

        return null;
    }

    /// <summary>States below one that has come in fully are over.</summary>
    private void DropCovered()
    {
        // Searches from the top for the first state that hides the rest. With fades of 1, 1 and
        // 0.3 the middle one is found and only the lowest goes.
        for (int i = playing.Count - 1; i > 0; i--)
        {
            if (playing[i].Fade >= 1)
            {
                playing.RemoveRange(0, i);
                return;
            }
        }
    }

    private void Tell(AnimationState state, Action<StateScript, Animator, int> call)
    {
        if (state.Scripts.Count == 0)
        {
            return;
        }

        if (!scripts.TryGetValue(state, out StateScript[]? own))
        {
            // The copies are made at the first call and kept, so a script's fields last from one
            // visit of the state to the next.
            own = [.. state.Scripts.Select(s => (StateScript)Copier.CopyRecord(s, s.GetType()))];
            scripts.Add(state, own);
        }

        foreach (StateScript script in own)
        {
            // A script that throws is logged, and the remaining scripts and the layer carry on.
            try
            {
                call(script, animator, index);
            }
            catch (Exception failure)
            {
                animator.Engine.Log.Failure(failure, $"{animator}, state {state.Name}");
            }
        }
    }
}
