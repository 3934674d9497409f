namespace Vantor;

/// <summary>The materials of the house; pages name them: <c>Skin: Coral</c>.</summary>
[Authored]
public sealed record Skin : PanelLook
{
    public static readonly Skin Coral = Pebble(0xFF9A72, 0xF2493F, 0x9E1F33);
    public static readonly Skin Kelp = Pebble(0xA6EE58, 0x2FAE4B, 0x136B3B);
    public static readonly Skin Sun = Pebble(0xFFE56E, 0xFFA01C, 0xB05A0C);
    public static readonly Skin Lagoon = Pebble(0x5BE0E2, 0x1488B8, 0x0A4C78);
    public static readonly Skin Violet = Pebble(0xBE9DFF, 0x6E3DE6, 0x3F1D94);
    public static readonly Skin Pearl = Pebble(0xFFFFFF, 0xD5E4EF, 0x87A4BC);
    public static readonly Skin Grey = Pebble(0xC3CED6, 0x8C9BA9, 0x566573);

    /// <summary>A step on a way over sand that is still to come.</summary>
    public static readonly Skin Dune = Pebble(0xEBD6AE, 0xCFAC78, 0x9C7244);

    /// <summary>Buttons that stand over a scene all the time: they keep back behind what lives there.</summary>
    public static readonly Skin Deep = Pebble(0x2C6398, 0x16396B, 0x0B2349) with { Rim = Rgba.Hex(0x9FD8FF, .4f), Gloss = .06f, RimWidth = 3 };

    /// <summary>A whole page.</summary>
    public static readonly Skin Sand = new()
    {
        Top = Rgba.Hex(0xFFF8E6), Bottom = Rgba.Hex(0xF5E2BF), Lip = Rgba.Hex(0xC08E58), Shadow = Rgba.Hex(0x03102A, .55f),
        Rim = Rgba.Hex(0xFFFFFF, .95f), Radius = 66, LipHeight = 15, OutlineWidth = 4.5f, ShadowBlur = 36, ShadowDrop = 15, RimWidth = 4.5f,
    };

    /// <summary>A speech bubble of sand.</summary>
    public static readonly Skin Hint = Sand with { Radius = 48, LipHeight = 0 };

    /// <summary>A quiet card on sand.</summary>
    public static readonly Skin Card = new()
    {
        Top = Rgba.White, Bottom = Rgba.Hex(0xFFF7E4), Outline = Rgba.Hex(0xB98A58, .55f), Rim = Rgba.White, Radius = 36,
        OutlineWidth = 3, Shadow = Rgba.Hex(0x7A4A1E, .28f), ShadowBlur = 9, ShadowDrop = 6,
    };

    /// <summary>A card that can be owned and touched.</summary>
    public static readonly Skin Owned = new()
    {
        Top = Rgba.White, Bottom = Rgba.Hex(0xFFF1D6), Lip = Rgba.Hex(0xC99B66), Rim = Rgba.White, Radius = 36, LipHeight = 12,
        OutlineWidth = 4.5f, RimWidth = 3, Shadow = Rgba.Hex(0x5E3E1E, .4f), ShadowBlur = 12, ShadowDrop = 9,
    };

    /// <summary>What is not owned yet: only its imprint in the sand.</summary>
    public static readonly Skin Imprint = new()
    {
        Top = Rgba.Hex(0xE3CBA0), Bottom = Rgba.Hex(0xEBD6AE), Outline = Rgba.Hex(0x8E6638, .65f), OutlineWidth = 3, Radius = 36,
        Rim = Rgba.Hex(0x7A5228, .45f), WellDepth = 12,
    };

    /// <summary>The hollow of a bar on sand.</summary>
    public static readonly Skin SandWell = new()
    {
        Top = Rgba.Hex(0xD9BC8E), Bottom = Rgba.Hex(0xE8D0A6), Outline = Rgba.Hex(0x9C7244, .8f), Rim = Rgba.Hex(0x7A5228, .55f),
        Radius = 99, OutlineWidth = 2.2f, WellDepth = 9,
    };

    /// <summary>The hollow of a bar over the scene or on dark cards.</summary>
    public static readonly Skin DeepWell = new()
    {
        Top = Rgba.Hex(0x0A2346), Bottom = Rgba.Hex(0x12386A), Rim = Rgba.Hex(0x020A1E, .75f), Radius = 99, OutlineWidth = 3, WellDepth = 10,
    };

    /// <summary>The dark capsule behind counters.</summary>
    public static readonly Skin Capsule = new()
    {
        Top = Rgba.Hex(0x071B3A, .86f), Bottom = Rgba.Hex(0x123C6C, .86f), Rim = Rgba.Hex(0x020A1E, .6f), Radius = 99,
        OutlineWidth = 4.5f, WellDepth = 9, Shadow = Rgba.Hex(0x03102A, .35f), ShadowBlur = 10, ShadowDrop = 6,
    };

    /// <summary>Marks that ask for a look: badges and "New!".</summary>
    public static readonly Skin Mark = new()
    {
        Top = Rgba.Hex(0xFF6A6E), Bottom = Rgba.Hex(0xD91239), Rim = Rgba.Hex(0xFFFFFF, .7f), Radius = 99, OutlineWidth = 4.5f,
        RimWidth = 3, Shadow = Rgba.Hex(0x03102A, .4f), ShadowBlur = 8, ShadowDrop = 4,
    };

    /// <summary>The frame round what is chosen.</summary>
    public static readonly Skin Chosen = new()
    {
        Top = Rgba.Hex(0xFFF08A), Bottom = Rgba.Hex(0xFFA01C), OutlineWidth = 4.5f, Radius = 48, Rim = Rgba.White, RimWidth = 3,
    };

    /// <summary>The look of a button that is switched off. Grey would make a deep one brighter than its neighbours.</summary>
    internal Skin Off => this == Deep ? Deep : Grey;

    /// <summary>One colour, no edge.</summary>
    public static Skin Flat(Rgba color, float radius = 0) => new() { Top = color, Bottom = color, Radius = radius, OutlineWidth = 0 };

    private static Skin Pebble(uint top, uint bottom, uint lip) => new()
    {
        Top = Rgba.Hex(top), Bottom = Rgba.Hex(bottom), Lip = Rgba.Hex(lip), Shadow = Rgba.Hex(0x04102A, .45f),
        Rim = Rgba.Hex(0xFFFFFF, .75f), Radius = 36, LipHeight = 12, OutlineWidth = 4.5f, ShadowBlur = 12, ShadowDrop = 7.5f,
        Gloss = .2f, RimWidth = 4.5f,
    };
}
