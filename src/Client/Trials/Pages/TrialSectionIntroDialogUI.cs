/*
 * Shows the title and text of the section whose id it is given, and closes itself and the
 * introduction beneath it at any button.
 */
using Vantor;

namespace ZOLT;

/// <summary>What there is to know about a section. Any button ends the introduction.</summary>
public sealed class TrialSectionIntroDialogUI : PopupUIPanel
{
    public ITextWidget Title { get; set; } = null!;

    public ITextWidget Words { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        string section = Need<string>(argObj);
        Title.SetRawText(TrialTexts.Title(section));
        Words.SetRawText(TrialTexts.Intro(section));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // The introduction has no way out of its own, so it goes with the dialog; left open, it
        // would hold the player there.
        PageManager?.RemovePopupPage(PageEnum.TRIAL_SECTION_INTRO);
        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        foreach (PressWidget button in SceneObject.GetScriptsInTree<PressWidget>())
        {
            button.AddButtonClickEvent(() => CloseSelf());
        }
    }
}
