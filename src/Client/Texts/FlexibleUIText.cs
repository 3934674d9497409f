using Vantor;

namespace ZOLT;

/// <summary>Shows an amount that the player can pay or cannot.</summary>
public sealed class FlexibleUIText : Script
{
    public enum ColorType
    {
        Default,
        MissingResource,
    }

    public Label? Text => SceneObject.GetScript<Label>();

    /// <param name="text">Looked up already.</param>
    public void SetLocalization(string text) => Text.SetRawText(text);

    public void SetColor(ColorType type)
    {
        FlexibleUIConfig config = FlexibleUIHelper.UIConfig;
        Text!.Color = type == ColorType.MissingResource ? config.missingResouceColor : config.defaultColor;
    }
}
