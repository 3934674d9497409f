namespace ZOLT;

/// <summary>Keeps touches from the village while a lesson shows something there.</summary>
public sealed class TutorialVillageBlocker : PopupUIPanel;
