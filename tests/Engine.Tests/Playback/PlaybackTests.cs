/*
 * Checks what plays along time: path movers, routes and timelines. Make builds a PathMover and
 * sends its events and its end to the shared log, so a test can compare what was told, how often
 * and in which order.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class PlaybackTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void APathMovesItsCameraTellsItsEventsAndEndsOnce()
    {
        Camera camera = new SceneObject("eye").AddScript<Camera>();
        PathMover dive = Make(p =>
        {
            p.Moved = camera.Transform;
            p.Points.AddRange([new(new(0, 0, 0), default, 40), new(new(0, -10, 0), new(0, 90, 0), 60), new(new(0, -30, 0), new(0, 90, 0), 60)]);
            p.Events.AddRange([new(0, "start"), new(0.5f, "SeaDive", "Ring", "splash"), new(1, "end")]);
            p.Duration = 2;
        });
        Bell bell = dive.SceneObject.AddScript<Bell>();

        game.Run(1);
        // Half the time is half the length of 30, so -15, rather than the middle point at -10.
        Assert.Equal(-15, camera.Transform.Position.Y, 1.5f);
        dive.Pause();
        game.Run(1);
        Assert.InRange(dive.Fraction, 0.45f, 0.55f);
        dive.Play();
        game.Run(3);
        Assert.Equal(["start", "SeaDive", "end", "finished"], log);
        Assert.Equal(["splash"], bell.Rung);
        Assert.Equal((new Vector3(0, -30, 0), 60f), (camera.Transform.Position, camera.FieldOfView));

        // Seek acts within the call: the camera is back at the first point's 40 without a frame,
        // and "start" isn't told again.
        dive.SceneObject.Call("Seek", 0f);
        Assert.Equal(40, camera.FieldOfView);
        Assert.Equal(4, log.Count);
    }

    [Fact]
    public void AnEmptyPathIsFinishedAtOnce()
    {
        Make(_ => { }).Play();
        Assert.Equal(["finished"], log);
    }

    [Fact]
    public void ALoopTellsEveryRoundOfALongFrame()
    {
        PathMover round = Make(p =>
        {
            p.Points.AddRange([new(Vector3.Zero), new(Vector3.UnitX)]);
            p.Events.AddRange([new(0.2f, "a"), new(0.9f, "b")]);
            p.Duration = 0.1f;
            p.Loops = true;
        });
        game.Frame(0);
        // At 0.1 s a round, 0.25 s is 2.5 rounds: two whole ones, then half of a third, past a at
        // 0.2 but short of b at 0.9.
        game.Frame(0.25);
        Assert.Equal(["a", "b", "a", "b", "a"], log);
        Assert.Equal(0.5f, round.Fraction, 0.01f);
    }

    [Fact]
    public void ARouteIsWalkedAtAnEvenPace()
    {
        // The points lie 1, 9 and 10 apart, so giving each section an equal share of the range
        // would fail the check.
        var route = new Route([new(0, 0, 0), new(1, 0, 0), new(10, 0, 0), new(10, 10, 0)]);
        float[] steps = [.. Enumerable.Range(0, 20).Select(i => Vector3.Distance(route.At(i / 20f), route.At((i + 1) / 20f)))];
        Assert.All(steps, s => Assert.Equal(route.Length / 20, s, 0.1f));
        var ring = new Route([new(1, 0, 0), new(0, 1, 0), new(-1, 0, 0), new(0, -1, 0)], closed: true);
        Assert.Equal(ring.At(0), ring.At(1));
        // Straight sides would measure 5.66, more than 0.4 short of 6.28, so the ring must be
        // rounded.
        Assert.Equal(MathF.Tau, ring.Length, 0.4f);
    }

    [Fact]
    public void ATimelineMovesATreeInRealTime()
    {
        var clip = new AnimationClip { Poses = { new PoseTrack { Path = "Arm", Move = { new(0, 0, 0, 0), new(2, 4, 0, 0) } } } };
        var top = new SceneObject("stage");
        var arm = new SceneObject("Arm", top);
        TimelinePlayer player = top.AddScript<TimelinePlayer>(p => (p.Timeline, p.UsesRealTime) = (clip, true));
        player.Finished += () => log.Add("finished");
        // Game time stands still from here, and the player must go on by real time.
        game.Engine.Time.Scale = 0;
        game.Run(1);
        Assert.Equal(2, arm.Transform.LocalPosition.X, 0.2f);
        game.Run(1.1);
        Assert.Equal(4, arm.Transform.LocalPosition.X);
        Assert.Single(log);
    }

    private PathMover Make(Action<PathMover> setUp)
    {
        PathMover path = new SceneObject("path").AddScript(setUp);
        // Subscribed after AddScript, so what a path tells during that call isn't logged.
        path.Passed += log.Add;
        path.Finished += () => log.Add("finished");
        return path;
    }
}
