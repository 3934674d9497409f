namespace ZOLT;

/// <summary>One thing that a tap on a card does while its condition holds.</summary>
public sealed record SharkCardControllerCallback(Action<object?> Func, object? Context, Func<bool> Enabled);
