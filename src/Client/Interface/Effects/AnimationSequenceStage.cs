using Vantor;

namespace ZOLT;

/// <summary>One step of an <see cref="AnimationSequence"/>.</summary>
[Authored]
public abstract class AnimationSequenceStage
{
    /// <summary>Seconds until the next stage.</summary>
    public float duration { get; set; }

    /// <param name="owner">The object of the sequence.</param>
    public abstract void Enter(SceneObject owner);
}

/// <summary>Calls operations of scripts.</summary>
public sealed class AnimationSequenceStageCallFunction : AnimationSequenceStage
{
    public List<BoundCall> function { get; } = [];

    public override void Enter(SceneObject owner) => function.ForEach(static call => call.Invoke());
}

/// <summary>Sets an animator's trigger.</summary>
public sealed class AnimationSequenceStageSetTrigger : AnimationSequenceStage
{
    public Animator? anim { get; set; }

    public string trigger { get; set; } = "";

    public override void Enter(SceneObject owner) => anim.OrNull()?.SetTrigger(trigger);
}

/// <summary>Shows a copy of a template.</summary>
public sealed class AnimationSequenceStageSpawnPrefab : AnimationSequenceStage
{
    public Template? prefab { get; set; }

    /// <summary>Holds the copy; the sequence's object when not set.</summary>
    public SceneObject? anchor { get; set; }

    /// <summary>Seconds that the copy lives; with 0 it stays.</summary>
    public float autoDeleteTime { get; set; }

    public override void Enter(SceneObject owner)
    {
        if (prefab.OrNull()?.Copy(anchor ?? owner) is not { } copy)
        {
            owner.Engine.Log.Warning($"{owner.Name} is invalid!");
        }
        else if (autoDeleteTime > 0)
        {
            copy.Destroy(autoDeleteTime);
        }
    }
}
