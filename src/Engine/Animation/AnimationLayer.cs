namespace Vantor;

[Authored]
public sealed class AnimationLayer
{
    public string Name { get; set; } = "";

    /// <summary>0 leaves the layers below as they are, 1 covers what this one moves.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The first one is the beginning.</summary>
    public List<AnimationState> States { get; } = [];

    /// <summary>Ways that can be taken from every state but the one they lead to.</summary>
    public List<AnimationTransition> Always { get; } = [];

    public AnimationState? Find(string name) => States.Find(s => s.Name == name);
}
