using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Trial;

/// <summary>Notes that the player has seen a section.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ViewTrialSection : ReplayAction
{
    [ActionParameter("section")]
    public string? section;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class StartTrialSection : ReplayAction
{
    [ActionParameter("section")]
    public string? section;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class SetTrialTeam : ReplayAction
{
    /// <summary>Shark uids by slot; an empty one leaves its slot free.</summary>
    [ActionParameter("fishes")]
    public List<string> fishes = [];

    /// <summary>The game has chosen, not the player.</summary>
    [ActionParameter("is_auto_set")]
    public bool isAutoSet;
}

/// <summary>Ends the battle of a level and pays it.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishTrial : ReplayAction
{
    [ActionParameter("section")]
    public string? section;

    [ActionParameter("level")]
    public string? level;

    [ActionParameter("win")]
    public bool win;

    /// <summary>The battle's record.</summary>
    [ActionParameter("log")]
    public string? log;

    [ActionParameter("battle_session")]
    public string? battle_session;

    /// <summary>Seconds of battle.</summary>
    [ActionParameter("battle_duration")]
    public float battle_duration;

    /// <summary>Seconds on the clock.</summary>
    [ActionParameter("natural_duration")]
    public float natural_duration;
}

/// <summary>Takes the species that a level brings.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimTrialLevelBreedReward : ReplayAction
{
    [ActionParameter("section")]
    public string? section;

    [ActionParameter("level")]
    public string? level;
}

/// <summary>Concludes a section whose levels are all won.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimTrialSectionReward : ReplayAction
{
    [ActionParameter("section")]
    public string? section;
}
