namespace ZOLT;

/// <summary>Opens pages from anywhere, in the way that most are opened; a pop-up that is open already stays alone.</summary>
public static class FeaturePages
{
    private static PageManager Pages => AppFacade.Instance.RequireManager<PageManager>(ManagerName.PageManager);

    /// <inheritdoc cref="PageManager.PopUpPage(PageEnum, PageAnimationType, object?, bool, Action{Page}?)"/>
    public static void PopUp(PageEnum page, PageAnimationType animation = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null) =>
        Pages.PopUpPage(page, animation, arg, single: true);

    /// <inheritdoc cref="PageManager.transferToNewPage"/>
    public static void Transfer(PageEnum page, PageAnimationType animation = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null) =>
        Pages.transferToNewPage(page, animation, arg);
}
