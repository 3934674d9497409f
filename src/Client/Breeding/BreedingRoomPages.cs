using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page that belongs to what goes on in a breeding room.</summary>
public static class BreedingRoomPages
{
    /// <summary>Opens the room that needs the player most: a newborn first, then a wheel that waits, then a free nest.</summary>
    public static void OpenAny()
    {
        List<string> rooms =
        [
            .. DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM)
                .Where(static room => room.IsWorking())
                .Select(static room => room.Id!)
                .OrderBy(static room => BreedingHelper.GetState(room) switch
                {
                    BreedingState.BREEDING => BreedingHelper.IsBreedingFinished(room) ? 0 : 3,
                    BreedingState.CHOOSED => 1,
                    BreedingState.WAITING_HELP => 4,
                    _ => 2,
                }),
        ];
        if (rooms.Count > 0)
        {
            Open(rooms[0]);
        }
        else
        {
            AppFacade.Instance.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("BREEDING_ROOM_NOT_BUILT"));
        }
    }

    /// <summary>Opens what a room asks for.</summary>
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
                if (DataManager.Fishes!.GetAllWithCondition(static fish => fish.IsAdult).Count < 2)
                {
                    AppFacade.Instance.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("SHARK_CANNOT_BREED"));
                    break;
                }

                OpenEntrance(new BreedingEntranceUIDTO(room));
                break;
        }
    }

    /// <summary>Opens the choice of a pair; in the room for borrowed sharks, the one that can ask for a parent.</summary>
    public static void OpenEntrance(BreedingEntranceUIDTO data) => FeaturePages.PopUp(
        BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, data.breedingRoomID) ? PageEnum.SOCIAL_BREED_ENTRANCE : PageEnum.BREED_ENTRANCE, arg: data);
}
