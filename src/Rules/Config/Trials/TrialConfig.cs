/*
 * Answers questions about trial sections and their levels from a single list that a derived class
 * can fill. Lookups by section id go through GetSection, which gives null for an unknown id; the
 * getters of single values go through Require, which turns that null into an exception. Levels
 * have no index of their own and are searched within their section.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The trials: sections of levels that open one after the other.</summary>
[GameConfig("PvE")]
public class TrialConfig : GameConfigBase
{
    /// <summary>
    /// Protected so that a derived table can replace the whole list in its constructor.
    /// </summary>
    [GameConfigItem("sections")]
    protected List<TrialConfigSection> sections = [];

    /// <summary>
    /// The indexes hold only the key selector; the list is passed in at each Find, because a
    /// derived constructor may assign a new list after these fields are initialized.
    /// </summary>
    private readonly RowIndex<string, TrialConfigSection> byId = new(row => row.section_id);
    private readonly RowIndex<string, TrialConfigSection> byBreed = new(row => row.unlock_breed_id);

    /// <summary>
    /// Hands out the table's own list, not a copy, so a caller that changes it changes the config.
    /// </summary>
    public List<TrialConfigSection> GetAll() => sections;

    public TrialConfigSection? GetSection(string? sectionID) => byId.Find(sections, sectionID);

    public TrialConfigSection? FindSectionWithBreedID(string? breedID) => byBreed.Find(sections, breedID);

    /// <summary>
    /// An unknown section throws, but an unknown level in a known section gives null, so callers
    /// must handle both.
    /// </summary>
    public TrialConfigLevel? GetLevel(string sectionID, int levelID)
    {
        foreach (TrialConfigLevel level in Require(sectionID).levels)
        {
            // Matches the level's own number and not its place in the list, so gaps or another
            // order do no harm. With duplicates the first one wins.
            if (level.section_level == levelID)
            {
                return level;
            }
        }

        return null;
    }

    public string GetSectionUnlockBreedID(string sectionID) => Require(sectionID).unlock_breed_id;

    /// <summary>
    /// The list belongs to the section in the config; treat it as read-only.
    /// </summary>
    public List<TrialConfigLevel> GetSectionLevels(string sectionID) => Require(sectionID).levels;

    public List<ItemDesc> GetSectionWinRewards(string sectionID) => Require(sectionID).win_rewards;

    public List<ItemDesc> GetSectionLoseRewards(string sectionID) => Require(sectionID).lose_rewards;

    public int GetPlayerUnlockLevel(string sectionID) => Require(sectionID).unlock_player_level;

    public bool IsBattleMode(string sectionID) => Require(sectionID).is_battle_mode;

    /// <summary>The section's farm area as text.</summary>
    public string GetAreaID(string sectionID) =>
        Require(sectionID).area_id.ToString();

    /// <summary>
    /// Stricter than GetLevel: a missing level throws as well. For section "3" and level 7 the
    /// message ends in 3_7.
    /// </summary>
    public List<ItemDesc> GetLevelRewards(string sectionID, int levelID) =>
        (GetLevel(sectionID, levelID) ?? throw new KeyNotFoundException($"No trial level {sectionID}_{levelID}")).rewards;

    /// <summary>
    /// The message carries the id that was asked for, which helps to trace a bad reference from
    /// another table.
    /// </summary>
    private TrialConfigSection Require(string sectionID) =>
        GetSection(sectionID) ?? throw new KeyNotFoundException($"No trial section {sectionID}");
}

[SerializableDataClass]
public sealed class TrialConfigSection : SerializableDataBase
{
    [SerializableDataField("section_id")]
    public string section_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("loc_key")]
    public string loc_key { get; init; } = "";

    [SerializableDataField("unlock_player_level")]
    public int unlock_player_level { get; init; }

    /// <summary>False: the section has a farm only.</summary>
    [SerializableDataField("is_battle_mode")]
    public bool is_battle_mode { get; init; }

    /// <summary>"0": none.</summary>
    [SerializableDataField("unlock_breed_id")]
    public string unlock_breed_id { get; init; } = "";

    /// <summary>Farm area.</summary>
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("win_rewards")]
    public List<ItemDesc> win_rewards { get; init; } = [];

    [SerializableDataField("lose_rewards")]
    public List<ItemDesc> lose_rewards { get; init; } = [];

    [SerializableDataField("levels")]
    public List<TrialConfigLevel> levels { get; init; } = [];
}

[SerializableDataClass]
public sealed class TrialConfigLevel : SerializableDataBase
{
    /// <summary>Counted from 1.</summary>
    [SerializableDataField("section_level")]
    public int section_level { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    /// <summary>Species that winning the level opens.</summary>
    [SerializableDataField("breed_rewards")]
    public List<ItemDesc> breed_rewards { get; init; } = [];
}
