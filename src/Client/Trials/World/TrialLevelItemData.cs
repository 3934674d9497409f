namespace ZOLT;

/// <summary>One thing in the long row of all sections and levels, as the globe and the list of levels show it.</summary>
public abstract class TrialLevelItemData
{
    /// <summary>The place in the row.</summary>
    public int DataIndex { get; set; }
}

/// <summary>Begins a section.</summary>
public sealed class TrialLevelItemData_SectionTitle : TrialLevelItemData
{
    public required TrialBattleSectionConfig Section { get; init; }

    public required int SectionIndex { get; init; }
}

public sealed class TrialLevelItemData_Level : TrialLevelItemData
{
    public required TrialProgressLevelNode LevelNode { get; init; }

    public required TrialBattleLevelConfig Level { get; init; }

    public required int SectionIndex { get; init; }

    /// <summary>The level's place in its section.</summary>
    public required int LevelIndex { get; init; }

    public bool IsBoss => Level.LevelType == TrialBattleLevelConfig.eLevelType.MASTER;

    /// <summary>The levels of a section in order. The row gives them their places.</summary>
    public static List<TrialLevelItemData_Level> AllOf(TrialBattleConfiguration trials, TrialBattleSectionConfig section, int sectionIndex) =>
    [
        .. section.Levels.Select((level, place) => new TrialLevelItemData_Level
        {
            LevelNode = trials.GetProgressNode(section.Id, level.Id)!,
            Level = level,
            SectionIndex = sectionIndex,
            LevelIndex = place,
        }),
    ];

    /// <summary>The place of a level in the row; -1 for none.</summary>
    public static int Find(List<TrialLevelItemData> row, TrialProgressLevelNode? node) =>
        row.FindIndex(item => item is TrialLevelItemData_Level level && level.LevelNode == node);
}

/// <summary>Ends the list: more is on its way.</summary>
public sealed class TrialLevelItemData_ComingSoon : TrialLevelItemData;
