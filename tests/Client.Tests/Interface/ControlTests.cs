/*
 * Drives interface controls through a headless game and checks what a player would see or set off.
 * The constructor gives each test its own game and canvas and runs a frame before controls are
 * added; Dispose ends the game. Controls are placed by their distance from the top left, while
 * touch points count y from the bottom, hence the 1920 - y.
 */
using System.Numerics;
using Vantor;
using static ZOLT.ToggleButton;

namespace ZOLT.Client.Tests.Interface;

public sealed class ControlTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly SceneObject canvas;

    public ControlTests()
    {
        canvas = new SceneObject("Canvas");
        canvas.AddScript<Canvas>();
        game.Frame();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void OneOfAGroupIsOnAndAClickOnItConfirms()
    {
        ToggleButtonGroup group = canvas.AddScript<ToggleButtonGroup>();
        List<string> heard = [];
        Button[] buttons = [.. new[] { "a", "b" }.Select(name =>
        {
            Button button = canvas.Add<Button>();
            button.SceneObject.AddScript<ToggleButton>(toggle =>
                (toggle.toggleButtonGroup, toggle.onToggleClick) = (group, state => heard.Add($"{name} {state}")));
            return button;
        })];
        // The first click turns a on, the second finds it on already and confirms it. The click on
        // b reports a as off before it reports b as on.
        buttons[0].Click();
        buttons[0].Click();
        buttons[1].Click();
        Assert.Equal([$"a {ToggleState.ON}", $"a {ToggleState.CONFIRM}", $"a {ToggleState.OFF}", $"b {ToggleState.ON}"], heard);
        Assert.Equal([false, true], buttons.Select(static b => b.Chosen));

        // A button that joins the group after clicks were made must still take the choice away
        // from b.
        Button late = canvas.Add<Button>();
        late.SceneObject.AddScript<ToggleButton>().SetToggleButtonGroup(group);
        late.Click();
        Assert.Equal([false, false, true], buttons.Append(late).Select(static b => b.Chosen));
    }

    [Fact]
    public void AVeilWithAHoleTakesTouchesOnlyOutsideItsMask()
    {
        SceneObject hole = new("Hole", canvas);
        hole.AddScript<Placement>(static place => (place.Left, place.Top, place.Width, place.Height) = (100, 100, 200, 200));
        hole.AddScript<Mask>();
        // Both children reach far beyond the 200 by 200 hole, so the point 200, 200 lies in it and
        // 600, 600 outside. The mask cuts the button off outside the hole, the veil inside it.
        SceneObject within = hole.Add<Button>(0, 0, 900, 900).SceneObject;
        SceneObject veil = hole.Add<InverseMaskedImage>(0, 0, 900, 900, static image => image.TakesTouches = true).SceneObject;
        game.Frame();
        CanvasSystem canvases = game.Engine.Part<CanvasSystem>();
        Assert.Equal([within], canvases.HitsAt(new Vector2(200, 1920 - 200)));
        Assert.Equal([veil], canvases.HitsAt(new Vector2(600, 1920 - 600)));
    }

    [Fact]
    public void AnInvisibleAreaLeavesTheButtonsBesideItAlone()
    {
        List<string> heard = [];
        canvas.Add<Button>(100, 100, 400, 200).Clicked += () => heard.Add("button");
        canvas.Add<ClickArea>(100, 600, 400, 200).Clicked += () => heard.Add("area");
        game.Tap(new Vector2(300, 1920 - 200));
        game.Tap(new Vector2(300, 1920 - 700));
        Assert.Equal(["button", "area"], heard);
    }

    /// <summary>
    /// The level stops at 1 though the text still says 12/10, and 7.9 is cut to 7, not rounded to
    /// 8. A maximum of 0 gives a full bar without text.
    /// </summary>
    [Theory]
    [InlineData(12, 10, 1, "12/10")]
    [InlineData(7.9f, 10, .79f, "7/10")]
    [InlineData(3, 0, 1, "")]
    public void ABarShowsItsAmounts(float current, float max, float level, string text)
    {
        WaterBar water = canvas.Add<WaterBar>();
        water.SceneObject.AddScript<ProgressBarWithText>().SetProgress(current, max);
        Assert.Equal((level, text), (water.Level, water.Text));
    }

    [Fact]
    public void AHotAreaPassesItsTouchesOnToTheButtonBelow()
    {
        List<string> heard = [];
        canvas.Add<Button>(100, 100, 400, 200).Clicked += () => heard.Add("below");
        // Covers the first button completely, so the tap reaches that one only if this one passes
        // it on.
        Button hot = canvas.Add<Button>(100, 100, 400, 600);
        hot.SceneObject.AddScript<ButtonClickEventPasser>();
        game.Tap(new Vector2(300, 1920 - 200));
        Assert.Equal(["below"], heard);
    }

    [Fact]
    public void ABubblePointsAtItsPlaceAndStaysOnThePage()
    {
        SceneObject page = canvas.Add<Placement>().SceneObject;
        HintBubble bubble = page.Add<HintBubble>(0, 0, 600, 200);
        // Centred on x = 940, a bubble 600 wide would end at 1240, beyond the page's 1080. It must
        // stop at 1044, so its left edge lies at 444 and the tail at 940 - 444 = 496.
        bubble.SceneObject.AddScript<InfoBubble>().PointAt(new Vector2(940, 900));
        Area area = bubble.Placement.Area;
        Assert.Equal(1080 - 36, area.Right, 1);
        Assert.InRange(area.Bottom, 1020 - 90, 1020);
        Assert.Equal(940 - area.Left, bubble.Tail, 1);
    }
}
