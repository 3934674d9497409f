/*
 * Opens the breeding entrance in a social breeding room with a pair of parents of which the player
 * has only one: Preparations adds 100003, but not 300002.
 */
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

public sealed class BorrowingEntry : PlayedGame
{
    public override string Name => "play-borrowing";

    public override string Summary => "a player who lacks a parent can ask others for one";

    protected override IEnumerable<string> Preparations => ["food.add 900000", "item.add 104001 300", "shark.add 100003 1", "shark.add 200006 1"];

    protected override void Show(AppFacade facade)
    {
        facade.GetManager<TutorialManager>(ManagerName.Tutorial)!.Restart();
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.RemoveAllTutorialPages();
        // Has to come before the page is opened: the last social breeding room is taken with [^1],
        // which throws if the list is empty.
        facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.TryRunAction(
            new SendRewardBuilding { buildingConfigId = "3002", position = new BuildingPosition(new GridPos(2, 0)) });
        pages.PopUpPage(PageEnum.BREED_ENTRANCE, arg: new BreedingEntranceUIDTO(
            BreedingHelper.GetSocialBreedingRooms()[^1].Id!, "gallery", ["300002", "100003"]));
    }
}
