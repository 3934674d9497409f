/*
 * Follows a countdown past its end by changing the time left while the game runs, with one bar for
 * both text and level.
 */
using Vantor;

namespace ZOLT.Client.Tests.Interface;

public sealed class CooldownTimeBarTests
{
    [Fact]
    public void ABarDrainsWithTheTimeAndTellsOfItsEndOnce()
    {
        using HeadlessGame game = new();
        SceneObject holder = new("Time");
        WaterBar water = holder.AddScript<WaterBar>();
        CooldownTimeBar bar = holder.AddScript<CooldownTimeBar>(made => (made.timeText, made.timeBar) = (water, water));
        List<long> told = [];
        (long left, int ends) = (25, 0);
        (bar.OnCooldownUpdated, bar.OnCooldownFinished) = (told.Add, () => ends++);

        // Init reports at once, so the listeners are set before it. The second call replaces the
        // first countdown, and 90 is not heard again.
        bar.Init(() => 90, 100);
        bar.Init(() => left, 100);
        Assert.Equal(("25s", 0.25f), (water.Text, water.Level));
        left = 24;
        game.Run(0.5);
        Assert.Equal([90, 25, 24], told);

        // Below zero the bar shows 0 and sends no further update.
        left = -3;
        game.Run(3);
        Assert.Equal(("0s", 0f, 1, 3), (water.Text, water.Level, ends, told.Count));
    }
}
