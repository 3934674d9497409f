using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The trial team, and which trials the player has seen, started, won and claimed.</summary>
/// <remarks>A level's id is its section's id, "_" and its number.</remarks>
public sealed class TrialDataProxy : RecordProxy<TrialData>
{
    /// <summary>The team's shark uids by slot; a free slot holds an empty text.</summary>
    public List<string> BattleFishes => Record.battleFishes;

    private TrialConfig Config => GameConfigCollection.GetTrialConfig();

    public static string BuildLevelId(string sectionId, int sectionLevel) => $"{sectionId}_{sectionLevel}";

    public override void OnMigration()
    {
        if (Record.ConfigMigrationVersion == TrialData.ConfigMigrationVersionClearAllProgress)
        {
            Record.ConfigMigrationVersion++;
        }
    }

    public void AssignBattleFishes(List<string> sharkUids) => Record.battleFishes = sharkUids;

    public void StartTrialSection(string section) => AddOnce(Record.startedSections, section);

    public void ViewTrialSection(string section) => AddOnce(Record.viewedSections, section);

    public void ClaimSection(string section) => AddOnce(Record.claimedSections, section);

    public void ClaimLevel(string level) => AddOnce(Record.claimedLevels, level);

    public void FinishTrial(string section, string level) => Record.finishTrailRecord.Add(EntryOf(section, level));

    public bool IsSectionStarted(string section) => Record.startedSections.Contains(section);

    public bool IsSectionViewed(string section) => Record.viewedSections.Contains(section);

    public bool IsSectionClaimed(string section) => Record.claimedSections.Contains(section);

    public bool IsLevelClaimed(string level) => Record.claimedLevels.Contains(level);

    public bool IsCompleted(string section, string level) => Record.finishTrailRecord.Contains(EntryOf(section, level));

    /// <summary>The level after the last one that was won; null when all are.</summary>
    public (string Section, string Level)? FindNextLevel()
    {
        List<(string Section, string Level)> levels =
        [
            .. Config.GetAll().Where(static section => section.is_battle_mode).SelectMany(
                static section => section.levels,
                static (section, level) => (section.section_id, BuildLevelId(section.section_id, level.section_level))),
        ];
        int next = levels.FindLastIndex(level => IsCompleted(level.Section, level.Level)) + 1;
        return next < levels.Count ? levels[next] : null;
    }

    /// <summary>Farm sections are no trials and never open as one.</summary>
    public bool IsSectionUnlocked(string section) =>
        Config.GetSection(section) is { is_battle_mode: true } row
        && DataOwner!.GetPlayerStatus().Level >= row.unlock_player_level;

    public bool AreAllLevelCompleted(string section) =>
        Config.GetSection(section) is { } row
        && row.levels.TrueForAll(level => IsCompleted(section, BuildLevelId(section, level.section_level)));

    /// <summary>The section unlocks a species.</summary>
    public bool HasSectionReward(string section) =>
        Config.GetSection(section) is { unlock_breed_id: not (null or "" or "0") };

    public bool CanClaimSection(string section) => !IsSectionClaimed(section) && AreAllLevelCompleted(section);

    /// <exception cref="KeyNotFoundException">The section has no such level.</exception>
    public List<ItemDesc> GetLevelRewards(string sectionID, string levelID) =>
        FindLevel(sectionID, levelID)?.rewards ?? throw new KeyNotFoundException("cannot find rewards of: " + levelID);

    /// <exception cref="KeyNotFoundException">The section has no such level.</exception>
    public List<ItemDesc> GetLevelBreedRewards(string sectionID, string levelID) =>
        FindLevel(sectionID, levelID)?.breed_rewards
        ?? throw new KeyNotFoundException("cannot find breed rewards of: " + levelID);

    public string? GetSectionIDWithAreaID(int areaId) =>
        Config.GetAll().Find(section => section.area_id == areaId)?.section_id;

    /// <summary>Forgets victories and claimed sections; what levels have paid stays paid.</summary>
    public void ResetProgress()
    {
        Record.finishTrailRecord.Clear();
        Record.claimedSections.Clear();
    }

    public void ResetProgressOnMigration() => ResetProgress();

    private static string EntryOf(string section, string level) => $"{section}:{level}";

    private static void AddOnce(List<string> list, string id)
    {
        if (!list.Contains(id))
        {
            list.Add(id);
        }
    }

    private TrialConfigLevel? FindLevel(string sectionID, string levelID) =>
        Config.GetSection(sectionID)?.levels.Find(level => BuildLevelId(sectionID, level.section_level) == levelID);
}
