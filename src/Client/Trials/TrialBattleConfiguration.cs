using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The trials as the game shows them: their sections in order, and how far the player has come.</summary>
public sealed class TrialBattleConfiguration : DataAsset
{
    public List<TrialBattleSectionConfig> Sections = [];

    /// <summary>All levels of all sections in order. <see cref="TrialManager"/> keeps them up to date.</summary>
    [NotAuthored]
    public List<TrialProgressLevelNode> Progress = [];

    /// <summary>One for each section, in order.</summary>
    [NotAuthored]
    public List<TrialProgressSectionNode> SectionProgress = [];

    public TrialProgressLevelNode? GetProgressNode(string? section, string? level) =>
        Progress.Find(node => node.Section == section && node.Level == level);

    public TrialProgressSectionNode? GetSectionProgressNode(string? section) =>
        SectionProgress.Find(node => node.Section == section);

    public TrialBattleSectionConfig? GetSectionConfig(string? sectionId) => Sections.Find(section => section.Id == sectionId);

    public TrialBattleLevelConfig? GetLevelConfig(string? sectionId, string? levelId) =>
        GetSectionConfig(sectionId)?.Levels.Find(level => level.Id == levelId);
}

/// <summary>A section of the trials.</summary>
public sealed class TrialBattleSectionConfig : DataAsset
{
    /// <summary>As in the table of trials.</summary>
    public string Id = "";

    /// <summary>The power of the opponents in the first level.</summary>
    public int FirstPower;

    /// <summary>The power of the opponents in the last level.</summary>
    public int LastPower;

    /// <summary>Seconds that opponents wait longer before they fire a skill.</summary>
    public int AIReactionOffset;

    /// <summary>In so many levels opponents only bite.</summary>
    public int LevelsWithoutSkills;

    /// <summary>Made out of the tables when the player enters the game.</summary>
    [NotAuthored]
    public List<TrialBattleLevelConfig> Levels = [];
}
