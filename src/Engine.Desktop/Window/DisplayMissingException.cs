namespace Vantor.Desktop;

/// <summary>No window can be opened here. The message is one sentence that can be shown as it is.</summary>
public sealed class DisplayMissingException(string message) : Exception(message);
