namespace Dorvane.BaseGame.Core.Config;

/// <summary>A table that cannot be written, and so neither signed, stored nor sent.</summary>
public sealed class GameConfigToJObjectException(string message, Exception? inner) : Exception(message, inner);
