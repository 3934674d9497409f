namespace ZOLT;

/// <summary>What a shark's page is opened with from a list.</summary>
/// <param name="Shark">Shown first.</param>
/// <param name="Among">Those through which the player leafs, in the list's order; null leaves that to the page.</param>
/// <param name="CanChoose">The page offers to take the shark; the list behind it hears "SharkListOnOKButtonClicked".</param>
/// <param name="TargetLevel">The level that the caller needs of the shark; 0 for none.</param>
public sealed record SharkInfoPanelCustomizer(FishData Shark, IReadOnlyList<FishData>? Among = null, bool CanChoose = false, int TargetLevel = 0);
