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
}
