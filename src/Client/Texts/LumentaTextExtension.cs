using Vantor;

namespace ZOLT;

/// <summary>The way texts reach the widgets of pages.</summary>
public static class LumentaTextExtension
{
    /// <summary>Shows a text that may carry the game's marks for styles and pictures.</summary>
    public static void SetRawText(this ITextWidget? widget, string? text)
    {
        if (!widget.Alive())
        {
            throw new ArgumentNullException(nameof(widget), $"SetRawText called at null instance , with text:{text}");
        }

        string converted = RichText.Convert(EmojiText.Convert(text ?? ""));
        if (GetLumentaTextHelper(widget) is { } helper)
        {
            helper.UpdateText(converted);
        }
        else
        {
            widget.Text = converted;
        }
    }

    /// <summary>Shows what a player wrote, letter for letter.</summary>
    public static void SetPlayerText(this ITextWidget? widget, string? text) => widget.SetRawText(TextMarkup.Plain(text));

    public static void SetLocalization(this ITextWidget? widget, string key) => widget.SetRawText(LumentaLocalization.TryGet(key));

    /// <summary>Shows the widget's own text again, with other parameters.</summary>
    public static void SetLocalizationParameter(this ITextWidget widget, params ReadOnlySpan<(string Name, object? Value)> parameters) =>
        widget.SetRawText(LumentaLocalization.TryGet(GetLocalizationKey(widget), parameters));

    /// <summary>The key that the page's file gives to the widget, which needs a <see cref="LumentaTextHelper"/>.</summary>
    public static string GetLocalizationKey(this ITextWidget widget) => GetLumentaTextHelper(widget)!.LocalKey;

    public static LumentaTextHelper? GetLumentaTextHelper(this ITextWidget widget) => widget.SceneObject.GetScript<LumentaTextHelper>();
}
