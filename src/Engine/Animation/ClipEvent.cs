namespace Vantor;

/// <summary>Calls an operation of the scripts on the animator's object.</summary>
[Authored]
public sealed record ClipEvent(float Time, string Operation, string? Argument = null);
