/*
 * Opens the info page of sea 3 in its state for a locked sea and expects the score from arena
 * config 1, as a whole number, in a visible text.
 */
using Dorvane.BaseGame;

namespace ZOLT.Client.Tests.Arena;

public sealed class AreaInfoTests : ServedGame
{
    [Fact]
    public void ALockedSeaNamesTheScoreThatOpensIt()
    {
        Begin(OnlyPages);
        Pages.PopUpPage(PageEnum.ARENA_LEVEL_INFO, arg: new SimpleObject<int, ArenaLevelInfoPanel.eState>(3, ArenaLevelInfoPanel.eState.SHOW_UNLOCK_SCORE));
        ArenaLevelInfoPanel page = Await<ArenaLevelInfoPanel>();
        Assert.Matches($"\\b{DataManager.ConfigArena.Get(1)!.score} to explore this sea", page.targetScore.Text);
        Assert.True(page.targetScore.SceneObject.IsActive);
    }
}
