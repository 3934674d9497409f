using ZOLT.Tests.Battles;

namespace ZOLT.Client.Tests.Encyclopedia;

/// <summary>A species that is won in the arena.</summary>
public sealed class WonSpeciesTests : DuelOnItsPage
{
    [Fact]
    public void ItIsToldOnTheArenasPageThatFollowsTheDuel()
    {
        BeginDuel(level: 90, foes: 20);
        Cheat("tutorial.close", "exp.add 3000");
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        Run.Find<BattleResultUIView>()!.okButton.Click();
        LetPass(3);
        Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
        if (Pages.GetCurrentPage() != PageEnum.ARENA_MAIN_PANEL)
        {
            Pages.transferToNewPage(PageEnum.ARENA_MAIN_PANEL);
        }

        Await<ArenaMainPanel>();
        LetPass(2);
        Pages.RemoveAllTutorialPages();
        ClosePopUps();

        Cheat("shark.add 200003 1");
        Await<PediaBrief>();
    }
}
