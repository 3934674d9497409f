/*
 * Fights a duel to its end, takes one card from the prizes and returns to the arena's page.
 * Tutorial pages and pop-ups are cleared there before a cheat adds the species, so that the brief
 * awaited last is the one this win brings up.
 */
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
        ArenaGachaPanel cards = Await<ArenaGachaPanel>();
        Run.RunUntil(() => cards.Invitation.SceneObject.Active);
        Tap(cards.rewardList[0]);
        Run.RunUntil(() => cards.bOk.SceneObject.Active);
        cards.bOk.Click();
        Await<ArenaMainPanel>();
        LetPass(2);
        Pages.RemoveAllTutorialPages();
        ClosePopUps();

        Cheat("shark.add 200003 1");
        Await<PediaBrief>();
    }
}
