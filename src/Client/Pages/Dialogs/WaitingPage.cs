namespace ZOLT;

/// <summary>Lets game actions cover the screen until they are answered.</summary>
public sealed class WaitingPage(AppFacade facade) : IWaitingPage
{
    private PageManager? Pages => facade.GetManager<PageManager>(ManagerName.PageManager);

    public void Open() => Pages?.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.BASIC_WAITING, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);

    public void Close() => Pages?.RemovePopupPage(PageEnum.BASIC_WAITING);
}
