namespace Dorvane.BaseGame.SerializableData;

/// <summary>A text or token tree that cannot be read as the record asked for, or a record that cannot be written.</summary>
public sealed class SerializableDataException(string message, Exception? inner = null) : Exception(message, inner);
