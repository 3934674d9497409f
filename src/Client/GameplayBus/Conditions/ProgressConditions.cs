/*
 * Asks how far the player has come in the arena, on the farm, in trials, and with objectives and
 * quests. Each condition reads the player's data anew when asked and keeps no result. Numbers go
 * through GameplayBusCompareCollection, the authored value first and the player's second; while
 * its model is NONE, any number passes. States are compared directly, but those of objectives and
 * quests are first worked out from several answers of their proxies.
 */
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

public sealed class GameplayBusConditionData_Arena : GameplayBusConditionData
{
    public int Tier;
    public GameplayBusCompareCollection Compare = new();

    /// <summary>
    /// With Tier 3 and the model MORE_EQUAL, tier 3 and higher numbers match.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => Compare.Compare(Tier, gameplayInfo.PlayerData.GetArena().Tier);
}

public sealed class GameplayBusConditionData_ArenaScore : GameplayBusConditionData
{
    public int Score;
    public GameplayBusCompareCollection Compare = new();

    public override bool Match(IGameplayInfo gameplayInfo) => Compare.Compare(Score, gameplayInfo.PlayerData.GetArena().CurrentScore);
}

public sealed class GameplayBusConditionData_ArenaChest : GameplayBusConditionData
{
    public ArenaProxy.ChestState State;

    /// <summary>
    /// The state is asked for the server's present time, so the answer can change as time passes.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) =>
        gameplayInfo.PlayerData.GetArena().GetArenaChestState(TimeUtil.ServerTime) == State;
}

/// <summary>How far a farm land has been opened.</summary>
public sealed class GameplayBusConditionData_Landmark : GameplayBusConditionData
{
    public string section = "";
    public int level;
    public GameplayBusCompareCollection Compare = new();

    /// <summary>
    /// A land without a record counts as level 0, so LESS with an authored 1 matches it.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) =>
        Compare.Compare(level, gameplayInfo.PlayerData.GetTrialFarm().GetLand(section)?.level ?? 0);
}

public sealed class GameplayBusConditionData_TrialProgress : GameplayBusConditionData
{
    public string section = "";
    public string level = "";
    public bool completed;

    public override bool Match(IGameplayInfo gameplayInfo) =>
        gameplayInfo.PlayerData.GetTrial().IsCompleted(section, level) == completed;
}

public sealed class GameplayBusConditionData_Objective : GameplayBusConditionData
{
    public ObjectiveState objectiveState;
    public int objectiveId;

    public enum ObjectiveState
    {
        None = 0,
        Available = 1,
        CanClaim = 2,
        Completed = 3,
    }

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        MilestoneObjectiveProxy objectives = gameplayInfo.PlayerData.GetMilestoneObjective();
        // Available and CanClaim divide the ongoing objectives between them, so an ongoing one
        // matches exactly one of the two. None, the default, matches nothing.
        return objectiveState switch
        {
            ObjectiveState.Available => objectives.IsOngoing(objectiveId) && !objectives.CanClaim(objectiveId),
            ObjectiveState.CanClaim => objectives.IsOngoing(objectiveId) && objectives.CanClaim(objectiveId),
            ObjectiveState.Completed => objectives.IsDone(objectiveId),
            _ => false,
        };
    }
}

public sealed class GameplayBusConditionData_Quest : GameplayBusConditionData
{
    public QuestCategory questCategory;
    public QuestState questState;

    /// <summary>Of a milestone quest.</summary>
    public int QuestId;

    /// <summary>Of a daily quest.</summary>
    public int QuestSlot;

    public enum QuestCategory
    {
        Milestone = 0,
        Daily = 1,
    }

    public enum QuestState
    {
        None = 0,
        Available = 1,
        CanClaim = 2,
        Completed = 3,
    }

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        MilestoneQuestProxy milestones = gameplayInfo.PlayerData.GetMilestoneQuest();
        // Three answers are possible: null means that no such quest was found, and it satisfies
        // neither Available nor CanClaim below, because null equals neither false nor true.
        bool? canClaim = questCategory switch
        {
            QuestCategory.Milestone => milestones.GetByID(QuestId)?.CanClaim(),
            QuestCategory.Daily => gameplayInfo.PlayerData.GetDailyQuest().GetBySlot(QuestSlot)?.CanClaim(),
            _ => null,
        };
        // Completed is answered for milestone quests only, by their id; with the category Daily it
        // never matches.
        return questState switch
        {
            QuestState.Available => canClaim == false,
            QuestState.CanClaim => canClaim == true,
            QuestState.Completed => questCategory == QuestCategory.Milestone && milestones.IsDone(QuestId),
            _ => false,
        };
    }
}
