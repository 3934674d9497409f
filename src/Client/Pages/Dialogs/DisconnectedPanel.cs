using Dorvane.BaseGame.Core.Actions;
using Vantor;

namespace ZOLT;

/// <summary>Says why the game lost its server. Its button starts the game again, or leads to the new version.</summary>
public sealed class DisconnectedPanel : PopupUIPanel
{
    private DisconnectedParam? data;

    public PressWidget ok { get; set; } = null!;

    public ITextWidget errorMsg { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = argObj as DisconnectedParam;
        errorMsg.SetRawText(data?.errorString);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ok.AddButtonClickEvent(OnConfirm);
    }

    private void OnConfirm()
    {
        if (data?.errorCode == (int)CoreActionExceptionCode.InvalidClientVersion
            && CommonUtil.OpenAppStore(AppConfig.Instance.Data.GetAppId()))
        {
            return;
        }

        facade.SendMessageCommand(NotiConst.RESTART_GAME);
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
