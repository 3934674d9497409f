/*
 * Opens, tracks and closes objectives, with the open ones in Record.objectives and the claimed ids
 * in Record.done. UnlockLevelObjectives opens them by level, and OnClaimed closes one and opens
 * its successors; both end in CreateObjective, which also has MilestoneQuestProxy create the
 * quests. Claimed quests are noted by UpdateObjectiveProgress until CanClaim finds all enabled
 * ones present. Quests, player level and update events are reached through DataOwner, so it must
 * be set before objectives are opened or closed.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The player's objectives. One opens at its player level, or later when the one before it is claimed.</summary>
public sealed class MilestoneObjectiveProxy : RecordProxy<MilestoneObjective>
{
    private ObjectiveQuestConfig Config => GameConfigCollection.GetObjectiveQuestConfig();

    private MilestoneQuestProxy Quests => DataOwner!.GetMilestoneQuest();

    public override void OnMigration()
    {
        // Versions 0 and 1 are both wiped; storing 2 keeps a later call from wiping again.
        if (Record.ConfigMigrationVersion <= MilestoneObjective.ConfigMigrationVersionClearAllProgressPass2)
        {
            Record.ConfigMigrationVersion = MilestoneObjective.ConfigMigrationVersionClearAllProgressPass2 + 1;
            Record.objectives.Clear();
            Record.done.Clear();
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);

        // The tables may have given an open objective more quests since it was stored.
        Quests.CreateQuests(
            [.. GetObjectiveList().SelectMany(data => Config.GetEnabledQuests(data.ObjectiveID))]);
        // Objectives of the present level that are neither open nor claimed are opened on load,
        // which also reaches rows that the tables have gained since.
        UnlockLevelObjectives(DataOwner!, DataOwner!.GetPlayerStatus().Level);
    }

    /// <summary>Those that are open. One whose row has left the tables is passed over, but stays in the record.</summary>
    public List<ObjectiveData> GetObjectiveList() => Record.objectives.FindAll(Exists);

    /// <summary>
    /// Searches the whole record, so unlike GetObjectiveList it also finds an objective whose row
    /// has left the tables.
    /// </summary>
    public ObjectiveData? GetByID(int objectiveId) => Record.objectives.Find(data => data.ObjectiveID == objectiveId);

    /// <summary>The objective has been claimed.</summary>
    public bool IsDone(int objectiveId) => Record.done.Contains(objectiveId);

    public bool IsOngoing(int objectiveId) => GetByID(objectiveId) is not null;

    public int GetTotalProgress(int objectiveId) => Config.GetEnabledQuests(objectiveId).Count;

    /// <summary>
    /// Counts over the enabled quests, not over the noted ids: with 1, 2 and 3 noted and 2, 3 and 4
    /// enabled, progress is 2 of 3. An objective that is not open gives 0.
    /// </summary>
    public int GetCurrentProgress(int objectiveId) =>
        GetByID(objectiveId) is { } data ? Config.GetEnabledQuests(objectiveId).Count(data.ProgressData.Contains) : 0;

    /// <summary>
    /// With no enabled quests the comparison is 0 to 0 and holds; ClaimObjective puts the question
    /// only for open objectives.
    /// </summary>
    public bool CanClaim(int objectiveId) => GetCurrentProgress(objectiveId) == GetTotalProgress(objectiveId);

    public void InitDefaultObjectives(PlayerData playerData)
    {
        Record.objectives.Clear();
        Record.done.Clear();
        UnlockLevelObjectives(playerData, 1);
    }

    /// <summary>Opens the objectives of a level, but those that must wait for another to be claimed.</summary>
    public void UnlockLevelObjectives(PlayerData playerData, int level)
    {
        List<int> candidates = Config.GetEnabledObjectivesByLevel(level).ConvertAll(row => row.objective_id);
        // The index stays put after a removal because the next candidate moves into its place. The
        // shrinking list also tells WaitsForPredecessor what is about to open: if 2 follows 1 and
        // both are new, only 1 remains, whichever is listed first.
        for (int i = 0; i < candidates.Count;)
        {
            int objectiveId = candidates[i];
            if (IsDone(objectiveId) || IsOngoing(objectiveId) || WaitsForPredecessor(objectiveId, candidates))
            {
                candidates.RemoveAt(i);
            }
            else
            {
                i++;
            }
        }

        // Opening waits until the filter is through, so every candidate is judged against the same
        // record.
        candidates.ForEach(CreateObjective);
    }

    /// <summary>
    /// Does not look whether the objective is open or claimed already; UnlockLevelObjectives and
    /// UnlockNextObjectives test that beforehand.
    /// </summary>
    public void CreateObjective(int objectiveId)
    {
        List<int> questIds = Config.GetEnabledQuests(objectiveId);
        // Quests done before the objective opened count towards it at once.
        ObjectiveData data = new() { ObjectiveID = objectiveId, ProgressData = questIds.FindAll(Quests.IsDone) };
        Quests.CreateQuests(questIds);
        Record.objectives.Add(data);
        DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.CREATE_MILESTONE_OBJECTIVE, objectiveId);
    }

    public void RemoveObjective(int objectiveId)
    {
        if (GetByID(objectiveId) is { } data)
        {
            Record.objectives.Remove(data);
            DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE, objectiveId);
        }
    }

    /// <summary>Closes an objective and opens those that follow it.</summary>
    public void OnClaimed(int objectiveId)
    {
        RemoveObjective(objectiveId);
        // Once the open entry is gone, this id is what keeps UnlockLevelObjectives from opening
        // the objective again.
        Record.done.Add(objectiveId);
        UnlockNextObjectives(objectiveId);
    }

    /// <summary>Notes a claimed quest in the objectives that it belongs to.</summary>
    public void UpdateObjectiveProgress(int questId)
    {
        foreach (ObjectiveData data in GetObjectiveList())
        {
            if (Config.GetEnabledQuests(data.ObjectiveID).Contains(questId) && !data.ProgressData.Contains(questId))
            {
                data.ProgressData.Add(questId);
            }
        }

        // Sent once for each call, even when no objective took the quest.
        DataOwner!.OnPlayerDataUpdated(PlayerDataUpdateEventConst.UPDATE_MILESTONE_OBJECTIVE);
    }

    /// <summary>
    /// Passes over level and predecessors; only the row must exist.
    /// </summary>
    public void CheatUnlock(int objectiveId)
    {
        if (Config.GetObjectiveConfig(objectiveId) is not null)
        {
            CreateObjective(objectiveId);
        }
    }

    public void MarkAsRead(int objectiveId)
    {
        if (GetByID(objectiveId) is { } data)
        {
            data.IsNew = false;
        }
    }

    public void MarkAllAsRead() => Record.objectives.ForEach(data => data.IsNew = false);

    /// <summary>Sets objectives and quests up anew and claims everything up to a level, complete or not.</summary>
    public void ResetObjectiveOnMigration(string profileId, IRandom random, TesselClient? tesselClient)
    {
        PlayerData player = DataOwner!;
        Record.objectives.Clear();
        Record.done.Clear();
        // Comes before any objective opens, because CreateObjective copies what Quests.IsDone
        // reports into the new entry.
        Quests.InitDefaultQuests();
        ItemActionContext context = new()
        {
            ProfileId = profileId,
            Reason = "OnMigration",
            PlayerData = player,
            GameConfigCollection = GameConfigCollection,
            Random = random,
            Tessel = tesselClient,
        };
        // Each level is claimed before the next one opens, so that predecessors are already done
        // and hold nothing back.
        for (int level = 1; level <= MilestoneObjective.ConfigMigrationCompleteAllLevel; level++)
        {
            UnlockLevelObjectives(player, level);
            ClaimAll(context);
        }
    }

    /// <remarks>Every quest is followed by the objectives that it completes, and every objective by the quests that it opens.</remarks>
    private void ClaimAll(ItemActionContext context)
    {
        bool isQuestNext = true;
        while (true)
        {
            // After a success the turn passes to the other kind; if the kind whose turn it is has
            // nothing, the other is tried and the turn stays. For an objective of two quests this
            // claims the first quest, finds the objective incomplete, claims the second and then
            // the objective. It ends when neither kind has anything left.
            if (isQuestNext ? ClaimQuest(context) : ClaimObjective(context))
            {
                isQuestNext = !isQuestNext;
            }
            else if (!(isQuestNext ? ClaimObjective(context) : ClaimQuest(context)))
            {
                return;
            }
        }
    }

    private bool ClaimQuest(ItemActionContext context)
    {
        if (Quests.Quests.Count == 0)
        {
            return false;
        }

        // Unfinished quests are claimed too. The first one is taken each time, so the loop in
        // ClaimAll ends only if Claim removes it from the list.
        ClaimMilestoneQuestActionHelper.Claim(context, Quests.Quests[0].QuestId, checkCanClaim: false);
        return true;
    }

    private bool ClaimObjective(ItemActionContext context)
    {
        if (GetObjectiveList().Find(data => CanClaim(data.ObjectiveID)) is not { } objective)
        {
            return false;
        }

        ClaimMilestoneObjectiveActionHelper.Claim(context, objective.ObjectiveID);
        return true;
    }

    private bool Exists(ObjectiveData data) => Config.GetObjectiveConfig(data.ObjectiveID) is not null;

    /// <summary>Whether an objective before this one, up to the nearest claimed one, is open or about to open.</summary>
    private bool WaitsForPredecessor(int objectiveId, List<int> opening)
    {
        HashSet<int> seen = [objectiveId];
        int? previous = Config.GetPredecessorObjective(objectiveId)?.objective_id;
        // The walk goes back past predecessors that are neither open nor opening: if 3 follows 2
        // and 2 follows 1, an open 1 holds back 3 even while 2 is closed. It stops at a claimed
        // objective, and seen ends it should the rows form a circle.
        while (previous is { } id && seen.Add(id) && !IsDone(id))
        {
            if (IsOngoing(id) || opening.Contains(id))
            {
                return true;
            }

            previous = Config.GetPredecessorObjective(id)?.objective_id;
        }

        return false;
    }

    private void UnlockNextObjectives(int objectiveId)
    {
        HashSet<int> seen = [objectiveId];
        List<MilestoneObjectiveConfigElement> next = Config.GetSuccessorObjectives(objectiveId);
        List<MilestoneObjectiveConfigElement> opening = [];
        // Goes by index because the list grows during the walk, which a foreach would not allow.
        for (int i = 0; i < next.Count; i++)
        {
            int id = next[i].objective_id;
            if (!seen.Add(id))
            {
                continue;
            }

            if (IsDone(id))
            {
                // A claimed successor is stepped over: when 1 is claimed and 2 was done before, 3
                // is reached through 2. An open one is neither opened again nor passed.
                next.AddRange(Config.GetSuccessorObjectives(id));
            }
            else if (!IsOngoing(id))
            {
                opening.Add(next[i]);
            }
        }

        int playerLevel = DataOwner!.GetPlayerStatus().Level;
        foreach (MilestoneObjectiveConfigElement row in opening)
        {
            // A successor above the player's level is left closed here; UnlockLevelObjectives can
            // open it later, as its predecessor is then done.
            if (!row.disabled && playerLevel >= row.require_player_level)
            {
                CreateObjective(row.objective_id);
            }
        }
    }
}
