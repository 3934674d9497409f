using Vantor;

namespace ZOLT;

/// <summary>Tells the player that the session is over and lets them start again.</summary>
/// <remarks>While the game starts, its own error view tells why it does not come up.</remarks>
[MessageCommand(NotiConst.CLIENT_DISCONNECTED)]
[MessageCommand(NotiConst.GAMECONFIG_MISMATCHED)]
[MessageCommand(NotiConst.NEW_GAMECONFIG)]
public sealed class DisconnectedCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        DisconnectedParam param = message.Body switch
        {
            int code => new(code, ServerErrorMessage.GetErrorMsg(code)),
            string text => new(-1, text),
            _ => new(-1, null),
        };
        if (Facade.GetManager<PageManager>(ManagerName.PageManager) is { Inited: true } pages)
        {
            pages.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_DISCONNECTED, PageAnimationType.SHOW_WITHOUT_ANIM, param, single: true);
        }
        else if (Facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)?.GetCurrentScene() is not (null or SceneType.LOADING))
        {
            // The player is between two scenes: there are no pages, and the next scene would open on a dead session.
            BuildInHint.Of(GameEngine.Current)?.ShowHint(
                "", param.errorString ?? "", static () => AppFacade.Instance.SendMessageCommand(NotiConst.RESTART_GAME));
        }
    }
}
