using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Something that the sharks of a farm do together for a while.</summary>
/// <remarks>It counts in game time, so that it can be skipped, and ends with its routine or when the scene is set up anew.</remarks>
public abstract class TrialFarmSharkWanderBehavior : Base
{
    private readonly List<SceneObject> things = [];

    protected TrialFarmSharkWanderView WanderView { get; private set; } = null!;

    protected TrialFarmSharkWanderSceneConfig Config => WanderView.VisualConfig;

    protected List<TrialFarmSharkVisual> Sharks => WanderView.SharkVisuals;

    public void Init(TrialFarmSharkWanderView wanderView) => WanderView = wanderView;

    public void LaunchBehaivor() => StartRoutine(Run());

    /// <summary>Ends it at once and takes away what it has brought.</summary>
    public void Clear()
    {
        StopRoutines();
        CleanUp();
    }

    protected abstract IEnumerator<Wait?> Play();

    /// <summary>Puts back what it has changed.</summary>
    protected virtual void CleanUp()
    {
        things.ForEach(static thing => thing.Destroy());
        things.Clear();
    }

    protected override void OnDestroyed() => CleanUp();

    /// <summary>Brings something that goes when this is over.</summary>
    protected SceneObject Bring(SceneObject thing)
    {
        things.Add(thing);
        return thing;
    }

    /// <summary>A point of the scene to which sharks can dash; it goes when this is over.</summary>
    protected SceneObject Mark(string name, Vector3 place)
    {
        SceneObject mark = Bring(new SceneObject(name, WanderView.SceneContainer));
        mark.Transform.LocalPosition = place;
        return mark;
    }

    /// <summary>Shows a short effect where something happens.</summary>
    protected void ShowEffect(Template? effect, Vector3 place, float lifetime)
    {
        if (effect?.Copy(WanderView.SceneContainer) is { } shown)
        {
            shown.Transform.Position = place;
            shown.Destroy(lifetime);
        }
    }

    private IEnumerator<Wait?> Run()
    {
        yield return StartRoutine(Play());
        CleanUp();
        WanderView.OnBehaviorFinished();
    }
}
