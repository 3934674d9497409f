/*
 * Lists the village pages for the page walk, with the arguments or the steps that lead to them.
 * Rows whose page depends on a state of the village, such as a running order, first bring it about
 * with real game actions. Constants name kinds of buildings, and WalkGame.Building turns a kind
 * into the id of a building.
 */
using Dorvane.BaseGame;
using ZOLT.GameAction;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class VillageWalk : PageWalk<VillageWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Full(BUILDING_SHOP),
        Full(BUILDING_STORAGE, _ => Id(Storage)),
        Full(BUILDING_UPGRADE_MAX, _ => Id(Storage)),
        PopUp(BUILDING_STORAGE_UPGRADE, game =>
        {
            // Put gives the id of the new building, and the action ends its building time so that
            // the upgrade page can follow.
            game.Do(new SkipBuildingTime { buildingId = game.Put(GiantStorage) });
            return Id(GiantStorage);
        }),
        PopUp(BUILDING_FOOD_PRODUCE_UPGRADE, _ => Id(Farm)),
        PopUp(BUILDING_FOOD_PRODUCE_UPGRADE_SKIP, game => Upgraded(game, Farm)),

        // The tables let storages grow at once, so only a new one has a wait to show.
        Full(BUILDING_STORAGE_UPGRADE_SKIP, game => new SimpleObject<string?>(game.Put(GiantStorage))),
        PopUp(BUILDING_CONSTRUCT_SKIP, game => new SimpleObject<string?>(game.Put("1002"))),
        PopUp(BUILDING_SELL, _ => new SimpleObject<BuildingData>(DataManager.Buildings!.Get(WalkGame.Building(Farm))!)),
        PopUp(BUILDING_UNLOCK_FACTORY, _ => "1002"),
        PopUp(MATERIAL_CHOOSE, _ => Id(Bell)),
        PopUp(MATERIAL_SKIP, game =>
        {
            game.Do(new CreateProduceOrder { instanceId = WalkGame.Building(Bell), orderNow = true, orderAmount = 1 });
            return Id(Bell);
        }),
        Full(FOOD_EXCHANGE),
        Reached(FOOD_EXCHANGE_NOT_COMPLETE, game =>
        {
            // The exchange page goes first because its panel is part of the pop-up's argument:
            // Await runs frames until the panel lives, and only then is PopUpPage called.
            game.Pages.transferToNewPage(FOOD_EXCHANGE);
            game.Pages.PopUpPage(
                FOOD_EXCHANGE_NOT_COMPLETE,
                arg: new FoodExchangeUnfinishedView.UnfinishedData(game.Amount, "501011", "501021", game.Await<FoodExchangePanel>(), null));
        }),
        PopUp(VILLAGE_HARVEST_FOOD),
        PopUp(VILLAGE_UNLOCK_AREA),
        PopUp(VILLAGE_LANDMARK_UNLOCK_CONDITION, _ => 2),
        PopUp(VILLAGE_LANDMARK_UNLOCK_FINISH, _ => 1),
        PopUp(ARENA_HUD_BUTTON_LOCKED, _ => FeatureUnlockConfigItem.eFeature.PVE),
    ];

    private const string Farm = "1001";
    private const string Storage = "4001";
    private const string GiantStorage = "4002";
    private const string Bell = "5001";

    private static SimpleObject<string?> Id(string kind) => new(WalkGame.Building(kind));

    /// <summary>
    /// Starts the upgrade before handing on the id, so that the skip page has a wait to show. Do
    /// fails the row if the rules refuse it.
    /// </summary>
    private static SimpleObject<string?> Upgraded(WalkGame game, string kind)
    {
        game.Do(new UpgradeBuilding { buildingId = WalkGame.Building(kind) });
        return Id(kind);
    }
}
