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
