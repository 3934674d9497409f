namespace ZOLT;

/// <summary>Which level the list shows as the next one, while it walks to the real one.</summary>
public sealed class TrialListState
{
    public TrialProgressLevelNode? NextLevel { get; private set; }

    /// <summary>Its place from the top; -1 for none. While the walk rests on a title, that title's place.</summary>
    public int NextLevelDataIndex { get; set; } = -1;

    /// <summary>The walk is between two sections: no level waits.</summary>
    public bool isFocusingOnTitle { get; set; }

    public void RefreshNextLevel(List<TrialLevelItemData> items, TrialProgressLevelNode? node) =>
        (NextLevel, NextLevelDataIndex) = (node, TrialLevelItemData_Level.Find(items, node));
}
