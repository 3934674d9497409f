/*
 * Checks routines, their waits and timers by counting frames and logging steps. A script starts a
 * routine, whose code runs up to its first yield within that call and goes on once the yielded
 * wait is over; the HeadlessGame brings that about frame by frame. Once is the plain routine for
 * tests that care about the wait alone. The expected counts rest on a default frame of 1/30 s.
 */
namespace Vantor.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];
    private readonly Recorder owner;

    public RoutineTests() => owner = new SceneObject("owner").AddScript<Recorder>();

    private GameTime Time => game.Engine.Time;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstStepRunsInTheCallAndAFrameIsAFrame()
    {
        owner.Update = () =>
        {
            // Cleared first, so that the second frame doesn't start another routine.
            owner.Update = null;
            owner.StartRoutine(Steps());
            log.Add("started");
        };
        game.Frame();
        Assert.Equal(["first 1", "started"], log);
        game.Frame();
        Assert.Equal("second 2", log[^1]);

        IEnumerator<Wait?> Steps()
        {
            log.Add($"first {Time.FrameCount}");
            yield return null;
            log.Add($"second {Time.FrameCount}");
        }
    }

    /// <summary>
    /// Frames last 0.125 s and QuadIn squares the share. Of 0.1875 s the first frame is 2/3,
    /// squared 0.44; the second would pass the end and is held at 1. Zero seconds gives 1 and goes
    /// on within the call. The last row stops after one frame, so neither 1 nor "on" comes.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 9, "0 0.25 1 on")]
    [InlineData(0.1875f, 9, "0 0.44 1 on")]
    [InlineData(0f, 0, "1 on")]
    [InlineData(0.25f, 1, "0 0.25")]
    public void AMotionIsEasedEndsAtOneAndStopsWithItsRoutine(float seconds, int framesBeforeStop, string expected)
    {
        Routine routine = owner.StartRoutine(Steps());
        for (int frame = 0; frame < framesBeforeStop; frame++)
        {
            game.Frame(0.125);
        }

        routine.Stop();
        game.Run(1);
        Assert.Equal(expected, string.Join(' ', log));

        IEnumerator<Wait?> Steps()
        {
            yield return Wait.Over(seconds, Easing.QuadIn, share => log.Add($"{share:0.##}"));
            log.Add("on");
        }
    }

    /// <summary>
    /// Frames needed at half speed: 0.1 s of game time takes 6, 0.1 s of real time 3. One frame
    /// brings 1/60 s of game time, so a fixed step of 0.02 s needs a second. Waits that are over at
    /// once still take a frame.
    /// </summary>
    public static TheoryData<Wait, int> Waits => new()
    {
        { Wait.NextFrame, 1 },
        { Wait.Seconds(0), 1 },
        { Wait.Seconds(0.1), 6 },
        { Wait.RealSeconds(0.1), 3 },
        { Wait.Until(static () => true), 1 },
        { Wait.EndOfFrame, 1 },
        { Wait.FixedStep, 2 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void AWaitLastsAsLongAsItSays(Wait wait, int frames)
    {
        Time.Scale = 0.5f;
        Routine routine = owner.StartRoutine(Once(wait));
        int passed = 0;
        for (; !routine.HasEnded; passed++)
        {
            game.Frame();
        }

        Assert.Equal(frames, passed);
    }

    [Fact]
    public void FixedStepsAtFiveTimesTheSpeed()
    {
        Time.Scale = 5;
        int passes = 0;
        owner.StartRoutine(Loop());
        game.Frame();
        game.Frame();
        // Two frames at five times the speed are 0.333 s, or 16.7 steps of 0.02 s.
        Assert.InRange(passes, 16, 17);

        IEnumerator<Wait?> Loop()
        {
            while (true)
            {
                yield return Wait.FixedStep;
                Assert.Equal(0.02f, Time.FrameTime);
                passes++;
            }
        }
    }

    [Fact]
    public void WhoWaitsForARoutineGoesOnWhenItEndsHoweverThatComes()
    {
        Recorder other = new SceneObject("other").AddScript<Recorder>();
        foreach (Action<Routine> end in new Action<Routine>[]
            { r => r.Stop(), _ => other.SceneObject.Active = false, _ => other.Enabled = false })
        {
            other.SceneObject.Active = true;
            Routine endless = other.StartRoutine(Once(Wait.Until(static () => false)));
            Routine waiting = owner.StartRoutine(Once(endless));
            end(endless);
            // Stopping the routine or hiding its object ends it, and the waiter goes on within
            // that call. Disabling the script doesn't, so the waiter still waits; Enabled, false
            // just in that case, gives the expected answer. That case comes last because Enabled
            // isn't set back.
            Assert.Equal(other.Enabled, waiting.HasEnded);
        }

        Routine done = owner.StartRoutine(Once(null, steps: 0));
        Assert.True(owner.StartRoutine(Once(done)).HasEnded);
    }

    [Fact]
    public void ARoutineThatFailsOrStopsItselfEndsAndCleansUp()
    {
        Routine? self = null;
        self = owner.StartRoutine(Stopping());
        game.Frame();
        Assert.True(self.HasEnded);
        owner.StartRoutine(Failing());
        game.Frame();
        Assert.Equal(["stopping", "cleaned", "cleaned"], log);
        Assert.Equal("Routine of owner (Recorder): ill", Assert.Single(game.Entries).Message);

        IEnumerator<Wait?> Stopping()
        {
            try
            {
                // Hands control back, so that self is assigned before the next line uses it.
                yield return null;
                self!.Stop();
                // Still runs: Stop takes hold at the next yield, where the finally block runs
                // instead of the rest.
                log.Add("stopping");
                yield return null;
                log.Add("never");
            }
            finally
            {
                log.Add("cleaned");
            }
        }

        IEnumerator<Wait?> Failing()
        {
            try
            {
                yield return null;
                throw new InvalidOperationException("ill");
            }
            finally
            {
                log.Add("cleaned");
            }
        }
    }

    [Fact]
    public void AHiddenObjectStartsNoRoutineButItsTimersRun()
    {
        owner.SceneObject.Active = false;
        // On an active object this routine would last a frame; here it has ended on return.
        Assert.True(owner.StartRoutine(Once(null)).HasEnded);
        owner.StartTimer("show", 1, () => owner.SceneObject.Active = true);
        game.Run(0.9);
        Assert.False(owner.SceneObject.IsActive);
        game.Run(0.2);
        Assert.True(owner.SceneObject.IsActive);
    }

    [Fact]
    public void ATimerFiresOncePerPeriodPassedAndEndsWithItsScript()
    {
        int fast = 0;
        int everyFrame = 0;
        owner.StartTimer("fast", 0, () => fast++, 0.01f);
        owner.StartTimer("frame", 0, () => everyFrame++, 0);
        Assert.Equal(0, fast);
        game.Frame(0.1);
        // With no delay and a period of 0.01 s, 0.1 s holds 11 calls, at 0, 0.01 and so on to 0.1.
        // A period of 0 means once a frame.
        Assert.Equal((11, 1), (fast, everyFrame));
        owner.StopTimer("fast");
        Assert.False(owner.IsTimerRunning("fast"));
        game.Frame();
        owner.SceneObject.Destroy();
        game.Frames(3);
        // The second everyFrame call came in the frame before Destroy; the three frames after it
        // add none.
        Assert.Equal((11, 2), (fast, everyFrame));
    }

    [Fact]
    public void ATimerTakesThePlaceOfTheEarlierOneOfItsNameAndOwner()
    {
        List<string> fired = [];
        Script other = new SceneObject("other").AddScript<Recorder>();
        owner.StartTimer("wait", 3, () => fired.Add("first"));
        other.StartTimer("wait", 3, () => fired.Add("other"));
        game.Run(2);
        owner.StartTimer("wait", 3, () => fired.Add("second"));
        game.Run(2);
        // At 4 s, other's timer has fired at 3 s. The owner's was replaced at 2 s and is now due
        // at 5 s.
        Assert.Equal(["other"], fired);
        game.Run(2);
        Assert.Equal(["other", "second"], fired);
    }

    private static IEnumerator<Wait?> Once(Wait? wait, int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            yield return wait;
        }
    }
}
