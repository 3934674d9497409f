/*
 * Plays the clan lesson to its end by tapping wherever it points, for a player without a clan and
 * for one who has already joined.
 */
using Vantor;

namespace ZOLT.Client.Tests.Clan;

public sealed class ClanLessonTests : ClanGame
{
    private const string Lesson = "FirstClan";

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0)]
    public void ItEndsInAClanAndPays(bool hasClan, int touches)
    {
        Begin();
        FinishLessons(except: Lesson);
        if (hasClan)
        {
            ClanActionHelper.JoinClan("clan-1", static _ => { });
        }

        Cheat("shark.add 300001 3", "exp.add 16000");
        LetPass(3);
        Restart();

        HashSet<TutorialPageEnum> touched = [];
        // One second passes per round, so a lesson that hangs fails after 120 rounds and names the
        // pages it reached.
        for (int seconds = 0; !DataManager.TutorialStatus!.IsTutorialComplete(Lesson); seconds++, LetPass(1))
        {
            Assert.True(seconds < 120, $"The lesson stands still after {string.Join(", ", touched)}.");
            if (Run.Find<TutorialRoot>() is { IsValid: true } page && page.SceneObject.GetScriptInTree<TutorialHotArea>() is { } area)
            {
                // A set, so several taps on one page count once.
                touched.Add(page.TutorialPage);
                Run.Game.Tap((area.IsOpen && area.Target.Length > 0 ? area.Hole : area.Placement).ScreenMiddle);
            }
            else if (Run.Find<ClanMainPanel>() is null || touched.Count == touches)
            {
                // An open clan page is left alone until the expected number of lesson pages has
                // been touched.
                Pages.DestroyAllPages(PageAnimationType.NULL);
            }
        }

        Assert.Equal((touches, ClanManager.ClanStatus.JOINED, false), (touched.Count, Clans.Status, Clans.TutorialFlag));
        Assert.True(DataManager.TutorialStatus!.IsCouponIDExchanged("9"));
        AssertSessionLives();
    }
}
