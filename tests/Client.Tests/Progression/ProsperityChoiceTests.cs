using Vantor;

namespace ZOLT.Client.Tests.Progression;

public sealed class ProsperityChoiceTests : ServedGame
{
    [Fact]
    public void WhatThePlayerChoosesIsBookedOnce()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 17000");
        foreach (string last in (string[])["304051", "207005"])
        {
            ProsperityRewardConfigItem row = DataManager.ProsperityProgress!.GetOpenChoice()!;
            Assert.Equal(last, row.rewards[^1].id);
            LetPass(1);
            ClosePopUps();
            FeaturePages.PopUp(ProsperityChoices.PageOf(row), arg: row.level);
            ProsperityChoosePanel page = Await<ProsperityChoosePanel>();
            Tap(page.list[row.rewards.Count - 1].GetScriptInTree<ProsperityBoostItemView>()!);
            Tap(page.selectButton);
            Run.RunUntil(() => DataManager.ProsperityProgress!.GetOpenChoice()?.level != row.level, 60);
        }

        Assert.Equal("1005", Assert.Single(DataManager.PlayerData!.GetBoostData().GetBoostDatas(BoostData.TargetType.PRODUCTIVITY)).target_id);
        AssertSessionLives();
    }
}
