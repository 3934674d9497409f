namespace ZOLT;

/// <param name="Skin">The look's name; empty for the species' own.</param>
public sealed record TrialFarmWanderSceneSharkData(string BreedId, string Skin = "");
