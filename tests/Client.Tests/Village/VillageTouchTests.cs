/*
 * Checks who hears a touch in the village and whether it becomes a click. Things from
 * VillageStage.Put stand one behind another on the line through the middle of the window, and each
 * notes "down", "drag", "up" and "click" in its own list. The tests tap or press there and compare
 * the lists, which keep growing through a test, so a count that stays at three means that no
 * further touch arrived. Pages and buttons are laid over the village to see which side gets the
 * tap.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class VillageTouchTests
{
    /// <summary>
    /// Half of the window's 108 × 192 pixels. The camera looks along x = 0 and y = 0, so a tap here
    /// goes straight to the things on that line.
    /// </summary>
    private static readonly Vector2 Middle = new(54, 96);

    [Fact]
    public void ABuildingThatWaitsForThePlayerGetsTheTapBeforeASharkInFrontOfIt()
    {
        using VillageStage stage = new();
        List<string> shark = stage.Put("Shark", new Vector3(0, 0, -40));
        // This one is 80 from the eye and the first shark 60, so at equal priority the nearer one
        // has to take the tap.
        List<string> secondShark = stage.Put("Second shark", new Vector3(0, 0, -20));
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up", "click"], shark);

        // The building is the farthest of the three, at 120, so only its priority can win it the
        // tap.
        List<string> building = stage.Put("Building", new Vector3(0, 0, 20), (int)TouchPriority.CLAIM_FOOD);
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up", "click"], building);
        // Still the three entries of the first tap: the second has gone to the building alone.
        Assert.Equal(3, shark.Count);
        Assert.Empty(secondShark);
    }

    [Fact]
    public void ASharkTakesTheTapFromTheHouseBehindItAndAGiftTakesItForItsAnimal()
    {
        using VillageStage stage = new();
        new SceneObject("Open water").AddScript<OpenWater>();
        List<string> house = stage.Put("House", new Vector3(0, 0, 20));
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up", "click"], house);

        List<string> shark = stage.Put("Shark", new Vector3(0, 0, -40));
        // Marks the thing as a shark for the touch handling; the frame that follows lets the new
        // script start before the tap.
        Find(stage, "Shark").AddScript<SharkInSceneTouch>();
        stage.Game.Frame();
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up", "click"], shark);

        // With a box of 10 around y = -9, the whale reaches only from -14 to -4 and the line of
        // the tap at y = 0 misses it. The tap can therefore reach it only by way of the hint
        // attached below.
        List<string> whale = stage.Put("Whale", new Vector3(0, -9, 40));
        Assert.NotNull(VillageEffects.Attach(Find(stage, "Whale"), "SeaAnimalInteractionHint"));
        stage.Game.Frames(30);
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up", "click"], whale);
        Assert.Equal((3, 3), (shark.Count, house.Count));
    }

    [Fact]
    public void ASharkThatIsHiddenWhileTheVillageIsRearrangedTakesNoTap()
    {
        using VillageStage stage = new();
        List<string> ground = stage.Put("Ground", new Vector3(0, 0, 20));
        List<string> shark = stage.Put("Shark", new Vector3(0, 0, -40));
        // The shark is nearer than the ground and would win the tap, were it not on a layer of its
        // own when the edit mode begins.
        Find(stage, "Shark").Layer = 1;
        stage.Facade.SendMessageCommand(NotiConst.EDIT_MODE_START);
        stage.Game.Frames(2);
        stage.Game.Tap(Middle);
        Assert.Equal((3, 0), (ground.Count, shark.Count));

        stage.Facade.SendMessageCommand(NotiConst.EDIT_MODE_END);
        stage.Game.Frames(2);
        stage.Game.Tap(Middle);
        // The ground keeps its three entries and the shark now has three, so the end of the edit
        // mode has restored the usual order.
        Assert.Equal((3, 3), (ground.Count, shark.Count));
    }

    /// <summary>
    /// At 30 frames a second, 5 frames are 0.17 seconds and 8 are 0.27, which is already too long
    /// for a click.
    /// </summary>
    [Theory]
    [InlineData(5, 0, "down up click")]         // 0.17 seconds
    [InlineData(8, 0, "down up")]               // held too long
    [InlineData(3, 12, "down drag up")]         // moved
    [InlineData(1, 12, "down up")]              // moved within a single frame
    public void OnlyAShortTapAtOnePlaceClicks(int frames, float way, string expected)
    {
        using VillageStage stage = new();
        List<string> heard = stage.Put("Shark", new Vector3(0, 0, -40));
        stage.Game.Press(Middle);
        stage.Game.Frame();
        if (way > 0)
        {
            stage.Game.MoveTo(Middle + new Vector2(way, 0));
        }

        // One frame has passed since the press, so the finger is down for the given number in
        // total. With 1 none is left, and the release follows the move before a frame could report
        // a drag.
        stage.Game.Frames(frames - 1);
        stage.Game.Release(Middle + new Vector2(way, 0));
        stage.Game.Frames(3);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void ASlowFrameDoesNotTurnATapIntoAHold()
    {
        using VillageStage stage = new();
        List<string> heard = stage.Put("Shark", new Vector3(0, 0, -40));
        stage.Game.Press(Middle);
        stage.Game.Frame();
        // One frame of 0.3 seconds lasts longer than the eight frames that spoil a click above,
        // yet the tap must count, because the player can't help a stutter.
        stage.Game.Frame(0.3);
        stage.Game.Release(Middle);
        stage.Game.Frames(3);
        Assert.Equal(["down", "up", "click"], heard);
    }

    [Fact]
    public void ASecondFingerAndAFlightOfTheCameraEndATouch()
    {
        using VillageStage stage = new();
        List<string> heard = stage.Put("Shark", new Vector3(0, 0, -40));
        stage.Game.Press(Middle);
        stage.Game.Frame();
        stage.Game.Press(new Vector2(10, 10), finger: 1);
        stage.Game.Frame();
        // The second finger ends the touch at once: the shark hears "up" while the first finger is
        // still down, and no click.
        Assert.Equal(["down", "up"], heard);
        stage.Game.Release(new Vector2(10, 10), finger: 1);
        stage.Game.Release(Middle);
        stage.Game.Frames(3);
        Assert.Equal(["down", "up"], heard);

        // Starts a flight of the camera. A tap while it is under way must not reach the shark, so
        // the list stays as it was.
        stage.Manager.Focus(new SceneObject("House"));
        stage.Game.Tap(Middle);
        Assert.Equal(["down", "up"], heard);
    }

    [Fact]
    public void APageThatComesUnderTheFingerSpoilsTheClick()
    {
        using VillageStage stage = new();
        List<string> terrace = stage.Put("Terrace", new Vector3(0, 0, -40));
        stage.Game.Press(Middle);
        stage.Game.Frame();
        // The page comes between press and release. The terrace still gets its "up", so that it
        // isn't left pressed, but no click.
        new SceneObject("Page").AddScript<Canvas>().SceneObject.Add<TouchShield>();
        stage.Game.Frame();
        stage.Game.Release(Middle);
        stage.Game.Frames(3);
        Assert.Equal(["down", "up"], terrace);
    }

    [Fact]
    public void AButtonOverABuildingKeepsTheTapAndThePageThatItOpensDoesNotHearIt()
    {
        using VillageStage stage = new();
        List<string> building = stage.Put("Building", new Vector3(0, 0, -40));
        // Turning the wheel over the building comes first, since it must not be mistaken for a
        // touch.
        stage.Game.Do(new InputEvent(InputKind.Wheel, 0, Middle, 1));
        stage.Game.Run(1);
        Assert.Empty(building);

        int opened = 0;
        int heard = 0;
        SceneObject menu = new SceneObject("Menu").AddScript<Canvas>().SceneObject;
        menu.Add<Button>().Clicked += () =>
        {
            opened++;
            // The menu vanishes within its own click and the new page takes its place under the
            // finger. If the same tap were passed on, heard would become 1.
            menu.Active = false;
            new SceneObject("Page").AddScript<Canvas>().SceneObject.Add<Button>().Clicked += () => heard++;
        };
        stage.Game.Frame();
        stage.Game.Tap(Middle);
        Assert.Equal((1, 0), (opened, heard));
        Assert.Empty(building);
    }

    [Fact]
    public void TheSecondHalfOfADoubleTapOnABuildingIsNoAnswerToThePageThatItOpened()
    {
        using VillageStage stage = new();
        stage.Put("Building", new Vector3(0, 0, -40));
        int answers = 0;
        // The building opens a page whose button counts its clicks, so an unwanted second tap
        // shows as an answer.
        Find(stage, "Building").GetScript<TouchEventListener>()!.onClick +=
            _ => new SceneObject("Page").AddScript<Canvas>().SceneObject.Add<Button>().Clicked += () => answers++;
        stage.Game.Tap(Middle);
        // The second tap comes 0.3 seconds after the first and must go unanswered. After another
        // 0.5 seconds the page has to accept a tap, or it would seem dead.
        stage.Game.Run(.3);
        stage.Game.Tap(Middle);
        Assert.Equal(0, answers);

        stage.Game.Run(.5);
        stage.Game.Tap(Middle);
        Assert.Equal(1, answers);
    }

    /// <summary>
    /// Looks among the roots only. Single fails if the name is missing or used twice, so names on
    /// one stage have to differ.
    /// </summary>
    private static SceneObject Find(VillageStage stage, string name) => stage.Game.Engine.Objects.Roots.Single(thing => thing.Name == name);
}
