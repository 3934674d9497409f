/*
 * Checks that rewards chosen at steps of prosperity are booked once each. For each open choice the
 * test waits for its panel, takes the last reward and goes on when the proxy no longer names that
 * level.
 */
using Vantor;

namespace ZOLT.Client.Tests.Progression;

public sealed class ProsperityChoiceTests : ServedGame
{
    /// <summary>He reaches two steps at home, and is asked for one after the other.</summary>
    [Fact]
    public void WhatThePlayerChoosesIsBookedOnce()
    {
        Enter("exp.add 17000");
        foreach (string last in (string[])["304051", "207005"])
        {
            ProsperityRewardConfigItem row = DataManager.ProsperityProgress!.GetOpenChoice()!;
            Assert.Equal(last, row.rewards[^1].id);
            // Other pop-ups can stand before the choice, so they are cleared again and again until
            // its panel is there.
            Run.RunUntil(() =>
            {
                ClosePopUps(ProsperityChoices.PageOf(row));
                return Run.Find<ProsperityChoosePanel>() is not null;
            });
            ProsperityChoosePanel page = Await<ProsperityChoosePanel>();
            Tap(page.list[row.rewards.Count - 1].GetScriptInTree<ProsperityBoostItemView>()!);
            Tap(page.selectButton);
            // The next choice may be open at once, so the level is compared; null, when none is
            // left, also ends the wait.
            Run.RunUntil(() => DataManager.ProsperityProgress!.GetOpenChoice()?.level != row.level, 60);
        }

        Assert.Equal("1005", Assert.Single(DataManager.PlayerData!.GetBoostData().GetBoostDatas(BoostData.TargetType.PRODUCTIVITY)).target_id);
        AssertSessionLives();
    }
}
