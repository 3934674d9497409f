namespace ZOLT;

/// <summary>The end of the list: more is on its way.</summary>
public sealed class TrialLevelItemViewComingSoon : TrialLevelItemView;
