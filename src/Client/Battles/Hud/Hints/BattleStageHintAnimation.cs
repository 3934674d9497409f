using Vantor;

namespace ZOLT;

/// <summary>A hint of a few words or a number, with a picture if it has a place for one.</summary>
public sealed class BattleStageHintAnimation : Script
{
    public Label? hint { get; set; }

    public IconView? icon { get; set; }

    public void SetData(string text, string? picture)
    {
        hint.SetRawText(text);
        icon?.Icon = picture ?? "";
    }

    /// <summary>Letters run from a lighter shade to the colour.</summary>
    public void SetTextColor(Rgba color)
    {
        hint?.Color = color.Lighter(0.7f);
        hint?.BottomColor = color;
    }

    public void SetTextOutlineColor(Rgba color) => hint?.OutlineColor = color;

    public void SetTextScale(float scale) => hint?.Size *= scale;
}
