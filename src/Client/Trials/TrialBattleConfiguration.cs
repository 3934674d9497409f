using Dorvane.BaseGame;
using Vantor;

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

    /// <summary>So many levels belong to a lesson, which leads through them from their beginning to their end.</summary>
    public int LevelsWithoutPause;

    /// <summary>Degrees to the east of what the viewer sees first, for the island on the globe.</summary>
    public float GlobalPosition_X;

    /// <summary>Degrees to the north of the equator.</summary>
    public float GlobalPosition_Y;

    /// <summary>From the middle of the globe to the island.</summary>
    public float GlobalDepth = 10;

    /// <summary>Path of the island with its land mark.</summary>
    public string SectionLandMark = "";

    /// <summary>What the land mark shows at times.</summary>
    public List<TrialLandmarkVfxConfig> LandmarkVfxs = [];

    /// <summary>Icon of the land mark.</summary>
    public string UIEntrySprite = "";

    /// <summary>Introduces the section, with scenes that follow each other.</summary>
    public Template? SectionIntroAsset;

    /// <summary>The list of levels introduces the section when the player gets there.</summary>
    public bool TriggerSectionIntroDialog = true;

    /// <summary>Not on the globe.</summary>
    public bool Disable;

    /// <summary>Made out of the tables when the player enters the game.</summary>
    [NotAuthored]
    public List<TrialBattleLevelConfig> Levels = [];
}
