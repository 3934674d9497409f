/*
 * Checks the page of daily gifts and the ladder of prosperity. Open prepares a player by cheats,
 * restarts and shows the wanted page; tests that must change the progress by hand take the same
 * steps themselves. Assertions compare the page with the proxies Login and Progress, which hold
 * the state behind it.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.UI.DailyLogin;
using static ZOLT.UI.DailyLogin.LoginRewardItemView;

namespace ZOLT.Client.Tests.Quests;

/// <summary>The calendar of daily gifts and the ladder of levels.</summary>
public sealed class GiftsAndLevelsTests : ServedGame
{
    private static DailyLoginProxy Login => DataManager.DailyLogin!;

    private static ProsperityProgressProxy Progress => DataManager.ProsperityProgress!;

    [Fact]
    public void EachGiftThatIsLeftBringsAWarningAndThenIsTakenBeforeThePageGoes()
    {
        LoginRewardPanel page = Open<LoginRewardPanel>(PageEnum.DAILYLOGIN, "exp.add 5000", "item.add 216001 1");
        // The first attempt to leave only warns: the page stays and the gift is still there to be
        // taken.
        page.Leave();
        Assert.Equal((true, eViewState.ClaimBaseReward, "Collect"), (page.IsValid, page.RewardList.Today!.State, page.CollectButton.Text));

        Tap(page.RewardList.Today);
        Assert.Equal(eViewState.ClaimVipReward, page.RewardList.Today.State);
        Assert.StartsWith("Collect ", page.CollectButton.Text, StringComparison.Ordinal);
        // The second gift gets a warning of its own, so this attempt changes nothing either and
        // all 15 days remain.
        page.Leave();
        Assert.Equal(15, Login.GetVipRemainDateCount());

        // After both warnings, leaving takes the second gift itself. The page shows this for a
        // moment and is gone only after the second wait.
        page.Leave();
        LetPass(0.5);
        Assert.Equal((true, eViewState.Claimed, "See you tomorrow"), (page.IsValid, page.RewardList.Today.State, page.CollectButton.Text));
        Assert.Equal("1/15", Run.Find<LoginRewardVipBar>()!.VipProgress.SceneObject.GetScript<WaterBar>()!.Text);
        LetPass(0.7);
        Assert.False(page.Alive());
        Assert.Equal((1, 14), (Login.GetLoginDateCount(), Login.GetVipRemainDateCount()));
        AssertSessionLives();
    }

    /// <summary>Levels 2 and 3 are reached at 50 and 170.</summary>
    [Fact]
    public void TheLineStandsAtTheProsperityBetweenTheMiddlesOfTwoSteps()
    {
        ProsperityListView ladder = Open<ProsperityListPanel>(PageEnum.PROSPERITY_LIST, "exp.add 110").listView;
        LetPass(0.5);

        Assert.False(Run.Find<ProsperityListPanel>()!.touchMask.SceneObject.Active);
        // The middle of step n lies at n minus a half items. So 50, level 2, stands at 1.5 and
        // 170, level 3, at 2.5, and 110 is halfway between the two values, at 2.0.
        Assert.Equal(("110", 2 * ladder.bigItemSize), (ladder.Bar!.ExpValue.Text, ladder.Bar.ExpBarContent.Height));
        Assert.Equal(2.5f * ladder.bigItemSize, ladder.HeightOf(170));
    }

    [Fact]
    public void ATapTakesTheLowestStepThatAnOldRecordHoldsAndTheNextTapWaits()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 200");
        Restart();

        // No game of today leaves such a record, so the server will refuse the claim; the page has done its part by then.
        Progress.UpdateProgress(0);
        Pages.PopUpPage(PageEnum.PROSPERITY_LIST);
        ProsperityListPanel page = Await<ProsperityListPanel>();
        Assert.Equal("50", page.listView.Bar!.ExpValue.Text);
        // With 200 both 50 and 170 have been reached. The first tap takes 50, and the second,
        // coming at once, must not take 170.
        Tap(page.touchMask);
        Tap(page.touchMask);

        Assert.Equal(50, Progress.GetLastClaimedProsperity());
        Assert.Null(Run.Find<GetRewardPanel>());
        // Ends with a restart instead of AssertSessionLives, because the claim is refused.
        Restart();
    }

    [Fact]
    public void AStepBetweenLevelsShowsItsProsperityShortened()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close");
        // The step is put into the live list, so it has to be there before the page is built. The
        // rest of the thousand is cut off: 12,345 becomes 12k.
        Progress.GetProsperities().Insert(1, new ExpProsperity(new() { required_prosperity = 12_345, rewards = [new(ItemTypeConfig.Coin, 5)] }));
        Pages.PopUpPage(PageEnum.PROSPERITY_LIST);

        Assert.Equal("12k", Await<ProsperityListSmallItemView>().markView.Text);
    }

    /// <summary>
    /// The restart lies between cheats and page, so the page is built from a freshly loaded player.
    /// </summary>
    private T Open<T>(PageEnum page, params string[] cheats)
        where T : Script
    {
        Begin(OnlyPages);
        Cheat(["tutorial.close", .. cheats]);
        Restart();
        Pages.PopUpPage(page);
        return Await<T>();
    }
}
