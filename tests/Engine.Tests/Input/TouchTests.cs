/*
 * Checks how pointer, wheel, key and window events turn into touches and key presses, and which
 * object hears of them. Events are given to the headless game and handled as frames run; a
 * Recorder logs the touches of each update as one entry, with phase and tap count. The collider
 * tests use Feelers instead, which note the calls they receive.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class TouchTests : IDisposable
{
    /// <summary>
    /// The view ray through this point runs along the camera's Z axis, where Add puts its
    /// colliders.
    /// </summary>
    private static readonly Vector2 Middle = new(540, 960);

    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];

    /// <summary>
    /// Field initialisers run before this body, so the game exists before the object that joins it.
    /// </summary>
    public TouchTests() => new SceneObject("log").AddScript<Recorder>().Update = () =>
        log.Add(string.Join(' ', game.Engine.Input.Touches.Select(t => $"{t.Phase}{t.TapCount}")));

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheShortestClickBeginsAndEndsInFramesOfItsOwn()
    {
        game.Press(Middle);
        game.Release(Middle);
        game.Frames(3);
        // Press and release both arrive before the first frame, so the release has to wait for the
        // second; otherwise a game that looks once a frame would miss the click.
        Assert.Equal(["Began1", "Ended1", ""], log);
    }

    [Theory]
    [InlineData(0, 0.1, "Began2")]
    [InlineData(40, 0.1, "Began2")]
    [InlineData(60, 0.1, "Began1")]
    [InlineData(0, 0.4, "Began1")]
    public void TwoQuickTapsAtOnePlaceAreADoubleTap(float away, double later, string second)
    {
        game.Press(Middle);
        game.Release(Middle);
        game.Frame();
        game.Frame();
        // The two frames before let the first tap begin and end; this one adds the wait. A gap of
        // 40 still makes a double tap and 60 does not, and a wait of 0.1 does where 0.4 does not.
        game.Frame(later);
        game.Press(Middle + new Vector2(away, 0));
        game.Frame();
        Assert.Equal(second, log[^1]);
    }

    [Fact]
    public void ANotchOfTheWheelIsTwoFingersThatSpread()
    {
        game.MoveTo(Middle);
        game.Do(new InputEvent(InputKind.Wheel, Amount: 1));
        List<float> spreads = [];
        for (int i = 0; i < 5; i++)
        {
            game.Frame();
            // Matches frames with exactly two touches, which are the first three; the last two
            // frames have none.
            if (game.Engine.Input.Touches is [{ } a, { } b])
            {
                spreads.Add(Vector2.Distance(a.Position, b.Position));
                // The fingers lie on opposite sides of the pointer, so a zoom keeps the place
                // under it.
                Assert.Equal(Middle, (a.Position + b.Position) / 2);
            }
        }

        Assert.Equal(["Began1 Began1", "Moved1 Moved1", "Ended1 Ended1", "", ""], log);
        Assert.True(spreads[1] > spreads[0]);
    }

    [Fact]
    public void AKeyDisturbsTheRestOfTheHandsAsATouchDoes()
    {
        // Lets time pass first, so that LastTouched cannot match the moment of the press by its
        // starting value.
        game.Frames(3);
        game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Enter));
        game.Frame();
        double pressed = game.Engine.Time.Now;
        game.Frames(3);
        // The key is still down after three more frames, but holding it does not count as a new
        // touch.
        Assert.Equal(pressed, game.Engine.Input.LastTouched);
    }

    [Fact]
    public void AHeldKeyIsPressedOnceAndRepeatsOnlyForWhoWrites()
    {
        PlayerInput input = game.Engine.Input;
        TextField field = new SceneObject("Line").AddScript<TextField>();
        Assert.True(Hold());
        Assert.False(Hold());
        input.Typist = field;
        Assert.True(Hold());
        input.Typist = null;
        Assert.False(Hold());
        // Once the key is released, the next KeyDown is a fresh press even with no typist.
        game.Do(new InputEvent(InputKind.KeyUp, Key: GameKey.Left));
        Assert.True(Hold());

        // Sends KeyDown without KeyUp, as a system does that repeats a held key, and tells whether
        // the frame counts it as a press for the present typist.
        bool Hold()
        {
            game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Left));
            game.Frame();
            return input.IsPressed(GameKey.Left, input.Typist);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesTheWindowClicksNothingAndHoldsNoKey(bool minimises)
    {
        HeadlessWindow window = game.Platform.Window;
        game.Press(Middle);
        game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Escape));
        game.Frame();
        Assert.True(game.Engine.Input.BackPressed);

        // The system lifts the finger by itself.
        game.Release(Middle);
        (window.HasFocus, window.IsMinimized) = (false, minimises);
        game.Frame();
        (window.HasFocus, window.IsMinimized) = (true, false);
        game.Frames(2);
        // The release came before the focus was lost, yet the touch must end as cancelled so that
        // nothing is clicked. Trimming removes the empty entries, whose number may differ when the
        // game was minimised.
        Assert.Equal("Began1 Cancelled1", string.Join(' ', log).TrimEnd());
        // No KeyUp ever arrives for Escape, so losing the window has to let go of it.
        Assert.False(game.Engine.Input.IsDown(GameKey.Escape));
    }

    [Fact]
    public void TheNearestColliderHearsATouchToItsEnd()
    {
        new SceneObject("eye").AddScript<Camera>();
        Feeler near = Add("near", 10);
        Feeler far = Add("far", 20);

        game.Press(Middle);
        game.Frame();
        // Takes the pressed collider away from under the finger; drag and release must still go to
        // it and not to the far one behind.
        near.Transform.Position = new(50, 0, 10);
        game.MoveTo(Middle + new Vector2(3, 0));
        game.Frame();
        game.Release(Middle);
        game.Frame();
        Assert.Equal(["press", "drag", "release outside"], near.Felt);
        game.Tap(Middle);
        // The list holds just the later tap, so the far collider heard nothing of the first touch.
        Assert.Equal(["press", "release"], far.Felt);
    }

    [Fact]
    public void AModelInAPageIsTappedWhereItStandsUnlessADialogCoversIt()
    {
        new SceneObject("eye").AddScript<Camera>();
        Feeler world = Add("world", 10);
        SceneObject page = new SceneObject("Page").AddScript<Canvas>().SceneObject;
        Feeler shark = new SceneObject("shark", page).AddScript<Feeler>();
        shark.SceneObject.AddScript<SphereCollider>();
        // Makes the shark large enough in the page that a tap 100 beside the middle still meets
        // it.
        shark.Transform.LocalScale = new(300);

        game.Frame();
        game.Tap(Middle + new Vector2(100, 0));
        Assert.Equal(["press", "release"], shark.Felt);
        Assert.Empty(world.Felt);

        SceneObject dialog = new SceneObject("Dialog").AddScript<Canvas>(c => c.Order = 5).SceneObject;
        new SceneObject("Button", dialog).AddScript<Button>();
        game.Frame();
        game.Tap(Middle);
        // Still the press and release of the first tap: the button in the canvas of order 5 keeps
        // the second one from the shark.
        Assert.Equal(2, shark.Felt.Count);
    }

    private static Feeler Add(string name, float distance)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = new(0, 0, distance);
        thing.AddScript<SphereCollider>();
        return thing.AddScript<Feeler>();
    }

    private sealed class Feeler : Script, IColliderTouch
    {
        public List<string> Felt { get; } = [];

        public void OnPress(Touch touch) => Felt.Add("press");

        public void OnDrag(Touch touch) => Felt.Add("drag");

        /// <summary>
        /// Notes whether the finger was still on the collider, which tells a tap from a touch that
        /// slid away.
        /// </summary>
        public void OnRelease(Touch touch, bool inside) => Felt.Add(inside ? "release" : "release outside");
    }
}
