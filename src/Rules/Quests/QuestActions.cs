using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimDailyQuest : ReplayAction
{
    [ActionParameter("slot")]
    public int slot;

    /// <summary>A video doubles the reward.</summary>
    [ActionParameter("ads_double_reward")]
    public bool adsDoubleReward;
}

/// <summary>Brings the day's new quests once they are due.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RefreshDailyQuest : ReplayAction;

/// <summary>Exchanges one daily quest for one of another type.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ReplaceDailyQuest : ReplayAction
{
    [ActionParameter("old_slot")]
    public int oldSlot;

    /// <summary>A <see cref="DailyQuestConfig.Type"/>.</summary>
    [ActionParameter("old_type")]
    public int oldType;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimMilestoneQuest : ReplayAction
{
    [ActionParameter("quest_id")]
    public int questID;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimMilestoneObjective : ReplayAction
{
    [ActionParameter("objective_id")]
    public int objectiveID;
}

/// <summary>Notes that a milestone quest is complete, or completes it for its price.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class MarkMilestoneQuestCanClaim : ReplayAction
{
    [ActionParameter("quest_id")]
    public int questID;

    /// <summary>True when the quest has been completed, false when the player pays.</summary>
    [ActionParameter("auto_mark")]
    public bool autoMark;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class MarkAllQuestAsRead : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class MarkObjectiveAsRead : ReplayAction
{
    [ActionParameter("objective_id")]
    public int objectiveID;
}

/// <summary>Hides the mark of the second login reward. It concerns the server alone.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class HideVipSignOnQuest : ReplayAction;

/// <summary>Tells the quest for joining a clan that the player has joined one.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CompleteJoinClanQuest : ReplayAction;
