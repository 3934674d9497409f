using Vantor;

namespace ZOLT;

/// <summary>Lets a button end the session; the game starts anew.</summary>
public sealed class LogOut : Base
{
    public Button logoutBtn { get; set; } = null!;

    protected override void OnStart() => logoutBtn.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.RESTART_GAME));
}
