/*
 * Checks that equal input gives an equal game, and that fixed steps add up with the rounding of
 * floats. Play runs a fresh game with particles, random numbers and a tap, and logs one line per
 * update for comparison.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class DeterminismTests
{
    [Fact]
    public void TheSameTouchesGiveTheSameGameFrameByFrame()
    {
        List<string> first = Play();
        Assert.Equal(first, Play());
        // Two logs that are empty or stand still would be equal too, so the game must also have
        // changed.
        Assert.True(first.Distinct().Count() > 50);
    }

    [Fact]
    public void FiveFixedStepsFallShortOfATenthOfASecond()
    {
        using var game = new HeadlessGame();
        float counter = 0;
        List<int> batches = [];
        int step = 0;
        new SceneObject("battle").AddScript<Recorder>().FixedStep = () =>
        {
            step++;
            counter += game.Engine.Time.FrameTime;
            if (counter >= 0.1f && step <= 100)
            {
                counter -= 0.1f;
                batches.Add(step);
            }
        };
        game.Run(2.5);
        // Exact sums would reach 0.1 at steps 5, 10 and so on up to 100, 20 times. As floats the
        // first five fall just short, so the first batch comes at step 6 and 19 fit into 100
        // steps.
        Assert.Equal((6, 19), (batches[0], batches.Count));
    }

    private static List<string> Play()
    {
        using var game = new HeadlessGame();
        List<string> log = [];
        ParticleSystem bubbles = new SceneObject("bubbles").AddScript<ParticleSystem>(s => s.Source.Stray = 40);
        new SceneObject("eye").AddScript<Camera>();
        new SceneObject("writer").AddScript<Recorder>().Update = () =>
        {
            float chance = game.Engine.Random.Value;
            Vector3 last = bubbles.Particles.IsEmpty ? default : bubbles.Particles[^1].Position;
            log.Add($"{chance} {last} {string.Join(' ', game.Engine.Input.Touches.Select(t => t.Position))}");
        };
        game.Run(1);
        game.Tap(new Vector2(30, 40));
        game.Run(1);
        return log;
    }
}
