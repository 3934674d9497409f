/*
 * Drives the served game through its pages and cheats to check what hangs on the calendar: a
 * breeding event with its rare species, a daily gift and a weekly draw. One test breeds while the
 * event runs; the other moves the clock by whole days and reads the state after each jump. Open
 * and TakeDailyGift wait until a page is really there or really gone, so that each step starts
 * from a settled screen.
 */
using ZOLT.UI.DailyLogin;

namespace ZOLT.Client.Tests.Quests;

/// <summary>From a Saturday to the Monday after it: what days and weeks bring comes once, and goes.</summary>
public sealed class WeekendTests : ServedGame
{
    private const string RareSpecies = "310001";
    private const double Day = 86400;

    [Fact]
    public void ANestKnowsThatItsPairIsOfTheEvent()
    {
        Enter("exp.add 13000", "food.add 900000");
        Run.RunUntil(() => BreedingHelper.GetBreedingEvent() is not null);
        string room = BreedingHelper.GetNormalBreedingRooms()[^1].Id!;
        Actions.TryRunAction(new GameAction.UnlockArea { areaId = 2 });
        Actions.TryRunAction(new GameAction.FinishBuilding { buildingId = room });
        // Taking the parents from the event's own recipe keeps the test independent of which two
        // species the table names.
        List<string> pair = [.. DataManager.BreedRecipes.GetRecipes(RareSpecies, BreedingHelper.GetBreedingEvent())[0].Parents];
        Cheat([.. pair.Select(static parent => $"shark.add {parent} 30")]);
        Assert.True(Actions.TryRunAction(new GameAction.Breeding.StartBreeding
        {
            breedingRoomId = room, parentBreedIds = pair, parentUids = pair, breedingEventID = BreedingHelper.GetBreedingEvent(),
        }));
        Assert.True(new GamblingStep(room).IsBreedingEventTarget);
    }

    [Fact]
    public void GiftsComeDailyTheDrawWeeklyAndTheRareSpeciesOnlyForTheWeekend()
    {
        Enter();
        // Small portions until the level is reached spare the test from knowing how much
        // experience a level takes.
        while (DataManager.PlayerStatus!.Level < 12)
        {
            Cheat("exp.add 400");
        }

        Run.RunUntil(() => BreedingHelper.GetBreedingEvent() is not null);
        Assert.True(DataManager.BreedCollections!.IsUnlocked(RareSpecies));

        TakeDailyGift();
        // The second round on the same day must change nothing: the count of login dates below is
        // still 1.
        TakeDailyGift();
        Assert.Equal(1, DataManager.DailyLogin!.GetLoginDateCount());

        Open<MondayLuckyDrawPanel>(PageEnum.MONDAYLUCKYDRAW).DrawView.ActionButton.Click();
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_JOINED, DataManager.MondayLuckyDraw!.GetState(PlayerDay.LocalTime));

        Run.Game.Frames(200);
        // Two days lead from Saturday to Monday, and the restart makes the game load its state
        // anew at the later date.
        Run.Sleep(2 * Day);
        Restart();

        Run.RunUntil(() => !DataManager.BreedCollections!.IsUnlocked(RareSpecies));
        Assert.Null(BreedingHelper.GetBreedingEvent());
        TakeDailyGift();
        Assert.Equal(2, DataManager.DailyLogin!.GetLoginDateCount());
        Open<MondayLuckyDrawPanel>(PageEnum.MONDAYLUCKYDRAW).DrawView.ActionButton.Click();
        Run.RunUntil(() => Run.Find<GetRewardPanel>() is not null);
        MondayLuckyDrawManager draws = Run.Facade.GetManager<MondayLuckyDrawManager>(ManagerName.MondayLuckyDraw)!;
        // Monday's draw is still running, but its reward has just been taken.
        Assert.Equal(MondayLuckyDrawDataProxy.eState.ON_GOING_CANNOT_CLAIM, draws.GetState());

        // The game may stay open until the next one.
        Run.Sleep(5 * Day);
        // Five days after Monday it is Saturday again. The same manager, without a restart, must
        // be back in the warm-up and must have forgotten last week's joining.
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_NOT_JOIN, draws.GetState());
    }

    /// <summary>The button that collects also closes the page when there is nothing left.</summary>
    private void TakeDailyGift()
    {
        LoginRewardPanel page = Open<LoginRewardPanel>(PageEnum.DAILYLOGIN);
        page.CollectButton.Click();
        page.CollectButton.Click();
        Run.RunUntil(() => Run.Find<LoginRewardPanel>() is null);
    }

    private TPage Open<TPage>(PageEnum page)
        where TPage : PopupUIPanel
    {
        // An earlier page of the same type has to be gone first, or Find could return the old one
        // instead of the one opened here.
        ClosePopUps();
        Run.RunUntil(() => Run.Find<TPage>() is null);
        Pages.PopUpPage(page, single: true);
        Run.RunUntil(() => Run.Find<TPage>() is { IsValid: true });
        Run.Game.Frames(3);
        return Run.Find<TPage>()!;
    }
}
