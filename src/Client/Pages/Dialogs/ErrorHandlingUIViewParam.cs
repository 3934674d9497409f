namespace ZOLT;

/// <summary>What a dialog says. Texts that are null leave those of the page's file.</summary>
public class ErrorHandlingUIViewParam(
    string? title = "",
    string? content = "",
    Action<ErrorHandlingUIView.Choose>? callback = null,
    string confirm = "",
    string cancel = "",
    Action? declined = null)
    : BaseObject
{
    /// <summary>Hears the player's choice, before the dialog closes.</summary>
    public Action<ErrorHandlingUIView.Choose>? Callback { get; } = callback;

    /// <summary>The dialog has gone without a choice, by its cross or by Escape.</summary>
    public Action? Declined { get; } = declined;

    public string? Title { get; } = title;

    public string? Content { get; } = content;

    /// <summary>Words for the buttons; empty ones leave those of the page's file.</summary>
    public string Confirm { get; } = confirm;

    public string Cancel { get; } = cancel;
}
