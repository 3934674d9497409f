namespace Vantor;

[Authored]
public sealed class AnimationState
{
    public string Name { get; set; } = "";

    /// <summary>Without one the state rests.</summary>
    public AnimationClip? Clip { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Ways out, tried in this order.</summary>
    public List<AnimationTransition> Ways { get; } = [];

    /// <summary>Each animator gets copies of its own.</summary>
    public List<StateScript> Scripts { get; } = [];
}
