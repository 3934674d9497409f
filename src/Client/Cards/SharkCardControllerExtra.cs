namespace ZOLT;

/// <summary>How the card of a species differs from the usual one.</summary>
/// <param name="skin">The look, as <see cref="SharkSkinIDValue.Visual"/> names it.</param>
public sealed record SharkCardControllerExtra(string skin = "");
