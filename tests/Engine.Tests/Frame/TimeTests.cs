/*
 * Checks how game time follows the real time of each frame: the limit on a long frame, fixed steps
 * under a scale, smoothing, and standing still while minimised. The tests choose the frame lengths
 * themselves and read the engine's GameTime afterwards.
 */
namespace Vantor.Tests;

public sealed class TimeTests : IDisposable
{
    private readonly HeadlessGame game = new();

    private GameTime Time => game.Engine.Time;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStallMovesGameTimeByAThirdOfASecond()
    {
        game.Frame(2);
        Assert.Equal(1 / 3f, Time.FrameTime, 1e-6);
        Assert.Equal(2, Time.RealNow, 1e-6);
        // A third of a second holds 16 whole steps of 0.02; the rest is too short for another.
        Assert.Equal(16, Time.FixedStepCount);
    }

    [Theory]
    [InlineData(1, 50)]
    [InlineData(5, 250)]
    [InlineData(0, 0)]
    public void TheScaleChangesTheNumberOfStepsNotTheirLength(float scale, int steps)
    {
        Time.Scale = scale;
        List<float> lengths = [];
        new SceneObject("a").AddScript<Recorder>().FixedStep = () => lengths.Add(Time.FrameTime);
        game.Run(1);
        // Rounding may cost the last step. At scale 0 the range leaves no steps at all.
        Assert.InRange(lengths.Count, steps - 1, steps);
        Assert.All(lengths, l => Assert.Equal(0.02f, l));
    }

    [Fact]
    public void SmoothFrameTimeMovesAFifthOfTheWay()
    {
        game.Frame(0.1);
        game.Frame(0.2);
        // The first frame sets 0.1, and the second adds a fifth of the difference: 0.1 + 0.1 / 5.
        Assert.Equal(0.12f, Time.SmoothFrameTime, 1e-5);
    }

    [Fact]
    public void AMinimisedGameStandsStillAndKnowsForHowLong()
    {
        List<(bool, double)> pauses = [];
        game.Engine.App.PauseChanged += paused => pauses.Add((paused, Math.Round(Time.RealNow, 3)));
        game.Frame(0.1);
        game.Platform.Window.IsMinimized = true;
        game.Frame(0.1);
        game.Frame(300);
        Assert.True(game.Platform.Sound.IsPaused);
        game.Platform.Window.IsMinimized = false;
        game.Frame(0.1);
        // Real time runs on through the pause, 0.2 + 300 + 0.1, while game time counts the two
        // frames of 0.1 outside it.
        Assert.Equal([(true, 0.2), (false, 300.3)], pauses);
        Assert.Equal(2, Time.FrameCount);
        Assert.Equal(0.2, Time.Now, 1e-5);
    }
}
