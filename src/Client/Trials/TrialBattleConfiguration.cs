using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The trials as the game shows them: their sections in order, and how far the player has come.</summary>
public sealed class TrialBattleConfiguration : DataAsset
{
    public List<TrialBattleSectionConfig> Sections = [];

    /// <summary>For developers: what the two lists below say holds against the player's record when they are built again.</summary>
    public bool EditorProgressionDebug;

    /// <summary>For developers who place the sections: whatever would be in their way stays off the globe.</summary>
    public bool GpsEditMode;

    /// <summary>All levels of all sections in order. <see cref="TrialManager"/> keeps them up to date.</summary>
    public List<TrialProgressLevelNode> Progress = [];

    /// <summary>One for each section, in order.</summary>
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

    /// <summary>What the opponents in the first level are worth.</summary>
    public int FirstPower;

    /// <summary>What those in the last level are worth.</summary>
    public int LastPower;

    /// <summary>How fast skills charge, for both sides.</summary>
    public float SkillChargeFactor = 1;

    /// <summary>In so many levels opponents only bite.</summary>
    public int LevelsWithoutSkills;

    /// <summary>So many levels belong to a lesson, which leads through them from their beginning to their end.</summary>
    public int LevelsWithoutPause;

    /// <summary>Degrees to the east of what the viewer sees first, for the island on the globe.</summary>
    public float GlobalPosition_X;

    /// <summary>Degrees to the north of the equator.</summary>
    public float GlobalPosition_Y;

    /// <summary>From the middle of the globe to the foot of the land mark.</summary>
    public float GlobalDepth = 1;

    /// <summary>The ground on which it stands.</summary>
    public IslandSight Island;

    /// <summary>Path of the land mark.</summary>
    public string SectionLandMark = "";

    /// <summary>What the land mark shows at times.</summary>
    public List<TrialLandmarkVfxConfig> LandmarkVfxs = [];

    /// <summary>Icon on the pages of the section's levels and of its farm.</summary>
    public string UIEntrySprite = "";

    /// <summary>Icon beside the section's name.</summary>
    public string UITitleSprite = "";

    /// <summary>Lies behind the section's stretch of the list of levels.</summary>
    public Template? UIBackground;

    /// <summary>Introduces the section, with scenes that follow each other.</summary>
    public Template? SectionIntroAsset;

    /// <summary>The list of levels introduces the section when the player gets there.</summary>
    public bool TriggerSectionIntroDialog = true;

    /// <summary>Not on the globe.</summary>
    public bool Disable;

    /// <summary>Made out of the tables when the player enters the game.</summary>
    [NotAuthored]
    public List<TrialBattleLevelConfig> Levels = [];

    /// <summary>The level that its master holds.</summary>
    public TrialBattleLevelConfig? MasterLevel => Levels.Find(static level => level.LevelType == TrialBattleLevelConfig.eLevelType.MASTER);
}
