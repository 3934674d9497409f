using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page that belongs to what goes on in a breeding room.</summary>
public static class BreedingRoomPages
{
    /// <summary>Opens the room that needs the player most: a newborn first, then a wheel that he can turn, then a free nest.</summary>
    public static void OpenAny()
    {
        List<string> rooms =
        [
            .. DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM)
                .Where(static room => room.IsWorking())
                .Select(static room => room.Id!)
                .OrderBy(static room => BreedingHelper.GetState(room) switch
                {
                    BreedingState.BREEDING => BreedingHelper.IsBreedingFinished(room) ? 0 : 4,
                    BreedingState.CHOOSED => new GamblingStep(room).CanPay ? 1 : 3,
                    BreedingState.WAITING_HELP => 5,
                    _ => 2,
                }),
        ];
        if (rooms.Count > 0)
        {
            Open(rooms[0]);
        }
        else
        {
            AppFacade.Instance.ShowHint("BREEDING_ROOM_NOT_BUILT");
        }
    }

    /// <summary>Opens what a room asks for, wherever the player is.</summary>
    public static void Open(string room)
    {
        switch (StepFactory.CreateStep(room))
        {
            case GamblingStep:
                OpenWheel(room);
                break;
            case BreedingStep:
                OpenInBreeding(room, fromBreedResultUI: false);
                break;
            case PutChildStep:
                OpenBirth(room);
                break;
            case WaitClanHelpStep or WaitWorldHelpStep:
            case IdleStep or PrepareStep when BreedingHouse.AdultCountEnough():
                OpenEntrance(room, BreedingEntranceUIDTO.House);
                break;
        }
    }

    /// <summary>Opens the choice of a pair; in the room for borrowed sharks, the one that can ask for a parent.</summary>
    public static void OpenEntrance(string room, string from, string[]? parents = null) => FeaturePages.PopUp(
        BreedingHelper.GetRoomKind(room) == BreedingRoomKind.Social ? PageEnum.SOCIAL_BREED_ENTRANCE : PageEnum.BREED_ENTRANCE,
        arg: BreedingEntranceUIDTOConverter.UpdateData(room, from, parents));

    public static void OpenWheel(string room) => FeaturePages.PopUp(PageEnum.BREED_CIRCLE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(room));

    public static void OpenGiveUp(string room) =>
        FeaturePages.PopUp(PageEnum.BREED_GIVEUP_CONFIRM, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(room));

    /// <summary>Shows a room's breeding on its stage.</summary>
    /// <param name="room">The room.</param>
    /// <param name="fromBreedResultUI">It has just begun: the parents dance.</param>
    public static void OpenInBreeding(string room, bool fromBreedResultUI)
    {
        AppFacade facade = AppFacade.Instance;
        facade.RequireManager<SchedulePageManager>(ManagerName.SchedulePage).IsSwitching = false;
        if (facade.GetManager<PageManager>(ManagerName.PageManager) is { } pages && pages.GetPopUpPageInfo(PageEnum.BREED_IN_BREED) is null)
        {
            facade.SendMessageCommand(
                fromBreedResultUI ? NotiConst.TOGGLE_SHARK_STAGE_BREEDING_RESULT_UI : NotiConst.TOGGLE_SHARK_STAGE_BREEDING,
                BreedingHelper.GetSelectedCandidate(room));
            pages.PopUpPage(
                PopUpLayer.STAGE, PageEnum.BREED_IN_BREED, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?, bool>(room, fromBreedResultUI));
        }
    }

    public static void OpenBirth(string room) =>
        FeaturePages.PopUp(PageEnum.BREED_CONGRATULATION, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(room));
}
