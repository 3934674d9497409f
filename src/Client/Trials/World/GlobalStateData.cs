namespace ZOLT;

/// <summary>How far the globe shows the player to be, which may lag behind the truth until pages have shown the way.</summary>
public sealed class GlobalStateData
{
    /// <summary>All sections and levels in order.</summary>
    public List<TrialLevelItemData> Items { get; } = [];

    /// <summary>The level that the globe shows as the next one.</summary>
    public TrialProgressLevelNode? NextLevel { get; private set; }

    /// <summary>Its place; -1 for none.</summary>
    public int NextLevelDataIndex { get; private set; } = -1;

    /// <summary>The level that the player really fights next.</summary>
    public TrialProgressLevelNode? LogicNextLevel { get; private set; }

    /// <summary>Its place; -1 for none.</summary>
    public int LogicNextLevelDataIndex { get; private set; } = -1;

    public void Add(TrialLevelItemData item)
    {
        item.DataIndex = Items.Count;
        Items.Add(item);
    }

    /// <summary>The place of a level; -1 when it is not on the globe.</summary>
    public int FindLevelDataIndex(TrialProgressLevelNode? node) => TrialLevelItemData_Level.Find(Items, node);

    /// <summary>Whether the second place follows the first with no level between them.</summary>
    public bool IsNeighborhoodLevel(int small, int large) =>
        large > small && !Items.Exists(item => item is TrialLevelItemData_Level && item.DataIndex > small && item.DataIndex < large);

    public void RefreshLogicNextLevel(TrialProgressLevelNode? node) => (LogicNextLevel, LogicNextLevelDataIndex) = (node, FindLevelDataIndex(node));

    /// <summary>Shows a level as the next one, but never one beyond the truth.</summary>
    public void RefreshNextLevel(TrialProgressLevelNode? node)
    {
        int place = FindLevelDataIndex(node);
        (NextLevel, NextLevelDataIndex) = LogicNextLevelDataIndex >= 0 && place > LogicNextLevelDataIndex
            ? (LogicNextLevel, LogicNextLevelDataIndex)
            : (node, place);
    }

    /// <summary>One level on, over the borders of sections; after the last one there is none.</summary>
    public void ForwardNextLevel()
    {
        if (NextLevelDataIndex >= 0)
        {
            NextLevelDataIndex = Items.FindIndex(NextLevelDataIndex + 1, static item => item is TrialLevelItemData_Level);
            NextLevel = NextLevelDataIndex < 0 ? null : ((TrialLevelItemData_Level)Items[NextLevelDataIndex]).LevelNode;
        }
    }
}
