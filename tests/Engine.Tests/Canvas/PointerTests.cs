/*
 * Plays touches, wheel and keys into a headless game and checks which widgets hear them. Input is
 * handled in frames, so a test runs one after each step it wants told apart. Touch points count
 * from the bottom of the 1080 by 1920 window and widget places from the top, so (540, 960) is the
 * middle and a list 1000 high at the top covers touch heights from 920 up. Listeners put their
 * events down in order, and the tests compare the words.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly SceneObject page = new("Canvas");

    public PointerTests() => page.AddScript<Canvas>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both fill the page, and the one added later lies in front.
    /// </summary>
    [Fact]
    public void OnlyTheFrontObjectHearsAClickAndOnlyOnce()
    {
        Listener behind = Add("Behind");
        Listener front = Add("Front");
        game.Tap("Canvas/Front");
        Assert.Equal("enter down up click", front.Heard);
        Assert.Equal("", behind.Heard);
    }

    [Fact]
    public void APageThatAClickOpensDoesNotHearTheClick()
    {
        Listener opened = null!;
        // The new listener fills the page too, so it lies right under the finger at the moment of
        // the click.
        Add("Open").Clicked = () => opened = Add("Opened");
        game.Press(new(540, 960));
        game.Frame();
        game.Release(new(540, 960));
        game.Frame();
        Assert.NotNull(opened);
        Assert.DoesNotContain("down", opened.Heard);
        Assert.DoesNotContain("click", opened.Heard);
    }

    /// <summary>
    /// Ten units are still a click, and the list may hardly move. With 200 the list takes the touch
    /// over: the button is let up without a click, and the offset must lie between 100 and 248.
    /// </summary>
    [Theory]
    [InlineData(10, "enter down up click exit", 0)]
    [InlineData(200, "enter down up exit", 188)]
    public void AListTakesADragFromItsButtons(float way, string heard, float least)
    {
        ScrollArea list = page.Add<ScrollArea>(0, 0, 1080, 1000);
        SceneObject content = new("Content", list.SceneObject);
        content.AddScript<Placement>(p => (p.Top, p.Height) = (0, 3000));
        Listener button = content.Add<Listener>(0, 0, 1080, 3000);
        game.Press(new(540, 1200));
        game.Frame();
        // The way is cut into four moves with a frame for each, 50 units at a time for 200.
        for (int i = 1; i <= 4; i++)
        {
            game.MoveTo(new(540, 1200 + (way * i / 4)));
            game.Frame();
        }

        game.Release(new(540, 1200 + way));
        game.Frame();
        // The lower left corner lies outside the list, so the button is left.
        game.MoveTo(Vector2.Zero);
        game.Frame();
        Assert.Equal(heard, button.Heard);
        Assert.InRange(list.Offset, least == 0 ? 0 : 100, least + 60);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AListIsLetGoOnceAlsoWhenItIsHiddenUnderTheFinger(bool isHidden)
    {
        ScrollArea list = page.Add<ScrollArea>(0, 0, 1080, 1000);
        new SceneObject("Content", list.SceneObject).AddScript<Placement>(p => (p.Top, p.Height) = (0, 3000));
        List<bool> heard = [];
        list.Dragged += heard.Add;
        game.Press(new(540, 1500));
        game.Frame();
        game.MoveTo(new(540, 1200));
        game.Frames(2);
        game.MoveTo(new(540, 1000));
        game.Frame();
        // The finger went down from 1500 to 1000, which pulls the content below its start and
        // makes the offset negative.
        Assert.True(list.Offset < 0);
        // In the hidden case the finger is lifted while the page is inactive, so the list has to
        // end the drag without seeing the release.
        page.Active = !isHidden;
        game.Release(new(540, 1000));
        game.Frames(2);
        page.Active = true;
        game.Run(1);
        // Within a second of being shown again the list has gone back to its start and come to
        // rest.
        Assert.Equal((0, false), (list.Offset, list.IsMoving));
        // One call for the start of the drag and one for its end.
        Assert.Equal([true, false], heard);
    }

    /// <summary>
    /// There is no Release here: the loss of focus alone must bring the up.
    /// </summary>
    [Fact]
    public void LostFocusLetsAButtonUpWithoutClick()
    {
        Listener button = Add("Button");
        game.Press(new(540, 960));
        game.Frame();
        game.Platform.Window.HasFocus = false;
        game.Frames(2);
        Assert.Contains("down up", button.Heard);
        Assert.DoesNotContain("click", button.Heard);
    }

    /// <summary>
    /// The group lies in front of Below and its listener wants touches, but the group's setting
    /// wins. The hole is a square of 200 in the middle of the page with a radius of 100, which
    /// makes it a circle. Inverse turns the mask round, so the dark listener takes touches only
    /// outside that circle.
    /// </summary>
    [Fact]
    public void GroupsAndHolesLetTouchesThrough()
    {
        Listener below = Add("Below");
        SceneObject group = new("Group", page);
        group.AddScript<Placement>();
        group.AddScript<CanvasGroup>(g => g.TakesTouches = false);
        group.Add<Listener>();
        SceneObject hole = new("Hole", page);
        hole.AddScript<Placement>(p => (p.Width, p.Height) = (200, 200));
        hole.AddScript<Mask>(m => (m.Inverse, m.Radius) = (true, 100));
        Listener dark = hole.Add<Listener>(-1000, -1000, 3000, 3000);

        game.Tap(new Vector2(540, 960));
        Assert.Contains("click", below.Heard);
        Assert.Equal("", dark.Heard);
        // This point is within the square, but about 127 units from its middle, so it lies outside
        // the circle of 100.
        game.Tap(new Vector2(540 + 90, 960 + 90));
        Assert.Contains("click", dark.Heard);
    }

    /// <summary>
    /// The list covers touch heights from 1020 up: the wheel is first turned at 100, below it, and
    /// then at 1500, over it.
    /// </summary>
    [Fact]
    public void TheWheelScrollsTheListUnderItAndNothingElse()
    {
        ScrollArea list = page.Add<ScrollArea>(0, 0, 1080, 900);
        new SceneObject("Content", list.SceneObject).AddScript<Placement>(p => (p.Top, p.Height) = (0, 3000));
        game.MoveTo(new(540, 100));
        game.Do(new InputEvent(InputKind.Wheel, Amount: -1));
        game.Run(1);
        Assert.Equal(0, list.Offset);
        game.MoveTo(new(540, 1500));
        game.Frame();
        game.Do(new InputEvent(InputKind.Wheel, Amount: -1));
        game.Frame();
        // Turning the wheel must not count as a finger.
        Assert.Empty(game.Engine.Input.Touches);
        game.Run(1);
        Assert.InRange(list.Offset, 100, 300);
    }

    [Fact]
    public void AModelInAPageIsCoveredOnlyByWhatIsDrawnAboveIt()
    {
        SceneObject holder = Add("Holder").SceneObject;
        var model = new SceneObject("Model", holder);
        var middle = new Vector2(540, 960);
        CanvasSystem widgets = game.Engine.Part<CanvasSystem>();
        // The model is a child of the holder, so the holder's own listener does not cover it.
        Assert.False(widgets.Covers(middle, model));
        Listener dialog = Add("Dialog");
        Assert.True(widgets.Covers(middle, model));
        // Hidden so that the next answer can only come from the canvas of higher order.
        dialog.SceneObject.Active = false;
        var above = new SceneObject("Above");
        above.AddScript<Canvas>(c => c.Order = 5);
        above.Add<Listener>();
        Assert.True(widgets.Covers(middle, model));
        // An object that stands in no canvas does not count as covered, though widgets lie over
        // the same point.
        Assert.False(widgets.Covers(middle, new SceneObject("In the world")));
    }

    [Fact]
    public void ADisabledButtonRefusesAndAFieldTakesKeysAndClipboard()
    {
        Button button = page.Add<Button>(0, 0, 300, 100);
        int clicks = 0, refusals = 0;
        button.Clicked += () => clicks++;
        button.Refused += () => refusals++;
        // The button reaches 100 units down from the top, so its middle is at 1920 - 50 = 1870.
        game.Tap(new Vector2(150, 1870));
        button.Disabled = true;
        game.Tap(new Vector2(150, 1870));
        Assert.Equal((1, 1), (clicks, refusals));

        TextField field = page.Add<TextField>(0, 500, 600, 100, f => (f.MostLetters, f.Text) = (8, "Bo"));
        string? done = null;
        field.Submitted += text => done = text;
        game.Tap(new Vector2(300, 1370));
        game.Platform.Window.Clipboard = "<b>\n鲨long text";
        // Puts the caret behind "Bo" before the typing starts.
        Key(GameKey.End);
        game.Do(new InputEvent(InputKind.Letter, Letter: 'b'));
        game.Frame();
        // Control is held down over the frames that Key runs, so that V is taken as paste and not
        // as a letter.
        game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Control));
        Key(GameKey.V);
        game.Do(new InputEvent(InputKind.KeyUp, Key: GameKey.Control));
        // The line break and the 鲨 are dropped, and the limit of eight letters cuts the rest:
        // "Bob" and five more, "<b>lo".
        Assert.Equal("Bob<b>lo", field.Text);
        Assert.False(game.Engine.Input.IsPressed(GameKey.V));
        Key(GameKey.Backspace);
        Key(GameKey.Escape);
        Assert.False(field.IsEditing);
        // Escape gives up the edit: the text from before it returns and Submitted is not raised.
        Assert.Equal("Bo", field.Text);
        Assert.Null(done);
    }

    /// <summary>
    /// Runs a frame after the press and another after the release, so the two are never taken in
    /// the same frame.
    /// </summary>
    private void Key(GameKey key)
    {
        game.Do(new InputEvent(InputKind.KeyDown, Key: key));
        game.Frame();
        game.Do(new InputEvent(InputKind.KeyUp, Key: key));
        game.Frame();
    }

    /// <summary>
    /// Gives no place, so the listener fills the page. The name is what a path such as
    /// "Canvas/Front" finds it by.
    /// </summary>
    private Listener Add(string name)
    {
        Listener made = page.Add<Listener>();
        made.SceneObject.Name = name;
        return made;
    }

    /// <summary>Writes down all it hears of touches.</summary>
    private sealed class Listener : Widget, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        private readonly List<string> heard = [];

        public Listener() => TakesTouches = true;

        public string Heard => string.Join(' ', heard);

        public Action? Clicked { get; set; }

        public void OnPointerEnter(PointerEvent e) => heard.Add("enter");

        public void OnPointerExit(PointerEvent e) => heard.Add("exit");

        public void OnPointerDown(PointerEvent e) => heard.Add("down");

        public void OnPointerUp(PointerEvent e) => heard.Add("up");

        public void OnPointerClick(PointerEvent e)
        {
            // Written before the callback runs, so a callback that reads Heard finds the click in
            // it.
            heard.Add("click");
            Clicked?.Invoke();
        }
    }
}
