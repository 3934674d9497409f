using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>What the bands, rims and plates of a chest are made of, from its glints to its seams.</summary>
internal sealed record ChestMetal(uint Glint, uint Light, uint Deep, uint Seam)
{
    public static ChestMetal Gold { get; } = new(0xFFF9D6, 0xFFD95A, 0xE9860F, 0x5A2A0A);

    public static ChestMetal Silver { get; } = new(0xFFFFFF, 0xD9E6F4, 0x7E96BA, 0x22345C);

    public static ChestMetal Iron { get; } = new(0xF0F5FC, 0x9FACBF, 0x4C586E, 0x1A2136);

    public static ChestMetal Copper { get; } = new(0xFFE9CC, 0xF0A26A, 0xAF5326, 0x471C10);

    public static ChestMetal Ice { get; } = new(0xFFFFFF, 0xB9F1FF, 0x4BA4EA, 0x1B2F86);

    public static ChestMetal Rope { get; } = new(0xFFF3D2, 0xE8C68C, 0xA9793C, 0x54341A);

    /// <summary>A part with a dark seam round it: light above, a bright reflection across its middle, and shade below.</summary>
    public void Paint(IconPainter p, Shape part, float from, float to, Shape? within = null, float seam = 1)
    {
        p.Fill(part.Grow(seam), Seam, 1, within);
        p.Fill(part, (_, y) => Shine(Math.Clamp((y - from) / (to - from), 0, 1)), 1, within);
        p.Fill(part - part.Move(.5f, .9f), Glint, .85f, within);
        p.Fill(part - part.Move(-.5f, -.9f), Seam, .3f, within);
    }

    public void Rivet(IconPainter p, float x, float y, float radius = 1.5f) => p
        .Fill(Shape.Circle(x, y + (radius * .35f), radius * 1.35f), Seam, .8f)
        .Fill(Shape.Circle(x, y, radius), Light)
        .Fill(Shape.Circle(x - (radius * .25f), y - (radius * .3f), radius * .5f), Glint);

    private Rgba Shine(float share) => share < .42f
        ? Rgba.Mix(Rgba.Mix(Rgba.Hex(Light), Rgba.Hex(Glint), .45f), Rgba.Hex(Light), share / .42f)
        : share < .56f
            ? Rgba.Mix(Rgba.Hex(Light), Rgba.Mix(Rgba.Hex(Light), Rgba.Hex(Deep), .45f), (share - .42f) / .14f)
            : Rgba.Mix(Rgba.Mix(Rgba.Hex(Light), Rgba.Hex(Deep), .45f), Rgba.Hex(Deep), (share - .56f) / .44f);
}
