namespace Vantor;

/// <summary>Something of the engine was asked of an object or script that has been destroyed.</summary>
public sealed class DeadObjectException(string what) : InvalidOperationException($"{what} has been destroyed.");
