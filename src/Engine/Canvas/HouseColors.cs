/*
 * Keeps a fixed set of colours and turns a text into one of them: TryRead looks in the table of
 * names first and leaves to Rgba.TryParse whatever the table does not hold.
 */
namespace Vantor;

/// <summary>The colours of words and small marks; larger things take theirs from <see cref="Skin"/>.</summary>
public static class HouseColors
{
    public static readonly Rgba Text = Rgba.Hex(0x1B2B52);
    public static readonly Rgba SecondText = Rgba.Hex(0x6B5A4C);
    public static readonly Rgba FaintText = Rgba.Hex(0x73583E);
    public static readonly Rgba Gain = Rgba.Hex(0x15803A);
    public static readonly Rgba Missing = Rgba.Hex(0xC3213A);
    public static readonly Rgba Foam = Rgba.Hex(0xEFFFFF);
    public static readonly Rgba SignOnPearl = Rgba.Hex(0x1C5C8A);

    /// <summary>
    /// Has to stay below the fields it copies, because static fields are set in the order in which
    /// they are written. Case does not matter, so "Yellow" finds "yellow". A name entered twice
    /// keeps its last colour instead of throwing. Note that "green" is the darker 008000, and
    /// "lime" is the full 00FF00.
    /// </summary>
    private static readonly Dictionary<string, Rgba> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["text"] = Text, ["second"] = SecondText, ["faint"] = FaintText, ["gain"] = Gain, ["missing"] = Missing,
        ["ink"] = Rgba.Ink, ["foam"] = Foam, ["sign"] = SignOnPearl, ["white"] = Rgba.White, ["black"] = Rgba.Hex(0),
        ["red"] = Rgba.Hex(0xFF0000), ["green"] = Rgba.Hex(0x008000), ["blue"] = Rgba.Hex(0x0000FF),
        ["yellow"] = Rgba.Hex(0xFFFF00), ["orange"] = Rgba.Hex(0xFFA500), ["cyan"] = Rgba.Hex(0x00FFFF),
        ["aqua"] = Rgba.Hex(0x00FFFF), ["lightblue"] = Rgba.Hex(0xADD8E6), ["magenta"] = Rgba.Hex(0xFF00FF),
        ["purple"] = Rgba.Hex(0x800080), ["brown"] = Rgba.Hex(0xA52A2A), ["grey"] = Rgba.Hex(0x808080),
        ["silver"] = Rgba.Hex(0xC0C0C0), ["lime"] = Rgba.Hex(0x00FF00), ["teal"] = Rgba.Hex(0x008080),
    };

    /// <summary>Finds a colour by its name ("faint", "yellow") or reads it as "FF9A72".</summary>
    public static bool TryRead(string text, out Rgba color) =>
        Names.TryGetValue(text, out color) || Rgba.TryParse(text, out color);
}
