using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page about a shark.</summary>
public static class SharkInfo
{
    /// <param name="pages">Opens it.</param>
    /// <param name="fish">The shark. One that the player doesn't own has no page.</param>
    public static void Open(PageManager pages, FishData fish)
    {
        if (DataManager.Fishes!.Get(fish.Id) is not null)
        {
            pages.PopUpPage(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(fish.Id), single: true);
        }
    }
}
