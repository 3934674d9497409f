namespace ZOLT;

/// <summary>Shows a short text that goes by itself. While one shows, others are dropped.</summary>
[MessageCommand(NotiConst.SHOW_HINT)]
public sealed class ShowHintCommand : ControllerCommand
{
    public override void Execute(IMessage message) => Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
        PopUpLayer.HINT, PageEnum.BASIC_HINT, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(message.Body as string),
        single: true);
}

public static class HintExtension
{
    /// <summary>Shows one of the game's texts as such a hint.</summary>
    public static void ShowHint(this AppFacade facade, string key, params ReadOnlySpan<(string Name, object? Value)> parameters) =>
        facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(key, parameters));
}
