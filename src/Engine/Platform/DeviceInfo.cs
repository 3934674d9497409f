namespace Vantor;

/// <param name="Model">What kind of machine it is.</param>
/// <param name="Language">The player's own, as two small letters: "en", "de".</param>
/// <param name="MemoryMegabytes">What the machine has in all.</param>
/// <param name="Graphics">What draws, in the words of its driver; empty when nobody knows.</param>
/// <param name="Name">What its owner calls it.</param>
public sealed record DeviceInfo(string Model, string Language, int MemoryMegabytes, string Graphics = "", string Name = "");
