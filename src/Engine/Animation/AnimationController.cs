namespace Vantor;

/// <summary>The states in which something can move, and what leads from one to another.</summary>
public sealed class AnimationController : DataAsset, IAuthoredCheck
{
    public const string Trigger = "trigger";

    /// <summary>Names with their first values: true or false, a number, or "trigger".</summary>
    public Dictionary<string, string> Parameters { get; set; } = [];

    /// <summary>Later layers lie over earlier ones.</summary>
    public List<AnimationLayer> Layers { get; } = [];

    /// <summary>A controller that plays one clip.</summary>
    public static AnimationController Of(AnimationClip clip) => new()
    {
        Name = clip.Name,
        Layers = { new AnimationLayer { States = { new AnimationState { Name = clip.Name, Clip = clip } } } },
    };

    void IAuthoredCheck.Check(Action<string> report)
    {
        foreach (AnimationLayer layer in Layers)
        {
            if (layer.States.Count == 0)
            {
                report($"layer \"{layer.Name}\" has no state");
            }

            foreach (AnimationTransition way in layer.States.SelectMany(static s => s.Ways).Concat(layer.Always))
            {
                if (layer.Find(way.To) is null)
                {
                    report($"there is no state \"{way.To}\" to go to");
                }

                foreach (string condition in way.When)
                {
                    if (!Parameters.ContainsKey(AnimationCondition.Parse(condition).Parameter))
                    {
                        report($"\"{condition}\" asks for a parameter that is not listed");
                    }
                }
            }
        }
    }
}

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

/// <summary>A way from one state to another.</summary>
[Authored]
public sealed class AnimationTransition
{
    private AnimationCondition[]? conditions;

    public string To { get; set; } = "";

    /// <summary>All must hold: "Angry", "!Angry", "Speed > 2", "Mood = 3". A trigger is used up by the way that is taken.</summary>
    public List<string> When { get; } = [];

    /// <summary>The part of the clip, or the number of rounds, that must have been played; below 0 none.</summary>
    public float After { get; set; } = -1;

    /// <summary>Seconds of blending.</summary>
    public float Duration { get; set; }

    internal AnimationCondition[] Conditions => conditions ??= [.. When.Select(AnimationCondition.Parse)];
}
