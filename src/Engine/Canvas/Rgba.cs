using System.Collections.Concurrent;
using System.Globalization;

namespace Vantor;

/// <summary>A colour between 0 and 1, not multiplied by its alpha; made for mixing.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Clear = new(1, 1, 1, 0);

    /// <summary>The dark blue that outlines everything.</summary>
    public static readonly Rgba Ink = Hex(0x0A1C3B);

    /// <summary>What files and texts may call a colour; the game adds its own.</summary>
    public static ConcurrentDictionary<string, Rgba> Names { get; } = new(StringComparer.OrdinalIgnoreCase)
    {
        ["ink"] = Ink, ["white"] = White, ["black"] = Hex(0),
        ["red"] = Hex(0xFF0000), ["green"] = Hex(0x008000), ["blue"] = Hex(0x0000FF),
        ["yellow"] = Hex(0xFFFF00), ["orange"] = Hex(0xFFA500), ["cyan"] = Hex(0x00FFFF),
        ["aqua"] = Hex(0x00FFFF), ["lightblue"] = Hex(0xADD8E6), ["magenta"] = Hex(0xFF00FF),
        ["purple"] = Hex(0x800080), ["brown"] = Hex(0xA52A2A), ["grey"] = Hex(0x808080),
        ["silver"] = Hex(0xC0C0C0), ["lime"] = Hex(0x00FF00), ["teal"] = Hex(0x008080),
    };

    public static Rgba Hex(uint rgb, float alpha = 1) =>
        new(((rgb >> 16) & 255) / 255f, ((rgb >> 8) & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads "FF9A72" or, with alpha, "FF9A72CC"; a leading # is allowed.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Rgba color)
    {
        text = text.TrimStart('#');
        color = White;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
        {
            return false;
        }

        color = text.Length == 6 ? Hex(value) : Hex(value >> 8, (value & 255) / 255f);
        return true;
    }

    /// <summary>Finds a colour by its name ("yellow") or reads it as <see cref="TryParse"/> does.</summary>
    public static bool TryRead(string text, out Rgba color) => Names.TryGetValue(text, out color) || TryParse(text, out color);

    public static Rgba Mix(Rgba from, Rgba to, float share) => new(
        from.R + ((to.R - from.R) * share),
        from.G + ((to.G - from.G) * share),
        from.B + ((to.B - from.B) * share),
        from.A + ((to.A - from.A) * share));

    public Rgba Fade(float share) => this with { A = A * share };

    public Rgba Lighter(float share) => Mix(this, White with { A = A }, share);

    public Rgba Darker(float share) => Mix(this, new Rgba(.02f, .04f, .14f, A), share);

    public Color32 Straight() => new(Byte(R), Byte(G), Byte(B), Byte(A));

    /// <summary>Multiplied by alpha, as the canvas blends; an alpha of zero then adds light.</summary>
    public Color32 Premultiplied(bool adds = false) => new(Byte(R * A), Byte(G * A), Byte(B * A), adds ? (byte)0 : Byte(A));

    private static byte Byte(float value) => (byte)((Math.Clamp(value, 0, 1) * 255) + .5f);
}
