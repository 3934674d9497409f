using ZOLT.Client;

namespace ZOLT;

/// <summary>The depths of a land around the next one, as beads on a string.</summary>
public sealed class TrialFarmLevelsController : Base
{
    public List<TrialFarmLevelView> levelViews { get; } = [];

    /// <summary>Which of the beads is the next depth, counted from 1.</summary>
    public int assigningIndex { get; set; } = 1;

    public void Init(string sectionID)
    {
        int first = DataManager.TrialFarm!.GetLandLevel(sectionID) + 2 - assigningIndex;
        for (int i = 0; i < levelViews.Count; i++)
        {
            levelViews[i].Init(sectionID, first + i);
        }
    }
}
