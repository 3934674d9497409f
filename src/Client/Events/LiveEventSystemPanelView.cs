using Vantor;

namespace ZOLT;

/// <summary>The frame of a page of live offers.</summary>
public sealed class LiveEventSystemPanelView : PopupUIPanel
{
    public PressWidget backButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        backButton.AddButtonClickEvent(() => CloseSelf(PageAnimationType.HIDE_FROM_LEFT));
    }
}
