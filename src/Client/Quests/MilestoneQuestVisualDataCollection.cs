/*
 * Pairs a quest line's tag with its title, title colour and icon as authored data; texts left
 * unset are empty, not null.
 */
using Vantor;

namespace ZOLT;

/// <summary>How the lines of milestone quests look.</summary>
public sealed class MilestoneQuestVisualDataCollection : DataAsset
{
    public List<MilestoneQuestLineVisualData> Line { get; set; } = [];
}

[Authored]
public sealed class MilestoneQuestLineVisualData
{
    public MilestoneQuestConfig.Tag Tag { get; set; }

    public string QuestLineTitleLoc { get; set; } = "";

    public Rgba QuestLineTitleColor { get; set; }

    public string Icon { get; set; } = "";
}
