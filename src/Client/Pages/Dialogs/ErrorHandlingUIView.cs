/*
 * Fills a dialog from its parameter and reports how the player left it. SetArg stores the
 * parameter and writes the texts, and OnStart ties both buttons to Answer. Answer passes the
 * choice to Callback and then closes; closing without an answer goes to Declined instead.
 */
using Vantor;

namespace ZOLT;

/// <summary>The general dialog: a title, a few words, one or two buttons.</summary>
public class ErrorHandlingUIView : PopupUIPanel
{
    /// <summary>
    /// Tells CloseSelf that a button was pressed, so that an answered dialog does not also report
    /// Declined.
    /// </summary>
    private bool isAnswered;

    public enum Choose
    {
        YES,
        NO,
    }

    public PressWidget yesButton { get; set; } = null!;

    public PressWidget? noButton { get; set; }

    public ITextWidget? titleText { get; set; }

    public ITextWidget? contentText { get; set; }

    protected ErrorHandlingUIViewParam? param { get; private set; }

    public override void SetArg(object? argObj)
    {
        // Any other argument, null included, keeps the texts of the template, and the buttons then
        // just close the dialog.
        if (argObj is not ErrorHandlingUIViewParam given)
        {
            return;
        }

        param = given;
        Show(titleText, given.Title);
        Show(contentText, given.Content);
        // An empty word becomes null, which Show skips, so the button keeps its own. An empty
        // title or content is written and clears its label.
        Show(yesButton as ITextWidget, given.Confirm.Length > 0 ? given.Confirm : null);
        Show(noButton as ITextWidget, given.Cancel.Length > 0 ? given.Cancel : null);
    }

    /// <summary>Back button and Escape leave without a choice.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && !isAnswered)
        {
            param?.Declined?.Invoke();
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.AddButtonClickEvent(() => Answer(Choose.YES));
        noButton.AddButtonClickEvent(() => Answer(Choose.NO));
    }

    private static void Show(ITextWidget? widget, string? text)
    {
        if (widget is not null && text is not null)
        {
            widget.SetRawText(text);
        }
    }

    protected void Answer(Choose choice)
    {
        if (IsValid)
        {
            // Must be set before the callback and CloseSelf, because either may close the dialog
            // and would then invoke Declined.
            isAnswered = true;
            param?.Callback?.Invoke(choice);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
