using Dorvane.BaseGame;
using Vantor;

namespace ZOLT;

/// <summary>The colours of amounts: enough, and not enough.</summary>
public sealed class FlexibleUIConfig : DataAsset
{
    public Rgba defaultColor { get; set; } = Rgba.White;

    public Rgba missingResouceColor { get; set; } = Rgba.Hex(0xFF8A80);
}
