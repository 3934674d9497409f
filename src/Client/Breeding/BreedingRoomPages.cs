using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Opens the page that belongs to what goes on in a breeding room.</summary>
public static class BreedingRoomPages
{
    /// <remarks>It reads the player's records only, so a room goes on where it was, whatever has happened to its pages.</remarks>
    public static void Open(string room)
    {
        PageManager pages = AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager)!;
        SimpleObject<string?> argument = new(room);
        switch (BreedingHelper.GetState(room))
        {
            case BreedingState.CHOOSED:
                pages.PopUpPage(PageEnum.BREED_CIRCLE, PageAnimationType.SHOW_FROM_RIGHT, argument, single: true);
                break;
            case BreedingState.BREEDING when BreedingHelper.IsBreedingFinished(room):
                pages.PopUpPage(PageEnum.BREED_CONGRATULATION, PageAnimationType.SHOW_WITHOUT_ANIM, argument, single: true);
                break;
            case BreedingState.BREEDING:
                BreedingInBreedPanel.Open(room, fromBreedResultUI: false);
                break;
            case BreedingState.WAITING_HELP:
                pages.PopUpPage(PageEnum.BREED_CANCEL_REQUEST, arg: argument, single: true);
                break;
            default:
                pages.PopUpPage(PageEnum.BREED_ENTRANCE, arg: new BreedingEntranceUIDTO(room), single: true);
                break;
        }
    }
}
