/*
 * Judges the village's menu in an ordinary and in an extreme game. Look starts a game of its own,
 * collects the faults with the button list closed, taps it open and collects them again. The test
 * fails if either state has a fault.
 */
using Vantor;
using ZOLT.UI.Hud;

namespace ZOLT.Client.Tests.Walk;

/// <summary>The village's menu is no page, but has to be as tidy as one.</summary>
public sealed class HudTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheVillagesMenuIsTidy(bool isExtreme)
    {
        // Look blocks on asynchronous calls, so it runs as a long-running task on the default
        // scheduler and does not hold up the test's own thread.
        List<PageFault> faults = await Task.Factory.StartNew(
            () => Look(isExtreme), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        // A fault seen both closed and open is printed once.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>Looks at the menu with its list closed and open.</summary>
    private static List<PageFault> Look(bool isExtreme)
    {
        WalkGame game = new(isExtreme);
        game.InitializeAsync().GetAwaiter().GetResult();
        try
        {
            game.Resume();
            SceneObject hud = game.Run.Find<Main>()!.SceneObject;
            // Climbs from Main to the topmost parent, so that the whole tree is judged.
            while (hud.Parent is { } parent)
            {
                hud = parent;
            }

            List<PageFault> faults = ScreenJudge.FaultsOf(hud, game);
            // Single throws unless exactly one list has a more button.
            HudButtonList list = game.Run.Engine.Objects.FindScripts<HudButtonList>().Single(static one => one.moreButton is not null);
            game.Run.Game.Tap(list.moreButton!.ScreenMiddle());
            game.Pass(1);
            Assert.True(list.isMore);
            return [.. faults, .. ScreenJudge.FaultsOf(hud, game)];
        }
        finally
        {
            game.DisposeAsync().GetAwaiter().GetResult();
        }
    }
}
