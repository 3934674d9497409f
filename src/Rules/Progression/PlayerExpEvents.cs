namespace ZOLT;

/// <summary>The player has gained experience. Amounts count within the level.</summary>
public sealed record PlayerExpChangeCommandParam(int oldExp, int newExp, int oldLevel, int newLevel);

/// <summary>The player has reached a level and was given its rewards.</summary>
public sealed record PlayerLevelUpCommandParam(int level, List<Item> rewards);
