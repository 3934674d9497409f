namespace ZOLT;

/// <summary>Keeps fingers off the farm's page while its sharks hunt.</summary>
public sealed class TrialFarmFoodRushBlocker : PopupUIPanel;
