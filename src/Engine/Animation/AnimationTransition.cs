namespace Vantor;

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
