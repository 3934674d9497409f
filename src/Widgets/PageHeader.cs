namespace Vantor;

/// <summary>The blue head of a page with its title; waves at the lower edge. Stands at the top of a panel, 3 units within its edge.</summary>
public sealed class PageHeader : Widget, ITextWidget
{
    private const float Below = 60;

    /// <summary>Room on either side, where a button may hang over the corner. A longer title gets smaller.</summary>
    private const float Margin = 54;

    private static readonly WaterLook Water = new()
    {
        Direction = new(0, 1), Shallow = Rgba.Hex(0x0F7FB0), Deep = Rgba.Hex(0x45D2DC), Foam = Rgba.White, WaveHeight = 6, WaveLength = 210,
        FoamWidth = 6, Phase = .8f,
    };

    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 63;

    /// <summary>Radius of the panel's upper corners.</summary>
    public float Radius { get; set; } = 62;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;

        // The shape reaches below its water, so that only the upper corners are round.
        float height = area.Height + Below;
        painter.Water(area with { Height = height }, Radius, area.Height / height, Water);
        TextLook look = TextLook.Scene(TextSize) with { Outline = .085f, OutlineColor = Rgba.Hex(0x0A3A66) };
        painter.Text(Text, area.Centre with { Y = area.Centre.Y - 3 }, painter.Fit(Text, look, area.Width - (2 * Margin)), .5f);
    }
}
