namespace ZOLT;

/// <summary>Opens the page about a shark or a species. There is one, and it is the same wherever the player is.</summary>
public static class SharkInfo
{
    public static void Open(PageManager pages, SharkInfoPanelCustomizer customizer) =>
        pages.PopUpPage(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, customizer, single: true);

    public static void Open(PageManager pages, FishData fish) => Open(pages, new SharkInfoPanelCustomizer().Display(fish));

    public static void Open(PageManager pages, string breedId) => Open(pages, new SharkInfoPanelCustomizer().Display(breedId));
}
