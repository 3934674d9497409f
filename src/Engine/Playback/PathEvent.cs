namespace Vantor;

/// <summary>Something that happens on the way: a name for listeners, and an operation of the scripts on the path's object.</summary>
/// <param name="At">From 0 to 1.</param>
[Authored]
public sealed record PathEvent(float At, string Name, string? Operation = null, string? Argument = null);
