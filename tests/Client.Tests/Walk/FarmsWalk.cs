/*
 * Brings up the trial farm pages, from the entry panel to the food rush and its result. Enter goes
 * through the trials first and leaves the farm entry panel open, and Rush builds on it by
 * assigning a farmer and starting a food rush. The harvest row takes another way: it wins levels,
 * restarts and lets time go by, so that there is offline product to show.
 */
using Vantor;
using ZOLT.GameAction.Trial;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class FarmsWalk : PageWalk<FarmsWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(TRIAL_FARM_ENTRY, game => Enter(game)),
        PopUp(TRIAL_FARMLAND_LSIT),
        Reached(TRIAL_FARMLAND_LSIT, game =>
        {
            game.Pages.PopUpPage(TRIAL_LEVEL_LIST);
            game.Await<TrialLevelListPanel>().ShowFarmLandList();
        }) with { Case = "from the list of levels" },
        Reached(FAMILYFARM_LIST, game => Enter(game).openFamilyFarm.Click()),
        Reached(TRIAL_EDIT_FARMER, game => Enter(game).unlockLevel.Click()),
        Reached(TRIAL_ASSIGN_FARMER, game =>
        {
            Enter(game).unlockLevel.Click();
            // Clicks the first shark card found in the assigner's tree, so at least one card must
            // be there.
            game.Await<TrialFarmerAssignerPanel>().SceneObject.GetScriptInTree<SharkCardFace>()!.Click();
        }),
        PopUp(TRIAL_HARVEST, game =>
        {
            // Wins each level of the first three sections, in the order in which the configuration
            // lists them.
            foreach (TrialBattleSectionConfig section in game.Manager<TrialManager>(ManagerName.Trial).TrialBattleConfiguration.Sections.Take(3))
            {
                section.Levels.ForEach(level => game.Do(new FinishTrial { section = section.Id, level = level.Id, win = true, log = "{}" }));
            }

            game.Restart();
            game.Quiet(3);
            // One single frame is given 3,600, the seconds of an hour. It comes after the restart
            // and before the offline product is cached, so the cached product can include that
            // time.
            game.Run.Frame(TimeSpan.SecondsPerHour);
            game.Pages.ProduceManager.CacheOfflineProduct();
            return null;
        }),
        Reached(TRIAL_FOOD_RUSH_RAYCAST_BLOCKER, Rush) with { Stays = true },
        Reached(TRIAL_FOOD_RUSH_COUNT_DOWN, Rush) with { Stays = true },
        Reached(TRIAL_FOOD_RUSH_RUNNING, Rush) with { Stays = true },
        Reached(TRIAL_FOOD_RUSH_RESULT, game =>
        {
            Rush(game);
            // The rush has only just been started when Rush returns, so the result needs this
            // further time.
            game.Pass(22);
        }),
    ];

    /// <summary>
    /// Clears the other pop-ups but keeps TRIAL_MAIN, then opens the farm entry on the stage layer
    /// for PvE_01 and returns the awaited panel for callers to click on.
    /// </summary>
    private static TrialFarmEntryPanel Enter(WalkGame game)
    {
        TrialsWalk.Enter(game);
        game.Pass(4);
        game.Pages.DestroyAllPopUpPages(PageAnimationType.NULL, [TRIAL_MAIN]);
        game.Pages.PopUpPage(PopUpLayer.STAGE, TRIAL_FARM_ENTRY, arg: new TrialFarmEntryParam("PvE_01"));
        TrialFarmEntryPanel page = game.Await<TrialFarmEntryPanel>();
        game.Pass(4);
        return page;
    }

    private static void Rush(WalkGame game)
    {
        TrialFarmEntryPanel page = Enter(game);
        page.unlockLevel.Click();
        TrialFarmerAssignerPanel choice = game.Await<TrialFarmerAssignerPanel>();
        choice.aiButton.Click();
        choice.goButton.Click();
        // The food rush button is not active straight after the farmer is sent, so the wait may
        // take up to 90 seconds before the click.
        game.Until(() => page.foodRushViewController.foodRushButton.foodRushGroup.IsActive, seconds: 90);
        page.foodRushViewController.foodRushButton.bFoodRush.Click();
    }
}
