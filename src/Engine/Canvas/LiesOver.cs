namespace Vantor;

/// <summary>Says that an object lies over its neighbours or the edge of its panel on purpose, with all its parts. Only checks of layouts ask.</summary>
public sealed class LiesOver : Script;
