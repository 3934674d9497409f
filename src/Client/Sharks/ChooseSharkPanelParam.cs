namespace ZOLT;

/// <summary>The argument of <see cref="PageEnum.BASIC_CHOOSE_SHARK"/>.</summary>
/// <param name="allFishes">The sharks to offer, in their order.</param>
/// <param name="defaultFish">Chosen from the beginning.</param>
/// <param name="callback">Gets the shark that the player confirms; not called when they leave without.</param>
public sealed record ChooseSharkPanelParam(List<FishData> allFishes, FishData? defaultFish = null, Action<FishData>? callback = null);
