using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What someone in the village calls out for fear of the sharks. It stands over him, however he turns.</summary>
public sealed class CrySign : VillageSign, ITextWidget
{
    private const float IconSize = 84;
    private const float TextSize = 42;

    public override Area Extent => new(-156, -210, 312, 150);

    public string Text { get; set; } = "";

    public override void Paint(Painter painter, Vector2 middle)
    {
        float shiver = 3 * (float)Math.Sin(painter.Now * 22);
        painter.Icon("bite", middle + new Vector2(shiver, -168), IconSize);
        painter.Text(Text, middle + new Vector2(-shiver, -96), TextLook.Scene(TextSize), .5f);
    }
}
