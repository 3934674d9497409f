namespace ZOLT;

/// <summary>The windows at the lower edge that tell what the globe rests on.</summary>
/// <remarks>They have a layer below all other pop-ups: the globe may come to rest while a reward is shown.</remarks>
internal static class GlobeSheets
{
    private const PopUpLayer Layer = PopUpLayer.STAGE;

    public static bool IsAnyOpen(PageManager pages) => pages.GetPopupPages(Layer).Count > 0;

    public static void CloseAll(PageManager pages) => pages.GetPopupPages(Layer).ForEach(sheet => pages.RemovePopupPage(sheet));

    public static void Open(Base caller, PageEnum page, object? arg = null) =>
        caller.PageManager?.PopUpPage(Layer, page, PageAnimationType.SHOW_WITHOUT_ANIM, arg, single: true);
}
