/*
 * Answers questions about a graph of objectives, each of which lists its quests and its successors
 * by id. Two indexes find single rows by id, while the other queries scan the lists in table
 * order. Handling of disabled rows differs from query to query, so check it before swapping one
 * for another. A missing objective also shows in different ways: as null, as an empty list or as
 * ObjectiveQuestNotExistException.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The objectives, which follow one another, and the milestone quests that they are made of.</summary>
[GameConfig("ObjectiveQuest")]
public class ObjectiveQuestConfig : GameConfigBase
{
    [GameConfigItem("objectives")]
    protected List<MilestoneObjectiveConfigElement> objectives = [];

    [GameConfigItem("quests")]
    protected List<MilestoneQuestConfigElement> quests = [];

    /// <summary>
    /// Turns the ids held in quests and next_objectives into rows; Find is handed the list on each
    /// call.
    /// </summary>
    private readonly RowIndex<int, MilestoneObjectiveConfigElement> objectiveById = new(row => row.objective_id);
    private readonly RowIndex<int, MilestoneQuestConfigElement> questById = new(row => row.quest_id);

    /// <summary>
    /// Hands out the config's own list, disabled rows included; changing it would change what the
    /// other queries see.
    /// </summary>
    public List<MilestoneObjectiveConfigElement> GetAllObjectives() => objectives;

    public List<MilestoneQuestConfigElement> GetAllQuests() => quests;

    public MilestoneObjectiveConfigElement? GetObjectiveConfig(int objectiveId) =>
        objectiveById.Find(objectives, objectiveId);

    public MilestoneQuestConfigElement? GetQuestConfig(int questId) => questById.Find(quests, questId);

    /// <summary>The objective's quests that are in play, in their order.</summary>
    /// <exception cref="ObjectiveQuestNotExistException">The objective or one of its quests has no row.</exception>
    public List<int> GetEnabledQuests(int objectiveId)
    {
        // Checks every listed quest, disabled ones too, before filtering. One id without a row
        // therefore fails the whole objective, and the lookup below can rely on a row being there.
        if (GetObjectiveConfig(objectiveId) is not { } objective || objective.quests.Any(id => GetQuestConfig(id) is null))
        {
            ShareLog.Instance.Error($"caught exception in GetEnabledQuests, id: {objectiveId}, reason: a row is missing");
            throw new ObjectiveQuestNotExistException(objectiveId);
        }

        // With quests 3, 5 and 9 of which 5 is disabled, the result is a new list of 3 and 9.
        return [.. objective.quests.Where(id => !GetQuestConfig(id)!.disabled)];
    }

    /// <summary>
    /// Disabled objectives are included, and one that lists the quest twice still appears once.
    /// </summary>
    public List<MilestoneObjectiveConfigElement> GetObjectivesByQuestID(int questId) =>
        [.. objectives.Where(objective => objective.quests.Contains(questId))];

    /// <summary>
    /// Matches the exact level, not those below: a player going from 4 to 6 needs a call for 5 and
    /// one for 6.
    /// </summary>
    public List<MilestoneObjectiveConfigElement> GetEnabledObjectivesByLevel(int level) =>
        [.. objectives.Where(objective => objective.require_player_level == level && !objective.disabled)];

    /// <summary>
    /// Links are stored forwards only, so this searches for an enabled objective that names the id
    /// as its successor. If several do, the first in the table wins; null means that none does.
    /// </summary>
    public MilestoneObjectiveConfigElement? GetPredecessorObjective(int objectiveId) =>
        objectives.Find(objective => !objective.disabled && objective.next_objectives.Contains(objectiveId));

    /// <summary>The objectives that follow one, disabled ones included; none when it has no row.</summary>
    public List<MilestoneObjectiveConfigElement> GetSuccessorObjectives(int objectiveId) =>
        GetObjectiveConfig(objectiveId) is { } objective
            ? [.. objectives.Where(next => objective.next_objectives.Contains(next.objective_id))]
            : [];

    /// <exception cref="ObjectiveQuestNotExistException">The objective has no row.</exception>
    public List<ItemDesc> GetRewards(int objectiveId) => Existing(objectiveId).rewards;

    /// <exception cref="ObjectiveQuestNotExistException">The objective has no row.</exception>
    public string GetBreedID(int objectiveId) => Existing(objectiveId).display_breed;

    /// <summary>
    /// Each display_tree once, even when only disabled objectives use it.
    /// </summary>
    public List<int> GetTreeTags() => [.. objectives.Select(objective => objective.display_tree).Distinct()];

    /// <summary>The highest level at which an objective opens; disabled ones count too.</summary>
    public int GetLastObjectiveLevel() =>
        objectives.Select(objective => objective.require_player_level).DefaultIfEmpty().Max();

    /// <summary>
    /// Exact level again, but unlike GetEnabledObjectivesByLevel it keeps disabled rows.
    /// </summary>
    public List<MilestoneQuestConfigElement> GetQuestsByLevel(int level) =>
        [.. quests.Where(quest => quest.require_player_level == level)];

    /// <summary>
    /// Null means the quest has no row; an empty list means its row sets no price.
    /// </summary>
    public List<ItemDesc>? GetSkipCosts(int questId) => GetQuestConfig(questId)?.skip_costs;

    /// <summary>
    /// Turns a missing row into an exception for the getters that read a field straight from it;
    /// unlike GetEnabledQuests, it logs nothing.
    /// </summary>
    private MilestoneObjectiveConfigElement Existing(int objectiveId) =>
        GetObjectiveConfig(objectiveId) ?? throw new ObjectiveQuestNotExistException(objectiveId);
}

[SerializableDataClass]
public sealed class MilestoneObjectiveConfigElement : SerializableDataBase
{
    [SerializableDataField("objective_id")]
    public int objective_id { get; init; }

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    /// <summary>The shark that stands for the objective.</summary>
    [SerializableDataField("display_breed")]
    public string display_breed { get; init; } = "";

    [SerializableDataField("display_is_baby")]
    public bool display_is_baby { get; init; }

    [SerializableDataField("display_skin_id")]
    public int display_skin_id { get; init; }

    [SerializableDataField("display_tree")]
    public int display_tree { get; init; }

    [SerializableDataField("require_player_level")]
    public int require_player_level { get; init; }

    /// <summary>
    /// Ids of the objectives that come next; GetSuccessorObjectives silently drops an id without a
    /// row.
    /// </summary>
    [SerializableDataField("next_objectives")]
    public List<int> next_objectives { get; init; } = [];

    /// <summary>
    /// Their order is kept by GetEnabledQuests, which throws if an id here has no quest row.
    /// </summary>
    [SerializableDataField("quests")]
    public List<int> quests { get; init; } = [];

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    /// <summary>
    /// Skipped by GetEnabledObjectivesByLevel and GetPredecessorObjective; lookups by id still
    /// return the row.
    /// </summary>
    [SerializableDataField("disabled")]
    public bool disabled { get; init; }

    /// <summary>Whether the quests are done one after the other.</summary>
    [SerializableDataField("lineal")]
    public bool lineal { get; init; }
}
