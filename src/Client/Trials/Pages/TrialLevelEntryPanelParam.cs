namespace ZOLT;

/// <summary>Opens the page of a section.</summary>
/// <param name="State">How far the globe shows the player to be. The page moves it on.</param>
public sealed record TrialLevelEntryPanelParam(
    GlobalStateData State, TrialLevelItemData_SectionTitle SectionData, IReadOnlyList<TrialLevelItemData_Level> LevelData);
