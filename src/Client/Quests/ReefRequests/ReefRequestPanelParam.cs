namespace ZOLT;

/// <summary>Opens the page of what a shark asks for.</summary>
public sealed record ReefRequestPanelParam(string FishId);
