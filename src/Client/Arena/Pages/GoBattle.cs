using Vantor;

namespace ZOLT;

/// <summary>Asks whether the player wants to go into a battle or back to the village.</summary>
public sealed class GoBattle : PopupUIPanel
{
    public PressWidget start { get; set; } = null!;

    public PressWidget quit { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        start.AddButtonClickEvent(() => PageManager?.transferToNewPage(PageEnum.BASIC_LOADING, PageAnimationType.SHOW_FROM_RIGHT));
        quit.AddButtonClickEvent(() =>
        {
            PageManager?.back();
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        });
    }
}
