namespace Vantor;

/// <param name="Persistent">The player's own data.</param>
/// <param name="Shipped">What came with the game; read only.</param>
/// <param name="Temporary">May vanish between two starts.</param>
public sealed record GameDirectories(string Persistent, string Shipped, string Temporary);
