using Vantor;

namespace ZOLT;

/// <summary>The colours of amounts: enough, and not enough.</summary>
public sealed class FlexibleUIConfig : DataAsset
{
    public Rgba defaultColor { get; set; } = Rgba.White;

    public Rgba missingResouceColor { get; set; } = Rgba.Hex(0xFF8A80);
}

/// <summary>Where texts get their colours from.</summary>
public static class FlexibleUIHelper
{
    public static FlexibleUIConfig UIConfig => GameEngine.Current.Assets.Load<FlexibleUIConfig>("texts/FlexibleUIConfig") ?? new FlexibleUIConfig();
}
