/*
 * Plays a sound and closes itself when the OK button is pressed; OnCreated attaches the handler
 * that does both.
 */
using Vantor;

namespace ZOLT;

/// <summary>Says that breeding needs a nest.</summary>
public sealed class MissingBreedingHouseView : PopupUIPanel
{
    public PressWidget okButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        okButton.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIHorizontalCloseOs");
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        });
    }
}
