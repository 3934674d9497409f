namespace ZOLT;

/// <summary>Opens the pages of features. One that the game does not have yet says so in a hint.</summary>
public static class FeaturePages
{
    /// <inheritdoc cref="PageManager.PopUpPage(PageEnum, PageAnimationType, object?, bool, Action{Page}?)"/>
    /// <returns>Whether there is such a page.</returns>
    public static bool PopUp(PageEnum page, PageAnimationType animation = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null)
    {
        PageManager? pages = Find(page);
        pages?.PopUpPage(page, animation, arg, single: true);
        return pages is not null;
    }

    /// <inheritdoc cref="PageManager.transferToNewPage"/>
    /// <returns>Whether there is such a page.</returns>
    public static bool Transfer(PageEnum page, PageAnimationType animation = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null)
    {
        PageManager? pages = Find(page);
        pages?.transferToNewPage(page, animation, arg);
        return pages is not null;
    }

    public static void SayComingSoon() =>
        AppFacade.Instance.ShowHint("GENERAL_COMING_SOON");

    private static PageManager? Find(PageEnum page)
    {
        if (AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager) is { } pages && pages.IsPageRegistered(page))
        {
            return pages;
        }

        SayComingSoon();
        return null;
    }
}
