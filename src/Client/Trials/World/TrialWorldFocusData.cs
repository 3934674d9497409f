namespace ZOLT;

/// <summary>A section that the globe of the trials can turn to.</summary>
public sealed record TrialWorldFocusData(string SectionId);

/// <summary>Opens the farm of a section whose battles are won.</summary>
public sealed record TrialFarmEntryParam(string SectionId);
