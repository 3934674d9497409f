/*
 * Tests timed behaviour on a headless game: animation stages, nested routines, films, turning the
 * screen and dragging. Each test starts something, lets game time pass and compares what was noted
 * with what should have happened by then. Noting writes down when a stage is entered, Films makes
 * clips in memory, and Failures counts the message for a film that cannot be played.
 */
using System.Collections;
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Interface;

public sealed class EffectTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ASequenceTakesItsTimeAlsoInItsSecondRun()
    {
        AnimationSequence sequence = new SceneObject().AddScript<AnimationSequence>();
        sequence.Run();
        List<double> entered = [];
        sequence.stages.AddRange([new Noting(entered) { duration = 1 }, new Noting(entered) { duration = 0.5f }]);
        for (int round = 0; round < 2; round++)
        {
            sequence.Run();
            game.Run(0.5);
            // Half a second into the first stage this call must be ignored; a restart would note
            // another entry. A round lasts 0.5 + 2.5 = 3 seconds, so stages begin at 0 and 1, then
            // at 3 and 4.
            sequence.Run();
            game.Run(2.5);
        }

        Assert.Equal([0, 1, 3, 4], entered.Select(time => Math.Round(time - entered[0])));
    }

    [Fact]
    public void ARoutineOfRoutinesRunsDepthFirstAndEndsWithTheFirstFailure()
    {
        List<string> steps = [];
        Script owner = new SceneObject().AddScript<Rotate>();
        Routine whole = owner.StartThrowingCouroutine(Outer());
        // No frame has run yet: starting goes straight through Outer into Inner, up to the first
        // wait.
        Assert.Equal(["begin", "inner"], steps);
        game.Run(2);
        Assert.True(whole.HasEnded);
        Assert.Equal(["begin", "inner", "innermost", "closed"], steps);

        IEnumerator Outer()
        {
            try
            {
                steps.Add("begin");
                yield return Inner();
                steps.Add("never");
            }
            finally
            {
                steps.Add("closed");
            }
        }

        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return (Wait?)Wait.Seconds(1);
            yield return Innermost();
        }

        IEnumerator Innermost()
        {
            steps.Add("innermost");
            yield return null;
            // The failure ends Outer as well: its finally block notes "closed", while the step
            // after its yield is skipped.
            throw new InvalidOperationException("The innermost routine fails.");
        }
    }

    [Fact]
    public void APageThatGoesLeavesTheFilmOfALaterOneRunning()
    {
        game.Engine.Assets.AddMaker(new Films());
        Failures failures = new SceneObject().AddScript<Failures>();
        GlobalVideoPlayer first = Show("Black");
        game.Run(1.2);
        GlobalVideoPlayer second = Show("Black");
        game.Frame();
        // The first page goes while the second film plays, and must not stop it. A rising texture
        // version shows that new pictures still arrive.
        first.SceneObject.Destroy();
        game.Frame();
        int shown = second.TargetTexture.Version;
        game.Run(1.2);
        Assert.True(second.TargetTexture.Version > shown);
        Assert.Equal(0, failures.Count);

        Show("Empty");
        game.Run(1.2);
        Assert.Equal(1, failures.Count);

        static GlobalVideoPlayer Show(string film) => new SceneObject().AddScript<GlobalVideoPlayer>(player => player.ClipURL = film);
    }

    [Fact]
    public void AnUnlockedScreenTurnsWithTheWindowAndKeepsItsPopUpThroughTwoQuickTurns()
    {
        OrientationManager orientation = AppFacade.Instance.AddManager<OrientationManager>(ManagerName.Orientation);
        SceneObject[] canvases = [new(), new(), new(), new()];
        CanvasGroup cover = new SceneObject().AddScript<CanvasGroup>();
        new SceneObject().AddScript<DeviceOrientationManager>(
            swap => (swap.m_Canvas_Port, swap.m_PopCanvas_Port, swap.m_Canvas_Lands, swap.m_PopCanvas_Lands, swap.m_TopImage) =
            (canvases[0], canvases[1], canvases[2], canvases[3], cover));
        // The screen is still locked upright, so the wide window changes nothing until the lock is
        // lifted.
        game.Platform.Window.Width = 2400;
        game.Run(2);
        Assert.Equal([true, true, false, false], canvases.Select(static canvas => canvas.Active));

        orientation.SetOrientationLockPortrait(false);
        game.Run(0.3);
        // The cover is opaque before the canvases change places, which hides the swap.
        Assert.Equal((1, true), (cover.Alpha, canvases[0].Active));
        game.Run(1.5);
        Assert.Equal([false, false, true, true], canvases.Select(static canvas => canvas.Active));

        game.Platform.Window.Width = 1080;
        game.Run(0.8);
        // Turns back 0.8 seconds after the last turn. However far that one got, the landscape pair
        // must be shown in the end and the cover be gone.
        game.Platform.Window.Width = 2400;
        game.Run(2);
        Assert.Equal([false, false, true, true], canvases.Select(static canvas => canvas.Active));
        Assert.Equal(0, cover.Alpha);
    }

    [Fact]
    public void ASecondFingerEndsADragWithoutARelease()
    {
        TouchHelper finger = new(game.Engine.Input);
        List<bool> releases = [];
        finger.OnTouchReleased += (_, moved) => releases.Add(moved);
        Vector2 here = new(100, 100);
        Vector2 there = new(300, 100);
        Action[] tap = [() => game.Press(here), () => game.Release(here)];
        Action[] drag = [() => game.Press(here), () => game.MoveTo(there)];
        // The tap gives false and the first drag true. The second drag is joined by another
        // finger, number 1, and gives no release, not even when both fingers lift, so two entries
        // remain.
        foreach (Action step in (Action[])[.. tap, .. drag, () => game.Release(there), .. drag, () => game.Press(here, 1), () => game.Release(here, 1),
            () => game.Release(there)])
        {
            step();
            game.Frame();
            finger.Update();
        }

        Assert.Equal([false, true], releases);
    }

    private sealed class Noting(List<double> times) : AnimationSequenceStage
    {
        public override void Enter(SceneObject owner) => times.Add(owner.Engine.Time.Now);
    }

    private sealed class Films : IAssetMaker
    {
        /// <summary>
        /// The clip for "Black" has two pictures; another name gives an empty clip, which is how a
        /// film fails here.
        /// </summary>
        public object? Make(string path, Type type, AssetLibrary assets) =>
            new VideoClip(path == "Black" ? [Black(), Black()] : []);

        private static Picture Black() => new(1, 1) { [0, 0] = Color32.FromHex("000000") };
    }

    private sealed class Failures : View
    {
        public int Count { get; private set; }

        /// <summary>
        /// Counts without looking at the message, so Count stands for failed films as long as
        /// MessageList holds just that name.
        /// </summary>
        public override void OnMessage(IMessage message) => Count++;

        protected override void OnCreated()
        {
            MessageList.Add(NotiConst.FAILED_TO_PLAY_LOCAL_VIDEO);
            base.OnCreated();
        }
    }
}
