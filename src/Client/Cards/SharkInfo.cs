using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page about a shark or a species.</summary>
public static class SharkInfo
{
    /// <summary>One of the player's sharks has a page of its own; any other is shown as its species.</summary>
    public static void Open(PageManager pages, FishData fish)
    {
        if (DataManager.Fishes!.Get(fish.Id) is null)
        {
            Open(pages, fish.BreedId);
            return;
        }

        pages.PopUpPage(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(fish.Id), single: true);
    }

    public static void Open(PageManager pages, string breedId) =>
        pages.PopUpPage(PageEnum.SHARK_SPECIES_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(breedId), single: true);
}
