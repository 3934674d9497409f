namespace ZOLT.UI.Hud;

/// <summary>The counters at the top of the village's heads-up display.</summary>
public sealed class Main : CounterGroup;
