using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Sends a shark into a training room. Which of its skills rises is drawn at once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartTrainingShark : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;

    [ActionParameter("fish_id")]
    public string? fishId;

    /// <summary>Where the player came from, for tracking.</summary>
    [ActionParameter("entrance_ui")]
    public string? entranceUi;

    /// <summary>Type of the live event that makes training cheaper.</summary>
    [ActionParameter("event_id")]
    public string? eventID;
}

/// <summary>Draws the skill anew.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class GetTrainingSkillIndex : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;

    [ActionParameter("training_id")]
    public string? trainingId;

    /// <summary>The player pays for another draw.</summary>
    [ActionParameter("is_retry")]
    public bool isRetry;

    /// <summary>Type of the live event that makes two levels likelier.</summary>
    [ActionParameter("event_id")]
    public string? eventID;
}

/// <summary>Pays for the training to be over at once, and ends it.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SkipTrainingShark : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;

    [ActionParameter("training_id")]
    public string? trainingId;
}

/// <summary>Fetches a shark whose training is over.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishTrainingShark : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;

    [ActionParameter("training_id")]
    public string? trainingId;
}
