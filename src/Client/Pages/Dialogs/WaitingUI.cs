namespace ZOLT;

/// <summary>Covers the screen while the game waits for its server.</summary>
public sealed class WaitingUI : PopupUIPanel;
