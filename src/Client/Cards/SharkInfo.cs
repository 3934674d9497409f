using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page about a shark or a species.</summary>
public static class SharkInfo
{
    /// <summary>In the village a shark of the player's swims on its stage, where it can be fed. Elsewhere the page only tells about it.</summary>
    /// <param name="pages">Opens the page.</param>
    /// <param name="fish">The shark.</param>
    /// <param name="canChoose">The page offers to take the shark; the list behind it hears "SharkListOnOKButtonClicked".</param>
    public static void Open(PageManager pages, FishData fish, bool canChoose = false)
    {
        bool isOwned = DataManager.Fishes!.Get(fish.Id) is not null;
        bool hasStage = pages.SceneSwitchManager?.GetCurrentScene() == SceneType.VILLAGE && pages.GetCurrentPage() == PageEnum.NULL;
        if (isOwned && hasStage)
        {
            pages.PopUpPage(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(fish.Id), single: true);
        }
        else
        {
            pages.PopUpPage(PageEnum.SHARK_SPECIES_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<FishData, bool>(fish, canChoose), single: true);
        }
    }

    public static void Open(PageManager pages, string breedId) =>
        pages.PopUpPage(PageEnum.SHARK_SPECIES_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(breedId), single: true);
}
