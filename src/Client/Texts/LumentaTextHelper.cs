using Vantor;

namespace ZOLT;

/// <summary>
/// Puts the player's language into the widget on the same object. Files write a key where the widget has its text, as in
/// <c>Label: { Text: GENERAL_OK }</c>.
/// </summary>
public sealed class LumentaTextHelper : Script
{
    private string? realString;
    private string localKey = "";

    /// <summary>The key; while none is set, the words that the widget shows are taken for it.</summary>
    [NotAuthored]
    public string LocalKey
    {
        get => localKey.Length > 0 ? localKey : localKey = Widget?.Text ?? "";
        set => localKey = value;
    }

    private ITextWidget? Widget => SceneObject.GetScript<ITextWidget>();

    /// <summary>Shows a text, also when the object is hidden and shown again.</summary>
    public void UpdateText(string converted)
    {
        localKey = LocalKey; // the widget has shown it until now
        realString = converted;
        PolishText();
    }

    public void PolishText()
    {
        if (Widget is not { } widget)
        {
            return;
        }

        if (realString is null)
        {
            widget.SetLocalization(LocalKey);
        }
        else
        {
            widget.Text = realString;
        }
    }

    protected override void OnEnabled() => PolishText();
}
