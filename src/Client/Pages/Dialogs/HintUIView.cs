/*
 * Writes the given text, plays the animation and sound, and lets two timers started together first
 * fade the hint and then close the page.
 */
using Vantor;

namespace ZOLT;

/// <summary>A line of text that comes, stays a moment and goes.</summary>
public sealed class HintUIView : PopupUIPanel
{
    private const float HideAfter = 1;
    private const float CloseAfter = 1.5f;

    private bool showed;

    public ITextWidget hintText { get; set; } = null!;

    public Animator? anim { get; set; }

    public override void SetArg(object? argObj)
    {
        hintText.SetRawText((argObj as SimpleObject<string?>)?.val);
        Show();
        // Hide starts the closing animation after 1 second and Close removes the page at 1.5,
        // which leaves the animation half a second.
        StartTimer(nameof(Hide), HideAfter, Hide);
        StartTimer(nameof(Close), CloseAfter, Close);
        AudioManager.Play("ZOLTUIShowHintOs");
    }

    public void Show()
    {
        // While the hint is up, another call does not trigger the animation again; Hide resets
        // this.
        if (!showed)
        {
            showed = true;
            anim?.SetTrigger("Hint");
        }
    }

    public void Hide()
    {
        showed = false;
        anim?.SetTrigger("Close");
    }

    public void Close() => CloseSelf();
}
