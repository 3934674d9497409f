namespace Vantor;

/// <summary>
/// Says that an object lies over its neighbours or the edge of its panel on purpose, with all its parts. Checks of layouts ask,
/// and signs that keep clear of it.
/// </summary>
public sealed class LiesOver : Script;
