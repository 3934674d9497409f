using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page about a shark or a species.</summary>
public static class SharkInfo
{
    /// <summary>In the village a shark of the player's swims on its stage, where it can be fed. Elsewhere it is raised level by level.</summary>
    /// <param name="pages">Opens the page.</param>
    /// <param name="fish">The shark.</param>
    /// <param name="canChoose">The page offers to take the shark; the list behind it hears "SharkListOnOKButtonClicked".</param>
    /// <param name="among">The sharks through which the player can leaf there.</param>
    /// <param name="targetLevel">The level that the caller needs of the shark.</param>
    public static void Open(PageManager pages, FishData fish, bool canChoose = false, IReadOnlyList<FishData>? among = null, int targetLevel = 0)
    {
        bool isOwned = DataManager.Fishes!.Get(fish.Id) is not null;
        bool hasStage = pages.SceneSwitchManager?.GetCurrentScene() == SceneType.VILLAGE && pages.GetCurrentPage() == PageEnum.NULL;
        PageEnum page = isOwned && hasStage ? PageEnum.SHARK_LIST_INFO : PageEnum.SHARK_SPECIES_INFO;

        // Without a stage a shark's page is of the same kind as that of its species, and opens over it.
        pages.PopUpPage(
            page, PageAnimationType.SHOW_FROM_RIGHT, new SharkInfoPanelCustomizer(fish, among, canChoose, targetLevel),
            single: page == PageEnum.SHARK_LIST_INFO);
    }

    public static void Open(PageManager pages, string breedId) =>
        pages.PopUpPage(PageEnum.SHARK_SPECIES_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(breedId), single: true);
}
